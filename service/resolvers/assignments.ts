/*
 * Lists the people whose shifts the caller may change and gives such people extra or replacing
 * shifts over a range of days. Both mutations map their input to assign, which checks the input
 * and the rights and then adds the shifts to the person objects directly.
 */
import { withoutGaps } from '../../src/foundation/withoutGaps';
import { daysBetween } from '../clock';
import { type Context, caller } from '../context';
import { missingRight, RefusedMember } from '../errors';
import { peopleUnder, type Right } from '../rights';
import type { Input, Mutations, Queries } from '../types';
import { userAnswer } from './people';

/**
 * Either right is enough. Somebody covered by both appears twice in assignablePeople, which is why
 * the list query passes it through a Set.
 */
const assigningRights: Right[] = ['CHANGE_SHIFT', 'ADD_EDIT_DELETE_EMPLOYEE_ASSIGNMENTS'];

/** Whose shifts the caller may change. */
const assignablePeople = (context: Context) =>
  assigningRights.flatMap((right) => peopleUnder(context.company, caller(context), right));

interface Assignment {
  input: Pick<
    Input<'UpdateOrCreateAssignmentInput'>,
    'name' | 'from' | 'to' | 'applicable_on_ids' | 'additional_work_places'
  >;
  /**
   * The id of a timing or, for flexible hours, of a day template; assign stores both in the same
   * way.
   */
  timingId: string | number | null | undefined;
  /** The usual shifts of the day stay. */
  isAdditional: boolean;
}

/** Gives employees a shift of its own on each of some days. */
function assign(context: Context, { input, timingId, isAdditional }: Assignment) {
  const { company } = context;
  const { name, from, to, applicable_on_ids, additional_work_places } = input;
  if (!from || !to || !timingId)
    throw new RefusedMember('GeneralException', 'A shift needs a day and a timing');
  const people = withoutGaps(applicable_on_ids).map((id) => company.person(id));
  const assignable = assignablePeople(context);
  const id = company.nextId();
  for (const person of people) {
    // An id that belongs to nobody gets the same refusal as a person outside the caller's rights.
    if (!person || !assignable.includes(person)) throw missingRight();
    for (const day of daysBetween(from, to)) {
      // One shift per person and day, each with its own id: 2 people over 3 days get 6 shifts.
      person.shifts.push({
        id: company.nextId(),
        configuration: 'exception',
        day,
        isInstead: !isAdditional,
        timingIds: [String(timingId)],
        workplaceIds: withoutGaps(additional_work_places).map(String),
      });
    }
  }
  return { id, name, from, to };
}

export const assignmentQueries: Queries = {
  assignmentUsersList: (_: never, context) =>
    [...new Set(assignablePeople(context))].map((person) => userAnswer(context.company, person)),
};

export const assignmentMutations: Mutations = {
  // Just the value 1 keeps the usual shifts. With 0 or nothing sent, the new shift is marked as
  // taking their place.
  updateOrCreateAssignment: ({ input }: { input: Input<'UpdateOrCreateAssignmentInput'> }, context) => ({
    __typename: 'Assignment',
    ...assign(context, {
      input,
      timingId: input.normal_work_timing_id,
      isAdditional: input.retain_default_work_timing === 1,
    }),
  }),

  updateOrCreateFlexAssignment: (
    { input }: { input: Input<'UpdateOrCreateFlexAssignmentInput'> },
    context,
  ) => ({
    __typename: 'FlexAssignment',
    ...assign(context, {
      input,
      timingId: input.flex_work_day_template_id,
      isAdditional: input.retain_work_day_template === 1,
    }),
  }),
};
