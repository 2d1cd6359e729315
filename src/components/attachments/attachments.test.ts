import { expect, test } from 'vitest';
import type { PickedFile } from '@/platform/documents';
import { addAttachment, asAttachment, limitText } from './attachments';

const picked = (type: string): PickedFile => ({
  name: 'scan',
  type,
  uri: 'blob:scan',
  data: 'QUJD',
  upload: new File(['ABC'], 'scan', { type }),
});

test('an item in base64 holds only what the service knows', () => {
  const asData = { isFile: false, includeFullExtension: false };
  expect(asAttachment(picked('image/png'), asData)).toEqual({ file: 'QUJD', extension: 'png' });
  expect(asAttachment(picked(''), asData)).toEqual({ file: 'QUJD' });
});

test('an item in path mode carries the file to upload', () => {
  const pdf = picked('application/pdf');
  expect(asAttachment(pdf, { isFile: true, includeFullExtension: true })).toEqual({
    file: 'blob:scan',
    extension: 'pdf',
    fullExtension: 'application/pdf',
    upload: pdf.upload,
  });
});

test.each([
  ['without a limit', 2, null, ['0', '1', 'new']],
  ['below the limit', 1, 3, ['0', 'new']],
  ['at the limit', 3, 3, ['0', '1', '2']],
  ['the only one is replaced', 1, 1, ['new']],
])('adding %s', (_, count, max, result) => {
  const present = Array.from({ length: count }, (_item, position) => ({ file: String(position) }));
  expect(addAttachment(present, { file: 'new' }, max).map(({ file }) => file)).toEqual(result);
});

test('the limit is told in the singular for one', () => {
  expect(limitText(1)).toBe('You can only upload 1 attachment.');
  expect(limitText(3)).toBe('You can only upload 3 attachments.');
});
