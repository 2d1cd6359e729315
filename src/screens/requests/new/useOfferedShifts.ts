import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { applicableWorktimingsQuery } from '@/api/documents/request-creation';
import { useAnswer } from '@/components/answers/useAnswer';
import { showAlert } from '@/platform/alert';
import { applicableTimings } from './applicableTimings';
import type { RequestKind } from './requestKinds';

/** What is asked for: of whom, for which day and of which type. */
export interface Asked {
  employeeId?: string | null;
  date: string;
  kind: RequestKind | undefined;
}

/** The shifts of the day to which this type of request can be tied; says so when there are none. */
export function useOfferedShifts({ employeeId, date, kind }: Asked) {
  const { t } = useTranslation();
  const asked = useAnswer(
    applicableWorktimingsQuery,
    kind?.purpose && kind.needsShift ? { employee_id: employeeId, date, for: kind.purpose } : null,
  );
  const shifts = kind ? applicableTimings(asked.answer, kind) : [];

  const tellNone = useEffectEvent(() => {
    if (shifts.length === 0) showAlert(t('Error'), t("You don't have any shifts at the moment"));
  });
  useEffect(() => {
    if (asked.answer) tellNone();
  }, [asked.answer, kind?.type]);

  return { asked, shifts };
}
