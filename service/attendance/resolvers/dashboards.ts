import { type Context, caller } from '../../context';
import { appliedPenalties } from '../../pay/penalties';
import { kindOf } from '../../requests/kinds';
import { peopleUnder, subjectOf } from '../../rights';
import type { Queries } from '../../types';
import { monthFigures, monthOf, periodFigures } from '../figures';

const personOf = (context: Context, userId: string | null | undefined) =>
  subjectOf(context, userId, 'VIEW_EMPLOYEE_REQUESTS', 'VIEW_EMPLOYEE_BALANCE_ADJUSTMENT');

export const dashboardQueries: Queries = {
  userDashboardData(
    { month_year, user_id }: { month_year?: string | null; user_id?: string | null },
    context,
  ) {
    const { company } = context;
    const person = personOf(context, user_id);
    const month = month_year || company.today().slice(0, 7);
    const figures = monthFigures(company, person, month);
    return {
      user_id: person.id,
      name: person.name,
      total_hours: figures.total,
      expected_hours: figures.expected,
      accepted_overtime_hours: figures.overtime,
      absent_days: figures.absences,
      remote_days: figures.remoteDays,
      normal_leaves: figures.annual,
      emergency_leaves: figures.emergency,
      unpaid_leaves: figures.unpaid,
      sick_leaves: figures.sick,
      permissions_time: figures.permissionHours,
      permissions_balance: person.balance.permissions,
      penlaties_count: appliedPenalties(company, person, monthOf(month)).length,
      used_grace_minutes: figures.forgiven,
      grace_minutes_balance: figures.forgivable,
    };
  },

  flexUserDashboardData(
    { from, to, user_id }: { from: string; to: string; user_id?: string | null },
    context,
  ) {
    const person = personOf(context, user_id);
    const figures = periodFigures(context.company, person, { from, to });
    return {
      user_id: person.id,
      name: person.name,
      total_hours: figures.total,
      expected_hours: figures.expected,
      accepted_overtime_hours: figures.overtime,
      no_clockin_days: figures.missedDays,
      remote_hours: figures.remoteHours,
      normal_leave_hours: figures.annual,
      emergency_leave_hours: figures.emergency,
      unpaid_leave_hours: figures.unpaid,
      sick_leave_hours: figures.sick,
      penlaties_count: appliedPenalties(context.company, person, { from, to }).length,
    };
  },

  /** Kinds of which none is pending are left out. It is asked with the day's counters: without the right it counts nothing. */
  usersRequestsCount(_: never, context) {
    const { company } = context;
    const asking = caller(context);
    const ids = new Set(peopleUnder(company, asking, 'VIEW_EMPLOYEE_REQUESTS').map(({ id }) => id));
    ids.delete(asking.id);
    const pending = company.requests.filter(
      ({ personId, status }) => ids.has(personId) && status === 'Pending',
    );
    return [...new Set(pending.map(({ typeId }) => typeId))].map((typeId) => ({
      count: pending.filter((request) => request.typeId === typeId).length,
      request_type: kindOf(company, typeId)?.name.toLowerCase(),
      request_type_id: typeId,
    }));
  },
};
