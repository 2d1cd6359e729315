import { CUSTOM_LEAVES, DAY_OFF, IGNORE_ASSIGNMENT, OPEN_REQUEST } from '@/foundation/requests';
import { emptyLists } from '@/screens/places';
import { isForHours, type RequestForm } from './requestForm';
import { halfDays, permissions, type RequestKind, shiftChanges, takesHours } from './requestKinds';

/** What can be missing, under the service's names. */
const valuesOf = (form: RequestForm, comment: string) => ({
  'input.timeFrom': form.timeFrom,
  'input.timeTo': form.timeTo,
  'input.leave_hours': form.leave_hours === '00:00:00' ? '' : form.leave_hours,
  'input.note': comment.trim(),
  'input.addInfo': form.addInfo,
  'input.additional_work_places': form.signInSpecificWorkPlaces.join(),
  'input.additional_work_places_signout': form.signOutSpecificWorkPlaces.join(),
  'input.workDayTemplateId': form.workDayTemplateId,
  'input.workTimeId': form.workTimeId,
  'input.assignment_id': form.assignment_id,
  'input.requestDay': form.date,
  'input.date': form.date,
  'input.payment_flag': form.payment_flag,
});

type Field = keyof ReturnType<typeof valuesOf>;

const days: Field[] = ['input.timeTo', 'input.timeFrom'];

const lists = {
  signInSpecificWorkPlaces: 'input.additional_work_places',
  signOutSpecificWorkPlaces: 'input.additional_work_places_signout',
} as const;

/** Places are asked for only where those for signing in are listed one by one. */
const neededPlaces = (form: RequestForm): Field[] =>
  form.employeeCanSignInFrom === 'DEFAULT' ? emptyLists(form).map((list) => lists[list]) : [];

function neededFields(form: RequestForm, kind: RequestKind, isFlex: boolean): Field[] {
  const { type } = kind;
  if (isForHours(form, kind, isFlex)) return [...days, 'input.leave_hours'];
  if (takesHours(kind)) return days;
  if (type === DAY_OFF) return days;
  if (type === OPEN_REQUEST) return [...days, 'input.note'];
  if (CUSTOM_LEAVES.includes(type)) return [...days, 'input.payment_flag'];
  if (halfDays.includes(type)) return ['input.addInfo'];
  if (permissions.includes(type)) return [...days, 'input.requestDay'];
  if (type === IGNORE_ASSIGNMENT) return ['input.assignment_id'];
  if (!shiftChanges.includes(type)) return ['input.date'];
  return [...neededPlaces(form), isFlex ? 'input.workDayTemplateId' : 'input.workTimeId'];
}

interface Asked {
  kind: RequestKind | undefined;
  isFlex: boolean;
  comment: string;
}

/** The fields that are still missing; with none the request can be sent. */
export function handleValidate(form: RequestForm, { kind, isFlex, comment }: Asked): string[] {
  if (!kind) return ['requestType'];
  const values = valuesOf(form, comment);
  return neededFields(form, kind, isFlex).filter((field) => !values[field]);
}
