/*
 * Follows penalties from both sides: an employee reads her own, and a manager applies, reverts and
 * edits those of her people. Attendance created in beforeEach gives rise to the penalties, and
 * turns and decideOn play a second manager who changes one directly at the service. Many scenarios
 * count requests, because applyPenalties carries an id and not the state that is wanted, so a
 * repeated one would turn the penalty back. Changes are therefore preceded by a look at the
 * current state, and after a lost answer another look tells what happened.
 */
import { at } from '../service/clock';
import { type Company, makePerson, type Person } from '../service/company';
import { decide, penaltyById } from '../service/pay/penalties';
import { dayShift } from '../service/testCompany';
import { breakConnection, expect, flexibleEmployee, refuse, test, type Visitor } from './fixtures';

const salma = makePerson({
  id: '71',
  name: 'Salma Ibrahim',
  managerId: '73',
  rights: ['VIEW_PENALTIES'],
  shifts: [dayShift],
});
const tarek = makePerson({ id: '72', name: 'Tarek Fouad', managerId: '73', shifts: [dayShift] });
const karim = { ...flexibleEmployee, managerId: '73' };
/**
 * Her id is the managerId of the other three, whose penalties she gets to see.
 */
const hala = makePerson({
  id: '73',
  name: 'Hala Nabil',
  rights: ['VIEW_EMPLOYEE_PENALTIES', 'APPLY_REVERT_PENALTIES'],
});

/**
 * The range the page asks for on opening, before any filter is set.
 */
const march = { from: '2024-03-01', to: '2024-03-31' };

/** A day on which somebody came late or not at all. */
const misses = (company: Company, person: Person, day: string, status: 'Late' | 'Absent') =>
  company.begin(person, {
    day,
    shiftId: '1',
    timingId: '1',
    status,
    ...(status === 'Late' && { in: { at: at(day, '09:10') }, out: { at: at(day, '17:00') } }),
  });

/** What another manager makes of somebody's only penalty. */
function decideOn(company: Company, { id }: Person, decision: Parameters<typeof decide>[2]) {
  // Takes the person's first attendance record, whose id is also that of the penalty. That suits
  // Tarek and Karim, who have one each; for Salma it would pick the one in February.
  const record = company.attendance.find(({ personId }) => personId === id);
  const penalty = penaltyById(company, record?.id);
  if (penalty) decide(company, penalty, decision);
}

/**
 * Sets the state that is given instead of switching it, so calling it twice with the same value
 * changes nothing more.
 */
const turns = (company: Company, person: Person, isReverted: boolean) =>
  decideOn(company, person, { isReverted });

// The people are cloned for each scenario, since one of them adds a right to Hala.
test.beforeEach(({ company }) => {
  // Nobody works on any other day.
  company.people = structuredClone([salma, tarek, karim, hala]).map((person) => ({
    ...person,
    daysOff: [0, 1, 2, 3, 4, 5, 6],
  }));
  // This day lies outside the opening range and shows up only when February is chosen in the
  // filter.
  misses(company, salma, '2024-02-14', 'Late');
  misses(company, salma, '2024-03-12', 'Late');
  misses(company, salma, '2024-03-13', 'Absent');
  misses(company, tarek, '2024-03-14', 'Late');
  misses(company, karim, '2024-03-18', 'Absent');
});

/**
 * The entry is the text pressed in the menu and also what the opened page is recognised by.
 */
async function opens(person: Visitor, who: Person, entry: string) {
  await person.startsAs(who);
  await person.presses('menu');
  await person.presses(entry);
  await person.isOn(entry);
}

test('one’s own penalties, by month', { tag: '@ios' }, async ({ person, service }) => {
  // Looks up the latest request whenever it is called, which lets expect.poll repeat it until a
  // new filter has gone out.
  const asked = () => service.sent('fetchPenalties').at(-1);
  await opens(person, salma, 'my penalties');
  await person.sees('0.25 days', person.row('12 Mar 2024'));
  await person.sees('from salary', person.row('12 Mar 2024'));
  await person.sees('1 day', person.row('13 Mar 2024'));
  await expect(person.control("don't apply")).toHaveCount(0);
  expect(asked()).toEqual({ page: 1, input: { applied: 'all', dateRange: march } });

  await person.presses('Applied');
  await person.presses('filter');
  await person.picks('from', '2024-02-01');
  await person.picks('to', '2024-02-29');
  await person.presses('apply');
  await person.sees('14 Feb 2024');
  const february = { from: '2024-02-01', to: '2024-02-29' };
  expect(asked()).toEqual({ page: 1, input: { applied: 'applied', dateRange: february } });

  await person.presses('All');
  // Choosing "All" by hand leaves "applied" out, whereas the opening request says "all". The range
  // set in the filter stays.
  await expect.poll(asked).toEqual({ page: 1, input: { dateRange: february } });
  await person.sees('14 Feb 2024');
});

test('employees’ penalties are narrowed down, and applied again', async ({ person, service }) => {
  const asked = () => service.sent('fetchUsersPenalties').at(-1);
  await opens(person, hala, 'employees penalties');
  await person.sees('8 hours', person.row('Karim Samir'));
  const opening = { applied: 'all', dateRange: march, skip_zero_penalties: true };
  expect(asked()).toEqual({ page: 1, input: opening });
  // Only Salma has a penalty on this day. Once reverted, it is the single one that "Not Applied"
  // shows for her further down.
  await person.presses("don't apply", person.row('13 Mar 2024'));
  await expect(person.control('apply', person.row('13 Mar 2024'))).toBeVisible();

  await person.presses('filter');
  await person.chooses('employees', 'Salma Ibrahim');
  // The reverted card behind the dialog has a button named "apply" as well, so the press is
  // limited to the dialog.
  await person.presses('apply', person.dialog());
  await person.doesNotSee('Tarek Fouad');
  await person.presses('Not Applied');
  await expect.poll(asked).toEqual({ page: 1, input: { ...opening, applied: 'not_applied', emp_id: '71' } });
  await person.sees('13 Mar 2024');
  await person.doesNotSee('12 Mar 2024');

  // The number of requests so far. Cutting the list there leaves just those that the next press
  // causes.
  const fetched = service.sent('fetchUsersPenalties').length;
  const [{ id } = { id: '' }] = service.company.attendance.filter(({ day }) => day === '2024-03-13');
  service.answerOnce('switch_apply_flag', async (proceed) => ({
    ...Object(await proceed()),
    apply_flag: true,
  }));
  await person.presses('apply');
  // Once applied, the penalty no longer fits the "Not Applied" filter, so the list ends up empty.
  await person.sees('no penalties, pull to refresh');
  // The first id comes from the revert at the beginning, the second from applying it again. Both
  // requests look the same, as neither says which state is meant.
  expect(service.sent('applyPenalties')).toEqual([{ id }, { id }]);
  // Once to know whether it is still as shown, and once for the list.
  expect(service.sent('fetchUsersPenalties').slice(fetched)).toMatchObject([
    { page: 1, input: { applied: 'not_applied', emp_id: '71' } },
    { page: 1, input: { applied: 'not_applied', emp_id: '71' } },
  ]);

  await person.presses('filter');
  await person.presses('reset');
  await person.presses('apply', person.dialog());
  await person.presses('All');
  await person.sees('Tarek Fouad');
  // The reset drops the chosen employee and "All" the state, which leads back to the very request
  // of the opening.
  expect(asked()).toEqual({ page: 1, input: opening });
});

test('whoever comes back to employees’ penalties finds what was put right meanwhile', async ({
  person,
  service,
}) => {
  service.company.person(hala.id)?.rights.push('APPLY_FOR_REQUESTS');
  await opens(person, hala, 'employees penalties');
  // The card has to be loaded before she leaves. Otherwise the first fetch could already hold the
  // change and the return would prove nothing.
  await expect(person.control("don't apply", person.row('Tarek Fouad'))).toBeVisible();
  await person.presses('quick actions');
  await person.presses('New Request');
  turns(service.company, tarek, true);
  await person.goesBack();
  await expect(person.control('apply', person.row('Tarek Fouad'))).toBeVisible();
});

test('a lost answer never turns a penalty back', async ({ person, service }) => {
  await opens(person, hala, 'employees penalties');
  const late = person.row('Tarek Fouad');
  // The service reverts the penalty and only the answer is lost. The card shows the new state, and
  // the request is not sent again.
  service.answerOnce('switch_apply_flag', breakConnection('after'));
  await person.presses("don't apply", late);
  await expect(person.control('apply', late)).toBeVisible();

  // Nor where nobody could look what became of it: the next press does that first.
  service.answerOnce('switch_apply_flag', (...request) => {
    // These two failures are queued only when the switch request arrives, so the look before it
    // still passes. The looks after it fail, and the outcome stays unknown.
    service.answerOnce('users_penalties_by_role', breakConnection());
    service.answerOnce('users_penalties_by_role', breakConnection());
    return breakConnection('after')(...request);
  });
  await person.presses('apply', late);
  await person.isTold('error', /Tarek Fouad/);
  await person.isTold('something went wrong');
  // The penalty is applied by now, though the card still offers "apply". This press looks first
  // and finds it done, so the number of requests stays at two.
  await person.presses('apply', late);
  await expect(person.control("don't apply", late)).toBeVisible();
  expect(service.sent('applyPenalties')).toHaveLength(2);
});

test('a penalty that somebody else has turned already stays as it is', async ({ person, service }) => {
  const { company } = service;
  await opens(person, hala, 'employees penalties');
  const late = person.row('Tarek Fouad');
  await expect(person.control("don't apply", late)).toBeVisible();
  turns(company, tarek, true);
  await person.presses("don't apply", late);
  await expect(person.control('apply', late)).toBeEnabled();
  await expect(person.alert()).toHaveCount(0);
  // The look before the change found the penalty reverted already. A request would have applied it
  // again.
  expect(service.sent('applyPenalties')).toEqual([]);

  // In the same moment nobody could have known.
  service.answerOnce('switch_apply_flag', async (proceed) => {
    // The other manager applies the penalty after the look but before this request is carried out.
    // The request then switches it from applied to reverted, and the answer says false although
    // "apply" was pressed.
    turns(company, tarek, false);
    return { ...Object(await proceed()), apply_flag: false };
  });
  await person.presses('apply', late);
  await person.isTold(
    'warning',
    /Tarek Fouad\s*Somebody else had applied it already, so it is no longer applied/,
  );
  await expect(person.control('apply', late)).toBeEnabled();
});

test('a changed penalty undoes nobody else’s change', async ({ person, service }) => {
  const { company } = service;
  await opens(person, hala, 'employees penalties');
  const card = person.row('Tarek Fouad');
  await person.presses('edit', card);
  await person.types('amount', '3');
  // The dialog still holds the penalty as it was when opened. Saving compares it with the current
  // one, finds 2 days, and sends nothing.
  decideOn(company, tarek, { quantity: 2, unit: 'days' });
  await person.presses('save');
  await person.isTold('something went wrong', /Tarek Fouad\s*Somebody else has changed it meanwhile/);
  await expect(person.dialog()).toHaveCount(0);
  await person.sees('2 days', card);
  expect(service.sent('editPenalty')).toEqual([]);

  await person.presses('edit', card);
  await expect(person.field('amount')).toHaveValue('2');
  await person.types('amount', '5');
  // The unit is "days" already. Choosing it again is no change of unit, so the typed amount stays.
  await person.chooses('unit', 'days');
  await expect(person.field('amount')).toHaveValue('5');
  await person.presses('cancel');
  await person.presses('edit', card);
  // Cancelling drops the 5 that was typed, and the next edit starts from the recorded 2.
  await expect(person.field('amount')).toHaveValue('2');
});

test('a penalty is turned once, though the answer tells how it was before', async ({ person, service }) => {
  await opens(person, hala, 'employees penalties');
  const late = person.row('Tarek Fouad');
  // The switch is carried out, but its answer claims that the penalty is still applied. Trusting
  // that and sending again would turn it back, hence exactly one request below.
  service.answerOnce('switch_apply_flag', async (proceed) => ({
    ...Object(await proceed()),
    apply_flag: true,
  }));
  await person.presses("don't apply", late);
  await expect(person.control('apply', late)).toBeEnabled();
  await expect(person.alert()).toHaveCount(0);
  expect(service.sent('applyPenalties')).toHaveLength(1);
});

test('a second tap turns nothing back', async ({ person, service }) => {
  await opens(person, hala, 'employees penalties');
  const late = person.row('Tarek Fouad');
  // After the first tap the same card offers "apply", so a second tap that got through would undo
  // the first.
  await person.tapsTwice("don't apply", 500, late);
  await expect(person.control('apply', late)).toBeVisible();
  expect(service.sent('applyPenalties')).toHaveLength(1);
});

test('a penalty is changed, after a question where leave is given back', async ({ person, service }) => {
  await opens(person, hala, 'employees penalties');
  const card = person.row('Karim Samir');
  const [{ id } = { id: '' }] = service.company.attendance.filter(({ personId }) => personId === karim.id);
  await person.presses('edit', card);
  await person.sees('Karim Samir', person.dialog());
  await person.presses('unit: hours');
  // The list of units lies over the edit dialog, hence last() below. For Karim, whose penalty is
  // in hours, it offers a fixed amount but not days.
  await expect(person.control('fixed amount')).toBeVisible();
  await expect(person.control('days', person.dialog().last())).toHaveCount(0);
  await person.presses('cancel', person.dialog().last());

  const save = () => person.presses('save', person.dialog());
  // 8 hours are not an amount of 8.
  await person.chooses('unit', 'fixed amount');
  await expect(person.field('amount')).toHaveValue('');
  await save();
  await person.sees('This Field is required');
  await person.chooses('unit', 'hours');
  // A comma is turned down with a message and not interpreted, so "1,500" becomes neither 1500 nor
  // 1.5.
  await person.types('amount', '1,500');
  await save();
  await person.sees('Enter one number, such as 1500 or 12.50');
  await person.types('amount', '2.5');
  await save();
  await person.sees(/part of the penalty deducted from annual leaves/, person.dialog('edit penalty'));
  // Cancelling the question leads back to the form with its 2.5, and nothing has been sent up to
  // then.
  await person.presses('cancel', person.dialog('edit penalty'));
  await expect(person.field('amount')).toHaveValue('2.5');
  expect(service.sent('editPenalty')).toEqual([]);

  const fetched = service.sent('fetchUsersPenalties').length;
  await save();
  await person.presses('confirm', person.dialog('edit penalty'));
  await person.sees('2.5 hours', card);
  await expect(person.dialog()).toHaveCount(0);
  // The typed text goes out as the number 2.5, together with the unit that was chosen last.
  expect(service.sent('editPenalty')).toEqual([{ input: { id, quantity_unit: 'hours', quantity: 2.5 } }]);
  // Once to know whether it is still as shown, and once for the list.
  expect(service.sent('fetchUsersPenalties').slice(fetched)).toMatchObject([
    { page: 1, input: { skip_zero_penalties: true } },
    { page: 1, input: { skip_zero_penalties: true } },
  ]);
});

test('an amount is typed over whole, however the mouse was moved in the press', async ({ person, page }) => {
  await opens(person, hala, 'employees penalties');
  await person.presses('edit', person.row('Tarek Fouad'));
  await person.field('amount').click();
  // Tab takes the focus away, so each press below is one that enters the field.
  await page.keyboard.press('Tab');
  const box = await person.field('amount').boundingBox();
  const [left, middle] = [box?.x ?? 0, (box?.y ?? 0) + (box?.height ?? 0) / 2];
  // Distances from the field's left edge. The first press slips by 3, the second is dragged 35 to
  // the left and let go outside the field. Typing must replace the whole amount in both; in the
  // second round a leftover would give something like "2525".
  for (const [from, to] of [
    [20, 23],
    [25, -10],
  ] as const) {
    await page.mouse.move(left + from, middle);
    await page.mouse.down();
    await page.mouse.move(left + to, middle);
    await page.mouse.up();
    await page.keyboard.type('25');
    await expect(person.field('amount')).toHaveValue('25');
    await page.keyboard.press('Tab');
  }
});

test('a refused amount can be put right, any other refusal ends the change', async ({ person, service }) => {
  await opens(person, hala, 'employees penalties');
  const card = person.row('Tarek Fouad');
  await person.presses('edit', card);
  await person.types('amount', '');
  await person.presses('save');
  await person.isTold('something went wrong', 'quantity: Enter an amount');
  // The emptied amount goes out as null, and the refusal names the quantity. The dialog stays
  // open, so that the 3 can be typed right away.
  expect(service.sent('editPenalty')).toMatchObject([{ input: { quantity: null } }]);

  await person.types('amount', '3');
  // This refusal isn't about the amount, so typing another wouldn't help and the dialog closes.
  service.answerOnce('edit_penalty', refuse('The payroll is being closed'));
  await person.presses('save');
  await person.isTold('something went wrong', 'The payroll is being closed');
  await expect(person.dialog()).toHaveCount(0);
  await person.presses('edit', card);
  // The amount that was refused is offered again when the same penalty is edited, unlike one that
  // was cancelled.
  await expect(person.field('amount')).toHaveValue('3');
});
