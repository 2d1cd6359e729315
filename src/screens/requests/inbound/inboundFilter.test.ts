import { expect, test } from 'vitest';
import { ALL, inboundInput, initialFilter } from './inboundFilter';

const everyone = {
  page: 'requests_list',
  status: [2],
  department_id: null,
  office_id: null,
  position_id: null,
  name: '',
  directManaged: false,
};

test.each([
  ['pending at first', {}, everyone],
  ['pending whatever the dates', { from: '2025-03-01', to: '2025-03-31' }, everyone],
  ['all without dates', { status: ALL }, { ...everyone, status: [0, 1, 2], dateRange: {} }],
  [
    'accepted of a month',
    { status: 1, from: '2025-03-01', to: '2025-03-31' },
    { ...everyone, status: [1], dateRange: { from: '2025-03-01', to: '2025-03-31' } },
  ],
  ['one type', { request_type_id: '7' }, { ...everyone, request_type_id: ['7'] }],
  ['the type taken away again', { request_type_id: null }, { ...everyone, request_type_id: [] }],
  [
    'one office',
    { selectedOffice: '3', managed: true },
    { ...everyone, office_id: ['3'], directManaged: true },
  ],
])('%s', (_, changes, input) => {
  expect(inboundInput({ ...initialFilter, ...changes })).toEqual(input);
});
