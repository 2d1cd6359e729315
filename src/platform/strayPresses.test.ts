import { expect, test } from 'vitest';
import { type Press, strayPresses } from './strayPresses';

const [button, other] = [{}, {}];

const press = (at: number, name: string, changes: Partial<Press> = {}): Press => ({
  at,
  x: 100,
  y: 100,
  control: button,
  name,
  ...changes,
});

test.each<[string, Press[], boolean[]]>([
  ['a stepper takes every press', [press(0, '+'), press(90, '+'), press(180, '+')], [true, true, true]],
  ['a button that reads otherwise', [press(0, 'Clock in'), press(700, 'Clock out')], [true, false]],
  ['a row that has moved up', [press(0, 'Cancel'), press(700, 'Cancel', { control: other })], [true, false]],
  ['a list that has opened', [press(0, 'group'), press(500, 'Harbour', { isChoice: true })], [true, false]],
  ['a quick choice in it', [press(0, 'group'), press(580, 'Harbour', { isChoice: true })], [true, true]],
  ['what has been looked at', [press(0, 'Yes'), press(800, 'No')], [true, true]],
  [
    'neighbours',
    [press(0, '1'), press(90, '2', { x: 130, control: other }), press(180, '1')],
    [true, true, true],
  ],
  [
    'impatience',
    [press(0, 'Clock in'), press(500, 'Clock out'), press(1000, 'Clock out'), press(1800, 'Clock out')],
    [true, false, false, true],
  ],
  [
    'a finger that never rests',
    [0, 600, 1200, 1800, 2400].map((at) => press(at, at ? 'Next' : 'Sign in')),
    [true, false, false, false, true],
  ],
  [
    'a button that was busy for a moment',
    [press(0, 'Next'), press(200, '', { control: other }), press(400, 'Next')],
    [true, false, true],
  ],
  ['a question that took no press yet', [press(0, '', { control: null }), press(500, 'Yes')], [true, true]],
  [
    'a question where the former button stood',
    [press(0, 'Sign in'), press(500, '', { control: null }), press(1000, 'Yes'), press(1500, 'Yes')],
    [true, false, false, false],
  ],
  [
    'a mouse that was too early',
    [press(0, '', { control: null, isSecond: false }), press(400, 'Yes', { isSecond: true })],
    [true, true],
  ],
  [
    'a device that counts presses itself',
    [press(0, 'Yes'), press(90, 'No', { isSecond: false }), press(900, 'Yes', { isSecond: true })],
    [true, true, false],
  ],
])('%s', (_, presses, counted) => {
  const isStray = strayPresses();
  expect(presses.map((one) => !isStray(one))).toEqual(counted);
});
