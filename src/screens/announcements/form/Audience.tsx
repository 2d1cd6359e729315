/*
 * Chooses whom an announcement goes to: everyone, or any mix of offices, departments, positions,
 * and employees or managers. A table of groups drives it: each names the form field that its
 * checkbox flips and the pickers that appear once it is ticked, with options from a single query.
 * The choices live in the parent's form, and each press sends a partial change up. Groups that are
 * ticked but still empty decide where an error is shown.
 */
import { Fragment } from 'react';
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';
import { announcementForm } from '@/api/documents/workplace-services';
import type { ResultOf } from '@/api/graphql';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { FieldError } from '@/components/form/FieldError';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { Card } from '@/components/looks/Card';
import { sharedStyles } from '@/components/looks/styles';
import { SelectModal } from '@/components/select/SelectModal';
import { buildTree } from '@/foundation/departments';
import { textKey } from '@/foundation/i18n';
import type { AnnouncementForm } from './announcementForm';

/**
 * Here ids is the form field that holds the choice, and options the field of the answer to choose
 * from. With as const both stay literal types, so they can index form and offered.
 */
const offices = {
  ids: 'officesIds',
  options: 'offices',
  label: textKey('offices'),
  placeholder: textKey('select offices'),
} as const;

/**
 * The options name 'departments' is also what turns on isNested at the picker, to match the tree
 * built for it.
 */
const departments = {
  ids: 'departmentsIds',
  options: 'departments',
  label: textKey('departments'),
  placeholder: textKey('select departments'),
} as const;

const positions = {
  ids: 'positionsIds',
  options: 'positions',
  label: textKey('positions'),
  placeholder: textKey('select positions'),
} as const;

/**
 * Shares a group with managers and comes first in it, so the error stands here when neither has a
 * choice.
 */
const employees = {
  ids: 'employeesIds',
  options: 'employees',
  label: textKey('employees'),
  placeholder: textKey('select employees'),
} as const;

const managers = {
  ids: 'managersIds',
  options: 'managers',
  label: textKey('managers'),
  placeholder: textKey('select managers'),
} as const;

/** What opens each group, and what is then chosen from. */
const groups = [
  {
    tick: 'toOffices',
    title: textKey('Send to employees belonging to specific offices'),
    pickers: [offices],
  },
  {
    tick: 'toDepartments',
    title: textKey('Send to employees belonging to specific departments'),
    pickers: [departments],
  },
  {
    tick: 'toPositions',
    title: textKey('Send to employees belonging to specific Positions'),
    pickers: [positions],
  },
  {
    tick: 'toEmployees',
    title: textKey('Send to employees belonging to specific Employees'),
    pickers: [employees, managers],
  },
] as const;

/**
 * What the pickers read of an option: name is shown and id goes into the form. Either may be
 * missing.
 */
interface Option {
  id?: string | null;
  name?: string | null;
}

/**
 * Keyed by the fields of the answer, so a picker that names a field the query lacks is a type
 * error.
 */
type Menus = Partial<Record<keyof ResultOf<typeof announcementForm>, readonly (Option | null)[] | null>>;

interface AudienceProps {
  form: AnnouncementForm;
  /** Others were chosen before, of whom nothing is known. */
  replacesOthers: boolean;
  /**
   * Gets just the fields that change. Unticking a group sends its flag and not its ids, and
   * choosing everyone sends toEveryOne alone, so neither asks for the choices below to be emptied.
   */
  change: (changes: Partial<AnnouncementForm>) => void;
  error: string | undefined;
}

/** Whom an announcement is for. */
export function Audience({ form, replacesOthers, change, error }: AudienceProps) {
  const { t } = useTranslation();
  const menus = useAnswer(announcementForm, {}, { keeps: true, title: textKey('fetching options failed') });
  // Without an answer the spread adds nothing and buildTree gets an empty list. The departments
  // have to follow the spread, or the flat list would replace the tree.
  const offered: Menus = {
    ...menus.answer,
    departments: buildTree(menus.answer?.departments ?? []),
  };

  /** Whether a group is ticked, but nobody of it is chosen. */
  const isOpen = ({ tick, pickers }: (typeof groups)[number]) =>
    !form.toEveryOne && form[tick] && pickers.every(({ ids }) => form[ids].length === 0);
  // The first picker of each open group carries the error. With offices ticked but empty, and
  // employees ticked with nobody in either picker, this is ['officesIds', 'employeesIds'] and both
  // show it; a single chosen manager takes 'employeesIds' out. When nothing is open, the error
  // goes to the FieldError at the end of the card instead.
  const open = groups.filter(isOpen).map(({ pickers }) => pickers[0].ids);

  // The groups are hidden while toEveryOne is set, but their ticks are still in the form and show
  // again once it is unset.
  return (
    <Card>
      {replacesOthers && (
        <Text style={sharedStyles.value}>
          {t('Whoever is chosen here takes the place of those chosen before')}
        </Text>
      )}
      <FormCheckBox
        title="Everyone in the company"
        value={form.toEveryOne}
        onPress={() => change({ toEveryOne: !form.toEveryOne })}
      />
      {!form.toEveryOne &&
        groups.map(({ tick, title, pickers }) => (
          <Fragment key={tick}>
            <FormCheckBox title={title} value={form[tick]} onPress={() => change({ [tick]: !form[tick] })} />
            {form[tick] &&
              pickers.map(({ ids, options, label, placeholder }) => (
                <SelectModal
                  key={ids}
                  isMultiple
                  searchable
                  isNested={options === 'departments'}
                  label={label}
                  placeholder={placeholder}
                  data={offered[options]}
                  optionLabel="name"
                  optionVal="id"
                  loading={menus.loading}
                  value={form[ids]}
                  error={open.some((first) => first === ids) ? error : undefined}
                  onChange={(chosen) => change({ [ids]: chosen })}
                />
              ))}
            {tick === 'toDepartments' && form.toDepartments && (
              <FormCheckBox
                title="Only send to department managers"
                value={form.onlyDepartmentToManagers}
                onPress={() => change({ onlyDepartmentToManagers: !form.onlyDepartmentToManagers })}
              />
            )}
          </Fragment>
        ))}
      <FetchAgain of={menus} />
      <FieldError>{open.length > 0 ? undefined : error}</FieldError>
    </Card>
  );
}
