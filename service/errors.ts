import { GraphQLError } from 'graphql';

/** A refusal by a rule; the user reads `reason`. */
export function refusal(reason: string, extensions: Record<string, unknown> = {}) {
  return new GraphQLError(reason, { extensions: { reason, category: 'business', ...extensions } });
}

/** "Ask the user, then send again" with the matching skip flag. */
export function question(reason: string) {
  return new GraphQLError('swal', { extensions: { reason } });
}

/** Wrong input, named by its path, such as `input.email`. */
export function invalid(validation: Record<string, string[]>) {
  return new GraphQLError('validation', { extensions: { category: 'validation', validation } });
}

export function missingRight() {
  return refusal('You do not have the right to do this', { category: 'authorization' });
}

/** Ends the session on the device. */
export function unauthenticated() {
  return new GraphQLError('Unauthenticated.', { extensions: { category: 'authentication' } });
}

function internalError() {
  return new GraphQLError('Internal server error', { extensions: { category: 'internal' } });
}

type RefusingType =
  | 'GeneralException'
  | 'OpenCheckInException'
  | 'InvalidLocationException'
  | 'PaidPayrollException'
  | 'ForceClockOutFromCurrentLocationWithDetails'
  | 'EditAttendanceAndAcceptRequestException'
  | 'StatusResponse';

/** Thrown to refuse inside the data, as a member of the answer's union, where the schema offers one. */
export class RefusedMember extends Error {
  readonly member: Record<string, unknown>;

  constructor(type: RefusingType, message: string, details: Record<string, unknown> = {}) {
    super(message);
    this.member = { __typename: type, message, status: 'fail', ...details };
  }
}

/** The usual one of them. */
export const exception = (reason: string) => new RefusedMember('GeneralException', reason);

/** Every error as the hosted service words it: our own as they stand, the library's as "graphql", a crash as "internal". */
export function wireError(error: GraphQLError): GraphQLError {
  if (error.extensions.category || error.extensions.reason) return error;
  const cause = error.originalError;
  const isOfSchema = !error.path && (!cause || cause instanceof GraphQLError);
  if (isOfSchema) return new GraphQLError(error.message, { extensions: { category: 'graphql' } });
  console.error(cause ?? error);
  return internalError();
}
