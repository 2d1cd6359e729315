import { expect, test } from 'vitest';
import { newRequestForm, templateSettings, withDays, withEmployee, withType } from './requestForm';
import { requestKind } from './requestKinds';

const leave = withType(newRequestForm('2025-03-10'), requestKind('1'), '21');

test('a range begins as the day that was picked, and another type of leave keeps its last day too', () => {
  expect(leave).toMatchObject({
    requestType: '1',
    emp_id: '21',
    timeFrom: '2025-03-10',
    timeTo: '2025-03-10',
  });
  const longer = withDays(leave, { timeFrom: '2025-03-10', timeTo: '2025-03-12' });
  expect(longer).toEqual({ ...leave, timeTo: '2025-03-12' });
  expect(withType(longer, requestKind('6'), '21')).toEqual({ ...longer, requestType: '6' });
  expect(withType(longer, requestKind('3'), '21')).toMatchObject({ date: '2025-03-10', requestType: '3' });
});

test('the hours of a permission are no days of a leave', () => {
  const hours = { timeFrom: '2025-03-10 12:00', timeTo: '2025-03-11 01:00' };
  const permission = { ...withType(leave, requestKind('2'), '21'), ...hours };
  expect(withType(permission, requestKind('1'), '21')).toEqual(leave);
});

test('a single day after several picks without a type is the latest one', () => {
  const picked = withDays(newRequestForm('2025-03-10'), { timeFrom: '2025-03-10', timeTo: '2025-03-12' });
  expect(withType(picked, requestKind('2'), '21')).toMatchObject({ date: '2025-03-12' });
  expect(withType(picked, requestKind('1'), '21')).toEqual({ ...leave, timeTo: '2025-03-12' });
});

test('another first day keeps the type and what was entered, but nothing that each day has its own of', () => {
  const entered = { ...leave, leave_hours: '04:00:00' };
  const chosen = { work_timing_id: '1', deductedFromEmergency: true };
  const moved = withDays({ ...entered, ...chosen }, { timeFrom: '2025-03-11' });
  expect(moved).toEqual({ ...entered, timeFrom: '2025-03-11', timeTo: '2025-03-11' });
  expect(withDays({ ...entered, ...chosen }, { timeFrom: '2025-03-10' })).toEqual({ ...entered, ...chosen });
});

test('a template brings its timing and places; without one the usual places are back', () => {
  const shift = withType(leave, requestKind('20'), '21');
  const places = {
    employeeCanSignInFrom: 'DEFAULT',
    signInSpecificWorkPlaces: ['3'],
    applySignInFromAsSignOutFrom: true,
    employeeCanSignOutFrom: 'DEFAULT',
    signOutSpecificWorkPlaces: [],
  };
  const template = { id: '9', name: 'Harbour', timingId: '70', ...places };
  const filled = { ...shift, ...templateSettings(template, false) };
  expect(filled).toEqual({ ...shift, ...places, workTimeId: '70', assignment_template_id: '9' });
  expect({ ...filled, ...templateSettings(null, false) }).toEqual({ ...shift, workTimeId: '70' });
});

test('nothing of the former employee is asked for on behalf of another', () => {
  const shift = { requestableId: '30', requestableType: 'ScheduleDetailEmployee' };
  const theirs = {
    requestable: shift,
    work_timing_id: '1',
    assignment_id: '4',
    workTimeId: '70',
    deductedFromEmergency: true,
  };
  const template = { use_assignment_template: true, assignment_template_id: '9', alternativeWorkTimings: [] };
  expect(withEmployee({ ...leave, ...theirs, ...template }, '22')).toEqual({ ...leave, emp_id: '22' });
});
