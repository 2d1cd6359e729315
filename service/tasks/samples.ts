/*
 * Gives a company four example tasks whose due dates are counted from its own today, so that they
 * look current whenever they are added. Each one goes through addTask, and the task that comes
 * back is the stored one, so a comment pushed to it is kept. As addTask puts new tasks first, the
 * last sample ends up at the top.
 */
import { addDays, at } from '../clock';
import type { Company } from '../company';
import { utcNow } from '../requests/request';
import { addTask, type TaskDetails } from './tasks';

const mona = '1';
const hala = '2';
const karim = '4';
const youssef = '7';

/**
 * A sample may leave out the status, because addSampleTasks fills it in.
 */
type Sample = Pick<TaskDetails, 'title' | 'priority' | 'assigneeId'> & Partial<TaskDetails>;

/** Who made it, and the days from today until it is due. */
const samples: [creatorId: string, dueIn: number | undefined, task: Sample][] = [
  [hala, -12, { title: 'Order new badges', priority: 'low', assigneeId: karim, status: 'completed' }],
  [
    mona,
    undefined,
    {
      title: 'Read the safety rules',
      priority: 'low',
      assigneeId: mona,
      estimate: 0.5,
      estimateUnit: 'hours',
    },
  ],
  [
    hala,
    6,
    {
      title: 'Check the pumps at the harbour store',
      description:
        '<p>Please look at <b>all three</b> pumps:</p><ul><li>pressure</li><li>seals</li><li>noise</li></ul>' +
        '<p>Write down what has to be replaced, and call the store before you leave so that somebody is there.</p>',
      priority: 'high',
      assigneeId: youssef,
      status: 'in_progress',
      estimate: 2,
      estimateUnit: 'days',
    },
  ],
  [
    hala,
    -1,
    {
      title: 'Send the invoices of last month',
      description: 'Only those that are paid.\nThe others wait for the customers.',
      priority: 'urgent',
      assigneeId: mona,
      estimate: 3,
      estimateUnit: 'hours',
    },
  ],
];

export function addSampleTasks(company: Company) {
  for (const [creatorId, dueIn, details] of samples) {
    const dueAt = dueIn === undefined ? undefined : at(addDays(company.today(), dueIn), '23:59:59');
    // The details come last, so a status of their own replaces `to_do`.
    const task = addTask(company, creatorId, { status: 'to_do', dueAt, ...details });
    // Whoever made a task for themselves, as Mona with `1` and `1`, offers no help to themselves.
    if (creatorId === details.assigneeId) continue;
    task.comments.push({
      id: company.nextId(),
      personId: creatorId,
      text: 'Tell me if you need help.',
      at: utcNow(company),
    });
  }
}
