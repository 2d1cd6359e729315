import { expect, test } from 'vitest';
import type { OpenCheckInInput } from './openCheckIn';
import { isSameCheckIn } from './sendings';

const photo = (name = 'photo.jpg') => new File(['a photo'], name);
const receipt = photo();

const answered = (answer: string) => [{ id: '4', open_check_in_form_field_id: '1', answer }];

const checkIn: OpenCheckInInput = {
  lat: '30.05',
  lng: '31.25',
  notes: 'Delivery',
  open_check_in_form_answers: answered('Nile Foods'),
  open_check_in_files: [receipt],
};

test.each<[string, OpenCheckInInput, boolean]>([
  ['the position of a desk, which drifts', { lat: '30.0513', lng: '31.2508' }, true],
  ['the next street', { lat: '30.052' }, false],
  ['no position', { lat: null }, false],
  ['a photo of the face', { face: { file: 'cGhvdG8=', extension: 'jpeg' } }, true],
  ['other notes', { notes: 'delivery' }, false],
  ['no notes', { notes: undefined }, false],
  ['another answer', { open_check_in_form_answers: answered('Nile') }, false],
  ['another photo of that name', { open_check_in_files: [photo()] }, false],
  ['one more file', { open_check_in_files: [receipt, photo('2.jpg')] }, false],
])('sent once more with %s', (_, changes, isSame) => {
  expect(isSameCheckIn(checkIn, { ...checkIn, ...changes })).toBe(isSame);
});

test('notes that were cleared are none', () => {
  expect(isSameCheckIn({ ...checkIn, notes: '' }, { ...checkIn, notes: undefined })).toBe(true);
});
