import { expect, test } from 'vitest';
import { type AssignmentsFilter, everybodys, showing } from './assignmentsFilter';

const sent = { from: '2024-03-20', isFlex: false };
const march = everybodys({ from: '2024-03-01', to: '2024-03-31' });

test.each<[string, Partial<AssignmentsFilter>, Partial<typeof sent>, Partial<AssignmentsFilter>]>([
  ['that fits', { type: ['fixed'] }, {}, {}],
  ['of other hours', { type: ['fixed'] }, { isFlex: true }, { type: ['fixed', 'flex'] }],
  ['of another month', {}, { from: '2024-04-03' }, { from: '2024-04-01', to: '2024-04-30' }],
  ['of days left out', { from: '2024-03-21' }, {}, { from: '2024-03-01' }],
])('an assignment %s shows in the list once it was sent', (_, chosen, details, changed) => {
  const filter = { ...march, ...chosen };
  expect(showing(filter, { ...sent, ...details })).toEqual({ ...filter, ...changed });
});
