/*
 * Asks who receives the bonus or the deduction. Choices sets one of three targets through choose,
 * and Recipients, drawn inside it, shows the select that belongs to applied_on and writes the
 * answer with change. The target is also the name of the form field that holds this answer, which
 * keeps the select, its value and its error together.
 */
import { Choices } from '@/components/form/Choices';
import { Labelled } from '@/components/form/Labelled';
import { RecordSelect } from '@/components/select/RecordSelect';
import { SelectModal } from '@/components/select/SelectModal';
import { buildTree } from '@/foundation/departments';
import { textKey } from '@/foundation/i18n';
import type { Target } from './bonusForm';
import type { BonusForm } from './useBonusForm';
import { withChosen } from './withChosen';

/**
 * Each value must be a key of BonusFormState, as validate reads form[applied_on] and reports under
 * that key. 'employee' has to stay first, because a correction is offered slice(0, 1).
 */
const targets: { value: Target; label: string }[] = [
  { value: 'employee', label: textKey('employee') },
  { value: 'departments', label: textKey('departments') },
  { value: 'offices', label: textKey('offices') },
];

/** Some employees, or all of a department or an office. What is edited belongs to one employee. */
export function AppliedOn(form: BonusForm) {
  const { values, record, choose } = form;
  return (
    <Labelled label="apply for">
      <Choices
        name="apply for"
        options={record ? targets.slice(0, 1) : targets}
        value={values.applied_on}
        onChange={(applied_on) => choose({ applied_on })}
      >
        <Recipients {...form} />
      </Choices>
    </Labelled>
  );
}

function Recipients({ values, errors, change, record, options: { answer, loading } }: BonusForm) {
  // The error is looked up by target: with 'offices' it is errors.offices, so a fault stands under
  // the select that is drawn.
  const select = { searchable: true, loading, error: errors[values.applied_on] };

  // employee is a list even where one person is chosen. The first element is shown, and choosing
  // '22' replaces ['21'] by ['22']; serializeVariables then sends employee[0].
  if (record) {
    return (
      <RecordSelect
        {...select}
        label="employee"
        placeholder="select employee"
        data={withChosen(answer?.employee, record.user)}
        value={values.employee[0]}
        onChange={(id) => change({ employee: [id] })}
      />
    );
  }
  // Only one of the three fields is filled at a time, since handleCheckBox empties the others when
  // the target changes.
  switch (values.applied_on) {
    case 'employee':
      return (
        <SelectModal
          {...select}
          isMultiple
          label="employee"
          placeholder="select employee"
          data={answer?.employee}
          optionLabel="name"
          optionVal="id"
          value={values.employee}
          onChange={(employee) => change({ employee })}
        />
      );
    case 'departments':
      return (
        <RecordSelect
          {...select}
          isNested
          label="departments"
          placeholder="select departments"
          data={buildTree(answer?.departments)}
          value={values.departments}
          onChange={(departments) => change({ departments })}
        />
      );
    case 'offices':
      return (
        <RecordSelect
          {...select}
          label="offices"
          placeholder="select offices"
          data={answer?.offices}
          value={values.offices}
          onChange={(offices) => change({ offices })}
        />
      );
  }
}
