/*
 * Lets a list of bonuses and deductions be narrowed by status, employee and days inside a
 * FilterSheet. The pickers read their values from the draft and hand partial changes to change,
 * while setFilter goes to the sheet as its onApply. The employees to choose from come from a query
 * of their own, and FetchAgain stands beside their picker for that answer.
 */
import { usersFilterData } from '@/api/documents/employees';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { FromToFilters } from '@/components/dates/DateFilters';
import { FilterSheet } from '@/components/float/FilterSheet';
import { RecordSelect } from '@/components/select/RecordSelect';
import { textKey } from '@/foundation/i18n';
import type { AdjustmentsFilter } from './adjustmentsFilter';

interface AdjustmentsFiltersProps {
  filter: AdjustmentsFilter;
  /** Of the present month, without a choice. */
  initial: AdjustmentsFilter;
  setFilter: (filter: AdjustmentsFilter) => void;
}

/**
 * The filter writes 'un_paid' where a record's payment_status says 'Unpaid', so the two can't be
 * compared directly. No choice at all is null in the filter, which is not the same as 'All'.
 */
const statuses = [
  { name: textKey('All'), id: 'All' },
  { name: textKey('Unpaid'), id: 'un_paid' },
  { name: textKey('Paid'), id: 'paid' },
];

/** Narrows the employees' bonuses and deductions down. */
export function AdjustmentsFilters({ filter, initial, setFilter }: AdjustmentsFiltersProps) {
  // Until there is an answer the employees' options are undefined; status and days don't depend on
  // it.
  const menu = useAnswer(usersFilterData, {}, { keeps: true });

  return (
    <FilterSheet values={filter} initial={initial} onApply={setFilter}>
      {(draft, change) => (
        <>
          <RecordSelect
            label="status"
            placeholder="select status"
            data={statuses}
            skipLocalization={false}
            value={draft.status}
            onChange={(status) => change({ status })}
          />
          <FetchAgain of={menu} />
          <RecordSelect
            label="employees"
            placeholder="select employees"
            data={menu.answer?.extraUsersFilter}
            searchable
            loading={menu.loading}
            value={draft.user_id}
            onChange={(user_id) => change({ user_id })}
          />
          <FromToFilters fromDate={draft.from} toDate={draft.to} onConfirm={change} />
        </>
      )}
    </FilterSheet>
  );
}
