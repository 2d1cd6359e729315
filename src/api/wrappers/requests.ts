import { client } from '../client';
import { editAttRequestMutation } from '../documents/request-creation';
import type { VariablesOf } from '../graphql';

export type EditAttRequest = VariablesOf<typeof editAttRequestMutation>;

/** Asks for a correction of a recorded day. */
export const editAttRequestModal = ({ files = [], ...correction }: EditAttRequest) =>
  client.mutate({ mutation: editAttRequestMutation, variables: { ...correction, files } });
