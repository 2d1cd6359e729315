import { expect, test } from 'vitest';
import { makePerson } from '../company';
import { testCompany } from '../testCompany';
import { audienceIn, isFor } from './announcements';

const mona = makePerson({ id: '1', name: 'Mona Adel', officeId: '3', departmentId: '12', positionId: '4' });
const hala = makePerson({ id: '2', name: 'Hala Nabil', officeId: '4', departmentId: '11' });

const company = testCompany([mona, hala]);
company.departments = [
  { id: '11', name: 'Operations', managerId: hala.id },
  { id: '12', name: 'Workshop', parentId: '11' },
];

test.each([
  ['{}', true, true],
  ['{"offices":[3]}', true, false],
  ['{"users":[2]}', false, true],
  ['{"managers":[2],"positions":[4]}', true, true],
  ['{"departments":{"justManagers":0,"ids":[11]}}', true, true],
  ['{"departments":{"justManagers":0,"ids":[12]}}', true, false],
  ['{"departments":{"justManagers":1,"ids":[11]}}', false, true],
])('%s reaches Mona: %s, Hala: %s', (audience, reachesMona, reachesHala) => {
  const announcement = {
    id: '1',
    title: '',
    body: '',
    authorId: '',
    createdAt: '',
    audience: audienceIn(audience),
  };
  expect(isFor(company, mona, announcement)).toBe(reachesMona);
  expect(isFor(company, hala, announcement)).toBe(reachesHala);
});

test.each(['', 'null', '{"office":[3]}', '{"offices":"3"}', '{"departments":[12]}'])(
  'an audience that can not be read is refused: %s',
  (audience) => {
    expect(() => audienceIn(audience)).toThrow('validation');
  },
);
