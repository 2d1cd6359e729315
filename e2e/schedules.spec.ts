/*
 * Drives a browser through planning shifts: a manager draws a schedule, fills its days, publishes
 * it, and deletes shifts or drafts. Tests put data into the service's company, act through person,
 * and then check what the page shows, what service.sent recorded, or both. The schedules in the
 * company are live objects: a test changes them to play another manager, and reads from them what
 * the service has stored. Replies given to service.answerOnce or answerAlways delay, refuse or
 * break a request, so they have to be set before the press that sends it.
 */
import { makePerson } from '../service/company';
import { addRequest } from '../service/requests/request';
import { type PlannedShift, publishSchedule, type WorkSchedule } from '../service/schedules/schedules';
import type { Service } from '../service/start';
import { dayShift } from '../service/testCompany';
import { breakConnection, expect, hold, refuse, test, type Visitor } from './fixtures';
import { leastWorkOf } from './leastWork';

/**
 * The clock stands on this day and schedules start on the next, so a plan lies wholly ahead. The
 * tests also write these dates out, as "21 March" or "21/03/2024", and those texts have to move
 * along with the constants.
 */
const today = '2024-03-20';
const start = '2024-03-21';

const manager = makePerson({
  id: '15',
  name: 'Mai Nabil',
  rights: ['PLAN_NEW_SCHEDULES_FOR_MANAGED_WORKGROUPS'],
});

/**
 * Omar is a direct member of the work group, while Sherif belongs to it through the Night Team.
 * Omar and that team both have the id 3, so an id alone does not tell whom a shift is for: the
 * prefix in "emp-3" or "team-3" does.
 */
const omar = makePerson({ id: '3', name: 'Omar Samir', managerId: '15', shifts: [dayShift] });
const guard = makePerson({ id: '4', name: 'Sherif Wahba', managerId: '15', shifts: [dayShift] });

// 09:00 is one hour after the changedAt of a draft, which leaves room for a later change by
// somebody else.
test.use({ now: `${today} 09:00:00`, timezoneId: 'Africa/Cairo' });

// People are cloned and the group is built anew for each test, because some tests push shifts,
// people and members into them. Without the copy, a shift added to Omar in one test would still be
// there in the next.
test.beforeEach(({ company }) => {
  company.people = structuredClone([manager, omar, guard]);
  company.workGroups = [
    {
      id: '5',
      name: 'Harbour',
      timingIds: ['1', '3'],
      workplaceIds: ['1', '3'],
      teams: [{ id: '3', name: 'Night Team', memberIds: ['4'] }],
      memberIds: ['3'],
    },
  ];
});

/** A fortnight of the harbour, with these shifts. */
const draft = (shifts: PlannedShift[] = []): WorkSchedule => ({
  id: '70',
  groupId: '5',
  start,
  draftDate: start,
  cycleDays: 14,
  breakInto: 7,
  teamIds: ['3'],
  employeeIds: ['3'],
  isDraft: true,
  changedAt: `${today} 08:00:00`,
  shifts,
});

/**
 * Planned for the whole team, not for one person. Tests spread this object into new ones instead
 * of changing it, since it is shared between them. Its id and detailId travel joined, as "17---2",
 * when a shift is fetched or deleted.
 */
const nightShift: PlannedShift = {
  id: '17',
  detailId: '2',
  resource: 'team-3',
  day: start,
  input: { day_off: 0, work_timing_id: '3', space_id: '1', workplace_setting: { id: 'DEFAULT' } },
};

async function opensSchedules(person: Visitor) {
  await person.startsAs(manager);
  await person.presses('menu');
  await person.presses('work schedules');
  await person.isOn('employee schedule');
}

/**
 * Presses "edit" without saying of which draft, so the list has to hold exactly one. Seeing the
 * first interval makes sure that the draft is open before a test goes on.
 */
async function opensOnlyDraft(person: Visitor) {
  await opensSchedules(person);
  await person.presses(/^fixed drafts/);
  await person.presses('edit');
  await person.sees('interval 1');
}

/**
 * Puts the draft into the company before the page asks for it, and hands back that same object. A
 * test can therefore change it behind the open page, or read from it what a request has altered.
 */
async function opensDraft(person: Visitor, { company }: Service, ...shifts: PlannedShift[]) {
  const schedule = draft(shifts);
  company.schedules = [schedule];
  await opensOnlyDraft(person);
  return schedule;
}

test('plans a fortnight and publishes it', { tag: '@ios' }, async ({ person, service }) => {
  await opensSchedules(person);
  await person.presses('new schedule');
  const draw = person.control('draw schedule');
  await expect(draw).toBeDisabled();
  await expect(person.control('work group: select date first')).toBeDisabled();
  await person.picks('apply starting from', start);
  await person.chooses('work group', 'Harbour');
  // A date and a group are not enough: somebody has to be chosen to plan for before the schedule
  // can be drawn.
  await expect(draw).toBeDisabled();
  await person.chooses('employees / teams', 'Night Team', 'Omar Samir');
  await person.types('no. of days in cycle', '14');
  await person.presses('draw schedule');

  await person.sees('interval 1');
  await person.sees('interval 2');
  // The length of an interval was never entered, yet 7 is sent, and 14 days broken into 7 give the
  // two intervals seen above. Team and employee share one list and here even one id, so user_type
  // is what marks Omar as an employee.
  expect(service.sent('upsertWorkSchedule')).toMatchObject([
    {
      input: {
        schedule_start_date: start,
        cycle_days: 14,
        break_into: 7,
        work_team_id: [
          { id: '3', name: 'Night Team', work_group_id: '5' },
          { id: '3', name: 'Omar Samir', user_type: 'Employee' },
        ],
      },
    },
  ]);

  // 14 free days and not 28, though two were chosen: the draft shows the days of one at a time.
  // The team comes first, which is why the form opened next is for the Night Team.
  await expect(person.text('+ Add Shift')).toHaveCount(14);
  await person.presses(/21 March/);
  await person.sees(/^team: Night Team$/);
  await person.chooses('work timings', 'Night shift');
  // Saved without a location, the form stays open and nothing is sent.
  await person.presses('save');
  await person.isOn('shift form');
  expect(service.sent('upsertShiftByEmployee')).toHaveLength(0);
  await person.chooses('default location', 'Head Office');
  await person.presses('save');
  await expect(person.control(/^Night shift/)).toBeVisible();
  await expect(person.text('+ Add Shift')).toHaveCount(13);
  // A container_id of null makes this a new shift. A change of an existing one carries that
  // shift's id instead.
  expect(service.sent('upsertShiftByEmployee')).toMatchObject([
    { shift_employee: { resource: 'team-3', start, container_id: null, work_timing_id: '3', space_id: '1' } },
  ]);

  await person.presses('publish schedule');
  const warning = person.dialog('warning!');
  await expect(warning).toContainText(
    'By publishing this schedule all attendance records, assignments, and requests will be deleted for all the selected employees starting from (21/03/2024)',
  );
  await expect(warning).toContainText('Omar Samir');
  await expect(warning).toContainText('Night Team');
  // Each is counted over the cycle of 14 days: Omar has nothing planned, and the team has one
  // shift, which leaves 13.
  await expect(warning).toContainText('Unplanned days: Omar Samir (14), Night Team (13)');
  await person.presses('confirm');
  await person.isOn('employee schedule');
  expect(service.sent('publishWorkSchedule')).toMatchObject([
    { applyOn: { employees: ['3'], teams: ['3'] } },
  ]);
});

test('whoever is planned for works by the schedule once it is published', async ({ person, service }) => {
  await opensDraft(person, service, nightShift);
  await person.presses('save as a draft');
  await person.presses('Select employee');
  await person.presses('Sherif Wahba');
  await person.presses('confirm');
  // The row is looked up anew at each check, so it serves before and after publishing. Sherif is
  // in the draft only through his team, and while it is a draft he keeps his own day shift.
  const tomorrow = person.row('21 March');
  await expect(tomorrow).toContainText('Day shift');

  await person.presses(/^fixed drafts/);
  await person.presses('edit');
  await person.presses('publish schedule');
  await person.presses('confirm');
  await person.isOn('employee schedule');
  // Nobody is chosen again after publishing, so the page has to remember Sherif as well as show
  // his new shift.
  await expect(tomorrow).toContainText('Night shift');
  await expect(person.control(/^fixed drafts/)).toHaveCount(0);
});

test('whoever publishes reads which days nobody planned, but for days off and blocked ones', async ({
  person,
  service,
}) => {
  // This blocks the days up to and including 22 March. Of the 14 days from 21 March, 12 are then
  // left for Omar. The team has a day off on the 23rd, which makes 11, while its night shift on
  // the 21st falls on a blocked day and takes nothing more away.
  service.company.paidUntil = '2024-03-22';
  const dayOff = { ...nightShift, id: '18', day: '2024-03-23', input: { day_off: 1 } };
  const schedule = await opensDraft(person, service, nightShift, dayOff);
  const warning = person.dialog('warning!');
  await person.presses('publish schedule');
  await expect(warning).toContainText('Unplanned days: Omar Samir (12), Night Team (11)');
  await person.presses('cancel');

  // Cut to three days, the cycle has 21 and 22 March blocked and the 23rd off for both the team
  // and Omar, so no day counts as unplanned. The open page knows nothing of this change, hence the
  // way out to the list and back.
  schedule.cycleDays = 3;
  schedule.shifts.push({ ...dayOff, id: '19', resource: 'emp-3' });
  await person.presses('save as a draft');
  await person.presses(/^fixed drafts/);
  await person.presses('edit');
  await person.presses('publish schedule');
  await expect(warning).toContainText('Night Team');
  await expect(warning).not.toContainText('Unplanned days');
});

test('employees of one name are told apart wherever a draft names them', async ({ person, service }) => {
  const { company } = service;
  // Same name but another id and code, so only the code can tell the two apart. The clone keeps
  // his shifts from being shared with the constant.
  company.people.push({ ...structuredClone(omar), id: '9', code: '1043' });
  company.workGroups[0]?.memberIds.push('9');
  company.schedules = [{ ...draft(), employeeIds: ['3', '9'] }];
  await opensOnlyDraft(person);
  await person.presses(/Night Team/);
  await person.presses('Omar Samir · 1043');
  await person.presses('confirm');
  await person.presses('publish schedule');
  // With equal counts the team stands first, whereas in the tests above Omar, with the greater
  // count, comes before it.
  await expect(person.dialog('warning!')).toContainText(
    'Unplanned days: Night Team (14), Omar Samir · T0003 (14), Omar Samir · 1043 (14)',
  );
});

test('shows what becomes of each day in the month of an employee, and all its shifts', async ({
  person,
  service,
}) => {
  const evenings = { ...dayShift, id: '8', timingIds: ['3'] };
  service.company.person(omar.id)?.shifts.push(evenings);
  // "as const" keeps the status a literal type. Otherwise it would widen to string as the object
  // is spread into the request.
  const leave = { personId: omar.id, typeId: '1', status: 'Pending' } as const;
  addRequest(service.company, { ...leave, from: '2024-03-25', to: '2024-03-25' });
  await opensSchedules(person);
  await person.presses('Select employee');
  await person.presses('Omar Samir');
  await person.presses('confirm');
  // To come, and yet without a word.
  await expect(person.row('21 March')).toContainText(/21 March\s*Day shift\s+Night shift/);
  // The 19th lies before the fixed today, so a shift without attendance reads as absent. The leave
  // on the 25th shows as pending, and the shift still stands beside it.
  await expect(person.row('19 March')).toContainText(/absent\s*Day shift/);
  await expect(person.row('25 March')).toContainText(/pending leave\s*Day shift/);
});

test('finds the published shifts on the own schedule', async ({ person, service: { company } }) => {
  const schedule = { ...draft([{ ...nightShift, day: today }]), start: today, draftDate: today };
  // Published straight through the service, without the pages of a manager. Sherif is not named:
  // he gets the shift as a member of team 3, and it takes the place of his own day shift. The
  // start is moved to today, the day of the shift.
  publishSchedule(company, schedule, { teams: ['3'], employees: [] });
  await person.startsAs(guard);
  await person.sees('Night shift');
  await person.doesNotSee('Day shift');
});

test('makes a shift a day off, and deletes it', { tag: '@otherwise' }, async ({ person, service }) => {
  await opensDraft(person, service, nightShift);
  await person.presses(/Night shift/);
  await person.isOn('shift form');
  expect(service.sent('fetchShiftEmployee')).toEqual([{ id: '17---2' }]);
  await person.presses('make this day off');
  await person.presses('save');
  const shift = person.control(/^day off/);
  await expect(shift).toBeVisible();
  // The change goes to the existing shift through container_id 17, and its work timings are
  // emptied, as a day off has none.
  expect(service.sent('upsertShiftByEmployee')).toMatchObject([
    {
      shift_employee: { day_off: 1, container_id: '17', work_timings: [], allow_work_on_day_off: false },
    },
  ]);

  await person.holds(/^day off/);
  await person.presses('Delete');
  await expect(shift).toHaveCount(0);
  expect(service.sent('deleteShift')).toEqual([{ schedule_id: '70', container_ids: ['17---2'] }]);
});

test('a day off takes the place of all that its day held, and a shift that of the day off', async ({
  person,
  service,
}) => {
  // A second shift of the same team on the same day, so that the day off has more than one to
  // replace.
  const dayToo = { ...nightShift, id: '18', input: { ...nightShift.input, work_timing_id: '1' } };
  const schedule = await opensDraft(person, service, nightShift, dayToo);
  // Pressing the day, and not one of its shifts, opens a form that belongs to neither of the two.
  await person.presses(/21 March/);
  await person.presses('make this day off');
  await person.presses('save');
  await expect(person.control(/^day off/)).toBeVisible();
  // It was sent as a change of a shift: the service may keep beside each other what is new.
  const one = expect.stringMatching(/^(17|18)$/);
  // Two shifts went in and one entry is left, which keeps the id of one of them.
  expect(schedule.shifts).toMatchObject([{ id: one, input: { day_off: 1 } }]);

  await person.presses(/21 March/);
  await person.chooses('work timings', 'Night shift');
  await person.chooses('default location', 'Head Office');
  // With "after", the service carries out the change and only its answer is lost. The page has to
  // find out by itself that the shift was saved, and close the form.
  service.answerOnce('upsert_shift_by_employee', breakConnection('after'));
  await person.presses('save');
  await expect(person.control(/^Night shift/)).toBeVisible();
  expect(schedule.shifts).toMatchObject([{ id: one, input: { day_off: 0, work_timing_id: '3' } }]);
});

test('a shift that a colleague has made of a day off meanwhile stays', async ({ person, service }) => {
  const dayOff = { ...nightShift, input: { ...nightShift.input, day_off: 1 } };
  const schedule = await opensDraft(person, service, dayOff);
  await person.presses(/21 March/);
  await person.chooses('work timings', 'Day shift');
  await person.chooses('default location', 'Head Office');
  // The form was opened on a day off. Meanwhile the same id 17 has become a working shift in the
  // service, and the page has not heard of it.
  schedule.shifts = [nightShift];
  await person.presses('save');
  await expect(person.control(/^Day shift/)).toBeVisible();
  // Had 17 still been a day off, the new shift would have taken its place. As it is now a shift,
  // the new one is added after it and both stay.
  expect(schedule.shifts).toMatchObject([{ id: nightShift.id }, { input: { work_timing_id: '1' } }]);
});

test('a day off that may be worked says when, and begins at the office', async ({ person, service }) => {
  await opensDraft(person, service, nightShift);
  await person.presses(/Night shift/);
  await person.presses('make this day off');
  await person.presses('allow employee to sign-in on their days off');
  await person.presses('save');
  // Signing in on a day off needs a work timing. The message has to be scrolled into view, not
  // merely be present, and nothing may be sent.
  await expect(person.text('This Field is required')).toBeInViewport();
  expect(service.sent('upsertShiftByEmployee')).toEqual([]);

  await person.chooses('work timing', 'Day shift');
  // Specific work places ask for a place in turn, so the form is held back a second time until one
  // is chosen.
  await person.presses('Specific work places');
  await person.presses('save');
  await expect(person.text('This Field is required')).toBeInViewport();
  await person.presses('default office location');
  await person.presses('save');
  await expect(person.control(/^day off/)).toBeVisible();
  // The place for signing out was never chosen separately: it follows the one for signing in.
  expect(service.sent('upsertShiftByEmployee')).toMatchObject([
    {
      shift_employee: {
        allow_work_on_day_off: true,
        day_off_exception_config: {
          normal_work_timing_id: '1',
          workplace_setting: 'default_office_location',
          workplace_setting_signout: 'default_office_location',
        },
      },
    },
  ]);
});

test('an alternative on a day off says where it is worked', async ({ person, service }) => {
  await opensDraft(person, service, nightShift);
  await person.presses(/Night shift/);
  await person.presses('make this day off');
  await person.presses('allow employee to sign-in on their days off');
  await person.chooses('work timing', 'Night shift');
  await person.presses('add alternative timing');
  const alternative = person.part('group', { name: 'alternative timing #1' });
  await person.control(/^select work timing/, alternative).click();
  await person.presses(/^Day shift/);
  await person.presses('confirm', person.dialog());
  await person.presses('save');
  // Looked for inside the alternative only, because the main timing is complete and the missing
  // place belongs to this row.
  await expect(person.text('This Field is required', alternative)).toBeInViewport();
  expect(service.sent('upsertShiftByEmployee')).toEqual([]);

  await person.presses('default office location', alternative);
  await person.presses('Apply the same settings when signing out', alternative);
  await person.presses('save');
  await expect(person.control(/^day off/)).toBeVisible();
  // Inside an alternative the setting is an object with an id, while in the exception config
  // itself it is a plain string, as the test above shows.
  expect(service.sent('upsertShiftByEmployee')).toMatchObject([
    {
      shift_employee: {
        day_off_exception_config: {
          alternative_workTimings: [{ workplace_setting: { id: 'default_office_location' } }],
        },
      },
    },
  ]);
});

test('deletes a shift by keyboard alone', async ({ person, page, service }) => {
  await opensDraft(person, service, nightShift);
  const shift = page.getByRole('button', { name: 'night shift' });
  // Pressing a key focuses the button first, so this proves that the shift can take the focus and
  // that the key offers the deletion without holding it down.
  await shift.press('Delete');
  await person.presses('Delete');
  await expect(shift).toHaveCount(0);
});

test('a shift whose answer was lost is not planned twice', async ({ person, service }) => {
  await opensDraft(person, service);
  await person.presses(/21 March/);
  await person.chooses('work timings', 'Night shift');
  await person.chooses('default location', 'Head Office');
  // The shift is stored although no answer comes. Were it simply sent again, the day would hold
  // two.
  service.answerOnce('upsert_shift_by_employee', breakConnection('after'));
  await person.presses('save');
  await expect(person.part('heading', { name: 'shift form' })).toHaveCount(0);
  await expect(person.control(/Night shift/)).toHaveCount(1);
});

test('a shift that another manager planned meanwhile is not taken for one’s own', async ({
  person,
  service,
}) => {
  await opensDraft(person, service);
  await person.presses(/21 March/);
  await person.chooses('work timings', 'Night shift');
  await person.chooses('default location', 'Head Office');
  const [planned] = service.company.schedules;
  // Equal to what is being planned here in team, day and timing. Only the location differs: 3
  // against the 1 of the Head Office.
  const elsewhere = { ...nightShift, input: { ...nightShift.input, space_id: '3' } };
  // Their shift appears just as this one is sent, and then the connection breaks before the
  // service gets the request. On looking again the page finds a very similar shift, and must not
  // take it for its own.
  service.answerOnce('upsert_shift_by_employee', (proceed, connection) => {
    planned?.shifts.push(elsewhere);
    return breakConnection()(proceed, connection);
  });
  await person.presses('save');
  await person.isTold('something went wrong');
  await person.isOn('shift form');
  await person.presses('save');
  await person.isAskedAgain('confirm');
  await person.sees('interval 1');
  // Theirs was stored first, and the second save added one's own once, since the first had never
  // arrived.
  expect(planned?.shifts.map(({ input }) => input.space_id)).toEqual(['3', '1']);
});

test('a shift that became a day off is known again after a lost answer', async ({ person, service }) => {
  await opensDraft(person, service, nightShift);
  await person.presses(/^Night shift/);
  await person.presses('make this day off');
  await person.presses('allow employee to sign-in on their days off');
  await person.chooses('work timing', 'Day shift');
  await person.presses('add alternative timing');
  await person.presses('select work timing');
  await person.presses('Night shift');
  await person.presses('confirm');
  const alternative = person.part('group', { name: 'alternative timing #1' });
  await person.presses('default office location', alternative);
  await person.presses('Apply the same settings when signing out', alternative);
  // To know its change again, the page has to match what it sent with what was stored, here
  // including the exception for days off and its alternative timing.
  service.answerOnce('upsert_shift_by_employee', breakConnection('after'));
  await person.presses('save');
  await expect(person.control(/^day off/)).toBeVisible();
});

/**
 * Plays another manager: the shift gets timing 1 and changedAt moves from 08:00 to 09:00. The
 * array is replaced by a new shift, so the shared nightShift keeps its values.
 */
const theirChange = (schedule: WorkSchedule) => {
  schedule.shifts = [{ ...nightShift, input: { ...nightShift.input, work_timing_id: '1' } }];
  schedule.changedAt = `${today} 09:00:00`;
};
/**
 * Leaves changedAt as it was, so only the missing shift tells of the deletion.
 */
const theirDeletion = (schedule: WorkSchedule) => {
  schedule.shifts = [];
};

test('what another manager has made of a shift meanwhile shows in the open form, under what was changed there', async ({
  person,
  service,
}) => {
  const schedule = await opensDraft(person, service, nightShift);
  await person.presses(/^Night shift/);
  await person.chooses('weight', '0.5 Day');
  theirChange(schedule);
  await person.presses('save');
  await person.isTold('something went wrong', /Somebody else has changed it meanwhile/);
  // The page found the change before sending its own, so the first save reached no further than
  // the check.
  expect(service.sent('upsertShiftByEmployee')).toEqual([]);
  // The form now joins both: the timing comes from the other manager, and the weight stays as it
  // was chosen here. The second save sends this joined state.
  await expect(person.control('work timings: Day shift')).toBeVisible();
  await expect(person.control('weight: 0.5 Day')).toBeVisible();
  await person.presses('save');
  await expect(person.control(/^Day shift/)).toBeVisible();
  expect(service.sent('upsertShiftByEmployee')).toMatchObject([
    { shift_employee: { work_timing_id: '1', work_timings: [{ weight: { value: '0.5' } }] } },
  ]);
});

test('a shift that another manager has deleted meanwhile is not made anew', async ({ person, service }) => {
  const schedule = await opensDraft(person, service, nightShift);
  await person.presses(/^Night shift/);
  await person.presses('make this day off');
  theirDeletion(schedule);
  await person.presses('save');
  // The form is left, so the message itself has to name the team. The pattern uses [\s\S] because
  // a dot would not match across line breaks.
  await person.isTold('something went wrong', /Night Team[\s\S]*Somebody else has changed it meanwhile/);
  await person.sees('interval 1');
  await expect(person.control(/^Night shift/)).toHaveCount(0);
  expect(service.sent('upsertShiftByEmployee')).toEqual([]);
});

test('a shift that another manager has changed meanwhile is not deleted unseen', async ({
  person,
  service,
}) => {
  const schedule = await opensDraft(person, service, nightShift);
  theirChange(schedule);
  await person.holds(/^Night shift/);
  await person.presses('Delete');
  await person.isTold('error', /Somebody else has changed it meanwhile/);
  // The changed shift is shown in place of the old one, so that a second deletion would be of
  // something seen.
  await expect(person.control(/^Day shift/)).toBeVisible();
  expect(service.sent('deleteShift')).toEqual([]);
});

test('a shift that another manager has deleted meanwhile is simply gone', async ({ person, service }) => {
  const schedule = await opensDraft(person, service, nightShift);
  theirDeletion(schedule);
  await person.holds(/^Night shift/);
  await person.presses('Delete');
  await expect(person.control(/^Night shift/)).toHaveCount(0);
  // The outcome is what was wanted anyway, so unlike a change, a deletion by somebody else raises
  // no alert.
  await expect(person.alert()).toHaveCount(0);
});

test('a draft that another manager has changed meanwhile is not published unseen', async ({
  person,
  service,
}) => {
  const schedule = await opensDraft(person, service, nightShift);
  theirChange(schedule);
  await person.presses('publish schedule');
  await person.presses('confirm');
  await person.isTold('error', /Somebody else has changed it meanwhile/);
  await expect(person.control(/^Day shift/)).toBeVisible();
  expect(service.sent('publishWorkSchedule')).toEqual([]);
  // The refusal has brought in the changed draft, which has now been seen, so the same two presses
  // go through.
  await person.presses('publish schedule');
  await person.presses('confirm');
  await person.isOn('employee schedule');
});

test('a draft that another manager has changed meanwhile is not deleted unseen', {
  tag: '@otherwise',
}, async ({ person, service }) => {
  const schedule = draft();
  service.company.schedules = [schedule];
  await opensSchedules(person);
  await person.presses(/^fixed drafts/);
  // Waits until the list has loaded the version of 08:00. If the change came earlier, the list
  // would show it from the start and there would be nothing to notice.
  await person.sees(/08:00 AM/);
  theirChange(schedule);
  await person.presses('delete');
  await person.presses('Delete', person.alert());
  await person.isTold('error', /Somebody else has changed it meanwhile/);
  await person.sees(/09:00 AM/);
  // Now it is published elsewhere, with changedAt untouched. It is no draft any more, so the list
  // ends up empty and still no deletion is sent.
  schedule.isDraft = false;
  await person.presses('delete');
  await person.presses('Delete', person.alert());
  await person.isTold('error', /Somebody else has changed it meanwhile/);
  await person.sees('no data available');
  expect(service.sent('deleteDraft')).toEqual([]);
});

test('what was deleted is gone, though the answer was lost', async ({ person, service }) => {
  await opensDraft(person, service, nightShift);
  service.answerOnce('delete_shift', breakConnection('after'));
  await person.holds(/^Night shift/);
  await person.presses('Delete');
  await expect(person.control(/^Night shift/)).toHaveCount(0);

  // Until the list knows of one's own change, it would be taken for somebody else's.
  const slow = hold();
  // Set before going back, since opening the list asks for the drafts. Until the answer is
  // released, the delete button has to stay disabled.
  service.answerAlways('draftSchedules', slow);
  await person.goesBack();
  await person.isOn('fixed drafts');
  await expect(person.control('delete')).toBeDisabled();
  slow.release();
  service.answerOnce('delete_draft', breakConnection('after'));
  await person.presses('delete');
  await person.presses('Delete', person.alert());
  await person.sees('no data available');
  await expect(person.alert()).toHaveCount(0);
});

test('a shift shows all that it was given, also what is no longer offered', async ({ person, service }) => {
  const { company } = service;
  const [office] = company.workplaces;
  // The group lists only the workplaces 1 and 3, so this one exists in the company but is not
  // offered for the group. The same goes for timing 2, given to the shift below.
  if (office) company.workplaces.push({ ...office, id: '2', name: 'Old Harbour' });
  company.costCenters = [{ id: '1', name: 'Docks' }];
  const given = {
    ...nightShift.input,
    work_timing_id: '2',
    work_timings: [{ weight: { value: '0.75' } }],
    space_id: '2',
    cost_center_id: '1',
  };
  await opensDraft(person, service, { ...nightShift, input: given });
  await person.presses(/^Late shift/);
  await expect(person.control('work timings: Late shift')).toBeVisible();
  await expect(person.control('weight: 0.75')).toBeVisible();
  await expect(person.control('default location: Old Harbour')).toBeVisible();
  await person.presses('clear: cost center');
  await person.presses('save');
  await person.sees('interval 1');
  // Clearing sends an explicit null for the cost center, while the timing and the place that are
  // no longer offered go back unchanged.
  expect(service.sent('upsertShiftByEmployee')).toMatchObject([
    { shift_employee: { work_timing_id: '2', space_id: '2', cost_center_id: null } },
  ]);
});

test('an alternative timing comes into view as it is added, and is not left without a timing', async ({
  person,
  service,
}) => {
  await opensDraft(person, service);
  await person.presses(/21 March/);
  await person.presses('add alternative timing');
  const row = person.part('group', { name: 'alternative timing #1' });
  // A ratio of 1 asks for the whole control to be in view, not just an edge of it.
  await expect(person.control(/^work timings:/, row)).toBeInViewport({ ratio: 1 });

  await person.presses('make this day off');
  await person.presses('allow employee to sign-in on their days off');
  await person.chooses('work timing', 'Day shift');
  await person.presses('add alternative timing');
  await person.presses('save');
  // The row is found anew after the switch to a day off. It may show the message for more than one
  // field, and a check on several matches would fail, hence the first.
  await expect(person.text('This Field is required', row).first()).toBeInViewport();
  expect(service.sent('upsertShiftByEmployee')).toEqual([]);
});

/** What becomes of a draft while a manager is about to publish it. */
const elsewhere = {
  deletes: ({ company }: Service) => {
    company.schedules = [];
  },
  publishes: ({ company }: Service) => {
    for (const schedule of company.schedules) schedule.isDraft = false;
  },
};

test('a draft that somebody deleted is not taken for published', async ({ person, service }) => {
  await opensDraft(person, service, nightShift);
  await person.presses('publish schedule');
  // The draft vanishes as the request sets out, and the connection breaks before it arrives. The
  // page finds no such draft any more, and must not read that as success.
  service.answerOnce('publish_schedule', (proceed, connection) => {
    elsewhere.deletes(service);
    return breakConnection()(proceed, connection);
  });
  await person.presses('confirm');
  await person.isTold('error');
  await person.sees('interval 1');
  // Asked again, the service refuses: there is nothing left to publish.
  await person.presses('publish schedule');
  await person.isTold('error');
  await person.isOn('fixed drafts');
});

test('a draft that somebody else has published leads back to the list', async ({ person, service }) => {
  await opensDraft(person, service, nightShift);
  await person.presses('publish schedule');
  // Waits for the content of the warning, so that the draft is published elsewhere only after the
  // page has read it.
  await person.sees('Night Team', person.dialog('warning!'));
  elsewhere.publishes(service);
  await person.presses('confirm');
  await person.isTold('error', 'This schedule is published already');
  await person.isOn('fixed drafts');
  await expect(person.control('edit')).toHaveCount(0);
});

test('a published schedule whose answer was lost is published', async ({ person, service }) => {
  await opensDraft(person, service, nightShift);
  await person.presses('publish schedule');
  // The counterpart of the deleted draft: here the service did publish, and the page has to
  // recognise it and move on as after an ordinary answer.
  service.answerOnce('publish_schedule', breakConnection('after'));
  await person.presses('confirm');
  await person.isOn('employee schedule');
});

test('a shift that was saved after its form was left stands in the schedule', async ({ person, service }) => {
  await opensDraft(person, service);
  await person.presses(/21 March/);
  await person.chooses('work timings', 'Night shift');
  await person.chooses('default location', 'Head Office');
  // The request hangs until it is released, which happens only after the form was left. The
  // schedule has to pick up the shift without the form that sent it.
  const late = hold();
  service.answerOnce('upsert_shift_by_employee', late);
  await person.presses('save');
  await person.goesBack();
  await person.sees('interval 1');
  late.release();
  await expect(person.control(/Night shift/)).toHaveCount(1);
});

test('a shift whose change is on its way waits for it, and a day that was begun for its planner', async ({
  person,
  service,
}) => {
  await opensDraft(person, service, nightShift);
  const shift = person.control(/^Night shift/);
  await person.presses(/^Night shift/);
  await person.chooses('weight', '0.5 Day');
  const slow = hold();
  service.answerOnce('upsert_shift_by_employee', slow);
  await person.presses('save');
  await person.presses('back');
  // While its change is on the way the shift cannot be opened, as the form would start from values
  // about to be replaced.
  await expect(shift).toBeDisabled();
  await person.getsLate(slow);
  await expect(shift).toBeEnabled();

  await person.presses(/22 March/);
  await person.chooses('work timings', 'Day shift');
  // Leaving by the dashboard asks nothing and keeps the begun day, which is there again on return.
  // Leaving by "back" asks first, and once confirmed the entry is dropped and the form starts
  // empty.
  await person.presses('dashboard');
  await person.presses('menu');
  await person.presses('work schedules');
  await person.presses(/^fixed drafts/);
  await person.presses('edit');
  await person.presses(/22 March/);
  await expect(person.control('work timings: Day shift')).toBeVisible();
  await person.presses('back');
  await person.isTold(
    'Are you sure?',
    /Night Team\s*22 Mar 2024\s*What you have entered will be lost/,
    'confirm',
  );
  await person.presses(/22 March/);
  await expect(person.control('work timings: select work timing')).toBeVisible();
});

/**
 * Fills in the form but does not draw, so that a test can first set how the service will answer.
 * The length of the cycle is left as the form has it.
 */
async function plansForOmar(person: Visitor) {
  await opensSchedules(person);
  await person.presses('new schedule');
  await person.picks('apply starting from', start);
  await person.chooses('work group', 'Harbour');
  await person.chooses('employees / teams', 'Omar Samir');
}

test('a schedule that is refused after its form was left says what it is about, and why in the form again', async ({
  person,
  service,
}) => {
  await plansForOmar(person);
  const validation = { 'input.start_date': ['The day is taken', 'Choose a later one'] };
  // The refusal is ready but held back, so it arrives when the form is no longer open.
  const late = hold(refuse('validation', { validation }));
  service.answerOnce('upsert_schedule', late);
  await person.presses('draw schedule');
  await person.presses('dashboard');
  late.release();
  // Both reasons for the field come joined by a comma. The source of the pattern is used again
  // below, behind the name of the form, because away from the form the message has to say what it
  // is about.
  const reason = /start_date: The day is taken,Choose a later one/;
  await person.isTold('something went wrong', new RegExp(`new schedule\\s*${reason.source}`, 'i'));

  await person.presses('menu');
  await person.presses('work schedules');
  await person.presses('new schedule');
  // Opened again, the form still has the reason and what was entered. Refused while it is open, it
  // shows the reason under "Validation", without its own name.
  await person.sees(reason);
  await expect(person.control('work group: Harbour')).toBeVisible();
  service.answerOnce('upsert_schedule', refuse('validation', { validation }));
  await person.presses('draw schedule');
  await person.isTold('Validation', reason);
});

test('a schedule whose answer was lost is drawn once, and waits among the drafts', async ({
  person,
  service,
}) => {
  // Of the same days, and somebody else's.
  service.company.schedules = [draft([nightShift])];
  await plansForOmar(person);
  await person.types('no. of days in cycle', '14');
  // This attempt never reaches the service. The only draft there has the same days but belongs to
  // somebody else, so the page has to report a failure and keep the form.
  service.answerOnce('upsert_schedule', breakConnection());
  await person.presses('draw schedule');
  await person.isTold('something went wrong');
  await person.isOn('new schedule');
  // Now the draft is made and only the answer is lost. The page has to open the new one, which is
  // empty, and not the other with its night shift. Two drafts at the end, not three, show that it
  // was drawn once.
  service.answerOnce('upsert_schedule', breakConnection('after'));
  await person.presses('draw schedule');
  await person.sees('interval 1');
  await person.doesNotSee(/Night shift/i);
  await person.presses('save as a draft');
  await expect(person.control('fixed drafts 2')).toBeVisible();
});

test('a choice of drafts can be taken back, and hides no new one', async ({ person, service }) => {
  service.company.workGroups.push({
    id: '6',
    name: 'Gates',
    timingIds: [],
    workplaceIds: [],
    teams: [],
    memberIds: ['4'],
  });
  service.company.schedules = [
    draft(),
    { ...draft(), id: '71', groupId: '6', teamIds: [], employeeIds: ['4'] },
  ];
  await opensSchedules(person);
  await person.presses(/^fixed drafts/);
  await person.presses('select work group');
  await person.presses('Gates');
  await person.presses('confirm');
  await expect(person.control('edit')).toHaveCount(1);
  await person.presses(/^clear/);
  await expect(person.control('edit')).toHaveCount(2);
  await person.presses('select work group');
  await person.presses('Gates');
  await person.presses('confirm');
  await expect(person.control('edit')).toHaveCount(1);
  // Begun while the list is narrowed to Gates, though the new draft is for Harbour. The choice
  // must give way, or the draft just made would be missing: two earlier ones and this make 3.
  await person.presses('new schedule');
  await person.picks('apply starting from', start);
  await person.chooses('work group', 'Harbour');
  await person.chooses('employees / teams', 'Omar Samir');
  await person.presses('draw schedule');
  await person.sees('interval 1');
  await person.goesBack();
  await expect(person.control('edit')).toHaveCount(3);
});

test('a draft of 60 people over 31 days opens calmly, and a tap answers at once', async ({
  person,
  service,
}) => {
  const people = Array.from({ length: 60 }, (_, place) =>
    makePerson({ id: String(100 + place), name: `Guard ${place + 1}`, managerId: '15' }),
  );
  const ids = people.map(({ id }) => id);
  service.company.people.push(...people);
  service.company.workGroups[0]?.memberIds.push(...ids);
  // The days from 2024-05-01 to 2024-05-31, padded to two digits so that the last two characters
  // can serve in the ids of the shifts below.
  const days = Array.from({ length: 31 }, (_, day) => `2024-05-${String(day + 1).padStart(2, '0')}`);
  // One shift for each person and day gives 60 × 31 = 1860. An id joins the three digits of the
  // person and the two of the day, as 10001 for person 100 on 1 May, so no two are alike.
  service.company.schedules = [
    {
      ...draft(
        ids.flatMap((id) =>
          days.map((day) => ({ ...nightShift, id: `${id}${day.slice(-2)}`, resource: `emp-${id}`, day })),
        ),
      ),
      draftDate: '2024-05-01',
      cycleDays: 31,
      breakInto: 31,
      teamIds: [],
      employeeIds: ids,
    },
  ];
  await opensOnlyDraft(person);
  // Only the 31 shifts of the first person are on the page, and not all 1860.
  await expect(person.control(/Night shift/)).toHaveCount(31);
  // Returns the step without taking it, so that it can be run while the work is measured. Waiting
  // for the name counts the step as done only once the other person is shown.
  const goesTo = (step: 'next' | 'previous', name: string) => async () => {
    await person.presses(step);
    await expect(person.control(name)).toBeVisible();
  };
  // The order matters, as each step begins where the one before it ended: from Guard 1 to 2, back
  // to 1, and to 2 again.
  const work = await leastWorkOf(
    person.device,
    goesTo('next', 'Guard 2'),
    goesTo('previous', 'Guard 1'),
    goesTo('next', 'Guard 2'),
  );
  expect(work).toBeLessThan(500);
});
