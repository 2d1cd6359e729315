import { print } from 'graphql';
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  breakInMutation,
  breakOutMutation,
  CLOCK_IN,
  CLOCK_OUT,
  FETCH_MY_SCHEDULE_QUERY,
  GET_AVIALABLE_WORKDAY_TEMPLATES,
  getBreakInfo,
  getSignInInfo,
  signInMutation,
  signOutMutation,
} from '@/api/documents/attendance';
import {
  checkInMutation,
  checkOutMutation,
  OPEN_CHECKIN_MUTATION,
  verifyCheckInOutlocationQuery,
} from '@/api/documents/check-ins';
import { PERMISSIONS, SICK_LEAVES } from '@/foundation/requests';
import { askAs } from '../asking';
import { instantOf } from '../clock';
import { type Company, makePerson, makeProfile } from '../company';
import { type Service, startService } from '../start';
import { dayShift, headOffice, testCompany } from '../testCompany';

const mona = makePerson({
  id: '1',
  name: 'Mona',
  rights: ['CAN_SIGN_IN', 'TAKE_BREAKS'],
  profile: makeProfile({
    allowsCheckIns: true,
    checkInForm: { id: '1', name: 'Visit', questions: [{ id: '4', name: 'Client?', type: 'text' }] },
    breaks: { sessions: 2, sessionMinutes: 30, totalMinutes: 45 },
  }),
  shifts: [dayShift],
});

const karim = makePerson({
  id: '2',
  name: 'Karim',
  isFlexible: true,
  shifts: [{ ...dayShift, id: '5', configuration: 'FlexScheduleDetailEmployee' }],
});

let company: Company;
let service: Service;
let time: string;

beforeEach(async () => {
  time = '2024-03-20 08:05:00';
  company = testCompany([mona, karim]);
  company.timeZone = 'Africa/Cairo';
  service = await startService({ company, now: () => instantOf(time, company.timeZone) });
});

afterEach(() => service.close());

const as = (id: string) => askAs(service, company.person(id));

const shift = { workTimingId: '1', applicableTypeConfigId: '1', date: '2024-03-20' };
const nearby = { lat: 30.054, lng: 31.25 };

function openAnnex() {
  company.workplaces.push({ id: '2', name: 'Annex', address: '', position: headOffice, places: [] });
  for (const { shifts } of company.people) for (const planned of shifts) planned.workplaceIds = ['1', '2'];
}

function requireFace() {
  for (const timing of company.timings) timing.needsFace = true;
}

function allowRemote() {
  for (const { shifts } of company.people) for (const planned of shifts) planned.isRemoteAllowed = true;
}

const atTime = (later: string) => () => {
  time = `2024-03-20 ${later}`;
};

const nothing = () => {};

test.each<[string, () => void, object, object]>([
  ['on time', nothing, {}, { status: 'Ontime', in: { workplaceId: '1', placeId: '11' } }],
  ['late', atTime('08:30:00'), {}, { status: 'Late' }],
  [
    'elsewhere, insisting',
    nothing,
    { ...nearby, skip_location_validation: 1 },
    { in: { isElsewhere: true } },
  ],
  ['at the chosen one of two places', openAnnex, { sign_in_space_id: '2' }, { in: { workplaceId: '2' } }],
  [
    'remotely, where nobody asks for a face',
    () => [requireFace(), allowRemote()],
    { from_home: 1 },
    { isRemote: true },
  ],
  ['with a face', requireFace, { face: 'AAAA', extension: 'jpeg' }, { in: { faceId: expect.any(String) } }],
])('a sign-in is recorded %s', async (_, prepare, variables, record) => {
  prepare();
  const answer = await as('1')(signInMutation, { ...shift, ...headOffice, ...variables });
  expect(answer.errors).toBeUndefined();
  expect(company.attendance).toMatchObject([record]);
});

test.each<[string, () => void, object, object]>([
  ['too early', atTime('07:10:00'), {}, { reason: 'Signing in opens at 2024-03-20 07:30' }],
  ['too late', atTime('10:01:00'), {}, { reason: 'Signing in closed at 2024-03-20 10:00' }],
  ['of another shift', nothing, { workTimingId: '2' }, { reason: 'You have no such shift on this day' }],
  ['without a face', requireFace, {}, { reason: 'A photo of your face is required' }],
  ['from home', nothing, { from_home: 1 }, { reason: 'This shift can not be worked remotely' }],
  [
    'from a mocked position',
    () => {
      company.refusesMockedPositions = true;
    },
    { mocked: 1 },
    { reason: 'Fake locations are not allowed' },
  ],
  [
    'without the right',
    () => {
      for (const person of company.people) person.rights = [];
    },
    {},
    { category: 'authorization' },
  ],
])('a sign-in is refused %s', async (_, prepare, variables, extensions) => {
  prepare();
  const answer = await as('1')(signInMutation, { ...shift, ...headOffice, ...variables });
  expect(answer.errors?.[0]?.extensions).toMatchObject(extensions);
  expect(company.attendance).toEqual([]);
});

test('a sign-in elsewhere asks first, and one between two offices offers both', async () => {
  const ask = as('1');
  const elsewhere = await ask(signInMutation, { ...shift, ...nearby });
  expect(elsewhere.errors?.[0]).toMatchObject({
    message: 'swal',
    extensions: { reason: 'You are 440 m from Head Office' },
  });
  openAnnex();
  const between = await ask(signInMutation, { ...shift, ...headOffice });
  expect(between.data?.sign_in?.signInOrPlacesIfExists).toMatchObject({
    __typename: 'GroupOfOfficesWithSubLocations',
    allowedSpacesWithSubLocations: [{ office: { name: 'Head Office' } }, { office: { name: 'Annex' } }],
  });
  expect(company.attendance).toEqual([]);
});

test('a sign-in deletes only what was asked for in another timing of its shift', async () => {
  company.person('1')?.shifts.push({ ...dayShift, id: '9', timingIds: ['3'] });
  for (const planned of company.person('1')?.shifts.slice(0, 1) ?? []) planned.timingIds = ['1', '2'];
  const request = { personId: '1', typeId: PERMISSIONS, from: '2024-03-20', to: '2024-03-20' };
  company.requests = [
    { ...request, id: 'of this timing', status: 'Accepted', timingId: '1' },
    { ...request, id: 'of another one', status: 'Pending', timingId: '2' },
    { ...request, id: 'of another shift', status: 'Accepted', timingId: '3' },
    { ...request, id: 'of none', status: 'Pending' },
  ];
  const ask = as('1');
  const isAsked = async () =>
    (await ask(getSignInInfo, { ...shift, ...headOffice })).data?.signInInfo?.hasRelatedLeavesOrPermissions;
  expect(await isAsked()).toBe(true);
  await ask(signInMutation, { ...shift, ...headOffice });
  expect(company.requests.map(({ id }) => id)).toEqual(['of this timing', 'of another shift', 'of none']);
  expect(await isAsked()).toBe(false);
});

test('a shift from sign-in to sign-out, with a break and a check-in', async () => {
  const ask = as('1');
  const row = async () => {
    const { data } = await ask(FETCH_MY_SCHEDULE_QUERY, { date: null });
    return data?.getAvaliableWorktimingsToSignInOut?.[0];
  };
  expect(await row()).toMatchObject({
    show_in_out: 'sign_in',
    sign_in_permissibility: '2024-03-20 07:30:00',
  });
  await ask(signInMutation, { ...shift, ...headOffice });
  const again = await ask(signInMutation, { ...shift, ...headOffice });
  expect(again.errors?.[0]?.extensions.reason).toBe('You have already signed in to this shift');
  const signInId = (await row())?.sign_in_id;

  await ask(breakInMutation, { input: {} });
  time = '2024-03-20 08:15:00';
  const onBreak = await ask(getBreakInfo);
  expect(onBreak.data?.breakInfo).toMatchObject({
    on_break: true,
    current_remaining_break_session_duration: '00:20:00',
    remaining_break_duration: '00:35:00',
    remaining_break_sessions: 1,
  });
  await ask(breakOutMutation, { input: {} });
  const secondEnd = await ask(breakOutMutation, { input: {} });
  expect(secondEnd.data?.break_out).toMatchObject({ __typename: 'GeneralException' });

  const position = { lat: String(headOffice.lat), lng: String(headOffice.lng) };
  const verified = await ask(verifyCheckInOutlocationQuery, {
    input: { ...position, type: 'check_in' },
    isAuthFlex: false,
  });
  expect(verified.data?.verify_my_location).toMatchObject({ offices: [{ id: '1', name: 'Head Office' }] });
  const input = {
    ...position,
    sign_in_id: signInId,
    location_id: '1',
    validate_against_location: true,
    checkIn_form_answers: [{ check_in_out_form_field_id: '4', answer: 'Ahmed' }],
  };
  const checkIn = () => ask(checkInMutation, { input, isAuthFlex: false });
  expect((await checkIn()).data?.check_in).toMatchObject({
    __typename: 'CheckIn',
    checkInSpace: { id: '1' },
  });
  expect((await checkIn()).data?.check_in).toMatchObject({ __typename: 'OpenCheckInException' });

  const early = await ask(signOutMutation, { sign_in_id: signInId, ...headOffice });
  expect(early.errors?.[0]?.extensions.parameters).toEqual({ workhoursExceed: false });
  time = '2024-03-20 16:05:00';
  await ask(signOutMutation, { sign_in_id: signInId, ...headOffice });
  expect(await row()).toMatchObject({ show_in_out: 'hide', work_day_hours: '08:00:00' });
  const [record] = company.attendance;
  expect(record?.checkIns[0]?.out?.at, 'an open check-in ends with the shift').toBe(time);
  const late = await ask(checkOutMutation, { input: position, isAuthFlex: false });
  expect(late.data?.check_out).toMatchObject({ __typename: 'GeneralException' });
});

test.each([
  ['an absence', '2024-03-19', { show_in_out: 'hide', sign_in_out_status: 'Absent', sign_in_time: null }],
  ['a day of leave', '2024-03-21', { show_in_out: 'hide', sign_in_out_status: 'Sick Leaves' }],
  ['a weekend', '2024-03-22', { show_in_out: 'hide', sign_in_out_status: 'Weekend' }],
  ['a day to come', '2024-03-25', { show_in_out: 'hide', sign_in_out_status: null }],
])('%s offers nothing to do', async (_, date, row) => {
  const person = company.person('1') ?? mona;
  person.daysOff = [5];
  company.begin(person, { day: '2024-03-19', shiftId: '1', timingId: '1', status: 'Absent' });
  company.requests = [
    { id: '1', personId: '1', typeId: SICK_LEAVES, from: '2024-03-21', to: '2024-03-21', status: 'Accepted' },
  ];
  const { data } = await as('1')(FETCH_MY_SCHEDULE_QUERY, { date });
  expect(data?.getAvaliableWorktimingsToSignInOut).toMatchObject([row]);
});

test('a night shift keeps its day after midnight', async () => {
  for (const planned of company.person('1')?.shifts ?? []) planned.timingIds = ['3'];
  const ask = as('1');
  const rows = async () =>
    (await ask(FETCH_MY_SCHEDULE_QUERY, { date: null })).data?.getAvaliableWorktimingsToSignInOut;
  time = '2024-03-21 00:10:00';
  expect(await rows()).toMatchObject([{ date: '2024-03-20', show_in_out: 'sign_in' }]);
  await ask(signInMutation, { ...shift, workTimingId: '3', ...headOffice });
  time = '2024-03-21 01:30:00';
  expect(await rows()).toMatchObject([
    { date: '2024-03-20', show_in_out: 'sign_out', sign_in_time: '2024-03-21 00:10:00' },
  ]);
});

test('a clock-out forgotten yesterday is asked for before the next clock-in', async () => {
  const ask = as('2');
  const clockIn = async (more = {}) => {
    const input = {
      actual_work_day_template_id: '1',
      applicable_type_config_id: '5',
      date: time.slice(0, 10),
      ...headOffice,
      ...more,
    };
    return (await ask(CLOCK_IN, { input })).data?.clockIn;
  };
  expect(await clockIn()).toMatchObject({ __typename: 'Clockin', order: 1 });
  expect(await clockIn()).toMatchObject({ __typename: 'StatusResponse', status: 'fail' });
  time = '2024-03-21 09:00:00';
  expect(await clockIn()).toMatchObject({ __typename: 'ForceClockOutFromCurrentLocationWithDetails' });
  expect(await clockIn({ manual_clock_out_time: '14:30:00' })).toMatchObject({ __typename: 'Clockin' });
  expect(company.attendance[0]?.out?.at).toBe('2024-03-20 14:30:00');

  time = '2024-03-21 11:15:00';
  await ask(CLOCK_OUT, { input: { clock_in_id: company.attendance[1]?.id, ...headOffice } });
  const { data } = await ask(GET_AVIALABLE_WORKDAY_TEMPLATES, { userId: 2, date: '2024-03-21' });
  expect(data?.getAvailableWorkDayTemplates).toMatchObject([
    { show_in_out: 'clockIn', actual_total_time: '02:15:00', clockIns: [{ show_in_out: 'clockIn' }] },
  ]);
});

test('a work day that was added to a free one is offered after it on flexible hours too', async () => {
  const person = company.person('2') ?? karim;
  person.daysOff = [3];
  const rows = async () =>
    (await as('2')(GET_AVIALABLE_WORKDAY_TEMPLATES, { userId: 2, date: '2024-03-20' })).data
      ?.getAvailableWorkDayTemplates;
  const free = { status: 'Day Off', show_in_out: 'hide' };
  expect(await rows()).toMatchObject([free]);
  person.shifts.push({ ...dayShift, id: '6', configuration: 'exception', day: '2024-03-20' });
  expect(await rows()).toMatchObject([free, { applicable_type_config_id: '6', show_in_out: 'clockIn' }]);
});

test('an open check-in keeps its files, and is refused without a required one', async () => {
  Object.assign(company.person('1') ?? {}, {
    rights: ['SEND_OPEN_CHECK_IN'],
    profile: makeProfile({
      allowsOpenCheckIns: true,
      openCheckInForm: {
        id: '2',
        name: 'Round',
        questions: [
          { id: '5', name: 'Report', type: 'attachment' },
          { id: '6', name: 'Photo', type: 'attachment', isRequired: true },
        ],
      },
    }),
  });
  const { token } = company.signIn(company.person('1') ?? mona, 'device');
  const send = async (files: File[]) => {
    const body = new FormData();
    const input = {
      lat: '30.05',
      lng: '31.25',
      notes: 'all well',
      open_check_in_files: files.map(() => null),
    };
    const places = files.map((_, index) => [index, [`variables.input.open_check_in_files.${index}`]]);
    body.set('operations', JSON.stringify({ query: print(OPEN_CHECKIN_MUTATION), variables: { input } }));
    body.set('map', JSON.stringify(Object.fromEntries(places)));
    for (const [index, file] of files.entries()) body.set(String(index), file);
    const headers = { authorization: `Bearer ${token}` };
    return (await fetch(`${service.url}/graphql`, { method: 'POST', headers, body })).json();
  };
  expect(await send([])).toMatchObject({ errors: [{ extensions: { category: 'validation' } }] });
  expect(await send([new File(['%PDF'], 'round.pdf', { type: 'application/pdf' })])).toMatchObject({
    data: { open_check_in: { id: expect.any(String) } },
  });
  expect(company.files).toMatchObject([{ name: 'round.pdf', content: Buffer.from('%PDF') }]);
});
