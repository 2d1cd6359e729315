import { usersFilterData } from '@/api/documents/employees';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { FromToFilters } from '@/components/dates/DateFilters';
import { FilterSheet } from '@/components/float/FilterSheet';
import { Toggle } from '@/components/press/Toggle';
import { RecordSelect } from '@/components/select/RecordSelect';
import { SelectModal } from '@/components/select/SelectModal';
import { textKey } from '@/foundation/i18n';
import type { Month } from '@/foundation/time';

interface PenaltiesChoices {
  /** "YYYY-MM-DD" */
  from: string;
  to: string;
  emp_id?: string;
  deducted_from?: string;
  /** Only employees whom the user manages. */
  managed?: boolean;
  show_zero_penalties: boolean;
}

/** Names every field, so that "reset" empties them all. */
export const openingChoices = (month: Month): PenaltiesChoices => ({
  ...month,
  emp_id: undefined,
  deducted_from: undefined,
  managed: undefined,
  show_zero_penalties: false,
});

const sources = [
  { value: 'all', label: textKey('All') },
  { value: 'salary', label: textKey('Salary') },
  { value: 'Annual', label: textKey('annual leaves') },
];

interface PenaltiesFilterProps {
  choices: PenaltiesChoices;
  /** Those of the present month. */
  opening: PenaltiesChoices;
  onApply: (choices: PenaltiesChoices) => void;
}

/** Whose penalties, taken from what, and when. */
export function PenaltiesFilter({ choices, opening, onApply }: PenaltiesFilterProps) {
  const employees = useAnswer(usersFilterData, {}, { keeps: true });

  return (
    <FilterSheet values={choices} initial={opening} onApply={onApply}>
      {({ from, to, emp_id, deducted_from, managed, show_zero_penalties }, change) => (
        <>
          <RecordSelect
            label="employees"
            placeholder="Select employees"
            data={employees.answer?.extraUsersFilter}
            searchable
            loading={employees.loading}
            value={emp_id}
            onChange={(id) => change({ emp_id: id })}
          />
          <FetchAgain of={employees} />
          <SelectModal
            label="deduct from"
            placeholder="Select an option"
            data={sources}
            optionLabel="label"
            optionVal="value"
            skipLocalization={false}
            searchable
            value={deducted_from}
            onChange={(source) => change({ deducted_from: source ?? undefined })}
          />
          <FromToFilters fromDate={from} toDate={to} onConfirm={change} />
          <Toggle
            label="employees you manage"
            value={managed}
            onChange={(isOn) => change({ managed: isOn })}
          />
          <Toggle
            label="show penalties with 0 amount"
            value={show_zero_penalties}
            onChange={(isOn) => change({ show_zero_penalties: isOn })}
          />
        </>
      )}
    </FilterSheet>
  );
}
