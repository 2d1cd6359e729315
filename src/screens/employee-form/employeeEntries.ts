import { entriesOf } from '@/components/form/entries';
import { type EmployeeFormState, emptyEmployee } from './employeeForm';
import type { Refusal } from './refusals';
import type { Step } from './validation';

/** A new employee while they are entered, and how far that has come. */
export interface NewEmployee extends EmployeeFormState {
  step: Step;
  /** Somebody has tried to leave the step: what is missing on it is marked. */
  isTried: boolean;
  /** It has gone out, whatever became of it. */
  wasSent: boolean;
  /** By the last save. */
  refused: readonly Refusal[];
}

export const newEmployee: NewEmployee = {
  ...emptyEmployee,
  step: 'general_info',
  isTried: false,
  wasSent: false,
  refused: [],
};

export const employeeEntries = entriesOf<NewEmployee>('employee');
