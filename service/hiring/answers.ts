import type { Company, Workplace } from '../company';
import { currency } from '../currency';
import { officeAnswer } from '../people/people';
import type { Answer } from '../types';
import { type Country, kinds, type OwnField, offersOf, type WorkProfile } from './offers';

const weekdays = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

export const weekdayNamed = (name: string | null | undefined) => weekdays.indexOf(name ?? '');

export function workProfileAnswer({ rules, workdays, ownPlaces }: WorkProfile): Answer<'AttendanceProfile'> {
  const isApart = ownPlaces.includes('sign_out');
  return {
    id: rules.id,
    name: rules.name,
    activeConfiguration: {
      allow_locations_custom_override: ownPlaces.includes('sign_in'),
      sign_out_locations_custom_override: isApart ? 1 : 0,
      same_policies: isApart ? 0 : 1,
    },
    workdays: workdays.map((weekday) => weekdays[weekday]),
  };
}

export const countryAnswer = ({ id, name, code, banks, wallets, cards }: Country): Answer<'Country'> => ({
  id,
  name,
  short_name: code,
  currency_id: currency.id,
  banks,
  phoneWallets: wallets,
  prepaidCards: cards,
});

export function officeWithTerms(company: Company, office: Workplace): Answer<'Office'> {
  const { offices, countries } = offersOf(company);
  const terms = offices.find(({ officeId }) => officeId === office.id);
  const country = countries.find(({ id }) => id === terms?.countryId);
  return {
    ...officeAnswer(company, office),
    country: country && countryAnswer(country),
    currenciesWithDefaultCurrency: [{ ...currency, defaultCurrencyOffice: true }],
    payment_intervals: terms && JSON.stringify(terms.paidEach),
  };
}

const groups = {
  offices: 'SELECTED_OFFICES',
  departments: 'SELECTED_DEPARTMENTS',
  positions: 'SELECTED_POSITIONS',
};

export function fieldAnswer(company: Company, field: OwnField, order: number): Answer<'CompanyCustomField'> {
  const idsOf = (group: keyof typeof groups) => (field.only?.of === group ? field.only.ids : []);
  return {
    id: field.id,
    company_id: company.id,
    name: field.name,
    label: field.name,
    customField: { id: kinds[field.kind], name: field.kind },
    options: field.options ?? [],
    default_value: field.default,
    is_required: field.isRequired ?? false,
    is_active: true,
    order,
    apply_to: field.only ? groups[field.only.of] : 'ALL_USERS',
    office_ids: idsOf('offices'),
    department_ids: idsOf('departments'),
    position_ids: idsOf('positions'),
  };
}
