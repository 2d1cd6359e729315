/*
 * Drives the screens for bonuses and deductions in a browser and checks them from three sides:
 * what the person sees, which requests the service got, and what the company holds afterwards.
 * Entries are seeded straight into the company before the person opens the list, so the first load
 * finds them. Queued answers from the fixtures then make single requests fail, hang or return
 * something else. They have to be queued before the press that causes the request. Much of the
 * checking is about saves and deletions whose outcome is uncertain: an entry must stand once, and
 * changes by others must not be overwritten.
 */
import { clockStartingAt } from '../service/clock';
import { type Company, makePerson, type Person } from '../service/company';
import {
  addAdjustment,
  adjustmentsOf,
  DAYS,
  FIXED_AMOUNT,
  removeAdjustment,
} from '../service/pay/adjustments/adjustments';
import type { Service } from '../service/start';
import { asksBeforeClosing } from './closing';
import { breakConnection, data, delay, expect, hold, test, type Visitor } from './fixtures';

/**
 * The three people below have this id as their managerId, and `give` names it as the creator of
 * what it seeds.
 */
const hr = makePerson({
  id: '15',
  name: 'Hala Nabil',
  rights: ['VIEW_EMPLOYEE_BONUSES_DEDUCTIONS', 'ADD_EDIT_DELETE_BONUSES_DEDUCTIONS'],
});
const mona = makePerson({ id: '21', name: 'Mona Adel', managerId: '15' });
const sami = makePerson({ id: '22', name: 'Sami Fouad', managerId: '15', officeId: '3' });
const nour = makePerson({ id: '23', name: 'Nour Hassan', managerId: '15', officeId: '3' });

/**
 * The days the list asks for in these tests while nothing is chosen in the filter.
 */
const march = { from: '2024-03-01', to: '2024-03-31' };
/**
 * The filter as it is sent with nobody and no status chosen: both are null rather than left out,
 * which the exact comparisons below rely on.
 */
const everybody = { user_id: null, status: null, ...march };

test.beforeEach(({ company }) => {
  // Copies, because the constants are shared by the whole file: a change made to a person in one
  // test would otherwise carry over into the next.
  company.people = structuredClone([hr, mona, sami, nour]);
  // Payroll dates up to this day count as paid. An entry for 2024-02-29 therefore shows as Paid,
  // and one for 2024-03-31 as Unpaid and still open to changes.
  company.paidUntil = '2024-02-29';
  company.costCenters = [{ id: '4', name: 'Harbour' }];
});

/**
 * Adds an entry without a request, so it leaves no trace in `service.sent`. The details come last
 * and override the defaults. What is returned is the company's own record: tests change it to play
 * somebody else, and read it to see what a save has done.
 */
const give = (company: Company, person: Person, details: Partial<Parameters<typeof addAdjustment>[1]> = {}) =>
  addAdjustment(company, {
    kind: 'bonus',
    personId: person.id,
    name: 'Help',
    factorId: FIXED_AMOUNT,
    value: 50,
    payrollAt: '2024-03-31',
    fileIds: [],
    createdById: hr.id,
    ...details,
  });

/**
 * Seed beforehand what the first load should find. The screen opens on the bonuses, so tests about
 * deductions or commissions press their tab next.
 */
async function opensAdjustments(person: Visitor) {
  await person.startsAs(hr);
  await person.presses('menu');
  await person.presses('adjustments');
}

/**
 * Leaves out ids, names and dates, so a comparison states just who has what, in the order the
 * company holds it.
 */
const kept = (company: Company) =>
  adjustmentsOf(company).map(({ kind, personId, value }) => [kind, personId, value]);

test('a bonus is deleted from a long list', { tag: '@ios' }, async ({ person, service, company }) => {
  give(company, sami);
  // With the one before, this makes 45 entries. At 20 rows a page they fill pages of 20, 20 and 5,
  // and the entry given first is found at the far end, on page 3.
  for (let count = 2; count <= 45; count += 1) give(company, mona);
  await opensAdjustments(person);
  await person.sees(mona.name);
  // An exact comparison of the whole record: opening the list asks for page 1 and nothing further
  // until the person scrolls.
  expect(service.sent('fetchUsersBonus')).toEqual([
    {
      isBonus: true,
      rows: 20,
      page: 1,
      bonus_input: { ...everybody, isCommission: 0 },
      deductions_input: null,
    },
  ]);
  await person.scrollsTo(person.text(sami.name));
  // Remembers how many requests there were so far, so that those caused by the deletion can be cut
  // out below.
  const asked = service.sent('fetchUsersBonus').length;
  await person.presses('delete', person.row(sami.name));
  await person.sees("You Won't Be Able To Revert This !");
  await person.presses('confirm');
  await person.doesNotSee(sami.name);
  await person.sees(mona.name);
  expect(service.sent('deleteBonus')).toEqual([{ id: '1', isBonus: true }]);
  // Once to know whether it is still as shown, and once for the part of the list that is in view.
  const pages = service.sent('fetchUsersBonus').slice(asked);
  // Page 3 is asked for twice, for the check and for the reload, and page 2 once. Sorting makes
  // the result independent of the order in which the requests arrive.
  expect(pages.map(({ page }) => page).sort()).toEqual([2, 3, 3]);
  expect(adjustmentsOf(company)).toHaveLength(44);
});

test('bonuses and deductions are two lists, whatever their numbers', async ({ person, service, company }) => {
  give(company, mona);
  // Ids are counted per kind, so this deduction and the bonus above both have id 1. Deleting by id
  // without the kind could hit the wrong one, which is why the bonus must still be there at the
  // end.
  give(company, sami, { kind: 'deduction', value: 15 });
  await opensAdjustments(person);
  await person.sees(mona.name);
  await person.presses('deductions');
  await person.doesNotSee(mona.name);
  await person.sees('15.00', person.row(sami.name));
  await person.sees('Help', person.row(sami.name));
  // The input of the other kind is null, and the one for deductions carries no isCommission, which
  // belongs to bonuses.
  expect(service.sent('fetchUsersBonus').at(-1)).toEqual({
    isBonus: false,
    rows: 20,
    page: 1,
    bonus_input: null,
    deductions_input: everybody,
  });
  await person.presses('delete', person.row(sami.name));
  await person.presses('confirm');
  await person.doesNotSee(sami.name);
  expect(kept(company)).toEqual([['bonus', mona.id, 50]]);
});

test('what is gone already is deleted, a refusal is told, and a deletion whose answer is lost counts', async ({
  person,
  service,
  company,
}) => {
  give(company, mona);
  give(company, sami);
  const gone = give(company, nour, { value: 12.5 });
  await opensAdjustments(person);
  await person.sees(mona.name);
  // Taken away behind the screen's back: the row is still shown and can still be pressed. Since
  // the wish is fulfilled already, the row has to go without any alert.
  removeAdjustment(company, gone);
  await person.presses('delete', person.row(nour.name));
  await person.sees(nour.name, person.dialog());
  await person.sees('12.50', person.dialog());
  await person.presses('confirm');
  await expect(person.row(nour.name)).toHaveCount(0);
  await expect(person.alert()).toHaveCount(0);

  // The request is answered with a refusal, so the entry stays. The message has to say whose entry
  // it was and give the reason the service sent.
  service.answerOnce('delete_bonus', data({ status: 'fail', message: 'Paid already' }));
  await person.presses('delete', person.row(sami.name));
  await person.presses('confirm');
  await person.isTold('warning', /Sami Fouad\s*Help\s*Paid already/);

  // With 'after' the service carries out the request and only then drops the connection. The
  // screen gets no answer, yet the entry is gone, so this must end like a normal deletion.
  service.answerOnce('delete_bonus', breakConnection('after'));
  await person.presses('delete', person.row(mona.name));
  await person.presses('confirm');
  await person.doesNotSee(mona.name);
  await expect(person.alert()).toHaveCount(0);
  await person.sees(sami.name);
});

test('what was chosen in the filter ends with the tab, but for the days, and with the month', async ({
  person,
  service,
  company,
}) => {
  // Lies before the first of March, so it appears only once the filter starts in February.
  give(company, mona, { payrollAt: '2024-02-29', name: 'Winter' });
  give(company, sami);
  await opensAdjustments(person);
  await person.presses('filter');
  await person.picks('from', '2024-02-01');
  await person.chooses('status', 'Paid');
  await person.chooses('employees', mona.name);
  await person.presses('apply');
  await person.sees('Paid', person.row(mona.name));
  // The one row left is paid, and a paid entry offers no deletion.
  await person.doesNotSee('delete');
  const chosen = { user_id: mona.id, status: 'paid', from: '2024-02-01', to: march.to, isCommission: 0 };
  // A function rather than a value, so that each round of polling reads the latest request again.
  const asked = () => service.sent('fetchUsersBonus').at(-1);
  expect(asked()).toMatchObject({ bonus_input: chosen });

  await person.presses('deductions');
  // The same choice without isCommission, because the input for deductions has no such field.
  const { isCommission: _, ...ofBoth } = chosen;
  // Changing the tab clears employee and status but keeps the days: from stays at 2024-02-01.
  await expect.poll(asked).toMatchObject({ deductions_input: { ...ofBoth, user_id: null, status: null } });
  await person.presses('dashboard');
  // Leaving the screen ends the days as well, so coming back asks for March again.
  await person.goesBack();
  await expect.poll(asked).toMatchObject({ bonus_input: { ...everybody, isCommission: 0 } });

  await person.presses('commission');
  await person.sees('no data available');
  expect(asked()).toMatchObject({ bonus_input: { ...everybody, isCommission: 1 } });
  await expect(person.control('filter')).toHaveAttribute('aria-pressed', 'false');
  await person.presses('filter');
  await person.chooses('status', 'Paid');
  // Reset clears what was chosen in the filter but must not throw the person off the tab: the next
  // request still has isCommission 1.
  await person.presses('reset');
  await person.presses('apply');
  await expect(person.control('commission')).toHaveAttribute('aria-selected', 'true');
  expect(asked()).toMatchObject({ bonus_input: { ...everybody, isCommission: 1 } });

  await person.presses('bonus');
  await person.sees(sami.name);
  // Coming back in a later month moves the untouched range along, from March to 2024-04-01 until
  // 2024-04-30. Otherwise the list would go on showing a month that is over.
  await person.returnsAt('2024-04-02 09:00:00');
  await expect
    .poll(asked)
    .toMatchObject({ bonus_input: { from: '2024-04-01', to: '2024-04-30', isCommission: 0 } });
});

test('one’s own are all in one list, to be read only', async ({ person, service, company }) => {
  give(company, mona, { payrollAt: '2023-12-31', name: 'Winter', value: 1.5, factorId: DAYS });
  give(company, mona, { name: 'Spring', value: 1.5, factorId: DAYS });
  give(company, sami, { name: 'Secret' });
  await person.startsAs(mona);
  await person.presses('menu');
  await person.presses('my adjustments');
  // Both entries are worth 1.5 days. The paid one shows the money it came to, 300.00, while the
  // unpaid one still shows 1.50 days. They stand together although they are months apart.
  await person.sees('300.00', person.row('Winter'));
  await person.sees('1.50 days', person.row('Spring'));
  await person.sees('Paid', person.row('Winter'));
  await person.sees('Unpaid', person.row('Spring'));
  await person.doesNotSee('Secret');
  // These controls must be absent, not merely disabled.
  for (const control of ['filter', 'delete', 'edit', 'add new bonus']) {
    await expect(person.control(control)).toHaveCount(0);
  }
  await person.presses('deductions');
  await person.sees('no data available');
  // One's own list is asked for by kind alone, with no days, page or person, once for each tab
  // opened.
  expect(service.sent('getMyBonus')).toEqual([{ isBonus: true }, { isBonus: false }]);
});

test('a deduction by policy for an office', { tag: '@ios' }, async ({ person, service, company }) => {
  await opensAdjustments(person);
  await person.presses('deductions');
  await person.presses('add new deduction');
  await person.presses('Policy Deduction');
  await person.presses('offices');
  await person.chooses('offices', 'Front Office');
  // Pressed too early on purpose: the office is chosen, but policy and date are missing, and each
  // has to be named.
  await person.presses('save');
  await person.sees('Choose a policy');
  await person.sees('Choose a date');
  await person.chooses('policy', 'Lost access card');
  await person.picks('payroll at', '2024-03-31');
  await person.presses('save');
  await person.isTold('success', 'Saved successfully');
  await person.isOn('adjustments');
  const sent = service.sent('upsertBonus').at(-1);
  expect(sent).toMatchObject({
    isBonus: false,
    bonusInput: null,
    deductionInput: { office_id: '3', policy_id: '1', name: null, user_id: [], payroll_at: '2024-03-31' },
  });
  // Needs a check of its own, because toMatchObject passes over extra properties. The amount of a
  // policy is for the service to fill in, so the form must not send one.
  expect(sent).not.toHaveProperty('deductionInput.value');
  // One request for office 3 becomes one entry for each of the two people in it, with the 15 that
  // comes from the policy.
  expect(kept(company)).toEqual([
    ['deduction', sami.id, 15],
    ['deduction', nour.id, 15],
  ]);
});

test('a deduction hits the one who is meant, whoever has the same name', async ({
  person,
  service,
  company,
}) => {
  // Two people now share a name and differ by code alone, so the choice has to show the code, and
  // the request has to carry ids.
  company.people = structuredClone([
    hr,
    { ...mona, code: '1042' },
    { ...sami, name: mona.name, code: '1043' },
    nour,
  ]);
  await opensAdjustments(person);
  await person.presses('deductions');
  await person.presses('add new deduction');
  await person.types('Deductions Name', 'Broken glass');
  await person.chooses('employee', 'Mona Adel · 1043', 'Nour Hassan');
  await expect(person.control('employee: Mona Adel · 1043, Nour Hassan')).toBeVisible();
  await person.presses('Fixed Amount');
  await person.types('Value', '15');
  await person.picks('payable at', '2024-03-31');
  await person.presses('save');
  await person.isTold('success', 'Saved successfully');
  expect(service.sent('upsertBonus')).toMatchObject([{ deductionInput: { user_id: [sami.id, nour.id] } }]);

  // Also where only one of them can be meant.
  await person.presses('edit', person.row('Mona Adel'));
  await expect(person.control('employee: Mona Adel · 1043')).toBeVisible();
});

/**
 * The value is text, so that a test can also type something that is no valid number. The date lies
 * after what is paid by default, so the entry is accepted unless a test changes that.
 */
async function fillsInBonus(person: Visitor, value = '50') {
  await person.types('Bonus Name', 'Help');
  await person.chooses('employee', mona.name);
  // Comes before the value: choosing how an entry is measured can empty that field.
  await person.presses('Fixed Amount');
  await person.types('Value', value);
  await person.picks('payable at', '2024-03-31');
}

/** Saves a new bonus and leaves the form; gives the answer that is still to come. */
async function leavesWhileSaving(person: Visitor, service: Service) {
  await person.presses('quick actions');
  await person.presses('New Bonus');
  await fillsInBonus(person);
  // Keeps the request open until the caller hands this to `getsLate`.
  const answer = hold();
  service.answerOnce('upsert_bonus', answer);
  await person.presses('save');
  // Makes sure that the save is under way before the form is left. Otherwise the test could leave
  // without having saved anything.
  await person.isKeptWaitingBy('save');
  await person.presses('dashboard');
  return answer;
}

test('a new bonus whose answer is lost stands once', async ({ person, service, company }) => {
  // One of the same kind was there before.
  give(company, mona);
  await opensAdjustments(person);
  // An equal bonus is there already, with the same person, name, amount and day. Finding one like
  // it after the lost answer therefore proves nothing; the form has to know what was there before.
  await person.sees(mona.name);
  await person.presses('add new bonus');
  await fillsInBonus(person);
  service.answerOnce('upsert_bonus', breakConnection('after'));
  await person.presses('save');
  await person.isTold('success');
  await person.isOn('adjustments');
  // The seeded one and the new one. Sending the request again would have made it three.
  expect(adjustmentsOf(company)).toHaveLength(2);

  // The second time nothing can be looked up either, and "save" is pressed again.
  await person.presses('add new bonus');
  await fillsInBonus(person);
  service.answerOnce('upsert_bonus', breakConnection('after'));
  // Queued answers are used up in order: the lookup before the save goes through, and the one
  // after it breaks. The form then can't tell what happened and has to warn.
  service.answerOnce('bonuses', delay(0));
  service.answerOnce('bonuses', breakConnection());
  await person.presses('save');
  await person.isTold('warning');
  await person.presses('save');
  await person.isTold('success');
  await person.isOn('adjustments');
  expect(adjustmentsOf(company)).toHaveLength(3);
  // One request for each of the two bonuses: the second press of "save" finds the entry in place
  // and sends nothing.
  expect(service.sent('upsertBonus')).toHaveLength(2);
});

test('a bonus payable next month stands once, though the service lists one month', async ({
  person,
  service,
  company,
}) => {
  await opensAdjustments(person);
  await person.presses('add new bonus');
  await fillsInBonus(person);
  await person.picks('payable at', '2024-04-30');
  // Plays a service that lists nothing unless the request mentions the day in April. A lookup that
  // asked for the current month alone would miss the saved bonus and take it for lost.
  service.answerAlways('bonuses', async (proceed) => {
    const asked = JSON.stringify(service.sent('fetchUsersBonus').at(-1));
    return asked.includes('2024-04-30') ? proceed() : { data: [] };
  });
  service.answerOnce('upsert_bonus', breakConnection('after'));
  await person.presses('save');
  await person.isTold('success');
  expect(adjustmentsOf(company)).toHaveLength(1);
});

test('whoever begins another bonus is told that the last one was saved', async ({ person, service }) => {
  await person.startsAs(hr);
  // Covers both orders: first the answer arrives when the new form is open already, then it
  // arrives before that form is opened. The notice must come either way, and the new form must
  // start empty.
  for (const isLate of [true, false]) {
    const answer = await leavesWhileSaving(person, service);
    if (!isLate) await person.getsLate(answer);
    await person.presses('quick actions');
    await person.presses('New Bonus');
    if (isLate) await person.getsLate(answer);
    await person.isTold('Your last entry was saved', /Help/);
    await expect(person.field('Bonus Name')).toHaveValue('');
  }
});

test('what the account before has saved changes nobody else’s list', { tag: '@ios' }, async ({
  person,
  service,
  company,
}) => {
  const next = makePerson({ ...hr, id: '16', name: 'Nour Said', token: 'another' });
  // The others have 15 as their managerId, not 16, so the same rights are given over everybody
  // here.
  company.people.push({ ...next, rightsOverAll: next.rights });
  give(company, mona, { kind: 'deduction', value: 15 });
  await person.startsAs(hr);
  const answer = await leavesWhileSaving(person, service);
  await person.presses('menu');
  await person.presses('log out');
  await person.logsIn(next);
  await person.presses('menu');
  await person.presses('adjustments');
  await person.presses('deductions');
  await person.sees('15.00');
  await person.getsLate(answer);
  // The late save still counts for the company: the seeded deduction and the new bonus make two.
  await expect.poll(() => adjustmentsOf(company)).toHaveLength(2);
  // The amount is on the screen already, so looking at once would prove nothing. The pause gives a
  // wrong change the time to appear.
  await new Promise((answered) => setTimeout(answered, 1000));
  await person.sees('15.00');
});

test('a bonus on its way takes no changes, and stands once though its form was left', async ({
  person,
  service,
  company,
}) => {
  await opensAdjustments(person);
  await person.presses('add new bonus');
  await fillsInBonus(person, '5000');
  const answer = hold();
  service.answerOnce('upsert_bonus', answer);
  await person.presses('save');
  // Waits until the request has gone out with 5000; only from then on must the form refuse
  // changes.
  await expect.poll(() => service.sent('upsertBonus')).toHaveLength(1);
  // Typing into a locked field may fail, and that is fine here. What counts is the next check,
  // that 5000 still stands.
  await person.types('Value', '500').catch(() => 'the field takes nothing');
  await expect(person.field('Value')).toHaveValue('5000');

  await person.presses('dashboard');
  await person.getsLate(answer);
  await expect.poll(() => kept(company)).toEqual([['bonus', mona.id, 5000]]);
  // Leads back to the form of a bonus that is saved by now. It has to give way to the list, or the
  // same bonus could be entered again.
  await person.goesBack();
  await person.isTold('success', 'Saved successfully');
  await person.isOn('adjustments');
  await person.sees('5000.00', person.row(mona.name));
  await expect(person.field('Value')).toHaveCount(0);
});

test('a bonus that is saved just after its month has ended shows below its form', async ({ person }) => {
  await opensAdjustments(person);
  await person.presses('add new bonus');
  await fillsInBonus(person);
  // The form was filled in for 2024-03-31, but the current month is now April. The usual range
  // would hide the new bonus, so the list has to open with other days, which the pressed filter
  // shows.
  await person.returnsAt('2024-04-01 00:03:00');
  await person.presses('save');
  await person.isTold('success');
  await person.sees('50.00', person.row(mona.name));
  await expect(person.control('filter')).toHaveAttribute('aria-pressed', 'true');
});

test('what is missing, can’t be read or is refused is said', async ({ person, service, company }) => {
  await person.startsAs(hr);
  await person.presses('quick actions');
  await person.presses('New Bonus');
  await person.presses('save');
  await person.isTold('warning', 'Please fill all required fields');
  await person.sees('Please Select an Option');

  // A comma can be read in two ways, so the entry is turned down in the form and no request goes
  // out.
  await fillsInBonus(person, '1,500');
  await person.presses('save');
  await person.sees('Enter one number, such as 1500 or 12.50');
  expect(service.sent('upsertBonus')).toEqual([]);

  // Now the day in the form, 2024-03-31, counts as paid too. The refusal must leave the form
  // filled in, so that changing the date to April is enough to save.
  company.paidUntil = '2024-03-31';
  await person.types('Value', '1500');
  await person.presses('save');
  await person.isTold('warning', 'The payroll of this month is paid already');
  await expect(person.field('Value')).toHaveValue('1500');
  await person.picks('payable at', '2024-04-30');
  await person.presses('save');
  await person.isTold('success');
  await expect(person.field('Value')).toHaveCount(0);
  expect(kept(company)).toEqual([['bonus', mona.id, 1500]]);
});

test('a correction undoes nobody else’s', async ({ person, service, company }) => {
  const bonus = give(company, mona);
  await opensAdjustments(person);
  await person.presses('edit', person.row(mona.name));
  await person.isOn('edit bonus');
  // Somebody else's change, made while the form is open. The save has to notice it and send
  // nothing.
  Object.assign(bonus, { value: 20, updatedAt: '2024-03-20 08:30:00' });
  await person.types('Bonus Name', 'Much help');
  await person.chooses('employee', sami.name);
  await person.presses('save');
  await person.isTold('warning', /Somebody else has changed it meanwhile/);
  expect(service.sent('upsertBonus')).toEqual([]);
  // What was touched stays, above what holds by now.
  await expect(person.field('Value')).toHaveValue('20');
  await expect(person.field('Bonus Name')).toHaveValue('Much help');
  await person.presses('cancel');
  await person.sees('20.00', person.row(mona.name));

  // What one has changed oneself, in an attempt whose answer was lost, is no change by others.
  await person.presses('edit', person.row(mona.name));
  await person.types('Value', '30');
  // Runs when the save arrives. The clock is set past the 08:30 of the other change, and the
  // broken lookup is queued only now, so that it hits the one after the save and not the one
  // before.
  service.answerOnce('upsert_bonus', (...request) => {
    company.clock = clockStartingAt('2024-03-20 09:00:00', company.timeZone);
    service.answerOnce('bonuses', breakConnection());
    return breakConnection('after')(...request);
  });
  await person.presses('save');
  await person.isTold('warning');
  // The company holds 30 by now, though the person was told it is uncertain. The next press
  // reports that, and only the one after it saves 40.
  await person.types('Value', '40');
  await person.presses('save');
  await person.isTold('warning', /Your first entry was saved after all/);
  await person.presses('save');
  await person.isTold('success');
  expect(bonus.value).toBe(40);

  // The service may list one month only: what isn't found there stands among those of its day.
  await person.presses('edit', person.row(mona.name));
  await person.types('Value', '45');
  // Empties the first lookup only; the one that follows is answered as usual and finds the bonus.
  service.answerOnce('bonuses', data({ data: [] }));
  await person.presses('save');
  await person.isTold('success');
  expect(bonus.value).toBe(45);

  await person.presses('edit', person.row(mona.name));
  // Removed while it is being edited: saving must not bring it back, so the person is warned and
  // led to the list.
  removeAdjustment(company, bonus);
  await person.types('Value', '50');
  await person.presses('save');
  await person.isTold('warning', /Somebody else has changed it meanwhile/);
  await person.isOn('adjustments');
  await expect(person.row(mona.name)).toHaveCount(0);
});

test('what was half changed of a bonus goes with it', async ({ person, page, company }) => {
  give(company, mona);
  await opensAdjustments(person);
  await person.presses('edit', person.row(mona.name));
  await person.types('Value', '30');
  await person.presses('dashboard');
  await person.presses('menu');
  await person.presses('adjustments');
  // The half-made change outlives its form, so closing the page would lose it. Once the bonus is
  // deleted there is nothing left to lose, and the question must stop.
  expect(await asksBeforeClosing(page)).toBe(true);
  await person.presses('delete', person.row(mona.name));
  await person.presses('confirm');
  await person.doesNotSee(mona.name);
  expect(await asksBeforeClosing(page)).toBe(false);
});

test('what somebody else has changed is not deleted', async ({ person, service, company }) => {
  const bonus = give(company, mona);
  await opensAdjustments(person);
  await person.presses('delete', person.row(mona.name));
  await person.sees('50.00', person.dialog());
  // Changed while the dialog still shows 50.00. The person agreed to delete that amount, not 5000,
  // so nothing may be deleted and the row has to be brought up to date.
  bonus.value = 5000;
  await person.presses('confirm');
  await person.isTold('warning', /Mona Adel\s*Help\s*Somebody else has changed it meanwhile/);
  await person.sees('5000.00', person.row(mona.name));

  // One that was moved to another month is not gone.
  bonus.payrollAt = '2024-04-30';
  await person.presses('delete', person.row(mona.name));
  await person.presses('confirm');
  await person.isTold('warning', /Somebody else has changed it meanwhile/);
  await expect(person.row(mona.name)).toHaveCount(0);
  expect(service.sent('deleteBonus')).toEqual([]);
});

test('whoever has corrected a deduction finds the list as it was', async ({ person, service, company }) => {
  give(company, mona);
  // The cost center is not touched in the form, so finding it in the request shows that a
  // correction doesn't drop it.
  give(company, sami, { kind: 'deduction', value: 15, costCenterId: '4' });
  await opensAdjustments(person);
  await person.presses('deductions');
  await person.presses('filter');
  await person.chooses('employees', sami.name);
  await person.presses('apply');
  await person.presses('edit', person.row(sami.name));
  await person.isOn('edit deduction');
  await expect(person.control('offices')).toHaveCount(0);
  await person.presses('Hours');
  // The 15 was an amount of money and would be wrong as hours, so it is emptied instead of carried
  // over.
  await expect(person.field('Value')).toHaveValue('');
  await person.types('Value', '1.5');
  const asked = service.sent('fetchUsersBonus').length;
  await person.presses('save');
  await person.isTold('success');
  await person.sees(sami.name);
  expect(service.sent('upsertBonus')).toMatchObject([
    {
      deductionInput: { id: '1', user_id: sami.id, payment_factor_id: 8, value: '1.5', cost_center_id: '4' },
    },
  ]);
  // Once to know what was there before, and once for the list.
  await expect
    .poll(() => service.sent('fetchUsersBonus').slice(asked))
    .toMatchObject([
      { isBonus: false },
      { isBonus: false, page: 1, deductions_input: { ...everybody, user_id: sami.id } },
    ]);
});

test('a commission payable next month shows below its form, and nothing else changes', async ({
  person,
  service,
  company,
}) => {
  give(company, mona);
  await opensAdjustments(person);
  // A filter that would hide the new entry in three ways: by person, by its last day and by
  // leaving out commissions.
  await person.presses('filter');
  await person.picks('from', '2024-02-01');
  await person.chooses('employees', sami.name);
  await person.presses('apply');
  await person.presses('add new bonus');
  await person.presses('commission');
  await person.types('Bonus Name', 'Spring sales');
  await person.chooses('employee', mona.name);
  await person.presses('Fixed Amount');
  await person.types('Value', '70');
  await person.picks('payable at', '2024-04-30');
  await person.presses('save');
  await person.isTold('success');
  await person.sees('70.00', person.row(mona.name));
  // Just what stood in the way has changed: the person is cleared, the end moves to 2024-04-30 and
  // the tab to commissions. The chosen start in February stays.
  expect(service.sent('fetchUsersBonus').at(-1)).toMatchObject({
    bonus_input: { user_id: null, from: '2024-02-01', to: '2024-04-30', isCommission: 1 },
  });
});

test('a commission is entered from its tab and found there', { tag: '@ios' }, async ({
  person,
  service,
  company,
}) => {
  give(company, sami);
  await opensAdjustments(person);
  // A bonus that was only begun stays one.
  await person.presses('add new bonus');
  // Left unfinished on purpose. The commission form below must open empty, and this name must be
  // back when a bonus is begun again, so the two drafts are kept apart.
  await person.types('Bonus Name', 'Help');
  await person.presses('menu');
  await person.presses('adjustments');
  await person.presses('commission');
  await person.sees('no data available');
  await person.presses('add new commission');
  await expect(person.part('radio', { name: 'commission', checked: true })).toBeVisible();
  await expect(person.field('Bonus Name')).toHaveValue('');
  await fillsInBonus(person, '70');
  await person.presses('save');
  await person.isTold('success');
  await expect(person.control('commission')).toHaveAttribute('aria-selected', 'true');
  await person.sees('70.00', person.row(mona.name));
  await person.doesNotSee(sami.name);
  // The kind comes from the tab the form was opened from; nobody chose it in the form.
  expect(service.sent('upsertBonus')).toMatchObject([{ bonusInput: { isCommission: 1 } }]);

  await person.presses('bonus');
  await person.sees(sami.name);
  await person.doesNotSee(mona.name);
  await person.presses('add new bonus');
  await expect(person.part('radio', { name: 'bonus', checked: true })).toBeVisible();
  await expect(person.field('Bonus Name')).toHaveValue('Help');
});
