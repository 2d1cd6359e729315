import { useTranslation } from 'react-i18next';
import { Labelled } from '@/components/form/Labelled';
import { BonusTypes } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';
import { shownDate } from '@/foundation/shownDate';
import type { AssignmentDetails } from './assignmentDetails';
import { Band } from './Band';
import { Line } from './Line';

const bonusUnits = {
  'Fixed Amount': textKey('bonus Fixed Amount'),
  Days: textKey('bonus Days'),
  Hours: textKey('bonus Hours'),
};

interface TermsProps {
  assignment: AssignmentDetails;
}

/** What goes with a shift outside the schedule: requests, compensation and the consequences of staying away. */
export function ExceptionalTerms({ assignment }: TermsProps) {
  const { allowsPermissions, allowsOvertime, allowsHome, penalises, compensates } = assignment;
  return (
    <>
      <Band title="allowed requests">
        {allowsPermissions && <Line text={textKey('permissions')} />}
        {allowsOvertime && <Line text={textKey('overtime')} />}
        {allowsHome && <Line text={textKey('work remotely')} />}
        {!allowsPermissions && !allowsOvertime && !allowsHome && <Line text="--" />}
      </Band>
      {assignment.compensation && <Compensation compensation={assignment.compensation} />}
      {(penalises || !compensates) && (
        <Band title="in case of absence">
          {penalises && <Line text={textKey('Penalise')} />}
          {!compensates && <Line text={textKey("don't apply compensation")} />}
        </Band>
      )}
    </>
  );
}

function Compensation({ compensation }: { compensation: NonNullable<AssignmentDetails['compensation']> }) {
  const { t } = useTranslation();
  const { type, quantity, payment_factor_id, month_year_payroll, workDay } = compensation;
  if (type === 'request') {
    return (
      <Band title="compensation">
        <Line text={`${t('in lieu of workday')} - ${shownDate(workDay, 'DD-MM-YYYY')}`} />
      </Band>
    );
  }
  const isBonus = type === 'bonus';
  const unit = BonusTypes.find(({ id }) => id === Number(payment_factor_id))?.name;
  const bonus = unit ? t(bonusUnits[unit]) : t('bonus');
  return (
    <Band title="compensation">
      <Labelled label="type">{isBonus ? `${bonus} / ${t('work day')}` : t('leave days / work day')}</Labelled>
      <Labelled label="quantity">{quantity}</Labelled>
      {isBonus && <Labelled label="payable at">{month_year_payroll}</Labelled>}
    </Band>
  );
}
