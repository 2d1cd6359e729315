import { type GraphQLResolveInfo, Kind, print } from 'graphql';
import { EDIT_ATTENDANCE } from '@/foundation/requests';
import { withoutGaps } from '@/foundation/withoutGaps';
import { type Context, caller } from '../context';
import { findRequest } from '../requests/request';

interface Filter {
  from?: string | null;
  to?: string | null;
  status?: unknown;
}

/** What the fields below may be asked with. */
export interface Args {
  id?: string | null;
  emp_id?: string | null;
  date?: string | null;
  type?: string | null;
  user_id?: string | null;
  first?: number | null;
  page?: number | null;
  include_auth?: boolean | null;
  filter?: Filter | null;
  input?: Filter | null;
}

type Refusal = (args: Args, context: Context, info: GraphQLResolveInfo) => boolean;

const MOST_ROWS = 100;

/** What stands in a document is the service's own wish; a variable is the client's. The roster is fetched anew as long as it is. */
export const asksForTooMany: Refusal = ({ first }, _, { fieldName, fieldNodes }) =>
  Number(first) > MOST_ROWS &&
  fieldName !== 'roasterEmployees' &&
  fieldNodes.some(({ arguments: given }) =>
    given?.some(({ name, value }) => name.value === 'first' && value.kind === Kind.VARIABLE),
  );

const withoutPeriod: Refusal = ({ input }) => !input?.from || !input.to;

const DECISIONS: unknown[] = [1, 2, 5];

/** A list shows one tab; beside its number stand only those of what was paid. */
const ofSeveralTabs: Refusal = ({ input }) =>
  Array.isArray(input?.status) && input.status.filter((status) => DECISIONS.includes(status)).length > 1;

/** Comments are asked for with the request that they belong to. */
const asksForComments = ({ fieldNodes }: GraphQLResolveInfo) =>
  fieldNodes.some(({ selectionSet }) =>
    selectionSet?.selections.some((field) => field.kind === Kind.FIELD && field.name.value === 'comments'),
  );

const ofSomebodyElse =
  (isFlexible: boolean): Refusal =>
  ({ id }, context, info) =>
    !asksForComments(info) && findRequest(context.company, id, isFlexible)?.personId !== caller(context).id;

/** Of others only the corrections that a day's card leads to. */
const ofAnothersDay: Refusal = ({ emp_id, type }, context) =>
  type !== EDIT_ATTENDANCE && emp_id !== caller(context).id;

/** The shifts to which a request can be tied are told by their names. */
const withTimes: Refusal = (_, __, { fieldNodes }) =>
  fieldNodes.some((node) => print(node).includes('sign_in_start_time'));

/** What no screen of the contract asks for. */
export const refused: Partial<Record<string, Refusal>> = {
  'Query.bonuses': withoutPeriod,
  'Query.deductions': withoutPeriod,
  'Query.claims': ofSeveralTabs,
  'Query.my_claims': ofSeveralTabs,
  'Query.myLetterRequests': ({ filter }) => !filter?.status,
  'Query.get_request': ofSomebodyElse(false),
  'Query.flex_request': ofSomebodyElse(true),
  'Query.view_request': ofAnothersDay,
  'Query.view_flex_request': ofAnothersDay,
  'Employee.applicableWorkTimings': withTimes,
  'WorkGroup.limitedWorkTimings': ({ user_id }) => withoutGaps([user_id]).length === 0,
};
