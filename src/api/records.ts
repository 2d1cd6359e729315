import type { flexRequestFragment, requestFragment } from './documents/fragments';
import type { fetchLoanRequestsQuery, usersBonusQuery } from './documents/pay';
import type { GET_TASK_INFO } from './documents/workplace-services';
import type { FragmentOf, ResultOf } from './graphql';

// Records of the service that several screens hand on.

/** One row of a list in an answer, whether the list stands alone or on a page. */
type Row<List> = NonNullable<
  NonNullable<List> extends readonly (infer Item)[]
    ? Item
    : NonNullable<List> extends { data?: infer Data }
      ? NonNullable<Data> extends readonly (infer Item)[]
        ? Item
        : never
      : never
>;

export type RequestRecord = FragmentOf<typeof requestFragment> | FragmentOf<typeof flexRequestFragment>;

/** A bonus or a deduction. */
export type BonusRecord =
  | Row<ResultOf<typeof usersBonusQuery>['usersBonus']>
  | Row<ResultOf<typeof usersBonusQuery>['usersDeductions']>;

export type LoanRequest = Row<ResultOf<typeof fetchLoanRequestsQuery>['loanRequests']>;

type TaskRecord = NonNullable<ResultOf<typeof GET_TASK_INFO>['task']>;

/** A task to edit. Whoever has it may not be among those whom the user can choose: the form is told the name. */
export type TaskEditData = Pick<
  TaskRecord,
  | 'id'
  | 'title'
  | 'description'
  | 'priority'
  | 'time_estimated_value'
  | 'time_estimated_unit'
  | 'due_date'
  | 'status'
> & { assign_to: { id: string; name?: string | null } | null };
