/*
 * Drives the assignment and attendance forms on a small screen and checks what happens at a save:
 * which field gets the focus, which message is in view, and what reaches the service. Before each
 * test the company's people are replaced by copies of one manager and one employee. The tests act
 * through `person`, queue answers or read the recorded requests through `service`, and begin as
 * the manager. The assignment tests first open the form with one helper and then fill it in with
 * another, in that order; saving is left to the test.
 */
import { makePerson } from '../service/company';
import { dayShift } from '../service/testCompany';
import { expect, refuse, test, type Visitor } from './fixtures';

/**
 * Both the day on which the clock of these tests starts and the start date picked in the form, so
 * an assignment begins today.
 */
const D = '2024-03-20';

const manager = makePerson({
  id: '15',
  name: 'Mai Nabil',
  rights: [
    'ADD_EDIT_DELETE_EMPLOYEE_ASSIGNMENTS',
    'VIEW_EMPLOYEE_ASSIGNMENTS',
    'ALLOW_SELECT_SPECIFIC_WORK_PLACE_FOR_ASSIGNMENTS',
    'SIGN_IN_OUT_ON_BEHALF_OF_EMPLOYEES',
  ],
});
/**
 * `managerId` repeats the id of `manager` above; if one changes, the other has to follow.
 */
const eman = makePerson({ id: '21', name: 'Eman Adel', managerId: '15', shifts: [dayShift] });

// The smallest phone: most of a form is out of view.
test.use({ now: `${D} 09:00:00`, viewport: { width: 360, height: 640 } });

test.beforeEach(({ company }) => {
  // Copies, because the two constants are shared by the whole file: what a test changes on a
  // person must not reach the next test.
  company.people = structuredClone([manager, eman]);
});

async function beginsAssignment(person: Visitor) {
  await person.startsAs(manager);
  await person.presses('quick actions');
  await person.presses('New Assignment');
  await person.isOn('new assignment');
}

/**
 * Expects the form to be open, and doesn't save, so that a test can add more or queue an answer
 * first.
 */
async function fillsIn(person: Visitor) {
  await person.types('name', 'Stocktaking');
  await person.picks('from', D);
  await person.chooses('employees', eman.name);
  await person.chooses('work timing', /^Late shift/);
}

test('what keeps a form from being saved comes into view', { tag: '@ios' }, async ({ person, service }) => {
  await beginsAssignment(person);
  await person.presses('save');
  await person.isTold('Error', 'Please fill all the Required Fields');
  // A locator is looked up anew at each use, so this one still serves after the second save.
  const name = person.field('name');
  await expect(name).toBeFocused();
  await expect(name).toBeInViewport();

  await fillsIn(person);
  // The key is the path of the field in what was sent; its last part, `name`, is the field that
  // must show the message and take the focus.
  const validation = { 'input.name': ['This name is taken'] };
  // Has to be queued before the press that uses it. Answers go by 'updateOrCreateAssignment',
  // whereas sent saves are looked up below as 'upsertAssignment'.
  service.answerOnce('updateOrCreateAssignment', refuse('validation', { validation }));
  await person.presses('save');
  await expect(person.text('This name is taken')).toBeInViewport();
  await expect(name).toBeFocused();

  // What belongs to no field is told above them all.
  service.answerOnce('updateOrCreateAssignment', refuse('March is paid already'));
  await person.presses('save');
  await person.isTold('Error', 'March is paid already');
});

test('the buttons of a long list stay where they are while somebody searches in it', async ({
  person,
  service,
}) => {
  // Makes Colleague 0 to Colleague 11 with the ids 100 to 111. They have to be there before the
  // manager starts and the list is opened.
  service.people.push(
    ...Array.from({ length: 12 }, (_, number) =>
      makePerson({ id: String(100 + number), name: `Colleague ${number}`, managerId: manager.id }),
    ),
  );
  await beginsAssignment(person);
  await person.presses(/^employees:/i);
  // A phone's keyboard has made room for itself by then.
  await person.types('Search', 'colleague', person.dialog());
  await person.doesNotSee(eman.name, person.dialog());
  // A function, since the box has to be measured again after the second search.
  const place = () => person.control('confirm', person.dialog()).boundingBox();
  const before = await place();
  await person.types('Search', 'eman', person.dialog());
  // Waits until the twelve matches have given way to one. Measured earlier, the button might still
  // stand beside the long list, and the test would prove nothing.
  await person.doesNotSee('Colleague 1');
  expect(await place()).toEqual(before);
});

test("an amount that can't be read is refused under its field", async ({ person, service }) => {
  await beginsAssignment(person);
  await person.presses('exceptional shift');
  await fillsIn(person);
  await person.presses('compensate employees');
  await person.chooses('type', 'Days');
  // A comma can group thousands or mark decimals, so this could be read as 1500 or as 1.5. The
  // form asks, and leaves the text as it was typed.
  await person.types('amount', '1,500');
  await person.presses('save');
  await expect(person.text('Enter one number, such as 1500 or 12.50')).toBeInViewport();
  await expect(person.field('amount')).toBeFocused();
  await expect(person.field('amount')).toHaveValue('1,500');
  expect(service.sent('upsertAssignment')).toEqual([]);

  // Twelve and a half in Arabic digits with the Arabic decimal sign; it has to leave as the number
  // 12.5.
  await person.types('amount', '١٢٫٥');
  await person.presses('save');
  await person.isOn('assignments');
  // An array must match in length too, so this also proves that the refused amount caused no save
  // of its own.
  expect(service.sent('upsertAssignment')).toMatchObject([
    { input: { assignment_compensation_configurations: [{ type: 'bonus', quantity: 12.5 }] } },
  ]);
});

test('a default location comes and goes with its workplace', async ({ person, service }) => {
  // A press on a place that is already picked takes it out again, which the second call below
  // relies on.
  const picks = async (...places: string[]) => {
    for (const place of places) await person.presses(place, person.dialog());
    await person.presses('confirm', person.dialog());
  };
  await beginsAssignment(person);
  await fillsIn(person);
  await person.presses('Specific work places');
  await person.presses('select work places');
  await picks('Head Office');
  // The workplaces, and the only one that can be the default location.
  await expect(person.control('Head Office')).toHaveCount(2);
  // The name stands there twice; the first is the control that opens the list of workplaces again.
  await person.control('Head Office').first().click();
  // Head Office goes out and Front Office comes in, so only '3' is left. Nobody picks a default
  // location here, yet `space_id` has to follow from Head Office to '3'.
  await picks('Head Office', 'Front Office');
  await expect(person.control('Front Office')).toHaveCount(2);
  await person.presses('save');
  await person.isOn('assignments');
  expect(service.sent('upsertAssignment')).toMatchObject([
    { input: { additional_work_places: ['3'], space_id: '3' } },
  ]);
});

test('a day of the past needs an employee and a date, and is not paid from midnight', async ({
  person,
  service,
}) => {
  await person.startsAs(manager);
  await person.presses('quick actions');
  await person.presses('New Sign-in record');
  await person.presses('save');
  await expect(person.text('This Field is required')).toHaveCount(3);
  await expect(person.text('This Field is required').first()).toBeInViewport();
  await person.chooses('employee', eman.name);
  await person.picks('date', '2024-03-19');
  await person.presses('save');
  // Employee and date are given, so one of the three messages is left, for the missing time. That
  // time must not turn into midnight and be sent.
  await expect(person.text('This Field is required')).toBeInViewport();
  await person.doesNotSee(/12:00 am/);
  expect(service.sent('createPastSignIn')).toEqual([]);

  await person.picks('sign in time', '08:00');
  await person.picks('sign out time', '16:00');
  await person.doesNotSee('This Field is required');
  await person.presses('save');
  await expect(person.part('heading', { name: 'new record' })).toHaveCount(0);
  expect(service.sent('createPastSignIn')).toMatchObject([
    { input: { sign_in_time: '2024-03-19 08:00', sign_out_time: '2024-03-19 16:00' } },
  ]);
});

test('a bonus in another unit, and days of leave, ask for another number', async ({ person, service }) => {
  await person.startsAs(manager);
  await person.presses('quick actions');
  await person.presses('New Sign-in record');
  await person.chooses('employee', eman.name);
  await person.picks('date', '2024-03-19');
  await person.presses('exceptional shift');
  await person.picks('sign in time', '08:00');
  await person.presses('compensate employee');
  // Nobody has said with what.
  await person.presses('save');
  await expect(person.text('This Field is required')).toBeInViewport();
  await person.presses('award bonus days');
  await person.types('value', '100');
  await person.presses('save');
  await expect(person.text('This Field is required')).toBeInViewport();
  await person.chooses('type', 'Fixed Amount');
  await person.doesNotSee('This Field is required');
  // The number was typed before any unit was chosen, so the first choice keeps it. A change from
  // one unit to another empties it, as 100 of an amount is not 100 days.
  await expect(person.field('value')).toHaveValue('100');
  await person.chooses('type', 'Days');
  await expect(person.field('value')).toHaveValue('');
  await person.presses('save');
  await expect(person.text('This Field is required')).toBeInViewport();
  expect(service.sent('createPastSignIn')).toEqual([]);

  await person.types('value', '100');
  await person.presses('award additional annual leaves');
  // The 100 typed as bonus days must not turn up as days of leave.
  await expect(person.field('Leave Days / Work Day')).toHaveValue('');
  await person.presses('award bonus days');
  await person.types('value', '2');
  await person.presses('save');
  await expect(person.part('heading', { name: 'new record' })).toHaveCount(0);
  // `quantity` is the 2 typed last, not the 100 from before the change to leave and back.
  expect(service.sent('createPastSignIn')).toMatchObject([
    { input: { assignment_compensation_configurations: [{ payment_factor_id: 2, quantity: 2 }] } },
  ]);
});
