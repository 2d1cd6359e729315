/*
 * Makes the staff who fill the sample lists and gives them leaves and a present day. Everything
 * about a person follows from the index in names, by remainders, so each start gives the same mix.
 * sendOnLeave and beginDay must receive the same list in the same order, since both work out from
 * the index who is away today.
 */
import { EMERGENCY_LEAVES, NORMAL_LEAVES, SICK_LEAVES } from '@/foundation/requests';
import { addDays, addMinutes } from '../clock';
import { type Company, makePerson, type Person } from '../company';
import { addRequest } from '../requests/request';

/**
 * A name inserted in the middle moves everybody after it to another id, office, shift and leave.
 */
const names = [
  'Ahmed Mansour',
  'Salma Ibrahim',
  'Tarek Fouad',
  'Dina Ashraf',
  'Khaled Mostafa',
  'Rania Hamdy',
  'Amr Selim',
  'Yasmin Refaat',
  'Hossam Ghali',
  'Nada Farouk',
  'Sherif Wahba',
  'Mariam Botros',
  'Islam Abdel Rahman',
  'Heba Sobhy',
  'Wael Darwish',
  'Farida El Sayed',
  'Mahmoud Hegazy',
  'Reem Shawky',
  'Ziad Lotfy',
  'Aya Gamal',
  'Bassem Naguib',
  'Noha Kamel',
  'Hany Ramzy',
  'Mai Abdallah',
  'Adel Tawfik',
  'Sara Mounir',
  'Ramy Azmy',
  'Ingy Zaki',
  'Fady Girgis',
  'Lobna Rashad',
  'Abdelrahman Mohamed Abdelhamid Elsharkawy Youssef',
  'محمود عبد العزيز',
];

/**
 * The highest id among the sample accounts; staff ids start at 10, and an account added with that
 * id would clash.
 */
const lastAccount = 9;

/** The employees who only fill the lists: nobody logs in as one of them. */
export function sampleStaff(daysOff: number[]): Person[] {
  return names.map((name, index) =>
    makePerson({
      id: String(lastAccount + 1 + index),
      name,
      managerId: '2',
      officeId: String(1 + (index % 3)),
      departmentId: index % 4 === 0 ? '2' : '1',
      positionId: String(1 + (index % 4)),
      isFlexible: index % 8 === 7,
      daysOff,
      shifts: [
        {
          id: `staff-${index}`,
          configuration: 'AttendanceProfileWorkTiming',
          timingIds: [index % 10 === 9 ? '9' : '1'],
          workplaceIds: [],
        },
      ],
    }),
  );
}

const leaves = [NORMAL_LEAVES, SICK_LEAVES, EMERGENCY_LEAVES];

/** Everybody was away once; every ninth one is today. */
export function sendOnLeave(company: Company, staff: Person[]) {
  for (const [index, person] of staff.entries()) {
    const isAway = index % 9 === 4;
    // Index 4 is away from yesterday to tomorrow. Index 0 was away from five to three days ago,
    // and each further person two days earlier, so those leaves are over by today.
    const from = addDays(company.today(), isAway ? -1 : -5 - index * 2);
    addRequest(company, {
      personId: person.id,
      typeId: leaves[index % leaves.length] ?? NORMAL_LEAVES,
      status: 'Accepted',
      from,
      to: addDays(from, 2),
    });
  }
}

/** Most are at work by now, some came late, and some have yet to come. */
export function beginDay(company: Company, staff: Person[]) {
  const today = company.today();
  for (const [index, person] of staff.entries()) {
    const [shift] = person.shifts;
    // The first remainder is the one sendOnLeave uses for today's leaves and must stay equal to
    // it; the second leaves out those yet to come.
    if (!shift || index % 9 === 4 || index % 5 === 4) continue;
    // Index 10 came 35 minutes ago. Just after midnight that falls on yesterday, which sorts
    // before today as text, so the sign-in is then set to 00:00:00 today.
    const start = addMinutes(company.now(), -5 - index * 3);
    company.begin(person, {
      day: today,
      shiftId: shift.id,
      timingId: shift.timingIds[0] ?? '',
      status: index % 7 === 3 && !person.isFlexible ? 'Late' : 'Ontime',
      isRemote: index % 11 === 5,
      in: { at: start < today ? `${today} 00:00:00` : start, workplaceId: '1', placeId: '11' },
    });
  }
}
