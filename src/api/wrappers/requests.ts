import { client } from '../client';
import {
  createEmergencyLeaveMutation,
  createExHomeDayMutation,
  createFlexHomeMutation,
  createHalfDayMutation,
  createNormalLeaveMutation,
  createPermissionMutation,
  createUnpaidLeaveMutation,
  editAttRequestMutation,
  upsertSickLeavesRequestMutation,
} from '../documents/request-creation';
import type { VariablesOf } from '../graphql';

export type EditAttRequest = VariablesOf<typeof editAttRequestMutation>;

/** Asks for a correction of a recorded day. */
export const editAttRequestModal = ({ files = [], ...correction }: EditAttRequest) =>
  client.mutate({ mutation: editAttRequestMutation, variables: { ...correction, files } });

/** The work timing or assignment to which a request is tied, under either pair of names. */
export interface Requestable {
  requestableId?: string | null;
  requestableType?: string | null;
  id?: string | null;
  typename?: string | null;
}

/** What forms say beside the days. */
interface Tied {
  requestable?: Requestable | null;
}

const tie = ({ requestable }: Tied) => ({
  requestableId: requestable?.requestableId ?? requestable?.id,
  requestableType: requestable?.requestableType ?? requestable?.typename,
});

/** First and last day; of a permission, when it begins and ends. */
interface Period {
  from: string;
  to: string;
}

interface Emergency {
  /** It comes without notice, and off another balance. */
  deducted_from_emergency?: boolean;
}

export type Permission = Period & Tied & { requestDay: string };

export const gqlCreatePermission = ({ from, to, requestDay, ...tied }: Permission) =>
  client.mutate({ mutation: createPermissionMutation, variables: { from, to, requestDay, ...tie(tied) } });

export type NormalLeave = Period & Tied & Emergency;

export const gqlCreateNormalLeave = ({ from, to, deducted_from_emergency, ...tied }: NormalLeave) =>
  client.mutate({
    mutation: createNormalLeaveMutation,
    variables: { from, to, deducted_from_emergency, requestable: tie(tied) },
  });

export type EmergencyLeave = Period;

export const gqlCreateEmergencyLeave = ({ from, to }: EmergencyLeave) =>
  client.mutate({ mutation: createEmergencyLeaveMutation, variables: { from, to } });

export type UnpaidLeave = Period & Tied;

export const gqlCreateUnpaidLeave = ({ from, to, ...tied }: UnpaidLeave) =>
  client.mutate({ mutation: createUnpaidLeaveMutation, variables: { from, to, requestable: tie(tied) } });

export type HalfDay = Tied & Emergency & { half_day: string; half: string };

export const gqlCreateHalfDayLeave = ({ half_day, half, deducted_from_emergency, ...tied }: HalfDay) =>
  client.mutate({
    mutation: createHalfDayMutation,
    variables: { half_day, half: half.toLowerCase(), deducted_from_emergency, ...tie(tied) },
  });

export type HomeDay = Tied & { req_day: string };

export const gqlCreateFlexHome = ({ req_day, ...tied }: HomeDay) =>
  client.mutate({ mutation: createFlexHomeMutation, variables: { req_day, ...tie(tied) } });

export type ExchangedHomeDay = HomeDay & { ex_day: string };

export const gqlCreateExchangeHome = ({ req_day, ex_day, ...tied }: ExchangedHomeDay) =>
  client.mutate({ mutation: createExHomeDayMutation, variables: { req_day, ex_day, ...tie(tied) } });

export interface SickLeave extends Tied {
  sick_from: string;
  sick_to: string;
  files?: VariablesOf<typeof upsertSickLeavesRequestMutation>['input']['files'];
}

export const upsertSickLeavesRequest = ({ sick_from, sick_to, files, ...tied }: SickLeave) =>
  client.mutate({
    mutation: upsertSickLeavesRequestMutation,
    variables: { input: { timeFrom: sick_from, timeTo: sick_to, files, requestable: tie(tied) } },
  });
