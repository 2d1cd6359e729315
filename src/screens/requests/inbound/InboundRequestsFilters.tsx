import { useState } from 'react';
import { GET_REQUESTS_FILTER_OPTIONS } from '@/api/documents/request-review';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { FromToFilters } from '@/components/dates/DateFilters';
import { FilterSheet } from '@/components/float/FilterSheet';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { Tabs } from '@/components/press/Tabs';
import { buildTree } from '@/foundation/departments';
import { textKey } from '@/foundation/i18n';
import { thisMonth } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import { PENDING } from '../statuses';
import { DropDownCheckBoxSelect } from './DropDownCheckBoxSelect';
import { ALL, type InboundChoices, initialChoices, statusChoices } from './inboundFilter';

interface InboundRequestsFiltersProps {
  /** What the list is narrowed down by now. */
  choices: InboundChoices;
  onApply: (choices: InboundChoices) => void;
}

/** The service names departments and types one way, offices and positions another. */
const named = (menu: readonly ({ id: string | null; value: string | null } | null)[] | null | undefined) =>
  withoutGaps(menu).map(({ id, value }) => ({ id, name: value }));

/** Narrows the inbound requests down. */
export function InboundRequestsFilters({ choices, onApply }: InboundRequestsFiltersProps) {
  const [wasOpened, setOpened] = useState(false);
  const [openPicker, setOpenPicker] = useState<string | null>(null);
  const options = useAnswer(GET_REQUESTS_FILTER_OPTIONS, wasOpened ? {} : null, { keeps: true });
  const { request_types, departments, offices, positions } = options.answer ?? {};

  const pickers = [
    {
      field: 'request_type_id',
      label: textKey('type'),
      placeHolder: textKey('select type'),
      optionsData: request_types?.data,
    },
    {
      field: 'selectedDep',
      label: textKey('departments'),
      placeHolder: textKey('select department'),
      optionsData: buildTree(departments),
    },
    {
      field: 'selectedOffice',
      label: textKey('offices'),
      placeHolder: textKey('select office'),
      optionsData: named(offices),
    },
    {
      field: 'selectedPositions',
      label: textKey('position'),
      placeHolder: textKey('select position'),
      optionsData: named(positions),
    },
  ] as const;

  return (
    <FilterSheet
      values={choices}
      initial={{ ...initialChoices, ...thisMonth(), status: ALL, request_type_id: null }}
      // Pending requests wait whatever their dates.
      opening={{ ...initialChoices, from: choices.from, to: choices.to }}
      onOpen={() => setOpened(true)}
      onApply={onApply}
    >
      {(draft, change) => (
        <>
          <Tabs options={statusChoices} value={draft.status} onChange={(status) => change({ status })} />
          {draft.status !== PENDING && (
            <FromToFilters fromDate={draft.from} toDate={draft.to} onConfirm={change} />
          )}
          <FetchAgain of={options} />
          {pickers.map(({ field, ...picker }) => (
            <DropDownCheckBoxSelect
              key={field}
              {...picker}
              value={draft[field]}
              setValue={(value) => change({ [field]: value })}
              isOpen={openPicker === field}
              toggleList={() => setOpenPicker(openPicker === field ? null : field)}
            />
          ))}
          <FormCheckBox
            title="employees you manage"
            value={draft.managed}
            onPress={() => change({ managed: !draft.managed })}
          />
        </>
      )}
    </FilterSheet>
  );
}
