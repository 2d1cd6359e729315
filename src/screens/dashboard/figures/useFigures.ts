import dayjs from 'dayjs';
import { useState } from 'react';
import { GET_USER_OFFICE_BOUNDARIES } from '@/api/documents/attendance';
import { FLEX_USER_DASHBOARD, myDashBord } from '@/api/documents/employees';
import { useAnswer } from '@/components/answers/useAnswer';
import { textKey } from '@/foundation/i18n';
import { today } from '@/foundation/time';
import type { Period } from '../FlexDateFilter';

interface Whose {
  /** Nothing for the signed-in user. */
  user_id: string | null;
  isFlex: boolean;
  /** Some users have no figures. */
  hasFigures?: boolean;
  /** Whether the office's period is asked for; only flexible hours need it. */
  asksPeriod?: boolean;
  /** The title under which a failure is told in an alert. */
  title?: string;
}

/** An employee's figures: of a month in shifts, on flexible hours of a period that begins as the office's own. */
export function useFigures({ user_id, isFlex, hasFigures = true, asksPeriod = isFlex, title }: Whose) {
  const [month, setMonth] = useState(() => dayjs().format('YYYY-MM'));
  const [chosen, setChosen] = useState<Period>();

  const office = useAnswer(GET_USER_OFFICE_BOUNDARIES, hasFigures && asksPeriod ? { user_id } : null, {
    keeps: true,
    renews: true,
    // In shifts nobody waits for the period.
    title: isFlex ? textKey('error') : undefined,
    refusalTitle: textKey('error'),
  });
  const officePeriod = office.answer?.getUserOfficeBoundaries;
  const firstPeriod: Period = { from: officePeriod?.start, to: officePeriod?.end };
  const period = chosen ?? firstPeriod;
  const days =
    isFlex && officePeriod ? { from: period.from || today(), to: period.to || today() } : undefined;

  const ofMonth = useAnswer(myDashBord, hasFigures && !isFlex ? { month_year: month, user_id } : null, {
    keeps: 'while fresh',
    renews: true,
    title,
  });
  const ofPeriod = useAnswer(FLEX_USER_DASHBOARD, hasFigures && days ? { ...days, user_id } : null, {
    keeps: 'while fresh',
    renews: true,
    title,
  });

  const time = {
    /** The office has none: there are no figures on flexible hours. */
    hasNoPeriod: false,
    month,
    setMonth,
    /** What the figures on flexible hours are for, once it is known. */
    days,
    period,
    firstPeriod,
    setPeriod: (change: (shown: Period) => Period) => setChosen(change(period)),
  };
  if (!isFlex) return { ...time, ...ofMonth };
  if (!officePeriod) return { ...time, ...office, answer: undefined, hasNoPeriod: Boolean(office.answer) };
  return { ...time, ...ofPeriod };
}
