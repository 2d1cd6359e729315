import { randomUUID } from 'node:crypto';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { Assignment } from './assignments/assignments';
import { wallTime } from './clock';
import { invalid } from './errors';
import { lookUpBy } from './lookUp';
import type { CompanyLeave } from './requests/kinds';
import type { FiledRequest, ShiftTemplate } from './requests/request';
import type { Right } from './rights';
import type { WorkGroup, WorkSchedule } from './schedules/schedules';

export interface Position {
  lat: number;
  lng: number;
}

export interface Workplace {
  id: string;
  name: string;
  address: string;
  /** Without one, the office stands wherever somebody first asks from; so a visitor is always at some office. */
  position?: Position;
  /** Accounts of this office are never asked where they are. */
  ignoresLocation?: boolean;
  /** Places inside the office, such as a gate or a floor. */
  places: Named[];
}

export interface Department {
  id: string;
  name: string;
  parentId?: string;
  managerId?: string;
}

/** The working hours of a shift; times of day are "HH:mm". */
export interface WorkTiming {
  id: string;
  name: string;
  /** Signing in is on time from here on, and possible from `earliest` until `until`, which may lie past midnight. */
  from: string;
  until: string;
  earliest?: string;
  /** Hours to work; a sign-out before that is an early one. */
  hours: number;
  /** For days of which one half is a leave. */
  isHalf?: boolean;
  needsFace?: boolean;
  needsFaceAtHome?: boolean;
}

/** The day's frame on flexible hours. */
export interface DayTemplate {
  id: string;
  name: string;
  hours: number;
  needsFace?: boolean;
  needsFaceAtHome?: boolean;
}

/** What somebody is to work: a shift of every working day, or of one day only. */
export interface Shift {
  /** Known to the client as the configuration's id. */
  id: string;
  /** "exception" marks an extra assignment. */
  configuration: string;
  day?: string;
  /** Takes the place of the day's usual shifts. */
  isInstead?: boolean;
  /** Those of the same day that made way for it. */
  replaced?: Shift[];
  /** Work timings, or day templates on flexible hours; with several timings the employee chooses one. */
  timingIds: string[];
  /** Where it may be worked; none: anywhere. */
  workplaceIds: string[];
  isRemoteAllowed?: boolean;
  /** On this day it isn't worked remotely after all. */
  officeDay?: string;
  /** The day is free, whatever would be worked on it. */
  rest?: 'Day Off' | 'Holiday';
  assignmentId?: string;
}

export interface Question {
  id: string;
  name: string;
  type: 'text' | 'attachment';
  isRequired?: boolean;
}

export interface QuestionForm {
  id: string;
  name: string;
  questions: Question[];
}

export interface BreakRules {
  sessions: number;
  sessionMinutes: number;
  totalMinutes: number;
  /** Breaks are bound to these times of day. */
  intervals?: { start: string; end: string }[];
  startsByItself?: boolean;
}

/** The rules for an employee's attendance. */
export interface AttendanceProfile {
  id: string;
  name: string;
  allowsCheckIns: boolean;
  /** Decides alone about faces at check-ins; without it the work timing does. */
  checkInFaces?: { id: string; in: boolean; out: boolean };
  checkInForm?: QuestionForm;
  checkOutForm?: QuestionForm;
  allowsOpenCheckIns: boolean;
  openCheckInForm?: QuestionForm;
  openCheckInNeedsFace?: boolean;
  breaks?: BreakRules;
}

interface Balance {
  annual: number;
  emergency: number;
  sick: number;
  permissions: number;
  custom: { name: string; quantity: number }[];
}

export interface Person {
  id: string;
  name: string;
  email: string;
  /** "+", dial code and number. */
  phone: string;
  password: string;
  /** The token of each login; made up when not set. */
  token?: string;
  userType: 'Employee' | 'Office' | 'owner';
  isFlexible: boolean;
  locale: string;
  rights: Right[];
  rightsOverAll: Right[];
  rightsOverManaged: Right[];
  isActive: boolean;
  hasTemporaryPassword: boolean;
  isPhoneVerified: boolean;
  isEmailVerified: boolean;
  /** A second verification mail is sent only when the user insists. */
  verificationSent?: boolean;
  managerId?: string;
  officeId: string;
  departmentId?: string;
  positionId?: string;
  /** As the company numbers its employees; made of the id when not set. */
  code?: string;
  leaveProfileId?: string;
  /** Doesn't sign in at the office's shared device. */
  isOffRoster?: boolean;
  /** Id of a kept file. */
  pictureId?: string;
  startsAt: string;
  balance: Balance;
  followedIds: string[];
  profile: AttendanceProfile;
  shifts: Shift[];
  /** Weekdays without work, 0 is Sunday. */
  daysOff: number[];
}

/** A device on which a person is signed in. */
export interface Session {
  token: string;
  personId: string;
  deviceToken: string;
  isDemo: boolean;
}

export interface KeptFile {
  id: string;
  /** Part of the address, since pictures are fetched without a login. */
  key: string;
  name: string;
  type: string;
  content: Buffer;
}

/** When and where something was recorded. */
export interface Mark {
  at: string;
  position?: Position;
  workplaceId?: string;
  placeId?: string;
  faceId?: string;
  /** Recorded away from the places allowed, because the user insisted. */
  isElsewhere?: boolean;
  /** Nobody signed out: the service did in the end. */
  isAutomatic?: boolean;
}

export interface CheckInMark extends Mark {
  note?: string;
  answers: { questionId: string; answer: string }[];
  fileIds: string[];
}

export interface CheckIn {
  id: string;
  in: CheckInMark;
  out?: CheckInMark;
  projectId?: string;
}

export interface Break {
  id: string;
  from: string;
  to?: string;
}

/** One stretch of work: a sign-in to a shift, or a clock-in on flexible hours. */
export interface Attendance {
  id: string;
  personId: string;
  day: string;
  shiftId: string;
  timingId: string;
  /** Absent on a day without work. */
  in?: Mark;
  out?: Mark;
  /** As the service words it: "Ontime", "Late", "Absent" ...; empty on a day without work that says nothing itself. */
  status: string;
  isRemote?: boolean;
  isInField?: boolean;
  /** The half that was worked, where the other one was a leave. */
  half?: 'first' | 'second';
  /** The request type of a leave, or of half a day's. */
  leaveTypeId?: string;
  isPaidLeave?: boolean;
  /** By a manager, whatever had been granted for the day. */
  isWrittenDown?: boolean;
  costCenterId?: string;
  checkIns: CheckIn[];
  breaks: Break[];
}

/** A finger on a fingerprint device. */
export interface Punch {
  id: string;
  personId: string;
  at: string;
  workplaceId: string;
}

/** A check-in outside any shift. */
export interface OpenCheckIn {
  id: string;
  personId: string;
  at: string;
  position: Position;
  note?: string;
  answers: { questionId: string; answer: string }[];
  fileIds: string[];
  faceId?: string;
}

/** A record of which only the name matters. */
export interface Named {
  id: string;
  name: string;
}

const personById = lookUpBy(({ id }: Person) => id);

/** All that the service knows; kept in memory. */
export class Company {
  id = '1';
  name = 'Tolvane Trading';
  attendanceType: 'fixed' | 'flex' | 'fixed_and_flex' = 'fixed_and_flex';
  takesNewEmployees = true;
  refusesMockedPositions = false;
  timeZone?: string;
  people: Person[] = [];
  workplaces: Workplace[] = [];
  departments: Department[] = [];
  timings: WorkTiming[] = [];
  templates: DayTemplate[] = [];
  positions: Named[] = [];
  projects: Named[] = [];
  costCenters: Named[] = [];
  /** Days on which nobody works. */
  holidays: string[] = [];
  assignments: Assignment[] = [];
  workGroups: WorkGroup[] = [];
  schedules: WorkSchedule[] = [];
  attendance: Attendance[] = [];
  punches: Punch[] = [];
  openCheckIns: OpenCheckIn[] = [];
  requests: FiledRequest[] = [];
  ownLeaves: CompanyLeave[] = [];
  shiftTemplates: ShiftTemplate[] = [];
  /** The last day whose payroll is paid. */
  paidUntil?: string;
  lastRequestIds = { fixed: 0, flexible: 0 };
  sessions: Session[] = [];
  files: KeptFile[] = [];
  private lastId = 1000;

  /** The clock; tests set it. */
  clock = () => new Date();

  /** The wall-clock time at the company. */
  now() {
    return wallTime(this.clock(), this.timeZone);
  }

  today() {
    return this.now().slice(0, 10);
  }

  nextId() {
    this.lastId += 1;
    return String(this.lastId);
  }

  person(id: string | number | null | undefined) {
    return personById(this.people, String(id))[0];
  }

  workplace(id: string | null | undefined) {
    return this.workplaces.find((workplace) => workplace.id === id);
  }

  signIn(person: Person, deviceToken: string, isDemo = false): Session {
    const session = { token: person.token ?? randomUUID(), personId: person.id, deviceToken, isDemo };
    this.sessions = [...this.sessions.filter(({ token }) => token !== session.token), session];
    return session;
  }

  /** Opens a stretch of work. */
  begin(person: Person, details: Omit<Attendance, 'id' | 'personId' | 'checkIns' | 'breaks'>): Attendance {
    const record = { id: this.nextId(), personId: person.id, checkIns: [], breaks: [], ...details };
    this.attendance.push(record);
    return record;
  }

  keepFile(content: Buffer, name: string, type: string) {
    const file = { id: this.nextId(), key: randomUUID(), name, type, content };
    this.files.push(file);
    return file;
  }

  /** Keeps a file that came as part of the request. */
  async keepUpload(file: File) {
    return this.keepFile(Buffer.from(await file.arrayBuffer()), file.name, file.type).id;
  }

  /** Keeps a file that came as base64 text with the subtype of an image or document. */
  keepInlineFile(name: string, file: { file?: string | null; extension?: string | null } | null | undefined) {
    if (!file?.file) return undefined;
    const isBase64 = /^[A-Za-z0-9+/]+=*$/.test(file.file);
    if (!isBase64) throw invalid({ 'input.file': ['The file must be base64 text.'] });
    const subtype = (file.extension ?? 'jpeg').split('/').at(-1) ?? 'jpeg';
    const type = subtype === 'pdf' ? 'application/pdf' : `image/${subtype}`;
    return this.keepFile(Buffer.from(file.file, 'base64'), `${name}.${subtype}`, type);
  }

  /** Keeps the files that go along with something that was sent, and answers their ids. */
  keepAttachments(files: Parameters<Company['keepInlineFile']>[1][] | null | undefined) {
    return withoutGaps(files).flatMap((file) => this.keepInlineFile('attachment', file)?.id ?? []);
  }
}

/**
 * What a feature keeps of a company, in its own folder: `const loansOf = keptBy((): Loan[] => [])`, then `loansOf(company)`.
 * It is made when it is first asked for.
 */
export function keptBy<Kept extends object>(make: (company: Company) => Kept) {
  const kept = new WeakMap<Company, Kept>();
  return (company: Company) => {
    const known = kept.get(company) ?? make(company);
    kept.set(company, known);
    return known;
  };
}

export function makeProfile(details: Partial<AttendanceProfile> = {}): AttendanceProfile {
  return { id: '1', name: 'Standard', allowsCheckIns: false, allowsOpenCheckIns: false, ...details };
}

/** An employee in shifts who may do little; name what matters. */
export function makePerson(details: Partial<Person> & Pick<Person, 'id' | 'name'>): Person {
  return {
    email: `user${details.id}@x.test`,
    phone: `+2010000000${details.id.padStart(2, '0')}`,
    password: 'secret',
    userType: 'Employee',
    isFlexible: false,
    locale: 'en-US',
    rights: [],
    rightsOverAll: [],
    rightsOverManaged: [],
    isActive: true,
    hasTemporaryPassword: false,
    isPhoneVerified: true,
    isEmailVerified: true,
    officeId: '1',
    startsAt: '2020-01-01',
    balance: { annual: 21, emergency: 6, sick: 10, permissions: 4, custom: [] },
    followedIds: [],
    profile: makeProfile(),
    shifts: [],
    daysOff: [],
    ...details,
  };
}
