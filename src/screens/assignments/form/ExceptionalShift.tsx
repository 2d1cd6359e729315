import { FormCheckBox } from '@/components/form/FormCheckBox';
import { Labelled } from '@/components/form/Labelled';
import { Card } from '@/components/looks/Card';
import { textKey } from '@/foundation/i18n';
import { Compensation } from './Compensation';
import type { AssignmentForm } from './useAssignmentForm';

const requests = [
  { field: 'allowPermissions', title: textKey('permissions'), isFixedOnly: true },
  { field: 'allowOvertime', title: textKey('overtime'), isFixedOnly: false },
  { field: 'allowHome', title: textKey('work remotely'), isFixedOnly: false },
] as const;

const absence = [
  { field: 'penalize', title: textKey('penalize employees according to the selected work timing') },
  { field: 'dontApplyCompensation', title: textKey("don't apply compensation") },
] as const;

/** What employees get for a shift outside their schedule, may ask for on it, and what happens when they stay away. */
export function ExceptionalShift(assignment: AssignmentForm) {
  const { form, change } = assignment;
  const box = ({ field, title }: (typeof requests | typeof absence)[number]) => (
    <FormCheckBox
      key={field}
      title={title}
      value={form[field]}
      onPress={() => change({ [field]: !form[field] })}
    />
  );

  return (
    <>
      <Compensation {...assignment} />
      <Card>
        <Labelled label="requests">
          {requests.filter(({ isFixedOnly }) => !isFixedOnly || !form.isFlex).map(box)}
        </Labelled>
        <Labelled label="in case of absence">{absence.map(box)}</Labelled>
      </Card>
    </>
  );
}
