/*
 * Tells whether an assignment that was sent stands among those the service lists. `list` fetches
 * the assignments of the first day; `isSent` compares one of them by name, period and maker, and
 * then by its details, which it fetches. The input and the kept record are both brought into one
 * shape by `factsOf`, for fixed and flexible hours alike, so a single comparison serves them all.
 */
import { isAlike, saysWhatWasSent } from '@/api/alike';
import {
  GET_ASSIGNMENT,
  GET_ASSIGNMENTS,
  GET_FLEX_ASSIGNMENT,
  type UPSERT_ASSIGNMENT,
  type UPSERT_FLEX_ASSIGNMNET,
} from '@/api/documents/schedules';
import type { ResultOf, VariablesOf } from '@/api/graphql';
import { askService } from '@/components/answers/askService';
import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';

type FixedInput = NonNullable<VariablesOf<typeof UPSERT_ASSIGNMENT>['input']>;
type FlexInput = NonNullable<VariablesOf<typeof UPSERT_FLEX_ASSIGNMNET>['input']>;

/** What is sent for fixed or for flexible hours. */
type SentAssignment = Partial<FixedInput & FlexInput>;

type Day = NonNullable<NonNullable<ResultOf<typeof GET_ASSIGNMENTS>['Assignments']>[number]>;
export type ListedAssignment = NonNullable<NonNullable<Day['assignments']>[number]>;

type Id = string | number | null | undefined;
/**
 * A lone id is allowed beside a list, as GraphQL takes a single value where an input asks for a
 * list.
 */
type Ids = Id | readonly Id[];

interface Pay {
  type?: string | null;
  quantity?: string | number | null;
  payment_factor_id?: Id;
}

/** For whom an assignment is, what is worked, where and for how much: all that the list leaves out. */
interface Content {
  applicants: Ids;
  excluded: Ids;
  timing: Id;
  /**
   * A number on both sides: `factsOf` makes true of 1, and false of 0, null or nothing.
   */
  keepsShifts: number | null | undefined;
  treat_as_normal?: boolean | null;
  is_holiday?: boolean | null;
  /**
   * Counts only where there is a timing. Without one, `places` takes over the empty `timing`, and
   * the setting isn't looked at.
   */
  workplace_setting?: string | null;
  /**
   * Gaps are dropped, and a quantity of 0 becomes null like a missing one. { type: 'leaves',
   * quantity: 2, payment_factor_id: null } gives { type: 'leaves', quantity: 2, unit: null }.
   */
  pay: readonly (Pay | null)[] | null | undefined;
}

/** The same whether something was left open or is told as none. */
const factsOf = ({ timing, pay, ...content }: Content) => ({
  applicants: content.applicants,
  excluded: content.excluded,
  timing,
  places: timing && content.workplace_setting,
  keepsShifts: Boolean(content.keepsShifts),
  isNormal: Boolean(content.treat_as_normal),
  isHoliday: Boolean(content.is_holiday),
  pay: withoutGaps(pay).map(({ type, quantity, payment_factor_id }) => ({
    type,
    quantity: quantity || null,
    unit: payment_factor_id || null,
  })),
});

/**
 * The names for fixed hours are tried first, then those for flexible ones. `??` keeps a
 * `retain_default_work_timing` of 0, which `||` would pass over. The spread brings along fields
 * that aren't compared; `factsOf` leaves them out, as it picks by name.
 */
const factsSent = (input: SentAssignment) =>
  factsOf({
    ...input,
    applicants: input.applicable_on_ids,
    excluded: input.assignment_employee_excludes ?? input.assignment_flex_employee_excludes,
    timing: input.normal_work_timing_id ?? input.flex_work_day_template_id,
    keepsShifts: input.retain_default_work_timing ?? input.retain_work_day_template,
    pay: input.assignment_compensation_configurations ?? input.flex_assignment_compensation_configurations,
  });

type Applicable = { user: { id: string | null } | null } | { id: string | null };

/**
 * { user: { id: '21' } } gives '21', and { id: '7' } without a `user` key gives '7'. An applicant
 * whose `applicable` is null stays in the list as null instead of being dropped.
 */
const idsOf = (applicants: readonly ({ applicable: Applicable | null } | null)[] | null) =>
  withoutGaps(applicants).map(
    ({ applicable }) => applicable && ('user' in applicable ? applicable.user : applicable)?.id,
  );

/**
 * The two kinds of hours have documents and field names of their own, which are renamed to the
 * same facts here. If the answer holds no assignment, that empty value is returned in place of
 * facts.
 */
async function factsKept(id: string, isFlex: boolean) {
  if (isFlex) {
    const { flex_assignment: kept } = await askService(GET_FLEX_ASSIGNMENT, { id });
    return (
      kept &&
      factsOf({
        ...kept,
        applicants: idsOf(kept.flexAssignmentApplicants),
        excluded: withoutGaps(kept.employeeExcludes).map(({ user }) => user?.id),
        timing: kept.flexWorkDayTemplate?.id,
        keepsShifts: kept.retain_work_day_template,
        pay: kept.flexAssignmentCompensationConfigurations,
      })
    );
  }
  const { assignment: kept } = await askService(GET_ASSIGNMENT, { id });
  return (
    kept &&
    factsOf({
      ...kept,
      applicants: idsOf(kept.assignmentApplicants),
      excluded: withoutGaps(kept.employeeExcludes).map(({ user }) => user?.id),
      timing: kept.normalWorkTiming?.id,
      keepsShifts: kept.retain_default_work_timing,
      pay: kept.assignmentCompensationConfigurations,
    })
  );
}

/** Where a new assignment will stand, and how it is known there. Its first day has it: the rest of its period isn't fetched. */
export const amongAssignments = (input: SentAssignment, isFlex: boolean) => ({
  async list() {
    const { from } = input;
    // Without a first day there is nothing to ask for, and undefined keeps that apart from a day
    // with an empty list.
    if (!from) return undefined;
    const type = [isFlex ? 'flex' : 'fixed'];
    const { Assignments: days } = await askService(GET_ASSIGNMENTS, { from, to: from, type });
    return { data: days && withoutGaps(days).flatMap(({ assignments }) => assignments ?? []) };
  },
  async isSent({ id, name, from, to, createdBy }: ListedAssignment) {
    // Where a row doesn't tell its maker, this name stands on both sides of the comparison, so the
    // maker can't rule the row out.
    const maker = readProfile()?.name;
    const isNamedSo = saysWhatWasSent(
      [name, input.name],
      [from, input.from],
      [to, input.to],
      [createdBy?.name ?? maker, maker],
    );
    // The order saves requests: the details are fetched only for a row that already matches by
    // name, period and maker.
    return isNamedSo && id !== null && isAlike(await factsKept(id, isFlex), factsSent(input));
  },
});
