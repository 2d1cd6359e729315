import { BonusTypes } from '../../foundation/constants';
import { DatePicker } from '../dates/DatePicker';
import { Glyph } from '../Glyph';
import { SelectModal } from '../select/SelectModal';
import { colors } from '../styles';
import { TextField } from '../TextField';

export interface Bonus {
  /** What the amount counts: money, days or hours. */
  payment_factor_id: (typeof BonusTypes)[number]['id'] | null;
  /** As typed. */
  quantity: string;
  /** "YYYY-MM-DD": it is paid with the payroll of that day. */
  payable_at: string | null;
}

interface BonusFieldsProps {
  bonus: Bonus;
  change: (changes: Partial<Bonus>) => void;
  /** What the amount is called: a translation key. */
  label: string;
  errors: Partial<Record<keyof Bonus, string>>;
  disabled?: boolean;
}

/** How much somebody gets on top, and when. */
export const BonusFields = ({ bonus, change, label, errors, disabled = false }: BonusFieldsProps) => (
  <>
    <SelectModal
      label="type"
      placeholder="type"
      data={BonusTypes}
      optionLabel="name"
      optionVal="id"
      skipLocalization={false}
      disabled={disabled}
      error={errors.payment_factor_id}
      value={bonus.payment_factor_id}
      onChange={(id) => id && change({ payment_factor_id: id })}
    />
    <TextField
      label={label}
      keyboardType="decimal-pad"
      editable={!disabled}
      value={bonus.quantity}
      onChangeText={(quantity) => change({ quantity })}
      error={errors.quantity}
    />
    <DatePicker
      label="payable at"
      placeholder="select date"
      value={bonus.payable_at}
      iconRight={<Glyph name="calendar" size={18} color={colors.muted} />}
      onChange={(payable_at) => change({ payable_at })}
      error={errors.payable_at}
    />
  </>
);
