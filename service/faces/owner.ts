import type { Person } from '../company';
import { type Context, caller } from '../context';
import { missingRight, refusal } from '../errors';
import { has } from '../rights';
import type { Input } from '../types';
import { recognise } from './faces';

/** The employees whom a shared device signs in and out: those of its office. */
export function rosterOf(context: Context): Person[] {
  const asking = caller(context);
  const mayAct = asking.userType === 'Office' || has(asking, 'SIGN_IN_AND_SIGN_OUT_FOR_ALL_OFFICE_USERS');
  if (!mayAct) throw missingRight();
  return context.company.people.filter(
    ({ userType, officeId, isActive, isOffRoster }) =>
      userType === 'Employee' && officeId === asking.officeId && isActive && !isOffRoster,
  );
}

/** Whose face a shared device has photographed. People are known by their profile pictures. */
export function faceOwner(context: Context, face: Input<'Face'> | null | undefined): Person {
  const faces = rosterOf(context).flatMap((person) => {
    const picture = context.company.files.find(({ id }) => id === person.pictureId);
    return picture ? [{ person, picture }] : [];
  });
  const found = recognise(Buffer.from(face?.file ?? '', 'base64'), faces);
  if (!found) throw refusal('This face is not known');
  return found.person;
}
