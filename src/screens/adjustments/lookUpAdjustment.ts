import dayjs from 'dayjs';
import { usersBonusQuery } from '@/api/documents/pay';
import type { VariablesOf } from '@/api/graphql';
import { type ListPage, lookInLists, readFound, shownPageOf } from '@/api/lookInLists';
import type { BonusRecord } from '@/api/records';
import { askService } from '@/components/answers/askService';
import { dayText, today } from '@/foundation/time';
import { editedBonus } from './form/bonusForm';
import { type AdjustmentsFilter, everybodys, listVariables } from './list/adjustmentsFilter';

/** A record, and what the list that shows it was asked for. */
export interface ListedAdjustment {
  record: BonusRecord;
  listed: VariablesOf<typeof usersBonusQuery>;
}

/** A page of a list as its tab asks for it. */
export async function adjustmentsOn(
  page: number,
  listed: VariablesOf<typeof usersBonusQuery>,
): Promise<ListPage<BonusRecord> | null | undefined> {
  const { usersBonus, usersDeductions } = await askService(usersBonusQuery, { ...listed, page });
  return listed.isBonus ? usersBonus : usersDeductions;
}

/** Commissions are listed apart. */
const bothKinds = (isBonus: boolean, filter: AdjustmentsFilter) =>
  (isBonus ? ([0, 1] as const) : ([0] as const)).map((isCommission) =>
    listVariables(isBonus, { ...filter, isCommission }),
  );

/** The payrolls to which somebody may have moved a record. */
const yearsAround = (day: string | null) => ({
  from: dayText(dayjs(day ?? today()).subtract(1, 'year')),
  to: dayText(dayjs(day ?? today()).add(1, 'year')),
});

/** What a record says now: in its own list, else among those of its employee, or of the day to which it is moved. */
export function lookUpAdjustment({ record, listed }: ListedAdjustment, movedTo = record.payroll_at) {
  const { isBonus } = listed;
  const employees = { ...everybodys(yearsAround(record.payroll_at)), user_id: record.user?.id ?? null };
  const lists = [
    listed,
    ...bothKinds(isBonus, employees),
    ...(movedTo ? bothKinds(isBonus, everybodys({ from: movedTo, to: movedTo })) : []),
  ];
  const found = lookInLists(
    lists.map((variables) => (page: number) => adjustmentsOn(page, variables)),
    ({ id }) => id === record.id,
    shownPageOf(record),
  );
  return readFound(found, editedBonus);
}
