import { reasonOf, validationOf } from '@/api/errors';
import { localizeFns } from '@/foundation/localize';

/** By field of the form: what the service calls it. */
export type FieldNames<Field extends string> = { [Name in Field]?: readonly string[] };

/** The names without those of fields that aren't drawn: what is refused under these is told of the form as a whole. */
export const namesOfDrawn = <Field extends string>(
  names: FieldNames<Field>,
  isDrawn: { [Name in Field]?: boolean },
): FieldNames<Field> => {
  const drawn = { ...names };
  for (const field in isDrawn) if (!isDrawn[field]) delete drawn[field];
  return drawn;
};

interface Messages<Field extends string> {
  /** What is wrong with each field. */
  fields: Partial<Record<Field, string>>;
  /** What is wrong with none of them in particular. */
  general: string;
}

export function sortMessages<Field extends string>(
  validation: Record<string, string>,
  names: FieldNames<Field>,
): Messages<Field> {
  const left = { ...validation };
  const fields: Messages<Field>['fields'] = {};
  for (const field in names) {
    const told = (names[field] ?? [])
      .flatMap((name) => [`input.${name}`, name])
      .filter((name) => name in left);
    if (told[0]) fields[field] = left[told[0]];
    for (const name of told) delete left[name];
  }
  return { fields, general: Object.values(left).join(' ') };
}

/** What a refusal says about a form. It always says something. */
export function messagesOf<Field extends string>(error: unknown, names: FieldNames<Field>): Messages<Field> {
  const validation = validationOf(error);
  if (Object.keys(validation).length > 0) return sortMessages(validation, names);
  return { fields: {}, general: reasonOf(error) || localizeFns('something went wrong') };
}
