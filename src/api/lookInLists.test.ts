import { expect, test } from 'vitest';
import { GONE, hasMorePages, joined, lookInLists, withMoved } from './lookInLists';

/** A list of pages with the names that stand on them, which notes what it was asked for. */
function listOf(name: string, pages: string[][], asked: string[]) {
  return async (page: number) => {
    asked.push(`${name}${page}`);
    return { data: pages[page - 1] ?? [], pagination: { hasMorePages: page < pages.length } };
  };
}

const long = Array.from({ length: 9 }, (_, page) => [`row ${page + 1}`]);

test.each([
  ['on the page that showed it', [long], 7, 'row 7', 'row 7', 'a7'],
  ['moved up a page', [long], 7, 'row 6', 'row 6', 'a7 a6'],
  ['under another tab', [[['x']], [['wanted']]], 1, 'wanted', 'wanted', 'a1 b1'],
  [
    'under another tab, beside a long list',
    [long, [['x'], ['wanted']]],
    7,
    'wanted',
    'wanted',
    'a7 b1 a6 b2',
  ],
  ['gone from lists that were read to the end', [[['x'], ['y']], [[]]], 2, 'wanted', GONE, 'a2 b1 a1'],
  ['not found in a few requests', [long], 1, 'row 9', undefined, 'a1 a2 a3 a4 a5'],
] as const)('%s', async (_, lists, shownPage, wanted, found, requests) => {
  const asked: string[] = [];
  const asks = lists.map((pages, place) =>
    listOf(
      'ab'.charAt(place),
      pages.map((page) => [...page]),
      asked,
    ),
  );
  expect(await lookInLists(asks, (row) => row === wanted, shownPage)).toBe(found);
  expect(asked.join(' ')).toBe(requests);
});

test.each([
  ['nothing', null],
  ['no rows', { data: null }],
  ['not whether more follow', { data: [], pagination: null }],
])('a list that tells %s leaves open whether a record is gone', async (_, answer) => {
  expect(await lookInLists([async () => answer], () => true)).toBeUndefined();
});

test('several lists have further pages as soon as one of them does', () => {
  const pages = [
    { data: ['x'], pagination: { hasMorePages: false } },
    { data: ['y'], pagination: { hasMorePages: true } },
  ];
  expect(pages.map(hasMorePages)).toEqual([false, true]);
  expect(joined(pages)).toEqual({ data: ['x', 'y'], pagination: { hasMorePages: true } });
  expect(withMoved(pages)).toEqual({ data: ['x', 'y'], pagination: { hasMorePages: false } });
});
