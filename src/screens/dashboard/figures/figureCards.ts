import type { FLEX_USER_DASHBOARD, myDashBord } from '@/api/documents/employees';
import type { ResultOf } from '@/api/graphql';
import { textKey } from '@/foundation/i18n';
import type { FigureIconName } from './icons';

export type MonthFigures = NonNullable<ResultOf<typeof myDashBord>['userDashboardData']>;
export type PeriodFigures = NonNullable<ResultOf<typeof FLEX_USER_DASHBOARD>['flexUserDashboardData']>;

/** Figures arrive as numbers, or as durations such as "07:30". */
type Figure = number | string | null | undefined;

interface CardKind<Field> {
  field: Field;
  title: string;
  icon: FigureIconName;
  units?: readonly [usual: string, forOne?: string];
  /** How the figure is written; as received unless given. */
  write?: (figure: NonNullable<Figure>) => string;
  /** Without this figure the card is left out too. */
  needs?: Field;
}

interface FigureCard {
  title: string;
  icon: FigureIconName;
  unit?: string;
  value?: string;
}

const days = [textKey('days'), textKey('day')] as const;
const hours = [textKey('hours'), textKey('hour')] as const;
const minutes = [textKey('minutes'), textKey('minute')] as const;

const oneDecimal = (figure: NonNullable<Figure>) => Number(figure).toFixed(1);
const oneDecimalOrNothing = (figure: NonNullable<Figure>) => (Number(figure) ? oneDecimal(figure) : '');
const withoutSeconds = (figure: NonNullable<Figure>) => String(figure).split(':').slice(0, 2).join(':');

/** Also as a duration: "01:00". */
const isOne = (figure: Figure) => /^0*1(\.0+|(:00)+)?$/.test(String(figure));

const monthKinds: readonly CardKind<keyof MonthFigures>[] = [
  { field: 'absent_days', title: textKey('Absent'), icon: 'absence', units: days },
  { field: 'remote_days', title: textKey('used remote days'), icon: 'remote', units: days },
  { field: 'sick_leaves', title: textKey('used sick leaves'), icon: 'sick', units: days },
  { field: 'emergency_leaves', title: textKey('emergency'), icon: 'emergency', units: days },
  {
    field: 'permissions_time',
    title: textKey('used permissions'),
    icon: 'permission',
    units: hours,
    write: (figure) => (Number(figure) ? oneDecimal(figure) : '0'),
  },
  { field: 'normal_leaves', title: textKey('used annual leaves'), icon: 'annual', units: days },
  {
    field: 'accepted_overtime_hours',
    title: textKey('accepted overtime'),
    icon: 'overtime',
    units: hours,
    write: withoutSeconds,
  },
  {
    field: 'used_grace_minutes',
    title: textKey('used grace minutes'),
    icon: 'hourglass',
    units: minutes,
    needs: 'grace_minutes_balance',
  },
  { field: 'penlaties_count', title: textKey('penalties'), icon: 'hourglass', write: oneDecimal },
];

const periodKinds: readonly CardKind<keyof PeriodFigures>[] = [
  { field: 'absent_days', title: textKey('Absent'), icon: 'absence', units: days },
  { field: 'remote_hours', title: textKey('used remote hours'), icon: 'remote', units: hours },
  { field: 'sick_leave_hours', title: textKey('used sick leaves'), icon: 'sick', units: hours },
  { field: 'emergency_leave_hours', title: textKey('emergency'), icon: 'emergency', units: hours },
  { field: 'normal_leave_hours', title: textKey('used annual leaves'), icon: 'annual', units: hours },
  {
    field: 'accepted_overtime_hours',
    title: textKey('accepted overtime'),
    icon: 'overtime',
    units: hours,
    write: withoutSeconds,
  },
  {
    field: 'penlaties_count',
    title: textKey('penalties'),
    icon: 'hourglass',
    write: oneDecimalOrNothing,
  },
];

/** Only what is null is left out: before there is a record every card stands, without a figure. */
function cardsOf<Field extends string>(
  kinds: readonly CardKind<Field>[],
  record: Partial<Record<Field, Figure>> = {},
): FigureCard[] {
  return kinds.flatMap(({ field, title, icon, units, write = String, needs }) => {
    const figure = record[field];
    if (figure === null || (needs && record[needs] === null)) return [];
    const [usual, forOne = usual] = units ?? [];
    const unit = isOne(figure) ? forOne : usual;
    return [{ title, icon, unit, value: figure === undefined ? undefined : write(figure) }];
  });
}

/** What somebody in shifts used in a month. */
export const monthCards = (figures?: MonthFigures | null) => cardsOf(monthKinds, figures ?? undefined);

/** What somebody on flexible hours used in a period, counted in hours. */
export const periodCards = (figures?: PeriodFigures | null) => cardsOf(periodKinds, figures ?? undefined);
