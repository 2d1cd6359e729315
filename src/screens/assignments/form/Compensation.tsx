import { ActivityIndicator } from 'react-native';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { DatePicker } from '@/components/dates/DatePicker';
import { BonusFields, numberFor } from '@/components/form/BonusFields';
import { Choices } from '@/components/form/Choices';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { Labelled } from '@/components/form/Labelled';
import { TextField } from '@/components/form/TextField';
import { Card } from '@/components/looks/Card';
import { colors } from '@/components/looks/styles';
import { SelectModal } from '@/components/select/SelectModal';
import { textKey } from '@/foundation/i18n';
import { canBeInLieu, employeeCompensationTypes } from './assignmentForm';
import type { AssignmentForm } from './useAssignmentForm';

const { AWARD_BONUS_DAYS, AWARD_ADDITIONAL_DAYS, IN_LIEU_OF_WORKDAY } = employeeCompensationTypes;

const types = [
  { value: AWARD_BONUS_DAYS, label: textKey('award bonus days') },
  { value: AWARD_ADDITIONAL_DAYS, label: textKey('award additional days') },
  { value: IN_LIEU_OF_WORKDAY, label: textKey('in lieu of workday') },
];

/** What employees get for an exceptional shift. */
export function Compensation(assignment: AssignmentForm) {
  const { form, change, parts } = assignment;
  return (
    <Card>
      <Labelled label="employee compensation">
        <FormCheckBox
          title="compensate employees"
          value={form.compensateEmployees}
          onPress={() => change({ compensateEmployees: !form.compensateEmployees })}
        />
      </Labelled>
      {parts.isCompensated && (
        <>
          <Choices
            name="employee compensation"
            options={types.filter(({ value }) => value !== IN_LIEU_OF_WORKDAY || canBeInLieu(form))}
            value={form.employeeCompensationType ?? undefined}
            onChange={(chosen) =>
              change({
                employeeCompensationType: chosen,
                compensationDays: numberFor(
                  chosen,
                  form.employeeCompensationType,
                  form.compensationDays ?? '',
                ),
              })
            }
          />
          {form.employeeCompensationType === AWARD_BONUS_DAYS && <Bonus {...assignment} />}
          {form.employeeCompensationType === AWARD_ADDITIONAL_DAYS && (
            <TextField
              label="leave days / work day"
              keyboardType="decimal-pad"
              value={form.compensationDays ?? ''}
              onChangeText={(compensationDays) => change({ compensationDays })}
              error={assignment.errors.compensationDays}
            />
          )}
          {parts.isInLieu && <InLieu {...assignment} />}
        </>
      )}
    </Card>
  );
}

function Bonus({ form, change, errors }: AssignmentForm) {
  const { payment_factor_id, compensationDays, payable_at } = form;
  return (
    <BonusFields
      label="amount"
      bonus={{ payment_factor_id, quantity: compensationDays ?? '', payable_at }}
      change={({ quantity = compensationDays, ...changes }) =>
        change({ ...changes, compensationDays: quantity })
      }
      errors={{
        payment_factor_id: errors.payment_factor_id,
        quantity: errors.compensationDays,
        payable_at: errors.payable_at,
      }}
    />
  );
}

/** A day off in place of a work day: which one, and which of its shifts. */
function InLieu({ form, change, lieuShifts, requestables, errors }: AssignmentForm) {
  return (
    <>
      <DatePicker
        label="date"
        placeholder="select date"
        value={form.inLieuOfWorkdayDate}
        iconRight={lieuShifts.loading ? <ActivityIndicator size="small" color={colors.busy} /> : undefined}
        onChange={(picked) => change({ inLieuOfWorkdayDate: picked })}
        error={
          lieuShifts.answer && requestables.length === 0
            ? textKey('There are no shifts on the date selected')
            : errors.inLieuOfWorkdayDate
        }
      />
      <FetchAgain of={lieuShifts} />
      {requestables.length > 0 && (
        <SelectModal
          label="requestable"
          placeholder="select requestable"
          data={requestables}
          optionLabel="name"
          optionVal="id"
          error={errors.inLieuOfWorkdayRequestable}
          value={form.inLieuOfWorkdayRequestable}
          onChange={(inLieuOfWorkdayRequestable) => change({ inLieuOfWorkdayRequestable })}
        />
      )}
    </>
  );
}
