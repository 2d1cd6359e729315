import { readFileSync } from 'node:fs';
import { print } from 'graphql';
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  createNewEmployeeSalaryMutation,
  createNewFlexEmployeeSalaryMutation,
  GET_EMPLOYEE_FORM_DATA,
} from '@/api/documents/employee-form';
import { allEmployeesQuery, fetchEmployeeDirectoryGql } from '@/api/documents/employees';
import type { VariablesOf } from '@/api/graphql';
import { askAs } from '../asking';
import { publish } from '../assignments/assignments';
import { reasonOfRest, shiftsOn, workingStatus } from '../attendance/day';
import { instantOf } from '../clock';
import { makePerson } from '../company';
import { faceOwner } from '../faces/owner';
import { publishSchedule } from '../schedules/schedules';
import { type Service, startService } from '../start';
import { testCompany } from '../testCompany';
import { addSampleHiring } from './samples';

type Sent = NonNullable<VariablesOf<typeof createNewEmployeeSalaryMutation>['user_input']>;

const hr = makePerson({ id: '1', name: 'Omar', rights: ['ADD_EDIT_DELETE_EMPLOYEES'] });
const payroll = makePerson({
  id: '2',
  name: 'Hala',
  rights: [
    'ADD_EDIT_DELETE_EMPLOYEES',
    'ADD_EMPLOYEE_SALARY_CONFIGURATION',
    'VIEW_EMPLOYEES',
    'VIEW_EMPLOYEE_DIRECTORY_IN_MY_DEPARTMENT',
  ],
  rightsOverAll: ['VIEW_EMPLOYEES'],
});
const other = makePerson({ id: '3', name: 'Nour', email: 'nour@x.test', phone: '+201001234567' });

const today = '2024-03-20';

const newcomer: Sent = {
  name: 'Salma Ibrahim',
  active: 1,
  has_credentials: 1,
  email: 'salma@x.test',
  phone: '01009998877',
  phone_country_code: 'EG',
  country_short_name: 'EG',
  starts_at: today,
  office_id: '4',
  department_id: '1',
  position_id: '1',
  role_id: '1',
  manager_id: '3',
  display_roster: 1,
  permissionLeavesBreakSettingId: '11',
  beginning_balance: {
    annual_leaves: '12.5',
    emergency_leaves: '2',
    sick_leaves: null,
    custom_balance: [{ balance_type_id: '101', quantity: 3 }],
  },
  attendanceType: { type: 'office based', start: today, attendanceProfileId: '5' },
  company_custom_fields: [{ company_custom_field_id: '1', value: 'Her brother' }],
};

let service: Service;

beforeEach(async () => {
  const company = testCompany([hr, payroll, other]);
  company.departments = [{ id: '1', name: 'Operations' }];
  company.positions = [{ id: '1', name: 'Accountant' }];
  company.workGroups = [
    {
      id: '1',
      name: 'Harbour',
      timingIds: ['2', '3'],
      workplaceIds: ['3'],
      teams: [{ id: '1', name: 'Quay', memberIds: [] }],
      memberIds: [],
    },
  ];
  addSampleHiring(company);
  service = await startService({ company, now: () => instantOf(`${today} 08:05:00`) });
});

afterEach(() => service.close());

const hire = (changes: Partial<Sent> = {}, person = hr, user_payment: object | null = null) =>
  askAs(service, person)(createNewEmployeeSalaryMutation, {
    user_input: { ...newcomer, ...changes },
    user_payment,
  });

const hired = () =>
  service.people.find(({ name }) => name === newcomer.name) ?? expect.fail('Nobody was hired');

async function boardRow(date: string) {
  const { data } = await askAs(service, payroll)(allEmployeesQuery, { date });
  return data?.users?.data?.find((one) => one?.name === newcomer.name);
}

test('the form of somebody who may only hire has something to choose everywhere', async () => {
  const { data } = await askAs(service, hr)(GET_EMPLOYEE_FORM_DATA, { attendanceProfileDate: today });
  const lists = { ...data, ...data?.user };
  expect(lists).toMatchObject({
    managers: [{ name: 'Omar' }, { name: 'Hala' }, { name: 'Nour' }],
    availableAccessLevels: [{ name: 'Employee' }, { name: 'Manager' }],
  });
  const office = data?.company_offices?.data?.find((one) => one?.id === '4');
  expect(office).toMatchObject({ country: { id: '64' }, payment_intervals: '["month","week"]' });
  const profile = data?.company_attendance_profiles?.data?.find((one) => one?.id === '5');
  expect(profile?.activeConfiguration?.allow_locations_custom_override).toBe(true);
  expect(data?.company_leaves_breaks?.data?.[0]).toMatchObject({
    children: [{ id: '11' }],
    companyCustomLeave: [{ name: 'Volunteering', allow_balance: true }, { allow_balance: false }],
  });
});

test('a new employee stands on the board with the shift of their profile, and logs in', async () => {
  expect((await hire()).errors).toBeUndefined();
  expect(await boardRow(today)).toMatchObject({ emp_multiple_sign_ins: [{ work_timing_name: 'Day shift' }] });

  const { data } = await askAs(service)(
    `mutation ($input: LoginInput) { login(input: $input) { access_token user { has_temporary_password } } }`,
    {
      input: { username: '+201009998877', password: 'secret', device_token: 'd', device_type: 'ios' },
    },
  );
  expect(data).toMatchObject({
    login: { access_token: expect.any(String), user: { has_temporary_password: true } },
  });
  expect(hired()).toMatchObject({
    rights: ['VIEW_PROFILE', 'CAN_SIGN_IN'],
    balance: { annual: 12.5, emergency: 2, sick: 0, custom: [{ name: 'Volunteering', quantity: 3 }] },
  });
  const { errors } = await askAs(service, hired())(allEmployeesQuery, { date: today });
  expect(errors?.[0]?.extensions.category, 'what the role does not allow').toBe('authorization');
});

test('whoever starts later is in the directory at once, and on the board from that day on', async () => {
  await hire({ starts_at: '2024-03-24' });
  const { data } = await askAs(service, payroll)(fetchEmployeeDirectoryGql, { page: 1 });
  expect(JSON.stringify(data)).toContain(newcomer.name);
  expect(await boardRow(today)).toBeUndefined();
  expect(await boardRow('2024-03-24')).toBeDefined();
});

test('shifts come from the work group, whose team the employee joins', async () => {
  await hire({
    attendanceType: {
      type: 'shifts',
      start: today,
      workGroupId: '1',
      workTeamId: '1',
      allowMultipleCheckIns: true,
    },
  });
  expect(hired()).toMatchObject({
    shifts: [{ timingIds: ['2', '3'], workplaceIds: ['3'] }],
    profile: { allowsCheckIns: true },
    daysOff: [5, 6],
  });
  expect(service.company.workGroups[0]?.teams[0]?.memberIds).toEqual([hired().id]);
});

test('whoever joins a team works by its published schedule, from the first day on', async () => {
  const { company } = service;
  const plans = (start: string, work_timing_id: string) =>
    publishSchedule(
      company,
      {
        id: work_timing_id,
        groupId: '1',
        start,
        draftDate: start,
        cycleDays: 2,
        breakInto: 2,
        teamIds: ['1'],
        employeeIds: [],
        isDraft: true,
        changedAt: '',
        shifts: [{ id: '1', detailId: '1', resource: 'team-1', day: start, input: { work_timing_id } }],
      },
      { teams: ['1'], employees: [] },
    );
  plans('2024-03-20', '3');
  plans('2024-03-26', '2');
  const type = { type: 'shifts', workGroupId: '1', workTeamId: '1' };
  await hire({ starts_at: '2024-03-23', attendanceType: type });
  const worked = ['22', '23', '24', '25', '26', '27'].map(
    (day) => shiftsOn(company, hired(), `2024-03-${day}`)[0]?.timingIds[0] ?? '-',
  );
  expect(worked.join('')).toBe('--3-2-');
});

test('some weekdays are worked at places of their own', async () => {
  await hire({
    office_id: '1',
    workday_locations: [{ workday: 'Monday', type: 'sign_in', locations_id: ['4'] }],
  });
  const placesOn = (day: string) =>
    shiftsOn(service.company, hired(), day).map(({ workplaceIds }) => workplaceIds);
  expect([placesOn('2024-03-24'), placesOn('2024-03-25')]).toEqual([[['1']], [['4']]]);
});

test('the holidays of one’s department hold for whoever joins it later, from the first day on', async () => {
  const { company } = service;
  const assigned = (id: string, apply_on: string, applicable_on_ids: string[], details: object) =>
    publish(
      company,
      { id, createdById: '1', isFlexible: false, input: { apply_on, applicable_on_ids, ...details } },
      [],
    );
  // Mondays are worked at places of their own.
  assigned('900', 'department', ['1'], { is_holiday: true, from: '2024-03-24', to: '2024-03-25' });
  assigned('901', 'employee', ['3'], { is_holiday: true, from: '2024-03-26', to: '2024-03-26' });
  assigned('902', 'department', ['1'], { is_holiday: false, from: '2024-03-27', to: '2024-03-27' });
  await hire({
    starts_at: '2024-03-25',
    office_id: '1',
    workday_locations: [{ workday: 'Monday', type: 'sign_in', locations_id: ['4'] }],
  });
  const rests = ['24', '25', '26', '27'].map((day) => reasonOfRest(company, hired(), `2024-03-${day}`));
  expect(rests).toEqual([undefined, 'Holiday', undefined, undefined]);
  expect(shiftsOn(company, hired(), '2024-03-25')).toEqual([]);
});

test('flexible hours need no group, but leaves of their own', async () => {
  const ask = askAs(service, hr);
  const { attendanceType: _, ...input } = newcomer;
  const send = (leaves: string) =>
    ask(createNewFlexEmployeeSalaryMutation, {
      flex_user_input: { ...input, permissionLeavesBreakSettingId: leaves },
      flex_user_salary_config_input: {},
    });
  expect((await send('1')).errors?.[0]?.extensions.validation).toHaveProperty([
    'input.flex_user_input.permissionLeavesBreakSettingId',
  ]);
  expect((await send('3')).data).toEqual({ newEmployee: { user: { id: hired().id } } });
  expect(workingStatus(service.company, hired())).toBe('Not signed in');
});

test('the shared device of the office knows the face of the picture', async () => {
  const photo = readFileSync('service/faces/mona-adel.jpg');
  const form = new FormData();
  const variables = { user_input: { ...newcomer, user_image: null } };
  form.set('operations', JSON.stringify({ query: print(createNewEmployeeSalaryMutation), variables }));
  form.set('map', JSON.stringify({ 0: ['variables.user_input.user_image'] }));
  form.set('0', new File([photo], 'face.jpg', { type: 'image/jpeg' }));
  const { token } = service.company.signIn(hr, 'desk');
  await fetch(`${service.url}/graphql`, {
    method: 'POST',
    headers: { authorization: `Bearer ${token}` },
    body: form,
  });

  const desk = makePerson({ id: '9', name: 'Desk', userType: 'Office', officeId: '4' });
  const context = { company: service.company, origin: '', isDemo: false, person: desk };
  expect(faceOwner(context, { file: photo.toString('base64') })).toBe(hired());
  hired().isOffRoster = true;
  expect(() => faceOwner(context, { file: photo.toString('base64') })).toThrow('This face is not known');
});

const transfer = { bank_id: '1', account_name: 'Salma', account_number: '12', iban: 'EG12' };

test.each<[string, Partial<Sent>]>([
  ['name', { name: ' ' }],
  ['starts_at', { starts_at: null }],
  ['permissionLeavesBreakSettingId', { permissionLeavesBreakSettingId: null }],
  ['attendanceType', { attendanceType: { type: 'shifts' } }],
  ['company_custom_fields', { company_custom_fields: [] }],
  ['email', { email: '', phone: '' }],
  ['phone', { phone: '1001234567' }],
  ['force_email', { email: 'nour@x.test' }],
])('nobody is hired with a wrong %s', async (field, changes) => {
  const { errors } = await hire(changes);
  expect(Object.keys(errors?.[0]?.extensions.validation ?? {})).toEqual([`input.user_input.${field}`]);
  expect(service.people).toHaveLength(3);
});

test('an address in use is taken once that is confirmed', async () => {
  expect((await hire({ email: 'nour@x.test', force_email: true })).errors).toBeUndefined();
});

test.each([
  ['without the right to hire', other, null, 'authorization'],
  ['with payment details, without the right to them', hr, { payment_method: 'cash' }, 'authorization'],
  [
    'with half a payment',
    payroll,
    { payment_method: 'bank transfer', bank_transfer: { bank_id: '1' } },
    'validation',
  ],
  ['with a whole one', payroll, { payment_method: 'bank transfer', bank_transfer: transfer }, undefined],
])('hiring %s', async (_, person, payment, refused) => {
  const { errors } = await hire({}, person, payment);
  expect(errors?.[0]?.extensions.category).toBe(refused);
  expect(service.people).toHaveLength(refused ? 3 : 4);
});
