/*
 * Follows text that somebody entered in a form through changes of tab, closed forms, a refused
 * save and a restart of the page. The helpers walk to the letter or task form by pressing what a
 * person would press, and the tests then compare the field with what was typed. Questions come
 * from two sides: the application asks in its own dialog, and the browser asks through
 * beforeunload, which staysOnPage records. Several tests expect that record to stay empty.
 */
import type { Page } from '@playwright/test';
import { makePerson } from '../service/company';
import { lettersOf } from '../service/letters/letters';
import { addTask } from '../service/tasks/tasks';
import { expect, hold, refuse, test, type Visitor } from './fixtures';

const salma = makePerson({
  id: '85',
  name: 'Salma Ibrahim',
  rights: [
    'VIEW_MY_LETTERS',
    'SUBMIT_LETTER_REQUEST',
    'VIEW_MY_TASKS',
    'ADD_TASKS_TO_MY_SELF',
    'EDIT_DELETE_MY_TASKS',
  ],
});

// The clone keeps the shared constant as it is when a test changes the person within the service.
test.beforeEach(({ company }) => {
  company.people = structuredClone([salma]);
});

/**
 * Ends only when the type can be chosen, so that fillsIn can follow at once.
 */
async function opensLetters(person: Visitor) {
  await person.startsAs(salma);
  await person.presses('menu');
  await person.presses('hr documents');
  await person.presses('new letter request');
  await expect(person.control(/^type:/)).toBeEnabled();
}

async function fillsIn(person: Visitor, destination: string) {
  await person.chooses('type', 'Experience letter');
  await person.types('destination', destination);
  await person.chooses('Issuing Language', 'English');
}

/**
 * Starts from the menu and so works from any tab. With a task already begun, the same path leads
 * back to it.
 */
async function beginsTask(person: Visitor) {
  await person.presses('menu');
  await person.presses('tasks');
  await person.presses('add new task');
}

test('what was entered waits while somebody looks elsewhere, and is given up only with a yes', {
  tag: '@ios',
}, async ({ person }) => {
  // Made before any form is open and used for several in turn, so it has to be looked up anew at
  // each expectation.
  const title = person.field('Task Title');
  await person.startsAs(salma);
  await beginsTask(person);
  await person.types('Task Title', 'Count the badges');
  await person.presses('dashboard');
  await beginsTask(person);
  await expect(title).toHaveValue('Count the badges');

  await person.presses('back');
  await person.isTold('Are you sure?', /Count the badges\s*What you have entered will be lost/, 'cancel');
  await expect(title).toHaveValue('Count the badges');
  await person.presses('back');
  await person.isTold('Are you sure?', 'What you have entered will be lost', 'confirm');
  await person.isOn('tasks');
  await person.presses('add new task');
  await expect(title).toHaveValue('');
  // An empty form closes without a question: the list of tasks follows directly.
  await person.presses('back');
  await person.isOn('tasks');
});

test('changes to a record wait behind another tab, and go with whoever closes them', async ({
  person,
  service,
}) => {
  // The record is in the service before the person starts. Its title is what the last expectation
  // finds again once the changes are given up.
  addTask(service.company, salma.id, {
    title: 'Count the badges',
    priority: 'low',
    status: 'to_do',
    assigneeId: salma.id,
  });
  const title = person.field('Task Title');
  const edits = async () => {
    await person.presses('menu');
    await person.presses('tasks');
    await person.presses('more actions');
    await person.presses('edit');
  };
  await person.startsAs(salma);
  await edits();
  await person.types('Task Title', 'Count all badges');
  await person.presses('dashboard');
  await edits();
  await expect(title).toHaveValue('Count all badges');
  await person.presses('back');
  await person.isTold('Are you sure?', 'What you have entered will be lost', 'confirm');
  await person.isOn('tasks');
  await person.presses('more actions');
  await person.presses('edit');
  await expect(title).toHaveValue('Count the badges');
});

test('what is refused after its form was closed comes back, after the one begun meanwhile', async ({
  person,
  service,
}) => {
  await opensLetters(person);
  await fillsIn(person, 'City library');
  // The refusal is held back until release, which leaves time to close the first form and fill in
  // a second while the first save is still unanswered.
  const answer = hold(
    refuse('validation', { validation: { 'input.destination': ['Write the whole name'] } }),
  );
  service.answerOnce('upsertLetterRequest', answer);
  await person.presses('save');
  await person.presses('close');

  await person.presses('new letter request');
  // While the answer is outstanding, a new form starts empty and doesn't take over what was sent.
  await expect(person.field('destination')).toHaveValue('');
  await fillsIn(person, 'Nile Bank');
  answer.release();
  await person.isTold('something went wrong', /City library\s*Write the whole name/);
  await expect(person.field('destination')).toHaveValue('Nile Bank');
  await person.presses('save');
  await person.sees('destination: Nile Bank');

  // With the second letter saved, the next new form brings back the refused one, together with the
  // reason.
  await person.presses('new letter request');
  await expect(person.field('destination')).toHaveValue('City library');
  await person.sees('Write the whole name');
  await person.types('destination', 'City library of Cairo');
  await person.presses('save');
  await person.sees('destination: City library of Cairo');
  // Three saves, of which one was refused, leave two requests: Nile Bank and the corrected
  // library.
  expect(lettersOf(service.company).requests).toHaveLength(2);
});

/** Answers every question of the browser by staying, and tells which there were. */
function staysOnPage(page: Page) {
  const asked: string[] = [];
  // Once a page has a listener for dialogs, Playwright no longer dismisses them itself, so without
  // the dismissal here the page would hang. The returned array is the one that goes on being
  // filled.
  page.on('dialog', (dialog) => {
    asked.push(dialog.type());
    return dialog.dismiss();
  });
  return asked;
}

test('a page that is closed asks while something entered would be lost', async ({ person, page }) => {
  const title = person.field('Task Title');
  const asked = staysOnPage(page);
  await person.startsAs(salma);
  await beginsTask(person);
  await person.types('Task Title', 'Count the badges');
  // Reloads from within the page, because page.reload() would wait for a load that the dismissed
  // dialog prevents.
  await page.evaluate(() => location.reload());
  await expect.poll(() => asked).toEqual(['beforeunload']);
  await expect(title).toHaveValue('Count the badges');

  await person.types('Task Title', '');
  // With the field emptied the page reloads freely, and the count stays at the one question from
  // before.
  await page.reload();
  expect(asked).toHaveLength(1);
});

test('a new start that somebody asks for waits until they have given up what they entered', async ({
  person,
  page,
}) => {
  const asked = staysOnPage(page);
  await person.startsAs(salma);
  await beginsTask(person);
  await person.types('Task Title', 'Count the badges');
  // With scripts cut off, the dashboard can't be fetched and a restart is offered.
  await page.route('**/*.js', (route) => route.abort());
  await person.presses('dashboard');
  await person.presses('restart');
  await person.isTold('Are you sure?', 'What you have entered will be lost', 'cancel');
  // Lifted before the restart is confirmed, as the new page needs its scripts.
  await page.unroute('**/*.js');
  await person.presses('restart');
  // Waiting for the load begins before the yes, or a quick load could be missed.
  await Promise.all([
    page.waitForEvent('load'),
    person.isTold('Are you sure?', 'What you have entered will be lost', 'confirm'),
  ]);
  expect(asked).toEqual([]);
});

test('the application starts anew by itself without asking', async ({ person, page }) => {
  const asked = staysOnPage(page);
  await person.startsAs(salma);
  await beginsTask(person);
  await person.types('Task Title', 'Count the badges');
  await person.presses('menu');
  await person.presses('language');
  await Promise.all([page.waitForEvent('load'), person.presses(/العربية/)]);
  await person.readsFrom('right');
  expect(asked).toEqual([]);
});
