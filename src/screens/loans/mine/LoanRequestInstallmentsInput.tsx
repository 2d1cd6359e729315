import { DatePicker } from '@/components/dates/DatePicker';
import { FieldError } from '@/components/form/FieldError';
import { Card } from '@/components/looks/Card';
import { colors } from '@/components/looks/styles';
import { Button } from '@/components/press/Buttons';
import { GlyphButton } from '@/components/press/GlyphButton';
import { InstallmentRows, InstallmentsHeading } from '../plan/InstallmentRows';
import { changedRows, movedTo, withOneMore } from '../plan/installments';
import type { LoanRequestForm } from './loanRequest';

interface LoanRequestInstallmentsInputProps {
  input: LoanRequestForm;
  setInput: (rule: (present: LoanRequestForm) => LoanRequestForm) => void;
  /** What is wrong, by field. */
  validator: Partial<Record<string, string>>;
  generate: () => void;
}

/** Proposes how a loan is paid back: in how many months, and from when on. Then each part can be changed. */
export function LoanRequestInstallmentsInput({
  input: { installments, starting_from, isGenerated },
  setInput,
  validator,
  generate,
}: LoanRequestInstallmentsInputProps) {
  const addRow = () =>
    setInput((present) => ({ ...present, installments: withOneMore(present.installments) }));

  return (
    <Card>
      <InstallmentsHeading count={installments.length} isWrong={Boolean(validator.installments)}>
        <GlyphButton name="plus" label="add installment" color={colors.accentText} onPress={addRow} />
      </InstallmentsHeading>
      {(!isGenerated || validator.starting_from) && (
        <DatePicker
          label="Starting From"
          value={starting_from}
          error={validator.starting_from}
          onChange={(picked) =>
            setInput((present) => ({
              ...present,
              starting_from: picked,
              installments: movedTo(picked, present.installments),
            }))
          }
        />
      )}
      {isGenerated ? (
        <InstallmentRows
          rows={installments}
          errors={validator}
          canRemove
          onChange={(rows) =>
            setInput((present) => ({ ...present, ...changedRows(rows), isGenerated: rows.length > 0 }))
          }
        />
      ) : (
        <Button title="generate" backgroundColor={colors.track} onPress={generate} />
      )}
      <FieldError>{validator.installments}</FieldError>
    </Card>
  );
}
