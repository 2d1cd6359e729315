import type { TaskEditData } from '@/api/records';
import { type AttachmentItem, uploadsOf } from '@/components/attachments/attachments';
import { numberFault, numberIn } from '@/foundation/amounts';
import { textKey } from '@/foundation/i18n';

/** A task while it is being written. */
export interface TaskForm {
  /** None before it is saved for the first time. */
  id: string | null;
  title: string;
  description: string | null;
  priority: string | null;
  /** As typed. */
  quantity: string;
  unit: string | null;
  /** "YYYY-MM-DD HH:mm:ss" */
  due_date: string | null;
  /** Id of whoever is to do it. */
  assign_to: string | null;
  status: string;
  files: AttachmentItem[];
}

export const taskFormOf = (task: TaskEditData | undefined): TaskForm => ({
  id: task?.id ?? null,
  title: task?.title ?? '',
  description: task?.description ?? null,
  priority: task?.priority ?? null,
  quantity: String(task?.time_estimated_value ?? ''),
  unit: task?.time_estimated_unit ?? null,
  due_date: task?.due_date ?? null,
  assign_to: task?.assign_to?.id ?? null,
  status: task?.status ?? 'to_do',
  files: [],
});

/** A task is due until the end of its day; one that was due earlier keeps its time on the same day. */
export const dueOn = (day: string, before: string | null | undefined) =>
  before?.startsWith(day) ? before : `${day} 23:59:59`;

export const faultsOf = ({ title, priority, assign_to, quantity }: TaskForm) => ({
  title: title.trim() ? undefined : textKey('Title is required'),
  priority: priority ? undefined : textKey('Priority is required'),
  assign_to: assign_to ? undefined : textKey('Please select an assignee'),
  quantity: numberFault(quantity),
});

export const taskInput = (form: TaskForm) => ({
  id: form.id,
  title: form.title,
  assign_to: Number(form.assign_to),
  description: form.description,
  priority: form.priority,
  time_estimated_value: numberIn(form.quantity) ?? null,
  time_estimated_unit: form.unit,
  due_date: form.due_date,
  files: uploadsOf(form.files),
  status: form.status,
});
