/*
 * Fills a company with sample requests placed around its current day, so that they stay near today
 * whenever it is run. A table gives the distance in days and the details of each request, and
 * addSample turns a row into real dates, approvals and times before handing it to addRequest.
 * After the table come corrections of attendance, then a file for a sick leave and comments on the
 * first request. That order matters, as the later steps look up records and requests that the
 * earlier ones leave behind.
 */
import * as types from '@/foundation/requests';
import { addDays, at } from '../clock';
import type { Company } from '../company';
import { pageWith } from '../sample/page';
import { approvalsFor } from './approvals';
import { kindOf } from './kinds';
import { addRequest, type FiledRequest, utcNow } from './request';

interface Sample extends Partial<FiledRequest> {
  /**
   * Made required again, since Partial leaves every field of a request optional and addSample
   * cannot work without these two.
   */
  personId: string;
  typeId: string;
  /**
   * Length in calendar days, the first one included; a row without it lasts one day.
   */
  days?: number;
}

/**
 * These ids must belong to people of the company, because addSample silently skips a row whose
 * person is not found.
 */
const mona = '1';
const hala = '2';
const karim = '4';
const youssef = '7';
const nour = '8';

/**
 * Places for signing in. The rows that use them give no sign-out place.
 */
const anywhere = { setting: 'ANY_PLACE', workplaceIds: [] };
const atWorkshop = { setting: 'DEFAULT', workplaceIds: ['2'] };

/** Each with the days from today to its first day. */
const samples: [number, Sample][] = [
  // On shifts
  [12, { personId: mona, typeId: types.NORMAL_LEAVES, days: 3, timingId: '1' }],
  [3, { personId: mona, typeId: types.PERMISSIONS, start: '10:00', end: '11:30', timingId: '1' }],
  [5, { personId: mona, typeId: types.HOME, isRemote: true, timingId: '1' }],
  [-4, { personId: mona, typeId: types.OVERTIME, overtime: { hours: '02:30:00' } }],
  [8, { personId: mona, typeId: types.CHANGE_SHIFT, shift: { timingId: '2', signIn: atWorkshop } }],
  [-9, { personId: mona, typeId: types.NORMAL_LEAVES, days: 2, timingId: '1', status: 'Accepted' }],
  [20, { personId: mona, typeId: types.NORMAL_HALF_DAY, half: 'first', timingId: '1', status: 'Accepted' }],
  [30, { personId: mona, typeId: types.UNPAID_LEAVES, days: 10, timingId: '1', status: 'Rejected' }],
  [2, { personId: youssef, typeId: types.SICK_LEAVES, days: 2, timingId: '3' }],
  [7, { personId: youssef, typeId: types.ADDITIONAL_SHIFT, shift: { timingId: '2', signIn: anywhere } }],
  [9, { personId: youssef, typeId: types.DAY_OFF }],
  [40, { personId: youssef, typeId: types.MARRIAGE_LEAVE, days: 7, isPaid: true, timingId: '3' }],
  [15, { personId: youssef, typeId: types.OPEN_REQUEST, days: 5, reason: 'Training at the harbour store' }],
  [4, { personId: youssef, typeId: types.OVERTIME_PERMISSION, timingId: '3', status: 'Accepted' }],
  [
    -3,
    { personId: youssef, typeId: types.UNPAID_PERMISSIONS, start: '13:00', end: '14:00', status: 'Rejected' },
  ],
  [6, { personId: nour, typeId: types.UNPAID_HALF_DAY, half: 'second', timingId: '1' }],
  [1, { personId: nour, typeId: types.EMERGENCY_LEAVES, timingId: '1' }],
  [13, { personId: nour, typeId: types.EMERGENCY_HALF_DAY, half: 'first', timingId: '1' }],
  [45, { personId: nour, typeId: types.STUDY_LEAVE, days: 3, isPaid: false, status: 'Rejected' }],
  [11, { personId: nour, typeId: types.IGNORE_ASSIGNMENT, status: 'Rejected' }],
  [0, { personId: youssef, typeId: types.PERMISSIONS, start: '14:00', end: '16:00', timingId: '4' }],
  [50, { personId: nour, typeId: types.BEREAVEMENT, days: 3, isPaid: true, timingId: '1' }],
  [55, { personId: nour, typeId: types.MATERNITY_PATERNITY_LEAVE, days: 90, isPaid: true, timingId: '1' }],
  [60, { personId: youssef, typeId: types.HAJJ_LEAVE, days: 14, isPaid: true, status: 'Accepted' }],
  [80, { personId: youssef, typeId: types.SABBATICAL_LEAVE, days: 60, isPaid: false, status: 'Rejected' }],
  [25, { personId: mona, typeId: types.In_Lieu_Of_Work_Day_Leave, isPaid: true, status: 'Accepted' }],
  [150, { personId: youssef, typeId: types.MILITARY_CALL_LEAVE, days: 30, isPaid: false, timingId: '3' }],
  [-20, { personId: nour, typeId: types.WORK_INJURY_LEAVE, days: 2, isPaid: true, status: 'Rejected' }],
  // On flexible hours
  [10, { personId: karim, isFlexible: true, typeId: types.NORMAL_LEAVES, days: 4, timingId: '1' }],
  [
    3,
    { personId: karim, isFlexible: true, typeId: types.HOME, isRemote: true, isInField: true, timingId: '1' },
  ],
  [18, { personId: karim, isFlexible: true, typeId: types.DAY_OFF, status: 'Accepted' }],
  [-6, { personId: karim, isFlexible: true, typeId: types.SICK_LEAVES, status: 'Rejected', timingId: '1' }],
  [5, { personId: karim, typeId: types.PERMISSIONS, start: '12:00', end: '14:15' }],
  [14, { personId: karim, isFlexible: true, typeId: types.UNPAID_LEAVES, leaveHours: '04:00:00' }],
  [
    21,
    {
      personId: karim,
      isFlexible: true,
      typeId: types.CHANGE_SHIFT,
      shift: { timingId: '1', signIn: anywhere },
    },
  ],
  [25, { personId: karim, isFlexible: true, typeId: '101', timingId: '1' }],
];

function addSample(company: Company, from: string, { days = 1, ...details }: Sample) {
  const person = company.person(details.personId);
  if (!person) return;
  // The last day is part of the request, hence the one taken off: 3 days from the 10th end on the
  // 12th, and 1 day ends where it began.
  const to = addDays(from, days - 1);
  const isAccepted = details.status === 'Accepted';
  // Nobody should have attendance on a day of accepted leave, so that person's records from the
  // first to the last day are removed. An accepted leave of 2 days that starts 9 days ago clears
  // the days 9 and 8 days back and leaves the one 7 days back.
  if (isAccepted && kindOf(company, details.typeId)?.isLeave) {
    company.attendance = company.attendance.filter(
      ({ personId, day }) => personId !== person.id || day < from || day > to,
    );
  }
  // The order of the fields decides which value wins. Status and filer come before the details, so
  // a row can replace them; the times come after, so that '10:00' from a row becomes a moment on
  // the first day. Approvals are marked as given just for accepted rows, so a rejected one keeps
  // them all open.
  addRequest(company, {
    status: 'Pending',
    filedById: person.id,
    approvals: approvalsFor(company, person, days).map((approval) => ({ ...approval, isGiven: isAccepted })),
    ...details,
    from,
    to,
    start: details.start && at(from, details.start),
    end: details.end && at(from, details.end),
  });
}

/** Requests of every kind around today, in every state. */
export function addSampleRequests(company: Company) {
  for (const [ahead, sample] of samples) addSample(company, addDays(company.today(), ahead), sample);

  // Has to follow the table, because accepted leaves there remove attendance, and a correction
  // must point to a record that still exists.
  for (const personId of [karim, mona]) {
    // The last record in the list that has a sign-out; a person without one gets no correction.
    const worked = company.attendance.findLast((record) => record.personId === personId && record.out);
    if (!worked) continue;
    const correction = { personId, isFlexible: personId === karim, typeId: types.EDIT_ATTENDANCE };
    // No length is given, so the correction covers just the day worked, and both clock times fall
    // on that day.
    addSample(company, worked.day, { ...correction, recordId: worked.id, start: '08:30', end: '17:45' });
  }

  // The first request the company holds, whichever it is. In a company without earlier requests,
  // it is the first row of the table if addRequest appends.
  const [trip] = company.requests;
  const note = company.keepFile(
    Buffer.from(pageWith('Fit for work in two days')),
    'medical note.pdf',
    'application/pdf',
  );
  // The first sick leave in the list gets the note; any file ids it had are replaced.
  const sickness = company.requests.find(({ typeId }) => typeId === types.SICK_LEAVES);
  if (sickness) sickness.fileIds = [note.id];
  if (trip) {
    trip.comments = [
      { id: '1', personId: mona, text: 'The tickets are booked already.', fileIds: [], at: utcNow(company) },
      { id: '2', personId: hala, text: 'Who takes the customer visits?', fileIds: [], at: utcNow(company) },
    ];
  }
}
