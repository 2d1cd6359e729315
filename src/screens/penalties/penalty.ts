import { entriesOf } from '@/components/form/entries';
import { inOneAmount } from '@/foundation/amounts';
import { counted } from '@/foundation/counted';
import { textKey } from '@/foundation/i18n';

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

type Amount = Pick<PenaltyRecord, 'quantity' | 'quantity_unit'>;

export const isFlex = (penalty: PenaltyRecord) => penalty.__typename === 'FlexPenalty';

/** What names a penalty among both types. */
export const keyOf = ({ __typename, id }: Pick<PenaltyRecord, '__typename' | 'id'>) => `${__typename} ${id}`;

export const isApplied = ({ apply_flag }: Pick<PenaltyRecord, 'apply_flag'>) => apply_flag === true;

const FIXED_AMOUNT = { value: 'fixed_amount', label: textKey('fixed amount') } as const;
const DAYS = { value: 'days', label: textKey('days') } as const;
const HOURS = { value: 'hours', label: textKey('hours') } as const;

/** How much a penalty is to take. */
export interface ChangedPenalty {
  unit?: (typeof FIXED_AMOUNT | typeof DAYS | typeof HOURS)['value'];
  /** As typed. */
  amount: string;
  /** The number of the former one says nothing. */
  hasOtherUnit: boolean;
}

export const changedPenalties = entriesOf<ChangedPenalty>('penalty');

/** In what a penalty can be counted: on flexible hours nobody works whole days. */
export const unitsOf = (penalty: PenaltyRecord) => [FIXED_AMOUNT, isFlex(penalty) ? HOURS : DAYS];

/** The service writes units in any letter case. */
export const unitOf = ({ quantity_unit }: Amount) =>
  [FIXED_AMOUNT, DAYS, HOURS].find(({ value }) => value === quantity_unit?.toLowerCase());

/** "1 day", "0.25 days", "50 Fixed amount" */
export function amountText(penalty: Amount, t: (key: string) => string) {
  const { quantity, quantity_unit } = penalty;
  const unit = unitOf(penalty)?.label ?? quantity_unit;
  return counted(unit, quantity, t, inOneAmount(String(quantity ?? '--')));
}
