/*
 * Scans the installed Apollo Client sources for names imported from "rxjs" and fails when the
 * local observables module lacks one of them.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import * as observables from './observables';

const client = 'node_modules/@apollo/client';

test('has whatever the client of the service takes from "rxjs"', () => {
  const sources = readdirSync(client, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.js') && !file.startsWith('__cjs'))
    .map((file) => readFileSync(`${client}/${file}`, 'utf8'));
  const taken = sources.flatMap((source) =>
    [...source.matchAll(/import \{([^}]*)\} from "rxjs"/g)].flatMap(([, names = '']) =>
      names.split(',').flatMap((name) => name.match(/\w+/)?.[0] ?? []),
    ),
  );
  // Without a match the list would be empty, and the next check would pass on nothing.
  expect(taken).toContain('Observable');
  expect(taken.filter((name) => !(name in observables))).toEqual([]);
});
