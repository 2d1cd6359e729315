import { ResultingWork } from '@/components/dates/ResultingWork';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { MarkedChoices } from '@/components/form/MarkedChoices';
import { Card } from '@/components/looks/Card';
import { RecordSelect } from '@/components/select/RecordSelect';
import { textKey } from '@/foundation/i18n';
import { momentText } from '../moments';
import { Compensation } from './Compensation';
import type { NewRecord } from './useNewRecord';
import { WorkMoment } from './WorkMoment';

const retentions = [
  { value: 'additional', label: textKey('additional') },
  { value: 'replace', label: textKey('replace') },
] as const;

const places = [
  { name: 'sign_in_location_id', label: textKey('Sign-In Location') },
  { name: 'sign_out_location_id', label: textKey('Sign-Out Location') },
] as const;

/** When and where the day was worked, and how it goes with the employee's usual shift. */
export function WorkCard({ record }: { record: NewRecord }) {
  const { form, dispatch, options, errors, isSaving } = record;
  const isWorked = form.status === 'attended';
  const isExceptional = !form.treat_as_normal;
  const { start, end } = record.work;

  return (
    <Card>
      {!isExceptional && (
        <MarkedChoices
          label="retention type"
          options={retentions}
          value={form.retain_default_work_timing ? 'additional' : 'replace'}
          onChange={(retention) =>
            dispatch({
              type: 'CHANGE',
              name: 'retain_default_work_timing',
              value: retention === 'additional',
            })
          }
          disabled={isSaving}
          error={errors.retain_default_work_timing}
        />
      )}
      {isWorked && (
        <>
          <WorkMoment record={record} side="start" />
          <WorkMoment record={record} side="end" />
          {start.time && end.time && <ResultingWork start={momentText(start)} end={momentText(end)} />}
        </>
      )}
      {isWorked && record.mayWorkRemotely && (
        <FormCheckBox
          title="Employee is working Remotely"
          value={form.home}
          disabled={isSaving}
          onPress={() => dispatch({ type: 'CHANGE', name: 'home', value: !form.home })}
        />
      )}
      {isWorked &&
        places.map(({ name, label }) => (
          <RecordSelect
            key={name}
            label={label}
            placeholder="select location"
            data={options.answer?.companyOfficesMenu}
            loading={options.loading}
            disabled={isSaving}
            value={form[name]}
            onChange={(value) => dispatch({ type: 'CHANGE', name, value })}
            error={errors[name]}
          />
        ))}
      {isExceptional && <Compensation record={record} />}
      {isExceptional && (
        <FormCheckBox
          title="allow permissions"
          value={form.allow_permission}
          disabled={isSaving}
          onPress={() =>
            dispatch({ type: 'CHANGE', name: 'allow_permission', value: !form.allow_permission })
          }
        />
      )}
    </Card>
  );
}
