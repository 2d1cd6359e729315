/*
 * Keeps the tasks of a company and answers who may see, edit, comment on and assign them. The
 * functions that change something ask for no rights, so a caller has to check these first. Adding
 * a task tells nobody either: tellAssignee is a step of its own, for the caller to take
 * afterwards.
 */
import { type Company, keptBy, type Person } from '../company';
import { notify } from '../notifications/notifications';
import { has, type Right } from '../rights';

interface TaskComment {
  id: string;
  personId: string;
  text: string;
  /** UTC */
  at: string;
}

export interface TaskFile {
  id: string;
  /** Of the kept file. */
  fileId: string;
}

export const taskStatuses = ['to_do', 'in_progress', 'completed'] as const;
export type TaskStatus = (typeof taskStatuses)[number];

export const taskPriorities = ['low', 'medium', 'high', 'urgent'] as const;
type TaskPriority = (typeof taskPriorities)[number];

/** What its form says of a task. */
export interface TaskDetails {
  title: string;
  /** HTML, or plain text. */
  description?: string;
  priority: TaskPriority;
  status: TaskStatus;
  assigneeId: string;
  estimate?: number;
  estimateUnit?: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  dueAt?: string;
}

export interface Task extends TaskDetails {
  id: string;
  creatorId: string;
  completedAt?: string;
  comments: TaskComment[];
  files: TaskFile[];
}

export const tasksOf = keptBy((): Task[] => []);

/** Rights over the tasks that somebody has made, over those of others, and over those of others that they are to do. */
const rightsTo = {
  edit: ['EDIT_DELETE_MY_TASKS', 'EDIT_DELETE_TASKS_CREATED_BY_OTHERS', 'EDIT_DELETE_ASSIGNEE_TASKS'],
  comment: ['COMMENT_ON_MY_TASKS', 'COMMENT_ON_TASKS_CREATED_BY_OTHERS', 'COMMENT_ON_ASSIGNEE_TASKS'],
} as const satisfies Record<string, readonly [own: Right, others: Right, assigned: Right]>;

export function mayOnTask(person: Person, task: Task, action: keyof typeof rightsTo) {
  const [own, others, assigned] = rightsTo[action];
  // The maker is judged here alone, even when the task is also theirs to do: with nothing but
  // EDIT_DELETE_TASKS_CREATED_BY_OTHERS they may not edit their own task.
  if (task.creatorId === person.id) return has(person, own, 'BUSINESS_PARTNER_PRIVILEGES');
  const isAssigned = task.assigneeId === person.id;
  return has(person, others, 'BUSINESS_PARTNER_PRIVILEGES') || (isAssigned && has(person, assigned));
}

export const seesAllTasks = (person: Person) => has(person, 'VIEW_TASKS', 'BUSINESS_PARTNER_PRIVILEGES');

export const seesTask = (person: Person, { assigneeId, creatorId }: Task) =>
  seesAllTasks(person) || [assigneeId, creatorId].includes(person.id);

/**
 * Compares texts, which follows time only while both have the same zero-padded form, largest unit
 * first. A task due at this very second is not overdue yet.
 */
export const isOverdue = (company: Company, { dueAt, status }: Task) =>
  status !== 'completed' && dueAt !== undefined && dueAt < company.now();

/** To whom somebody may give a task. */
export function assignableBy(company: Company, person: Person): Person[] {
  if (has(person, 'ADD_TASKS', 'BUSINESS_PARTNER_PRIVILEGES')) {
    return company.people.filter(({ isActive, userType }) => isActive && userType !== 'Office');
  }
  return has(person, 'ADD_TASKS_TO_MY_SELF') ? [person] : [];
}

export function changeStatus(company: Company, task: Task, status: TaskStatus) {
  // Has to run before the status is set, as it compares with the old one. Completing a completed
  // task again keeps its first moment; reopening it clears the moment.
  if (task.status !== status) task.completedAt = status === 'completed' ? company.now() : undefined;
  task.status = status;
}

/** Tells somebody that they have something new to do. */
export function tellAssignee(company: Company, { assigneeId, title }: Task, by: Person) {
  const assignee = company.person(assigneeId);
  // Compares objects, not ids: `by` must be the very object that the company returns, or people
  // are told of tasks they gave themselves.
  if (!assignee || assignee === by) return;
  const body = `${by.name} has assigned you the task "${title}"`;
  notify(company, { to: assignee, about: by, title: 'New task', body });
}

export function addTask(company: Company, creatorId: string, details: TaskDetails): Task {
  const completedAt = details.status === 'completed' ? company.now() : undefined;
  // Whatever `details` carries replaces the fields before it, so it should hold no id or creator.
  const task = { id: company.nextId(), creatorId, completedAt, comments: [], files: [], ...details };
  tasksOf(company).unshift(task);
  return task;
}
