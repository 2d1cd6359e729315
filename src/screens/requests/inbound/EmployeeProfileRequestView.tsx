import { type ReactElement, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { FromToFilters } from '../../../components/dates/DateFilters';
import { FilterSheet } from '../../../components/FilterSheet';
import { SelectModal } from '../../../components/select/SelectModal';
import { sharedStyles } from '../../../components/styles';
import { PENDING, requestStatuses, statusCodes, thisMonth } from './inboundFilter';
import { RequestsToDecide } from './RequestsToDecide';

interface EmployeeProfileRequestViewProps {
  /** The employee's. */
  id: string;
  /** Scrolls with the requests, above them. */
  header?: ReactElement;
}

const initialChoices = () => ({ ...thisMonth(), status: PENDING });

/** One employee's requests: the pending ones of all times, until the filter is used. */
export function EmployeeProfileRequestView({ id, header }: EmployeeProfileRequestViewProps) {
  const { t } = useTranslation();
  const [choices, setChoices] = useState(initialChoices);
  const [dateRange, setDateRange] = useState<{ from?: string; to?: string }>({});

  function handelApply(applied: typeof choices) {
    setChoices(applied);
    setDateRange({ from: applied.from, to: applied.to });
  }

  return (
    <RequestsToDecide
      input={{ emp_id: id, dateRange, status: statusCodes(choices.status) }}
      header={
        <>
          {header}
          <View style={styles.heading}>
            <Text role="heading" aria-level={2} style={sharedStyles.sectionHeaderBold}>
              {t('requests')}
            </Text>
            <FilterSheet values={choices} initial={initialChoices()} onApply={handelApply}>
              {({ status, from, to }, change) => (
                <>
                  <SelectModal
                    label="status"
                    data={requestStatuses}
                    optionLabel="name"
                    optionVal="id"
                    placeholder="select status"
                    skipLocalization={false}
                    value={status}
                    onChange={(chosen) => chosen !== null && change({ status: chosen })}
                  />
                  <FromToFilters fromDate={from} toDate={to} onConfirm={change} />
                </>
              )}
            </FilterSheet>
          </View>
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 12,
    paddingEnd: 20,
  },
});
