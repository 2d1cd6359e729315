import { expect, test } from 'vitest';
import { missesAttachment, type OpenCheckInForm, openCheckInInput } from './openCheckIn';

const position = {
  coords: {
    longitude: 31.25,
    latitude: 30.05,
    accuracy: 10,
    altitude: null,
    altitudeAccuracy: null,
    heading: null,
    speed: null,
  },
  timestamp: 0,
  mocked: true,
};

const field = (id: string, type: string, attachement_required = false) => ({
  id,
  name: `Question ${id}`,
  type,
  attachement_required,
  checkInOutForm: { id: '4' },
  canDelete: false,
});

const form = (...checkInOutFormFields: ReturnType<typeof field>[]): OpenCheckInForm => ({
  id: '4',
  name: 'Visit',
  company: null,
  checkInOutFormFields,
});

test('nothing but the position is needed', () => {
  expect(openCheckInInput({ position, form: null }, { answers: {}, attachments: [] })).toEqual({
    lng: '31.25',
    lat: '30.05',
    mocked_location_in: 1,
    open_check_in_files: [],
  });
});

test('a form is answered in its order, and a photo goes along with what is known of it', () => {
  const draft = {
    position,
    face: { data: 'cGhvdG8=', mime: 'jpeg', liveness: 0.9 },
    form: form(field('1', 'text'), field('2', 'attachment'), field('3', 'number')),
  };
  expect(openCheckInInput(draft, { answers: { 3: '12' }, notes: '', attachments: [] })).toMatchObject({
    face: { file: 'cGhvdG8=', extension: 'jpeg' },
    liveness_ratio_in: '0.9',
    notes: '',
    open_check_in_form_answers: [
      { id: '4', open_check_in_form_field_id: '1', answer: '' },
      { id: '4', open_check_in_form_field_id: '3', answer: '12' },
    ],
  });
});

const required = field('2', 'attachment', true);
const optional = field('1', 'attachment');

test.each([
  ['any question requires one', form(optional, required), [], true],
  ['one is attached', form(optional, required), [{ file: 'blob:1' }], false],
  ['none is required', form(optional), [], false],
  ['there is no form', null, [], false],
])('an attachment is missing, or not: %s', (_, questions, attachments, isMissing) => {
  expect(missesAttachment(questions, attachments)).toBe(isMissing);
});
