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
type Listed = NonNullable<NonNullable<Day['assignments']>[number]>;

type Id = string | number | null | undefined;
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
  keepsShifts: number | null | undefined;
  treat_as_normal?: boolean | null;
  is_holiday?: boolean | null;
  workplace_setting?: string | null;
  pay: readonly (Pay | null)[] | null | undefined;
}

const texts = (ids: Ids) => withoutGaps([ids].flat()).map(String).sort();

/** Alike for whatever says the same, be it with numbers or texts, or left out. */
const textOf = ({ applicants, excluded, timing, pay, ...content }: Content) =>
  JSON.stringify([
    texts(applicants),
    texts(excluded),
    timing ? [String(timing), content.workplace_setting] : [],
    [content.keepsShifts, content.treat_as_normal, content.is_holiday].map(Boolean),
    withoutGaps(pay).map(({ type, quantity, payment_factor_id }) => [
      type,
      Number(quantity ?? 0),
      Number(payment_factor_id ?? 0),
    ]),
  ]);

const textSent = (input: SentAssignment) =>
  textOf({
    ...input,
    applicants: input.applicable_on_ids,
    excluded: input.assignment_employee_excludes ?? input.assignment_flex_employee_excludes,
    timing: input.normal_work_timing_id ?? input.flex_work_day_template_id,
    keepsShifts: input.retain_default_work_timing ?? input.retain_work_day_template,
    pay: input.assignment_compensation_configurations ?? input.flex_assignment_compensation_configurations,
  });

type Applicable = { user: { id: string | null } | null } | { id: string | null };

const idsOf = (applicants: readonly ({ applicable: Applicable | null } | null)[] | null) =>
  withoutGaps(applicants).map(
    ({ applicable }) => applicable && ('user' in applicable ? applicable.user : applicable)?.id,
  );

async function textKept(id: string, isFlex: boolean) {
  if (isFlex) {
    const { flex_assignment: kept } = await askService(GET_FLEX_ASSIGNMENT, { id });
    return (
      kept &&
      textOf({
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
    textOf({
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
    if (!from) return [];
    const type = [isFlex ? 'flex' : 'fixed'];
    const { Assignments } = await askService(GET_ASSIGNMENTS, { from, to: from, type });
    return withoutGaps(Assignments).flatMap(({ assignments }) => withoutGaps(assignments));
  },
  async isSent({ id, name, from, to, createdBy }: Listed) {
    const isOwn = !createdBy?.name || createdBy.name === readProfile()?.name;
    const isNamedSo = (name ?? '') === (input.name ?? '') && from === input.from && to === input.to;
    return id !== null && isOwn && isNamedSo && (await textKept(id, isFlex)) === textSent(input);
  },
});
