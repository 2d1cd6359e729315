import { expect, test } from 'vitest';
import { parse, print, visit } from './graphqlLanguage';

test('a document can be changed on the way out of its parts', () => {
  const document = parse('query ($id: ID) { user(id: $id) { id name @client } }');
  const changed = visit(document, { Directive: { leave: () => null } });
  expect(print(changed)).not.toContain('@client');
  expect(print(changed)).toContain('name');
});
