import { usersFilterData } from '@/api/documents/employees';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { FilterSheet } from '@/components/float/FilterSheet';
import { SelectModal } from '@/components/select/SelectModal';
import type { employeesTabs } from '../loanStatuses';

export interface LoansFilterValues {
  status: (typeof employeesTabs)[number]['value'];
  /** Everybody's unless given. */
  user_id: string | null;
}

interface LoansFilterProps {
  filter: LoansFilterValues;
  setFilter: (filter: LoansFilterValues) => void;
}

/** Narrows the list down to one employee. */
export function LoansFilter({ filter, setFilter }: LoansFilterProps) {
  const employees = useAnswer(usersFilterData, {}, { keeps: true });
  const { user_id } = filter;

  return (
    <FilterSheet
      values={{ user_id }}
      initial={{ user_id: null }}
      onApply={(chosen) => setFilter({ ...filter, ...chosen })}
    >
      {(chosen, change) => (
        <>
          <FetchAgain of={employees} />
          <SelectModal
            label="employees"
            placeholder="select employees"
            data={employees.answer?.extraUsersFilter}
            optionLabel="name"
            optionVal="id"
            searchable
            loading={employees.loading}
            value={chosen.user_id}
            onChange={(id) => change({ user_id: id ?? null })}
          />
        </>
      )}
    </FilterSheet>
  );
}
