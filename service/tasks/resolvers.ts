/*
 * Answers the queries and mutations for tasks, their comments and their attachments. Requests
 * about one task find it through taskOf, which checks that the caller may see it, and those that
 * need the right to edit go on through taskToEdit. Forms are checked as a whole by detailsIn
 * before a task is created or changed. Tasks are changed in place in the company's list, and
 * taskAnswer shapes them for whoever asks, so the same task can come with different rights.
 */
import { withoutGaps } from '@/foundation/withoutGaps';
import { momentOf } from '../clock';
import type { Company, Person } from '../company';
import { type Context, caller } from '../context';
import { exception, invalid, missingRight, refusal } from '../errors';
import { pageOf } from '../lists';
import { fileAnswer, userAnswer } from '../people/people';
import { utcNow } from '../requests/request';
import { has } from '../rights';
import type { Answer, Input, Mutations, Queries } from '../types';
import {
  addTask,
  assignableBy,
  changeStatus,
  isOverdue,
  mayOnTask,
  seesAllTasks,
  seesTask,
  type Task,
  type TaskDetails,
  type TaskFile,
  taskPriorities,
  taskStatuses,
  tasksOf,
  tellAssignee,
} from './tasks';

/**
 * Counts the files of one request, not those that a task already has.
 */
const MOST_FILES = 20;

function userOf(company: Company, id: string) {
  const person = company.person(id);
  return person && userAnswer(company, person);
}

/**
 * The id is the attachment's own, which deleteTaskAttachment expects; fileId points to the kept
 * file, from which the name is taken.
 */
const attachmentAnswer = (company: Company, task: Task, { id, fileId }: TaskFile) => ({
  id,
  name: company.files.find((file) => file.id === fileId)?.name,
  task: { id: task.id },
  file: fileAnswer(company, fileId),
});

/**
 * Here comment_id is the id of the task commented on, just as in the input of
 * upsert_task_comments.
 */
const commentAnswer = (company: Company, task: Task, comment: Task['comments'][number]) => ({
  id: comment.id,
  comment_id: task.id,
  comment_type: 'Tasks',
  // A function, so the person is looked up when the field is asked for and not for each comment in
  // advance.
  user: () => userOf(company, comment.personId),
  comment: comment.text,
  created_at: comment.at,
});

/**
 * Comments are given as bare ids; getTaskComments has their texts. The last two fields depend on
 * the person asking, not on the task alone.
 */
const taskAnswer = (company: Company, asking: Person, task: Task): Answer<'Task'> => ({
  id: task.id,
  title: task.title,
  description: task.description,
  assign_to: () => userOf(company, task.assigneeId),
  created_by: () => userOf(company, task.creatorId),
  priority: task.priority,
  status: task.status,
  time_estimated_value: task.estimate,
  time_estimated_unit: task.estimateUnit,
  due_date: task.dueAt,
  is_overdue: isOverdue(company, task),
  completed_at: task.completedAt,
  comments: task.comments.map(({ id }) => ({ id })),
  attachments: () => task.files.map((file) => attachmentAnswer(company, task, file)),
  canEdit: mayOnTask(asking, task, 'edit'),
  canComment: mayOnTask(asking, task, 'comment'),
});

/**
 * A condition that is left out, null or empty lets every task through; those given must all hold.
 * An is_overdue of false counts as left out and doesn't pick the tasks that are on time.
 */
function fits(company: Company, task: Task, filter: Input<'TaskFilterInput'> | null | undefined) {
  const { priority, status, due_date_from: from, due_date_to: to, is_overdue, employees } = filter ?? {};
  const assignees = withoutGaps(employees);
  // Just the day is compared, as text, so a task due at noon on 2030-05-10 still fits a range that
  // ends on 2030-05-10. A task without a due date fits no range.
  const dueOn = task.dueAt?.slice(0, 10);
  return (
    (!priority || task.priority === priority) &&
    (!status || task.status === status) &&
    (!from || (dueOn !== undefined && dueOn >= from)) &&
    (!to || (dueOn !== undefined && dueOn <= to)) &&
    (assignees.length === 0 || assignees.includes(task.assigneeId)) &&
    (!is_overdue || isOverdue(company, task))
  );
}

/** A task that the caller may see. */
function taskOf(context: Context, id: string | number | null | undefined) {
  const asking = caller(context);
  // Ids may come as numbers, so 7 finds the task "7".
  const task = tasksOf(context.company).find((known) => known.id === String(id));
  // A hidden task gets the same refusal as a missing one, so the answer doesn't give away that it
  // exists.
  if (!task || !seesTask(asking, task)) throw refusal('This task is no longer there');
  return { asking, task };
}

/**
 * Throws before anything has changed, so callers can alter the task it returns without another
 * check.
 */
function taskToEdit(context: Context, id: string | number | null | undefined) {
  const { asking, task } = taskOf(context, id);
  if (!mayOnTask(asking, task, 'edit')) throw missingRight();
  return task;
}

/**
 * Turns free text into one of the known values, or undefined when it is none of them.
 */
const oneOf = <Value extends string>(values: readonly Value[], value: string | null | undefined) =>
  values.find((known) => known === value);

/** What a form says, or everything that is wrong with it. */
function detailsIn(input: Input<'TaskInput'>, assignees: readonly string[]): TaskDetails {
  const { title, time_estimated_value: estimate, due_date } = input;
  const priority = oneOf(taskPriorities, input.priority);
  const status = oneOf(taskStatuses, input.status);
  // The id must be among those the caller may choose, so an unknown person and a forbidden one
  // give the same fault.
  const assigneeId = oneOf(assignees, input.assign_to && String(input.assign_to));
  const dueAt = momentOf(due_date);
  // Each entry is a message or something falsy. A missing due date or estimate is no fault, and an
  // estimate of 0 passes.
  const faults = {
    title: !title?.trim() && 'The title is required.',
    priority: !priority && 'The priority is required.',
    status: !status && 'The status is invalid.',
    assign_to: !assigneeId && 'You can not assign a task to this employee.',
    due_date: dueAt && Number.isNaN(Date.parse(dueAt)) && 'The due date is not a date.',
    time_estimated_value: (estimate ?? 0) < 0 && 'The estimate must not be negative.',
  };
  // Keys the faults by form field, for example "input.title" with a list of one message, so that
  // all are told at once.
  const told = Object.entries(faults).flatMap(([field, fault]) =>
    fault ? [[`input.${field}`, [fault]]] : [],
  );
  // Each missing value has already given a fault above; testing them again lets the compiler know
  // that they are set below.
  if (told.length > 0 || !title || !priority || !status || !assigneeId)
    throw invalid(Object.fromEntries(told));
  // Optional fields left out become undefined but are still present, so when upsertTask copies
  // these details onto a known task, they clear its old values.
  return {
    title,
    priority,
    status,
    assigneeId,
    dueAt,
    description: input.description ?? undefined,
    estimate: estimate ?? undefined,
    estimateUnit: input.time_estimated_unit ?? undefined,
  };
}

async function addFiles(company: Company, task: Task, files: Input<'TaskInput'>['files']) {
  const sent = withoutGaps(files);
  // Checked before the first upload is kept, so a request with 21 files adds none of them.
  if (sent.length > MOST_FILES) throw refusal(`A task takes ${MOST_FILES} files at a time`);
  // One after another, so the attachments stay in the order in which they were sent.
  for (const file of sent) {
    task.files.push({ id: company.nextId(), fileId: await company.keepUpload(file) });
  }
}

interface FilteredList {
  input?: Input<'TaskFilterInput'> | null;
}

export const taskQueries: Queries = {
  tasks({ input, first, page }: FilteredList & { first?: number; page?: number }, context) {
    const { company } = context;
    const asking = caller(context);
    if (!seesAllTasks(asking)) throw missingRight();
    // Filters before paging, so a page is filled with fitting tasks.
    const fitting = tasksOf(company).filter((task) => fits(company, task, input));
    return { data: pageOf(fitting, first, page).data.map((task) => taskAnswer(company, asking, task)) };
  },

  myTasks({ user_id, input }: FilteredList & { user_id?: string }, context) {
    const { company } = context;
    const asking = caller(context);
    // A user_id is accepted only if it is the caller's own; other people's tasks are not to be had
    // here, whatever rights the caller has.
    if (!has(asking, 'VIEW_MY_TASKS') || (user_id && user_id !== asking.id)) throw missingRight();
    return tasksOf(company)
      .filter((task) => task.assigneeId === asking.id && fits(company, task, input))
      .map((task) => taskAnswer(company, asking, task));
  },

  task({ id }: { id: string }, context) {
    const { asking, task } = taskOf(context, id);
    return taskAnswer(context.company, asking, task);
  },

  getTaskComments({ task_id }: { task_id: string }, context) {
    const { task } = taskOf(context, task_id);
    return task.comments.map((comment) => commentAnswer(context.company, task, comment));
  },

  employeesUserCanAssignTaskTo: (_: never, context) =>
    assignableBy(context.company, caller(context)).map((person) => userAnswer(context.company, person)),
};

export const taskMutations: Mutations = {
  async upsertTask({ input }: { input?: Input<'TaskInput'> }, context) {
    const { company } = context;
    const asking = caller(context);
    // An id means a change to an existing task, and one that the caller can't see or edit ends the
    // request here.
    const known = input?.id ? taskToEdit(context, input.id) : undefined;
    const assignable = assignableBy(company, asking).map(({ id }) => id);
    // A new task needs somebody to give it to. A known one can go on without, as its present
    // assignee is added to the choice below.
    if (!known && assignable.length === 0) throw missingRight();
    // Whoever has the task already may keep it.
    const details = detailsIn(input ?? {}, known ? [...assignable, known.assigneeId] : assignable);
    // Has to be worked out before the details are copied onto the task, after which both ids would
    // be equal. For a new task known is undefined, so this is true.
    const isGiven = known?.assigneeId !== details.assigneeId;

    const task = known ?? addTask(company, asking.id, details);
    if (known) {
      // Runs while the task still has its old status; after Object.assign the change could no
      // longer be seen.
      changeStatus(company, known, details.status);
      Object.assign(known, details);
    }
    await addFiles(company, task, input?.files);
    // Comes after the files, and a change that leaves the assignee as it was sends no word.
    if (isGiven) tellAssignee(company, task, asking);
    return { __typename: 'Task', ...taskAnswer(company, asking, task) };
  },

  changeTaskStatus({ id, status }: { id: number; status: TaskDetails['status'] }, context) {
    const { asking, task } = taskOf(context, id);
    // Either right is enough to change the status, even for someone who may not edit the rest of
    // the task.
    const mayChange = has(asking, 'CHANGE_TASK_STATUS', 'BUSINESS_PARTNER_PRIVILEGES');
    if (!mayChange && !mayOnTask(asking, task, 'edit')) {
      throw exception('You do not have the right to change this task');
    }
    changeStatus(context.company, task, status);
    return { __typename: 'Task', ...taskAnswer(context.company, asking, task) };
  },

  deleteTask({ id }: { id?: number }, context) {
    const task = taskToEdit(context, id);
    const tasks = tasksOf(context.company);
    // Removes the task from the kept list itself; filtering would just make a shorter copy.
    tasks.splice(tasks.indexOf(task), 1);
    return { status: 'success', message: 'Task deleted' };
  },

  // Adds a new comment each time, and seeing the task isn't enough for it: the caller needs the
  // right to comment.
  upsert_task_comments({ input }: { input?: Input<'CommentsInput'> }, context) {
    const { company } = context;
    const { asking, task } = taskOf(context, input?.comment_id);
    if (!mayOnTask(asking, task, 'comment')) throw missingRight();
    // Blanks alone count as empty, but a text with words is kept as sent, outer blanks included.
    if (!input?.comment?.trim()) throw refusal('The comment is empty');
    const comment = {
      id: company.nextId(),
      personId: asking.id,
      text: input.comment,
      at: utcNow(company),
    };
    task.comments.push(comment);
    return commentAnswer(company, task, comment);
  },

  async addTaskAttachment({ input }: { input: Input<'TaskAttachmentInput'> }, context) {
    const { asking, task } = taskOf(context, input.task_id);
    // Wider than editing: someone with one of these rights may add files to any task they can see.
    const mayAdd = has(asking, 'VIEW_TASK_DETAILS', 'BUSINESS_PARTNER_PRIVILEGES');
    if (!mayAdd && !mayOnTask(asking, task, 'edit')) throw missingRight();
    await addFiles(context.company, task, input.files);
    return { status: 'Success', message: 'Files added' };
  },

  deleteTaskAttachment({ id }: { id?: number }, context) {
    // Only the attachment's id is sent, so its task has to be found first. If no task has it, the
    // undefined id makes taskToEdit refuse.
    const owner = tasksOf(context.company).find(({ files }) => files.some((file) => file.id === String(id)));
    const task = taskToEdit(context, owner?.id);
    // Takes away the link from the task; the company's kept files aren't touched here.
    task.files = task.files.filter((file) => file.id !== String(id));
    return { status: 'Success', message: 'File deleted' };
  },
};
