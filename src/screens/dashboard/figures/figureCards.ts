import type { FLEX_USER_DASHBOARD, myDashBord } from '@/api/documents/employees';
import type { ResultOf } from '@/api/graphql';
import { counted } from '@/foundation/counted';
import { textKey } from '@/foundation/i18n';
import { timeToSeconds } from '@/foundation/time';
import type { FigureIconName } from './icons';

export type MonthFigures = NonNullable<ResultOf<typeof myDashBord>['userDashboardData']>;
export type PeriodFigures = NonNullable<ResultOf<typeof FLEX_USER_DASHBOARD>['flexUserDashboardData']>;

type Translate = (key: string) => string;

/** Figures arrive as numbers, or as durations such as "07:30". */
type Figure = number | string | null | undefined;

interface CardKind<Field> {
  field: Field;
  title: string;
  icon: FigureIconName;
  unit?: 'days' | 'hours' | 'minutes';
  /** How the figure is written; as received unless given. */
  write?: (figure: NonNullable<Figure>) => string;
  /** Without this figure the card is left out too. */
  needs?: Field;
}

interface FigureCard {
  title: string;
  icon: FigureIconName;
  /** The figure with its unit; nothing before there is one. */
  text?: string;
}

const oneDecimal = (figure: NonNullable<Figure>) => Number(figure).toFixed(1);
const oneDecimalOrNothing = (figure: NonNullable<Figure>) => (Number(figure) ? oneDecimal(figure) : '');
const withoutSeconds = (figure: NonNullable<Figure>) => String(figure).split(':').slice(0, 2).join(':');

/** Of a duration such as "01:30" its hours: 1.5. */
const countOf = (figure: NonNullable<Figure>) =>
  String(figure).includes(':') ? (timeToSeconds(String(figure)) ?? 0) / 3600 : figure;

const monthKinds: readonly CardKind<keyof MonthFigures>[] = [
  { field: 'absent_days', title: textKey('Absent'), icon: 'absence', unit: 'days' },
  { field: 'remote_days', title: textKey('used remote days'), icon: 'remote', unit: 'days' },
  { field: 'sick_leaves', title: textKey('used sick leaves'), icon: 'sick', unit: 'days' },
  { field: 'emergency_leaves', title: textKey('emergency'), icon: 'emergency', unit: 'days' },
  {
    field: 'permissions_time',
    title: textKey('used permissions'),
    icon: 'permission',
    unit: 'hours',
    write: (figure) => (Number(figure) ? oneDecimal(figure) : '0'),
  },
  { field: 'normal_leaves', title: textKey('used annual leaves'), icon: 'annual', unit: 'days' },
  {
    field: 'accepted_overtime_hours',
    title: textKey('accepted overtime'),
    icon: 'overtime',
    unit: 'hours',
    write: withoutSeconds,
  },
  {
    field: 'used_grace_minutes',
    title: textKey('used grace minutes'),
    icon: 'hourglass',
    unit: 'minutes',
    needs: 'grace_minutes_balance',
  },
  { field: 'penlaties_count', title: textKey('penalties'), icon: 'hourglass', write: oneDecimal },
];

const periodKinds: readonly CardKind<keyof PeriodFigures>[] = [
  { field: 'absent_days', title: textKey('Absent'), icon: 'absence', unit: 'days' },
  { field: 'remote_hours', title: textKey('used remote hours'), icon: 'remote', unit: 'hours' },
  { field: 'sick_leave_hours', title: textKey('used sick leaves'), icon: 'sick', unit: 'hours' },
  { field: 'emergency_leave_hours', title: textKey('emergency'), icon: 'emergency', unit: 'hours' },
  { field: 'normal_leave_hours', title: textKey('used annual leaves'), icon: 'annual', unit: 'hours' },
  {
    field: 'accepted_overtime_hours',
    title: textKey('accepted overtime'),
    icon: 'overtime',
    unit: 'hours',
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
  record: Partial<Record<Field, Figure>>,
  t: Translate,
): FigureCard[] {
  return kinds.flatMap(({ field, title, icon, unit, write = String, needs }) => {
    const figure = record[field];
    if (figure === null || (needs && record[needs] === null)) return [];
    if (figure === undefined) return [{ title, icon }];
    const text = write(figure);
    return [{ title, icon, text: unit ? counted(unit, countOf(figure), t, text) : text }];
  });
}

/** What somebody in shifts used in a month. */
export const monthCards = (figures: MonthFigures | null | undefined, t: Translate) =>
  cardsOf(monthKinds, figures ?? {}, t);

/** What somebody on flexible hours used in a period, counted in hours. */
export const periodCards = (figures: PeriodFigures | null | undefined, t: Translate) =>
  cardsOf(periodKinds, figures ?? {}, t);
