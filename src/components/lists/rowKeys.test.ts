import { expect, test } from 'vitest';
import { rowKeys } from './rowKeys';

test('rows keep their key when one above them goes, and equal ids get different ones', () => {
  const rows = [{ id: 7 }, { id: '8' }, { id: 7 }, { name: 'without an id' }];
  const keys = rowKeys(rows);
  expect(new Set(keys).size).toBe(4);
  expect(rowKeys([{ id: 8 }, { id: 9 }])[0]).toBe(keys[1]);
});
