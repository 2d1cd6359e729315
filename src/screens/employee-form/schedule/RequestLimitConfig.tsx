/*
 * Lists the limits for each kind of request that limitedRequests names. Every kind gets the same
 * two ticks: one opens a maximum count and its reset period, the other a number of hours before
 * the workday. The form's keys are built from the kind's name, so one component serves them all
 * and keeps no state of its own.
 */
import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { SelectModal } from '@/components/select/SelectModal';
import { textKey } from '@/foundation/i18n';
import { type LimitedRequest, limitedRequests } from '../employeeForm';
import { NumberField } from '../NumberField';
import { Tick } from '../Tick';
import type { EmployeeForm } from '../useEmployeeForm';

/**
 * Looked up by the kind of request, so a kind added to limitedRequests needs an entry here as well
 * as form fields that follow the naming pattern below.
 */
const texts = {
  dayoff: {
    limit: textKey('Day off request limit'),
    cutoff: textKey('set maximum time to submit dayoff request'),
    hours: textKey('submit dayoff request before workday by'),
  },
  change_shift: {
    limit: textKey('Change shift request limit'),
    cutoff: textKey('submit change shift request before workday by'),
    hours: textKey('maximum time to submit change shift request'),
  },
  additional_shift: {
    limit: textKey('Additional shift request limit'),
    cutoff: textKey('set maximum time to submit additional shift request'),
    hours: textKey('submit additional shift request before workday by'),
  },
};

/**
 * The name is both label and stored value, so the form holds 'week', 'month' or 'year'.
 */
const periods = [{ name: textKey('week') }, { name: textKey('month') }, { name: textKey('year') }] as const;

/** How many requests of a kind an employee may send, and until when. */
export const RequestLimitConfig = (employee: EmployeeForm) => (
  <>
    <SectionTitle title="Request Limits Configuration" />
    <Card>
      {limitedRequests.map((request) => (
        <Limits key={request} {...employee} request={request} />
      ))}
    </Card>
  </>
);

function Limits({ request, ...employee }: EmployeeForm & { request: LimitedRequest }) {
  const { form, change, errors } = employee;
  // For 'dayoff' this gives has_request_dayoff_limit, and the next ones dayoff_request_limits,
  // dayoff_period_type and dayoff_cutoff_time. The const assertions keep them as literal types; as
  // plain strings they couldn't index the form safely.
  const limit = `has_request_${request}_limit` as const;
  const count = `${request}_request_limits` as const;
  // The handler ignores an empty pick, so a period once chosen can be replaced but not emptied
  // here.
  const period = `${request}_period_type` as const;
  const hours = `${request}_cutoff_time` as const;
  // Built from hours, which must therefore be declared first: 'dayoff' gives
  // submit_dayoff_cutoff_time. This is the tick, hours the number it opens.
  const cutoff = `submit_${hours}` as const;

  return (
    <>
      <Tick {...employee} field={limit} title={texts[request].limit} />
      {form[limit] && (
        <>
          <NumberField
            label="Max. Number of requests"
            placeholder="Max. Number of requests"
            value={form[count]}
            onChangeText={(text) => change({ [count]: text })}
            error={errors[count]}
          />
          <SelectModal
            label="reset every"
            data={periods}
            optionLabel="name"
            optionVal="name"
            skipLocalization={false}
            value={form[period]}
            onChange={(name) => name && change({ [period]: name })}
          />
        </>
      )}
      <Tick {...employee} field={cutoff} title={texts[request].cutoff} />
      {form[cutoff] && (
        <NumberField
          label={texts[request].hours}
          placeholder="Enter number of hours"
          unit="hours"
          value={form[hours]}
          onChangeText={(text) => change({ [hours]: text })}
          error={errors[hours]}
        />
      )}
    </>
  );
}
