/*
 * Starts the service with its other way of answering switched on and checks, through whole
 * queries, which answers change their form and which questions are refused. The tests that ask
 * share one service and one signed-in person. The last test asks nothing: it holds the tables of
 * rules against the schema.
 */
import { readFileSync } from 'node:fs';
import { buildSchema, isObjectType } from 'graphql';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { askAs } from '../asking';
import { makePerson } from '../company';
import { data, type Service, startService } from '../start';
import { testCompany } from '../testCompany';
import { refused } from './refused';
import { told } from './told';

const hr = makePerson({
  id: '7',
  name: 'Mona',
  rights: [
    'VIEW_EMPLOYEE_BONUSES_DEDUCTIONS',
    'VIEW_COMPANY_ANNOUNCEMENT',
    'ADD_EDIT_DELETE_COMPANY_ANNOUNCEMENT',
  ],
});

let service: Service;

beforeAll(async () => {
  service = await startService({ company: testCompany([hr]), locales: null, answersOtherwise: true });
});

afterAll(() => service.close());

const rows = 'query rows($first: Int!) { announcements(first: $first, type: "Company") { data { id } } }';
const bonuses =
  'query bonuses($input: BonusesFilterInput) { bonuses(first: 9999, input: $input) { data { id } } }';
const none = { data: [] };

// Two cases sit at the limit on rows. A variable of 100 passes, as only more than 100 is refused.
// The 9999 for bonuses passes because it is written in the document itself.
test.each([
  ['flags as 0 and 1', '{ profile { active on_break } }', {}, { profile: { active: 1, on_break: 0 } }],
  ['a page of rows', rows, { first: 100 }, { announcements: none }],
  [
    'as many rows as the document wants',
    bonuses,
    { input: { from: '2024-03-01', to: '2024-03-31' } },
    { bonuses: none },
  ],
  [
    'a saved record under a name of its own',
    'mutation { store_announcement(title: "A", body: "B", send_to: "{}") { __typename } }',
    {},
    { store_announcement: { __typename: 'CompanyAnnouncement' } },
  ],
])('answers %s', async (_, document, variables, answer) => {
  expect(await askAs(service, service.people[0])(document, variables)).toEqual({ data: answer });
});

// Here 9999 comes as a variable, so it is refused. Bonuses fail for another reason: without an
// input there is neither `from` nor `to`.
test.each([
  ['more rows than a page has', 'announcements', rows, { first: 9999 }],
  ['bonuses without a period', 'bonuses', bonuses, {}],
])('refuses %s, unless a scenario answers in its place', async (_, field, document, variables) => {
  const ask = askAs(service, service.people[0]);
  const refused = await ask(document, variables);
  expect(refused.errors?.[0]?.extensions.reason).toBe('This can not be asked for');
  service.answerOnce(field, data(none));
  expect((await ask(document, variables)).errors).toBeUndefined();
});

// Rules are looked up by "Type.field" as plain text, so a misspelt key would raise no error and
// simply never apply.
test('every rule names a field', () => {
  const fields = Object.values(
    buildSchema(readFileSync('service/schema.graphql', 'utf8')).getTypeMap(),
  ).flatMap((type) =>
    isObjectType(type) ? Object.keys(type.getFields()).map((field) => `${type.name}.${field}`) : [],
  );
  expect(fields).toEqual(expect.arrayContaining([...Object.keys(refused), ...Object.keys(told)]));
});
