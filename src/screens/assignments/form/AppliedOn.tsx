import { Choices } from '@/components/form/Choices';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { Labelled } from '@/components/form/Labelled';
import { Card } from '@/components/looks/Card';
import { SelectModal } from '@/components/select/SelectModal';
import { buildTree } from '@/foundation/departments';
import { textKey } from '@/foundation/i18n';
import { withoutGaps } from '@/foundation/withoutGaps';
import { OnlyForHours } from '@/screens/shift-form';
import { applicants, excludable } from './applicants';
import type { ApplyOn } from './assignmentForm';
import type { AssignmentForm } from './useAssignmentForm';

const groups: { value: ApplyOn; label: string }[] = [
  { value: 'employee', label: textKey('employees') },
  { value: 'department', label: textKey('departments') },
  { value: 'office', label: textKey('offices') },
];

/** For whom the assignment is: some employees, or all of some departments or offices but a few. */
export function AppliedOn({ form, change, options, errors }: AssignmentForm) {
  const { assignmentDepartmentsList, assignmentOfficesList } = options.answer ?? {};
  const select = {
    optionLabel: 'name',
    optionVal: 'id',
    searchable: true,
    isMultiple: true,
    loading: options.loading,
  } as const;
  const chosen = {
    ...select,
    error: errors.applicableIds,
    value: form.applicableIds,
    onChange: (applicableIds: string[]) => change({ applicableIds }),
  };

  return (
    <Card>
      <Labelled label="apply on">
        <Choices
          inRow
          name="apply on"
          options={groups}
          value={form.applyOn}
          onChange={(applyOn) => applyOn !== form.applyOn && change({ applyOn })}
        />
      </Labelled>
      {form.applyOn === 'employee' && (
        <SelectModal
          {...chosen}
          label="employees"
          placeholder="select employees"
          data={applicants(options.answer, form.isFlex)}
        />
      )}
      {form.applyOn === 'department' && (
        <SelectModal
          {...chosen}
          isNested
          label="departments"
          placeholder="select departments"
          data={buildTree(assignmentDepartmentsList)}
        />
      )}
      {form.applyOn === 'office' && (
        <SelectModal
          {...chosen}
          label="offices"
          placeholder="select offices"
          data={withoutGaps(assignmentOfficesList).filter(({ is_workplace }) => !is_workplace)}
        />
      )}
      {form.applyOn !== 'employee' && (
        <>
          <OnlyForHours isFlex={form.isFlex} />
          <FormCheckBox
            title="exclude employees"
            value={form.excludeEmployees}
            onPress={() => change({ excludeEmployees: !form.excludeEmployees })}
          />
        </>
      )}
      {form.excludeEmployees && (
        <SelectModal
          {...select}
          label="exclude employees"
          placeholder="select employees"
          data={excludable(options.answer, form)}
          value={form.excludedEmployees}
          onChange={(excludedEmployees: string[]) => change({ excludedEmployees })}
          error={errors.excludedEmployees}
        />
      )}
    </Card>
  );
}
