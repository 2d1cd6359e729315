/*
 * Uses the application as somebody does who hears it: `ear` presses controls by their spoken
 * names, tells where the focus is and collects what was announced. `person` and `service` prepare
 * the data and check the outcome. The tests change the company before anybody starts the
 * application, so that the first screen already shows it. Spoken names carry the state of a
 * control, such as its day or shift, so a press by name also checks that state.
 */
import { at } from '../service/clock';
import { makePerson } from '../service/company';
import { dayShift } from '../service/testCompany';
import { employee, expect, refuse, test } from './fixtures';
import { eman, mai, playAmongRequesters } from './requesters';

// What people do who hear their phone. TalkBack and VoiceOver know of a screen what React Native tells the system.

playAmongRequesters();

const onBoth = { tag: '@ios' };

test(
  'a manager signs somebody in for the second shift of a day',
  onBoth,
  async ({ person, service, phone: { ear } }) => {
    const { company } = service;
    company.timings.push({ id: '9', name: 'Second shift', from: '08:30', until: '11:00', hours: 4 });
    // Two workplaces leave a choice open, which is why the first submit below can't go through.
    company
      .person(eman.id)
      ?.shifts.push({ ...dayShift, id: '9', timingIds: ['9'], workplaceIds: ['1', '3'] });
    // Each test here that opens 'employees' grants this right first.
    company.person(mai.id)?.rights.push('VIEW_EMPLOYEES');
    await person.startsAs(mai);
    await ear.presses('employees');
    await ear.presses('3, radio');
    // Waits until the 3rd has really been asked for. Only then does going back to the 4th show
    // that the sign-in is offered for the day chosen last.
    await expect.poll(() => service.sent('fetchAllEmployees').at(-1)).toMatchObject({ date: '2025-03-03' });
    await ear.presses('4, radio');
    await ear.presses('sign in, Eman Adel, Tue 04/03, Second shift');
    await ear.presses('submit');
    // No workplace was chosen, so the focus has to move to the question for it; otherwise a
    // listener would not learn why nothing happened.
    await expect.poll(() => ear.focus).toMatch(/^Choose the workplace/);
    await ear.presses('work place: ');
    await ear.presses('Head Office');
    await ear.presses('confirm');
    await ear.presses('submit');
    await expect.poll(() => ear.told).toEqual(['Saved successfully']);
  },
);

test('dialogs have a way out', onBoth, async ({ person, phone: { ear } }) => {
  await person.startsAs(mai);
  await ear.presses('quick actions');
  // Without this check, the count of zero below would also hold for a dialog that never opened.
  await expect(person.dialog()).toHaveCount(1);
  await ear.leaves();
  await expect(person.dialog()).toHaveCount(0);
});

test('what lies under the tab bar can be pressed', onBoth, async ({ person, service, phone: { ear } }) => {
  const names = Array.from({ length: 9 }, (_, number) => `Colleague ${number + 1}`);
  const colleagues = names.map((name, number) =>
    makePerson({ id: `${100 + number}`, name, managerId: mai.id }),
  );
  service.people.push(...colleagues);
  service.company.person(mai.id)?.rights.push('VIEW_EMPLOYEES');
  await person.startsAs(mai);
  await ear.presses('employees');
  // Goes through the whole list, Colleague 1 to Colleague 9, so the rows at its lower end are
  // pressed as well.
  for (const name of names) {
    await ear.presses(name);
    await person.isOn('schedule history');
    await ear.presses('back');
  }
});

test('who goes on tapping undoes nothing', onBoth, async ({ person, service, phone: { ear } }) => {
  const { company } = service;
  const day = company.today();
  const timing = { shiftId: '7', timingId: '1', status: 'Ontime' } as const;
  // Begun remotely, which is why her row is heard with 'work from home' below.
  company.begin(eman, { day, ...timing, isRemote: true, in: { at: at(day, '08:00') } });
  company.person(mai.id)?.rights.push('VIEW_EMPLOYEES');
  await person.startsAs(mai);
  await ear.presses('employees');
  await ear.presses('eman adel work from home');
  await ear.presses('back');
  await ear.presses('sign in info, Eman Adel');
  // The same button then leads back to the place.
  await ear.pressesOn('image', 300);
  await person.sees('no image');
  expect(ear.hears()).toContain('Office, button');
});

test(
  'a question takes no press before it can have been heard',
  onBoth,
  async ({ person, service, phone: { ear } }) => {
    service.people.push(structuredClone(employee));
    service.answerOnce('sign_in', refuse('swal', 'You are 400 m from Head Office'));
    await person.startsAs(employee);
    await ear.presses('sign in');
    await ear.presses('yes');
    await ear.presses('yes');
    // The refused request and one more after the question make two, although 'yes' is pressed
    // twice: one of the presses must not count.
    await expect.poll(() => service.sent('signIn')).toHaveLength(2);
  },
);

test(
  'whoever works hears for which shift a button is, and what was recorded',
  onBoth,
  async ({ person, service: { company, people }, phone: { ear, isAndroid } }) => {
    const today = '2025-03-04';
    const yesterday = '2025-03-03';
    const night = { ...dayShift, id: '8', timingIds: ['3'], day: yesterday };
    const evening = { ...dayShift, id: '9', timingIds: ['9'], day: today };
    company.timings.push({ id: '9', name: 'Evening', from: '15:00', until: '18:00', hours: 3 });
    // Three shifts at once: the night of yesterday, the day shift and the evening of today. A
    // button that said only 'sign in' would not tell which of them it is for.
    people.push({ ...structuredClone(employee), shifts: [night, { ...dayShift, day: today }, evening] });
    const begun = { day: yesterday, shiftId: '8', timingId: '3', status: 'Ontime' } as const;
    // The night is still open, so the first thing on offer is to sign out of it.
    company.begin(employee, { ...begun, in: { at: at(yesterday, '22:00') } });
    // Android follows what changes in view by itself, and says the name of a card before what it holds.
    const hears = (...lines: RegExp[]) =>
      expect.poll(() => ear.told).toEqual(isAndroid ? [] : lines.map((line) => expect.stringMatching(line)));

    await person.startsAs(employee);
    await ear.presses('sign out');
    // `\s` instead of a plain space, because a formatted time may have a narrow no-break space
    // before AM. The list has to hold exactly the lines given, in their order.
    await hears(/^\d\d:\d\d\sAM, Sign out Success$/);
    if (!isAndroid) expect(ear.hears()).toContain('sign in, Evening, button');
    await ear.presses(isAndroid ? 'sign in' : 'sign in, Day shift');
    await person.sees(/^sign out$/);
    await hears(/Sign out/, /^[\d:]{8}\sAM, Lobby$/);
  },
);
