import { BonusTypes } from '@/foundation/constants';
import { DatePicker } from '../dates/DatePicker';
import { SelectModal } from '../select/SelectModal';
import { TextField } from './TextField';

type BonusType = (typeof BonusTypes)[number]['id'];

interface Amount {
  /** What the amount counts: money, days or hours. */
  payment_factor_id: BonusType | null;
  /** As typed. */
  quantity: string;
}

export interface Bonus extends Amount {
  /** "YYYY-MM-DD": it is paid with the payroll of that day. */
  payable_at: string | null;
}

interface PresentAmount {
  payment_factor_id: number | null;
  quantity: string;
}

interface BonusAmountProps {
  bonus: PresentAmount;
  change: (changes: Partial<Amount>) => void;
  /** What the amount is called: a translation key. */
  label: string;
  /** Translation keys. */
  placeholders?: { type?: string; quantity?: string };
  errors: Partial<Record<keyof Amount, string>>;
  disabled?: boolean;
}

/** Another unit, or another kind of compensation, asks for another number: 100 dollars are not 100 days. */
export const numberFor = <Unit extends string | number>(
  chosen: Unit,
  former: Unit | null | undefined,
  typed: string,
) => (former && former !== chosen ? '' : typed);

/** How much somebody gets on top. */
export const BonusAmount = ({
  bonus,
  change,
  label,
  placeholders = {},
  errors,
  disabled = false,
}: BonusAmountProps) => (
  <>
    <SelectModal
      label="type"
      placeholder={placeholders.type ?? 'type'}
      data={BonusTypes}
      optionLabel="name"
      optionVal="id"
      skipLocalization={false}
      disabled={disabled}
      error={errors.payment_factor_id}
      value={BonusTypes.find(({ id }) => id === bonus.payment_factor_id)?.id}
      onChange={(id) =>
        id &&
        change({
          payment_factor_id: id,
          quantity: numberFor(id, bonus.payment_factor_id, bonus.quantity),
        })
      }
    />
    <TextField
      label={label}
      placeholder={placeholders.quantity}
      keyboardType="decimal-pad"
      editable={!disabled}
      value={bonus.quantity}
      onChangeText={(quantity) => change({ quantity })}
      error={errors.quantity}
    />
  </>
);

interface BonusFieldsProps extends Omit<BonusAmountProps, 'bonus' | 'change' | 'errors' | 'placeholders'> {
  bonus: Bonus;
  change: (changes: Partial<Bonus>) => void;
  errors: Partial<Record<keyof Bonus, string>>;
}

/** How much somebody gets on top, and when. */
export const BonusFields = (props: BonusFieldsProps) => (
  <>
    <BonusAmount {...props} />
    <DatePicker
      label="payable at"
      placeholder="select date"
      value={props.bonus.payable_at}
      onChange={(payable_at) => props.change({ payable_at })}
      error={props.errors.payable_at}
    />
  </>
);
