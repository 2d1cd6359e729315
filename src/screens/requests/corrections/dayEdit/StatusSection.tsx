import { MarkedChoices } from '@/components/form/MarkedChoices';
import { RecordSelect } from '@/components/select/RecordSelect';
import { leavePayments } from '../../choices';
import { isCustomLeave } from '../leaveKinds';
import { CostCenter } from './CostCenter';
import { getMainWorkTimingsOptionsFromWorkTimingMenu } from './dayEdit';
import type { SectionProps } from './useDayEdit';
import { WorkDaySection } from './WorkDaySection';

/** What else there is to say about a day of this status. */
export function StatusSection(section: SectionProps) {
  switch (section.form.status) {
    case 'attended':
    case 'Absent':
      return <WorkDaySection {...section} />;
    case 'Leave':
      return <LeaveSection {...section} />;
    case 'Holiday':
    case 'Day Off':
      return <CostCenter {...section} />;
    default:
      return null;
  }
}

function LeaveSection({ edit, form, record }: SectionProps) {
  const { loaded, errors, isSaving, handleInputChange } = edit;
  return (
    <>
      <RecordSelect
        label="Applicable Work Timing"
        placeholder="Select work timing"
        data={getMainWorkTimingsOptionsFromWorkTimingMenu(
          loaded.answer?.work_timings_menu ?? null,
          record.work_timing,
        )}
        value={form.workTimingId}
        onChange={(workTimingId) => handleInputChange({ workTimingId })}
        disabled={isSaving}
        error={errors.workTimingId}
      />
      <CostCenter {...{ edit, form }} />
      <RecordSelect
        label="leave type"
        placeholder="Select leave type"
        data={edit.availableRequestsOptions}
        skipLocalization={false}
        value={form.leaveType}
        onChange={(leaveType) => handleInputChange({ leaveType })}
        disabled={isSaving}
        error={errors.leaveType}
      />
      {isCustomLeave(form.leaveType) && (
        <MarkedChoices
          label="leave Payment Type"
          options={leavePayments}
          value={form.customLeavePaymentType}
          onChange={(customLeavePaymentType) => handleInputChange({ customLeavePaymentType })}
          disabled={isSaving}
          error={errors.customLeavePaymentType}
        />
      )}
    </>
  );
}
