/*
 * Checks the functions behind the select without drawing anything: reading options, searching,
 * picking, listing rows, and the way from a caller's value to a choice and back. Most tests share
 * one tree of departments, read once at the top; the functions return new arrays and leave it
 * alone, so the tests don't depend on their order. Small helpers turn ids into nodes or choices
 * and back, which keeps the expectations down to plain ids.
 */
import { expect, test } from 'vitest';
import { chosenBy, reportChoice, type SelectValue } from './selectChoice';
import { type Choice, findOption, listRows, pickOption, readOptions, searchOptions } from './selectOptions';

interface Department {
  id: string;
  name: string | null;
  children?: (Department | null)[] | null;
}

/**
 * Three levels: 1 holds 2 and 4, and 2 holds 3. Platform has no list of children and Sales an
 * empty one; both must read as having none.
 */
const departments: Department[] = [
  {
    id: '1',
    name: 'Engineering',
    children: [
      { id: '2', name: 'Apps', children: [{ id: '3', name: 'Mobile' }] },
      { id: '4', name: 'Platform' },
    ],
  },
  { id: '5', name: 'Sales', children: [] },
];

const read = (options: (Department | null)[] | null | undefined) =>
  readOptions(options, { optionLabel: 'name', optionVal: 'id', childrenKey: 'children' });

const tree = read(departments);
/**
 * Throws for an unknown id, so that a slip in a test fails here by name and not later inside the
 * function under test.
 */
const node = (id: string) => {
  const found = findOption(tree, id);
  if (!found) throw new Error(`No department ${id}`);
  return found;
};
const values = (choices: Choice<Department, string>[]) => choices.map(({ value }) => value);
/**
 * Unlike `node`, this accepts an unknown id: '77' becomes a choice without an option, just as
 * `chosenBy` makes one.
 */
const choices = (...ids: string[]) =>
  ids.map((value) => ({ value, option: findOption(tree, value)?.option }));

// 'mobile' matches only department 3, yet 1 is found: the filter runs over top-level options, and
// a parent matches through anything below it.
test.each([
  ['nothing typed', '', ['1', '5']],
  ['a label in other capitals, and a blank after it', 'SAL ', ['5']],
  ['a deep child lists its whole top-level option', 'mobile', ['1']],
  ['no match', 'lab', []],
])('search: %s', (_, text, found) => {
  expect(searchOptions(tree, text).map(({ value }) => value)).toEqual(found);
});

test('options without a record or a value are left out, one without a label stays', () => {
  expect(read([null, { id: '9', name: null }]).map(({ value, label }) => [value, label])).toEqual([
    ['9', ''],
  ]);
  expect(read(undefined)).toEqual([]);
});

test('people of one name are told apart by their codes, as far as they have any', () => {
  const people = [
    { id: '1', name: 'Mona Adel', emp_code: '1042' },
    { id: '2', name: 'Omar', emp_code: '1043' },
    { id: '3', name: 'Mona Adel', emp_code: null },
    { id: '4', name: 'Mona Adel ', emp_code: 'A-7' },
  ];
  // Names are compared without outer blanks, so the first, third and fourth are one name. The
  // third has no code to add, and the second has a code but shares its name with nobody; both keep
  // their plain label.
  const nodes = readOptions(people, { optionLabel: 'name', optionVal: 'id' });
  expect(nodes.map(({ label }) => label)).toEqual([
    'Mona Adel · 1042',
    'Omar',
    'Mona Adel',
    'Mona Adel · A-7',
  ]);
  // The code has become part of the label, which is what the search looks at.
  expect(searchOptions(nodes, '1042').map(({ value }) => value)).toEqual(['1']);
});

// In the first case everything below 1 is 2, 3 and 4, so of 3, 5, 4 only 5 remains, and 1 goes to
// the end. With whole options the new choice is appended before that step is reached.
test.each([
  ['a parent takes the place of all below it', ['3', '5', '4'], '1', {}, ['5', '1']],
  ['a second press removes', ['3', '5'], '3', {}, ['5']],
  ['whole options: a parent removes nothing', ['3', '5'], '1', { returnsOptions: true }, ['3', '5', '1']],
  ['a value of no option stays', ['77'], '5', {}, ['77', '5']],
])('multiple choice: %s', (_, pending, picked, mode, result) => {
  const next = pickOption(choices(...pending), node(picked), { isMultiple: true, ...mode });
  expect(values(next)).toEqual(result);
});

test('single choice replaces, and can not be cleared from the list', () => {
  expect(values(pickOption(choices('5'), node('3'), {}))).toEqual(['3']);
  // A single choice returns before the step that removes a value pressed twice.
  expect(values(pickOption(choices('5'), node('5'), {}))).toEqual(['5']);
});

// A row looks only at its direct parent: 3 hangs below 2, which isn't ticked itself, so it stays
// open to a press. `isOptionDisabled` is asked for top-level rows alone.
test('a ticked parent disables its children, not its grandchildren', () => {
  const rows = listRows(tree, {
    ticked: new Set(['1']),
    expanded: new Set(['1', '2']),
    isMultiple: true,
    isOptionDisabled: ({ name }) => name === 'Sales',
  });
  expect(rows.map((row) => [row.node.value, row.depth, row.isDisabled])).toEqual([
    ['1', 0, false],
    ['2', 1, true],
    ['3', 2, false],
    ['4', 1, true],
    ['5', 0, true],
  ]);
});

test('a choice that is confirmed untouched goes back as it came', () => {
  const reported: unknown[] = [];
  const onChange = (result: unknown) => reported.push(result);
  const sales = node('5').option;
  const fields: SelectValue<Department, 'id'>[] = [
    { value: '5', onChange },
    { value: '77', onChange },
    { value: null, onChange },
    { value: '5', onChangeReturnOptionObject: true, onChange },
    { value: '77', onChangeReturnOptionObject: true, onChange },
    { isMultiple: true, value: ['5', '77'], onChange },
    { isMultiple: true, value: null, onChange },
    { isMultiple: true, onChangeReturnOptionObject: true, value: [sales], onChange },
  ];

  // The unknown '77' survives where values are reported. Where an option is asked for there is
  // none to hand over, so the result is null. A missing multiple value comes back as an empty
  // list.
  for (const field of fields) reportChoice(field, chosenBy(field, tree, 'id'));
  expect(reported).toEqual(['5', '77', null, sales, null, ['5', '77'], [], [sales]]);
});
