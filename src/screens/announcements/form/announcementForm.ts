import type { announcementFragment } from '@/api/documents/fragments';
import type { FragmentOf } from '@/api/graphql';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { textKey } from '@/foundation/i18n';
import { type Wording, wordingOf } from '../wording';

/** The groups that an announcement can be for; each is chosen from only while it is ticked. */
interface Ticks {
  toEveryOne: boolean;
  toOffices: boolean;
  toDepartments: boolean;
  toPositions: boolean;
  toEmployees: boolean;
}

export interface AnnouncementForm extends Ticks, Wording {
  onlyDepartmentToManagers: boolean;
  officesIds: string[];
  departmentsIds: string[];
  positionsIds: string[];
  employeesIds: string[];
  managersIds: string[];
  files: AttachmentItem[];
}

/**
 * A new announcement is for everybody at first. Nothing tells whom a stored one is for, so that has to be chosen anew: what was
 * meant for few must not reach all.
 */
export const announcementFormOf = (
  edited: FragmentOf<typeof announcementFragment> | undefined,
): AnnouncementForm => ({
  ...wordingOf(edited),
  toEveryOne: !edited,
  toOffices: false,
  toDepartments: false,
  toPositions: false,
  toEmployees: false,
  onlyDepartmentToManagers: false,
  officesIds: [],
  departmentsIds: [],
  positionsIds: [],
  employeesIds: [],
  managersIds: [],
  files: [],
});

/** Whom the form is for, as the service reads it; "{}" is everybody. */
export function audienceOf(form: AnnouncementForm) {
  if (form.toEveryOne) return '{}';
  const idsOf = (isTicked: boolean, ids: string[]) =>
    isTicked && ids.length > 0 ? ids.map(Number) : undefined;
  const departments = idsOf(form.toDepartments, form.departmentsIds);
  return JSON.stringify({
    offices: idsOf(form.toOffices, form.officesIds),
    users: idsOf(form.toEmployees, form.employeesIds),
    managers: idsOf(form.toEmployees, form.managersIds),
    positions: idsOf(form.toPositions, form.positionsIds),
    departments: departments && { justManagers: form.onlyDepartmentToManagers ? 1 : 0, ids: departments },
  });
}

const MISSING = textKey('This Field Is Required.');

/** Each group that is ticked says who of it is meant: one left open would be passed over in silence. */
function isForSomebody(form: AnnouncementForm) {
  const chosen = [
    form.toOffices && form.officesIds,
    form.toDepartments && form.departmentsIds,
    form.toPositions && form.positionsIds,
    form.toEmployees && [...form.employeesIds, ...form.managersIds],
  ].filter((ids) => ids !== false);
  return chosen.length > 0 && chosen.every((ids) => ids.length > 0);
}

export const faultsOf = (form: AnnouncementForm) => ({
  title: form.title.trim() ? undefined : MISSING,
  body: form.body.trim() ? undefined : MISSING,
  audience: form.toEveryOne || isForSomebody(form) ? undefined : MISSING,
});
