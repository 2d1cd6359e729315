import type { AttendanceProfile, Named } from '../company';
import { keptBy } from '../company';
import type { Right } from '../rights';

/** What somebody may do, as it is given to new employees. */
export interface Role extends Named {
  rights: Right[];
  rightsOverManaged?: Right[];
}

/** Working days that are alike for all who have the profile. */
export interface WorkProfile {
  rules: AttendanceProfile;
  timingIds: string[];
  /** 0 is Sunday. */
  workdays: number[];
  /** For what each employee gets places of their own, by the day of the week. */
  ownPlaces: ('sign_in' | 'sign_out')[];
}

/** Days a year; what is left out is not granted. */
export interface LeaveProfile extends Named {
  annual?: number;
  emergency?: number;
  sick?: number;
}

/** A leave profile with its later versions. */
export interface MainLeaveProfile extends LeaveProfile {
  isFlexible: boolean;
  versions: LeaveProfile[];
  ownLeaves: (Named & { hasBalance: boolean })[];
}

export interface Country extends Named {
  /** Two capital letters. */
  code: string;
  banks: Named[];
  wallets: Named[];
  cards: Named[];
}

/** What depends on the office. */
export interface OfficeTerms {
  officeId: string;
  countryId: string;
  paidEach: ('month' | 'week')[];
}

/** Employees on flexible hours who work the same days. */
export interface FlexGroup extends Named {
  templateId: string;
  teams: Named[];
}

/** The ids by which applications know them. */
export const kinds = {
  text: '1',
  number: '2',
  date: '3',
  select: '4',
  checkbox: '5',
  textarea: '6',
  email: '7',
  phone: '8',
};

/** Something that only this company wants to know of its employees. */
export interface OwnField extends Named {
  kind: keyof typeof kinds;
  isRequired?: boolean;
  options?: string[];
  default?: string;
  /** Who is asked; everybody unless given. */
  only?: { of: 'offices' | 'departments' | 'positions'; ids: string[] };
}

/** What a company has to offer to new employees, and asks of them. */
interface Offers {
  roles: Role[];
  profiles: WorkProfile[];
  leaveProfiles: MainLeaveProfile[];
  countries: Country[];
  offices: OfficeTerms[];
  flexGroups: FlexGroup[];
  fields: OwnField[];
  /** The free weekdays of whoever has no profile that names them. */
  weekend: number[];
  /** Which new employees get, and replace at their first login. */
  password?: string;
}

export const offersOf = keptBy(
  (): Offers => ({
    roles: [],
    profiles: [],
    leaveProfiles: [],
    countries: [],
    offices: [],
    flexGroups: [],
    fields: [],
    weekend: [],
  }),
);
