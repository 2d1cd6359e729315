import { expect, test } from 'vitest';
import type { StoreAction } from '@/state/actions';
import { fetchCheckInOutSetting, fetchCheckInOutsSuccess } from '@/state/actions/checkIns';
import type { CheckInForm } from '@/state/checkInTypes';
import { rootReducer } from '@/state/rootReducer';
import '@/state/signedIn';
import { type Visit, visitAction } from './visit';

const coords = { longitude: 31.25, latitude: 30.05, accuracy: 10 };
const nothingElse = { altitude: null, altitudeAccuracy: null, heading: null, speed: null };

const visit: Visit = {
  position: { coords: { ...coords, ...nothingElse }, timestamp: 0, mocked: true },
  location_id: '1',
  sub_location_id: '12',
  texts: {},
  attachments: [],
  projectId: '7',
};

const after = (...actions: StoreAction[]) =>
  actions.reduce(rootReducer, rootReducer(undefined, fetchCheckInOutsSuccess(null)));

const payloadOf = (form: CheckInForm | null, details: Partial<Visit>) =>
  visitAction('in', { ...visit, ...details }, after(fetchCheckInOutSetting({ id: '30' }, form))).payload;

const form: CheckInForm = {
  checkInOutFormFields: [
    { check_in_out_form_field_id: '1', name: 'Client?', type: 'text' },
    { check_in_out_form_field_id: '2', name: 'Photo', type: 'attachment' },
    { check_in_out_form_field_id: '3', name: 'Reason?', type: 'text' },
  ],
};

const answered = (id: string, answer: string) => ({ id: null, check_in_out_form_field_id: id, answer });

test.each([
  ['untouched notes', null, {}, null, undefined],
  ['notes', null, { notes: 'Delivery' }, 'Delivery', undefined],
  ['a form', form, { 3: 'Delivery' }, undefined, [answered('1', ''), answered('3', 'Delivery')]],
  ['a form without questions', { checkInOutFormFields: [] }, {}, undefined, []],
  ['a form without a list', { checkInOutFormFields: null }, {}, undefined, undefined],
])('%s', (_, questions, texts, description, checkIn_form_answers) => {
  expect(payloadOf(questions, { texts })).toMatchObject({ description, checkIn_form_answers });
});

test('a check-in belongs to the record of today, a check-out to the open check-in', () => {
  const today = after(
    fetchCheckInOutSetting({ id: '30' }, null),
    fetchCheckInOutsSuccess({ id: '30', checkIns: [{ id: '4' }, { id: '5' }] }),
  );
  const common = { lng: 31.25, lat: 30.05, locationMocked: true, location_id: '1', sub_location_id: '12' };
  expect(visitAction('in', visit, today)).toMatchObject({
    type: 'CHECK_IN_ATTEMPT',
    payload: { ...common, sign_in_id: '30', projectId: '7', validate_against_location: true },
  });
  expect(visitAction('out', visit, today)).toMatchObject({
    type: 'CHECK_OUT_ATTEMPT',
    payload: { ...common, check_in_id: '5' },
  });
});

test('away from every workplace nothing is compared with one', () => {
  expect(payloadOf(null, { location_id: null })).toMatchObject({ validate_against_location: false });
});
