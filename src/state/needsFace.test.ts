/*
 * Runs needsFace over a table of situations, each with a direction, a profile and the expected
 * answer. The profiles are put together from a work timing and a company rule, so a row can hold
 * one, both or neither.
 */
import { expect, test } from 'vitest';
import type { CheckInProfile } from './checkInTypes';
import { needsFace } from './needsFace';

const signedIn = (from_home: number, face_rekognition: boolean, home_face_rekognition: boolean) => ({
  employee: { getTodaySignIn: { from_home, work_timing: { face_rekognition, home_face_rekognition } } },
});
const rule = {
  attendance_profile: {
    checkin_setting_id: '1',
    checkInSetting: { face_recognition_in: false, face_recognition_out: true },
  },
};

/**
 * In the first row signedIn(0, true, true) alone would ask for a photo, but the rule's
 * face_recognition_in is false and decides alone.
 */
const cases: [string, 'in' | 'out', CheckInProfile, boolean][] = [
  ["the company's rule against the work timing", 'in', { ...signedIn(0, true, true), ...rule }, false],
  ["the company's rule for check-outs", 'out', rule, true],
  ['a work timing that asks at the office', 'in', signedIn(0, true, false), true],
  ['the same timing, worked from home', 'in', signedIn(1, true, false), false],
  ['a work timing that asks at home', 'out', signedIn(1, false, true), true],
  ['flexible hours without a rule', 'in', { employee: { getTodayClockIn: { id: '1' } } }, false],
  ['no record today', 'in', {}, false],
];

test.each(cases)('%s decides about the photo', (_, kind, rules, needed) => {
  expect(needsFace(kind, rules)).toBe(needed);
});
