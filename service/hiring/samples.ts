/*
 * Fills a company with sample data for hiring: countries with their payment providers, leave
 * profiles, extra fields, roles, working days and flexible groups. The constant lists stand at the
 * top, and one function builds the rest from its options and writes everything into the company's
 * offers. It also appends two workplaces, so it is meant to run once for a company. The records
 * refer to one another by id, and those ids have to stay in step.
 */
import type { Company } from '../company';
import { makeProfile } from '../company';
import type { Right } from '../rights';
import { type Country, type MainLeaveProfile, type OwnField, offersOf } from './offers';

/**
 * Used both as the country's own id and in the terms of the offices; checkPayment finds the
 * country by this match.
 */
const EGYPT = '64';
const SAUDI_ARABIA = '191';

/**
 * Ids need to be unique only within one kind of provider, as a payment is looked up in the list of
 * its method. An empty list rules the method out: an office in Saudi Arabia can't pay to a phone
 * wallet, and the last country here leaves only cash.
 */
const countries: Country[] = [
  {
    id: EGYPT,
    name: 'Egypt',
    code: 'EG',
    banks: [
      { id: '1', name: 'Nile Bank' },
      { id: '2', name: 'Delta Savings Bank' },
    ],
    wallets: [
      { id: '1', name: 'Felucca Cash' },
      { id: '2', name: 'Lotus Wallet' },
    ],
    cards: [{ id: '1', name: 'Palm Card' }],
  },
  {
    id: SAUDI_ARABIA,
    name: 'Saudi Arabia',
    code: 'SA',
    banks: [{ id: '3', name: 'Oasis Bank' }],
    wallets: [],
    cards: [{ id: '2', name: 'Dune Card' }],
  },
  { id: '99', name: 'India', code: 'IN', banks: [], wallets: [], cards: [] },
];

/**
 * Shows the cases that the leave answers tell apart. Id '11' is found under main profile '1' but
 * grants its own 30 days instead of 21. Trainees have no numbers, so annual leave comes out as not
 * allowed and sick leave as '0'. The flexible profile grants annual leave while its emergency days
 * stay undefined.
 */
const leaveProfiles: MainLeaveProfile[] = [
  {
    id: '1',
    name: 'Standard leaves',
    isFlexible: false,
    annual: 21,
    emergency: 6,
    sick: 10,
    versions: [{ id: '11', name: 'Standard leaves, after ten years', annual: 30, emergency: 6, sick: 10 }],
    ownLeaves: [
      { id: '101', name: 'Volunteering', hasBalance: true },
      { id: '102', name: 'Blood donation', hasBalance: false },
    ],
  },
  { id: '2', name: 'Trainees', isFlexible: false, versions: [], ownLeaves: [] },
  {
    id: '3',
    name: 'Leaves on flexible hours',
    isFlexible: true,
    annual: 21,
    sick: 10,
    versions: [],
    ownLeaves: [],
  },
];

/**
 * Covers fields asked of everybody as well as fields limited to some offices or one position; the
 * ids under only refer to records of the company, so they must match those.
 */
const fields: OwnField[] = [
  {
    id: '1',
    name: 'Emergency contact',
    kind: 'text',
    isRequired: true,
    only: { of: 'offices', ids: ['1', '4'] },
  },
  { id: '2', name: 'Private e-mail', kind: 'email' },
  { id: '3', name: 'Has a driving licence', kind: 'checkbox' },
  { id: '4', name: 'Shirt size', kind: 'select', options: ['S', 'M', 'L', 'XL'], default: 'M' },
  { id: '5', name: 'Safety training', kind: 'date', only: { of: 'positions', ids: ['2'] } },
];

interface Details {
  /** Free weekdays, 0 is Sunday. */
  weekend?: number[];
  employeeRights?: Right[];
  /**
   * Left out, these are the employee rights with VIEW_EMPLOYEES added, so giving other
   * employeeRights changes the managers' rights too.
   */
  managerRights?: Right[];
  /** The first one of every new employee. */
  password?: string;
}

/** What new employees can be given, and two more offices to work at. */
export function addSampleHiring(
  company: Company,
  {
    weekend = [5, 6],
    employeeRights = ['VIEW_PROFILE', 'CAN_SIGN_IN'],
    managerRights = [...employeeRights, 'VIEW_EMPLOYEES'],
    password = 'secret',
  }: Details = {},
) {
  // The weekend turned round: free days 5 and 6 leave 0 to 4 as workdays. officeWork later turns
  // this back into days off, so both must count from the same Sunday.
  const workdays = [0, 1, 2, 3, 4, 5, 6].filter((weekday) => !weekend.includes(weekday));
  // Spread into the three profiles below, where a later ownPlaces replaces the empty one. The
  // timing and workday arrays themselves are shared, so changing one in place would change it for
  // the others.
  const profile = { timingIds: ['1'], workdays, ownPlaces: [] };
  // Added to the workplaces already there, not in their place. Ids '4' and '5' come back in the
  // office terms below and have to be free beforehand.
  company.workplaces.push(
    {
      id: '4',
      name: 'Delta Branch',
      address: '12 Canal Street, Mansoura',
      position: { lat: 31.0409, lng: 31.3785 },
      places: [],
    },
    {
      id: '5',
      name: 'Riyadh Branch',
      address: '5 Palm Road, Riyadh',
      position: { lat: 24.7136, lng: 46.6753 },
      places: [],
    },
  );
  // Writes into the existing offers object and replaces whole lists, so offers set earlier under
  // these names are lost. The countries, leave profiles and fields are the module's own arrays,
  // not copies: a change made through one company shows in any other filled from here.
  Object.assign(offersOf(company), {
    weekend,
    password,
    countries,
    leaveProfiles,
    fields,
    roles: [
      { id: '1', name: 'Employee', rights: employeeRights },
      { id: '2', name: 'Manager', rights: managerRights, rightsOverManaged: managerRights },
    ],
    profiles: [
      { ...profile, rules: makeProfile({ id: '1', name: 'Office' }) },
      {
        ...profile,
        rules: makeProfile({ id: '4', name: 'Deliveries' }),
        ownPlaces: ['sign_out'],
      },
      { ...profile, rules: makeProfile({ id: '5', name: 'Branches' }), ownPlaces: ['sign_in'] },
    ],
    offices: [
      { officeId: '1', countryId: EGYPT, paidEach: ['month', 'week'] },
      { officeId: '2', countryId: EGYPT, paidEach: ['month', 'week'] },
      { officeId: '3', countryId: EGYPT, paidEach: ['month'] },
      { officeId: '4', countryId: EGYPT, paidEach: ['month', 'week'] },
      { officeId: '5', countryId: SAUDI_ARABIA, paidEach: ['month'] },
    ],
    flexGroups: [
      { id: '1', name: 'Customer care', templateId: '1', teams: [{ id: '1', name: 'Hotline' }] },
      { id: '2', name: 'Design', templateId: '1', teams: [] },
    ],
  } satisfies ReturnType<typeof offersOf>);
}
