import { addDays, weekdayOf } from '../clock';
import type { Company } from '../company';

const friday = 5;

/** Teams whose shifts are planned together, and a fortnight that is half planned. */
export function addSampleSchedules(company: Company) {
  company.workGroups = [
    {
      id: '1',
      name: 'Harbour',
      timingIds: ['1', '2', '6'],
      workplaceIds: ['1', '3'],
      teams: [
        { id: '1', name: 'Quay Team', memberIds: ['10', '11', '12'] },
        { id: '2', name: 'Store Team', memberIds: ['13', '14', '15'] },
      ],
      memberIds: ['16', '18', '19'],
    },
    {
      id: '2',
      name: 'Workshop',
      timingIds: ['3', '4'],
      workplaceIds: ['2'],
      teams: [{ id: '3', name: 'Repairs', memberIds: ['20', '21'] }],
      memberIds: ['22', '23'],
    },
  ];
  const start = addDays(company.today(), 7);
  const days = Array.from({ length: 10 }, (_, order) => addDays(start, order));
  company.schedules = [
    {
      id: '1',
      groupId: '1',
      start,
      draftDate: start,
      cycleDays: 14,
      breakInto: 7,
      teamIds: ['1', '2'],
      employeeIds: ['16'],
      isDraft: true,
      changedAt: company.now(),
      shifts: days.map((day, order) => ({
        id: String(100 + order),
        detailId: String(200 + order),
        resource: 'team-1',
        day,
        input:
          weekdayOf(day) === friday
            ? { day_off: 1 }
            : { day_off: 0, work_timing_id: '1', space_id: '1', workplace_setting: { id: 'DEFAULT' } },
      })),
    },
  ];
}
