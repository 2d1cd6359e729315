import { DatePicker } from '@/components/dates/DatePicker';
import { FieldError } from '@/components/form/FieldError';
import { Card } from '@/components/looks/Card';
import { colors } from '@/components/looks/styles';
import { Button } from '@/components/press/Buttons';
import { GlyphButton } from '@/components/press/GlyphButton';
import { InstallmentRows, InstallmentsHeading } from '../plan/InstallmentRows';
import { changedRows, missedStart, movedTo } from '../plan/installments';
import { divided, type LoanReviewFormState } from './loanReview';

interface ReviewedInstallmentsProps {
  values: LoanReviewFormState;
  errors: Partial<Record<string, string>>;
  change: (changes: Partial<LoanReviewFormState>) => void;
  allowEdit: boolean;
}

const emptyRow = { id: null, amount: '', payment_date: '' };

/** How a loan is paid back: in so many months from a day on, or as the rows say once there are any. */
export function ReviewedInstallments({ values, errors, change, allowEdit }: ReviewedInstallmentsProps) {
  const { installments: rows, starting_from, count } = values;
  const hasRows = rows.length > 0;
  // Rows can come without a start, or begin in a month that is over: here they are moved together.
  const hasStart = !hasRows || errors.starting_from || (allowEdit && missedStart(rows));

  function addOne() {
    if (hasRows) change({ installments: [...rows, emptyRow] });
    else change({ count: count + 1 });
  }

  function takeOne() {
    if (hasRows) change({ installments: rows.slice(0, -1) });
    else change({ count: Math.max(0, count - 1) });
  }

  return (
    <Card>
      <InstallmentsHeading count={hasRows ? rows.length : count} isWrong={Boolean(errors.installments_no)}>
        {allowEdit && (
          <>
            <GlyphButton name="minus" label="remove installment" onPress={takeOne} />
            <GlyphButton name="plus" label="add installment" onPress={addOne} />
          </>
        )}
      </InstallmentsHeading>
      <FieldError>{errors.installments_no}</FieldError>
      {hasStart && (
        <DatePicker
          label="Starting From"
          disabled={!allowEdit}
          // The first part may have been given another day than the plan began with: that one is moved.
          value={starting_from && (rows[0]?.payment_date || starting_from)}
          error={errors.starting_from}
          onChange={(picked) => change({ starting_from: picked, installments: movedTo(picked, rows) })}
        />
      )}
      {hasRows ? (
        <InstallmentRows
          rows={rows}
          errors={errors}
          disabled={!allowEdit}
          onChange={(changed) => change(changedRows(changed))}
        />
      ) : (
        <Button
          title="generate"
          backgroundColor={colors.track}
          disabled={!allowEdit}
          onPress={() => change(divided(values))}
        />
      )}
      <FieldError>{errors.installments}</FieldError>
    </Card>
  );
}
