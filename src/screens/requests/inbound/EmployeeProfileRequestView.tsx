import { type ReactElement, useState } from 'react';
import { FromToFilters } from '@/components/dates/DateFilters';
import { FilterSheet } from '@/components/float/FilterSheet';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { SelectModal } from '@/components/select/SelectModal';
import { thisMonth } from '@/foundation/time';
import { PENDING } from '../statuses';
import { statusChoices, statusCodes } from './inboundFilter';
import { RequestsToDecide } from './RequestsToDecide';

interface EmployeeProfileRequestViewProps {
  /** The employee's. */
  id: string;
  /** Scrolls with the requests, above them. */
  header?: ReactElement;
  /** Fetches the balance and the days that a decision has changed. */
  onDecided?: () => unknown;
}

const initialChoices = () => ({ ...thisMonth(), status: PENDING });

/** One employee's requests: the pending ones of all times, until the filter is used. */
export function EmployeeProfileRequestView({ id, header, onDecided }: EmployeeProfileRequestViewProps) {
  const [choices, setChoices] = useState(initialChoices);
  const [dateRange, setDateRange] = useState<{ from?: string; to?: string }>({});

  function handelApply(applied: typeof choices) {
    setChoices(applied);
    setDateRange({ from: applied.from, to: applied.to });
  }

  return (
    <RequestsToDecide
      input={{ emp_id: id, dateRange, status: statusCodes(choices.status) }}
      onDecided={onDecided}
      header={
        <>
          {header}
          <SectionTitle title="requests">
            <FilterSheet values={choices} initial={initialChoices()} onApply={handelApply}>
              {({ status, from, to }, change) => (
                <>
                  <SelectModal
                    label="status"
                    data={statusChoices}
                    optionLabel="label"
                    optionVal="value"
                    placeholder="select status"
                    skipLocalization={false}
                    value={status}
                    onChange={(chosen) => chosen !== null && change({ status: Number(chosen) })}
                  />
                  <FromToFilters fromDate={from} toDate={to} onConfirm={change} />
                </>
              )}
            </FilterSheet>
          </SectionTitle>
        </>
      }
    />
  );
}
