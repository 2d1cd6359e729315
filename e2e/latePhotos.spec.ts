import type { Person } from '../service/company';
import type { Service } from '../service/start';
import { employee, expect, flexibleEmployee, test, type Visitor, visitor } from './fixtures';

/** At work since 08:00, and long enough to leave without a question. */
function begins(who: Person, { company }: Service) {
  const shift = { day: company.today(), shiftId: who.shifts[0]?.id ?? '', timingId: '1', status: 'Ontime' };
  for (const timing of company.timings) timing.hours = 0;
  return company.begin(who, { ...shift, in: { at: '2024-03-20 08:00:00', workplaceId: '1', placeId: '11' } });
}

async function opensCheckInDialog(person: Visitor, button: string) {
  for (const name of ['menu', 'Check-ins', button]) await person.presses(name);
  await person.presses(button, person.dialog());
}

interface Case {
  who: Person;
  /** What is done at work, until the camera opens. */
  begin(person: Visitor): Promise<void>;
  /** Why nothing comes of it stands under this title. */
  title?: string;
  sends: string;
  prepare?(service: Service): void;
}

const cases: Case[] = [
  { who: employee, begin: (person) => person.presses('sign in'), sends: 'signIn' },
  {
    who: employee,
    begin: (person) => person.presses('sign out'),
    sends: 'signOut',
    prepare: (service) => begins(employee, service),
  },
  { who: flexibleEmployee, begin: (person) => person.presses('clock in'), title: 'error', sends: 'clockIn' },
  {
    who: flexibleEmployee,
    begin: (person) => person.presses('clock out'),
    sends: 'clockOut',
    prepare: (service) => begins(flexibleEmployee, service),
  },
  {
    who: visitor,
    begin: (person) => opensCheckInDialog(person, 'Check In'),
    sends: 'checkIn',
    prepare: (service) => begins(visitor, service),
  },
  {
    who: visitor,
    begin: (person) => opensCheckInDialog(person, 'Check out'),
    sends: 'checkOut',
    prepare(service) {
      const place = { workplaceId: '1', placeId: '11', answers: [], fileIds: [] };
      begins(visitor, service).checkIns = [{ id: '1', in: { at: '2024-03-20 08:02:00', ...place } }];
    },
  },
  {
    who: visitor,
    async begin(person) {
      for (const name of ['menu', 'open Check-ins', 'Check In']) await person.presses(name);
    },
    title: 'Error',
    sends: 'openCheckin',
  },
];

for (const { who, begin, title = 'something went wrong', sends, prepare } of cases) {
  test(`whoever takes the photo at home has not been at work until then: ${sends}`, { tag: '@ios' }, async ({
    person,
    service,
  }) => {
    for (const rule of [...service.company.timings, ...service.company.templates]) rule.needsFace = true;
    for (const { profile } of service.people) {
      profile.checkInFaces = { id: '1', in: true, out: true };
      profile.openCheckInNeedsFace = true;
    }
    prepare?.(service);
    await person.startsAs(who);
    await begin(person);
    await person.seesCamera();
    await person.returnsAt('2024-03-20 10:05:00');
    await person.takesPhoto();
    await person.isTold(title, 'Nothing was recorded, please try again');
    expect(service.sent(sends)).toEqual([]);
  });
}
