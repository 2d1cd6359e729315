import { client } from '../../api/client';
import {
  applyFlexPenaltiesMutation,
  applyPenaltiesMutation,
  editFlexPenaltyMutation,
  editPenaltyMutation,
} from '../../api/documents/pay';
import { textKey } from '../../foundation/i18n';

/** A penalty as the lists have it; one's own are told without whose they are and what can be done with them. */
export interface PenaltyRecord {
  /** Records of the two types may share a number. */
  __typename?: 'Penalty' | 'FlexPenalty';
  id: string | null;
  quantity: number | null;
  quantity_unit: string | null;
  deducted_from: string | null;
  penalty_reason: string | null;
  /** "YYYY-MM-DD" */
  date: string | null;
  apply_flag?: boolean | null;
  canApply?: boolean | null;
  hasComplementaryPenalty?: boolean | null;
  employee?: {
    user: {
      id: string | null;
      name: string | null;
      position: { name: string | null } | null;
      profile_picture: { path: string | null } | null;
    } | null;
  } | null;
}

const isFlex = (penalty: PenaltyRecord) => penalty.__typename === 'FlexPenalty';

const FIXED_AMOUNT = { value: 'fixed_amount', label: textKey('fixed amount') };
const DAYS = { value: 'days', label: textKey('days') };
const HOURS = { value: 'hours', label: textKey('hours') };

/** In what a penalty can be counted: on flexible hours nobody works whole days. */
export const unitsOf = (penalty: PenaltyRecord) => [FIXED_AMOUNT, isFlex(penalty) ? HOURS : DAYS];

/** The service writes units in any letter case. */
export const unitOf = ({ quantity_unit }: PenaltyRecord) =>
  [FIXED_AMOUNT, DAYS, HOURS].find(({ value }) => value === quantity_unit?.toLowerCase());

/** Applies a penalty, or no longer does: the service turns it to whatever it isn't. */
export const switchPenalty = (penalty: PenaltyRecord) =>
  client.mutate({
    mutation: isFlex(penalty) ? applyFlexPenaltiesMutation : applyPenaltiesMutation,
    variables: { id: penalty.id },
  });

interface PenaltyChange {
  quantity_unit: string;
  quantity: number | null;
}

export const editPenalty = (penalty: PenaltyRecord, change: PenaltyChange) =>
  client.mutate({
    mutation: isFlex(penalty) ? editFlexPenaltyMutation : editPenaltyMutation,
    variables: { input: { id: penalty.id, ...change } },
  });
