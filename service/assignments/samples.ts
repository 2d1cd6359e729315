/*
 * Fills a company with three assignments on days counted from its present day, so that they lie
 * ahead whenever it is started. They go straight to `publish`, and `assignedPeople` finds whom
 * they concern, so the people must be in the company beforehand.
 */
import { addDays } from '../clock';
import type { Company } from '../company';
import { type Assignment, assignedPeople, publish } from './assignments';

const hala = '2';
const mona = '1';
const karim = '4';
const operations = '1';

/**
 * This setting is none of those `workplacesOf` treats specially, so the listed place is the one
 * that counts.
 */
const atHarbour = {
  workplace_setting: 'DEFAULT',
  workplace_setting_identical: 1,
  additional_work_places: ['3'],
};

/** Each with the days from today to its first and to its last day. */
const samples: [from: number, to: number, Pick<Assignment, 'isFlexible' | 'input'>][] = [
  [
    9,
    9,
    {
      isFlexible: false,
      input: {
        name: 'Founding day',
        apply_on: 'department',
        applicable_on_ids: [operations],
        treat_as_normal: true,
        is_holiday: true,
      },
    },
  ],
  [
    6,
    7,
    {
      isFlexible: false,
      input: {
        name: 'Stocktaking at the harbour',
        apply_on: 'employee',
        applicable_on_ids: [mona],
        treat_as_normal: false,
        retain_default_work_timing: 1,
        normal_work_timing_id: '2',
        ...atHarbour,
        allow_overtime: true,
        assignment_compensation_configurations: [{ type: 'leaves', quantity: 1 }],
        assignment_absence_action: { penalise: true, compensate: true },
      },
    },
  ],
  [
    8,
    8,
    {
      isFlexible: true,
      input: {
        name: 'Trade fair',
        apply_on: 'employee',
        applicable_on_ids: [karim],
        treat_as_normal: true,
        retain_work_day_template: 0,
        flex_work_day_template_id: '1',
        ...atHarbour,
      },
    },
  ],
];

/**
 * With 2024-03-20 as today, the sample with 6 and 7 runs from 2024-03-26 to 2024-03-27. Ids are
 * drawn anew, so a second call would add the samples again.
 */
export function addSampleAssignments(company: Company) {
  for (const [from, to, sample] of samples) {
    const days = { from: addDays(company.today(), from), to: addDays(company.today(), to) };
    const known = { id: company.nextId(), createdById: hala };
    // The literal true or false in each branch ties the input to its kind.
    const assignment: Assignment = sample.isFlexible
      ? { ...known, isFlexible: true, input: { ...sample.input, ...days } }
      : { ...known, isFlexible: false, input: { ...sample.input, ...days } };
    publish(company, assignment, assignedPeople(company, assignment));
  }
}
