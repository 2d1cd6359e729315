import { type Company, keptBy, type Named, type Person } from '../company';
import { currenciesOf } from '../currency';

export interface Category extends Named {
  parts: Named[];
}

/** What employees spend petty cash on. */
export const categoriesOf = keptBy((): Category[] => [
  {
    id: '1',
    name: 'Transport',
    parts: [
      { id: '11', name: 'Taxi' },
      { id: '12', name: 'Fuel' },
    ],
  },
  { id: '2', name: 'Meals', parts: [] },
  { id: '3', name: 'Office supplies', parts: [{ id: '31', name: 'Paper and ink' }] },
]);

/** Company money that an employee was given, gave back or spent. */
export interface Movement {
  id: string;
  personId: string;
  officeId?: string;
  type: 'add' | 'deduct' | 'expense';
  categoryId?: string;
  subCategoryId?: string;
  amount: number;
  currencyId: string;
  /** When it happened: "YYYY-MM-DD HH:mm:ss". */
  at: string;
  details?: string;
  fileIds: string[];
  recordedAt: string;
}

/** All of a company, newest first. */
export const movementsOf = keptBy((): Movement[] => []);

export function addMovement(
  company: Company,
  details: Pick<Movement, 'personId' | 'type' | 'amount' | 'at'> & Partial<Movement>,
): Movement {
  const movement: Movement = {
    id: company.nextId(),
    currencyId: currenciesOf(company)[0]?.id ?? '',
    fileIds: [],
    recordedAt: company.now(),
    ...details,
  };
  movementsOf(company).unshift(movement);
  return movement;
}

const inCents = ({ type, amount }: Movement) => Math.round(amount * 100) * (type === 'add' ? 1 : -1);

const sumOf = (movements: Movement[]) =>
  movements.reduce((sum, movement) => sum + inCents(movement), 0) / 100;

/** What a movement left of its currency in the employee's hands. */
export function balanceAfter(company: Company, { id, personId, currencyId }: Movement) {
  const movements = movementsOf(company);
  const until = movements.slice(movements.findIndex((one) => one.id === id));
  return sumOf(until.filter((one) => one.personId === personId && one.currencyId === currencyId));
}

/** What an employee holds now, in each currency that they ever had. */
export function balancesOf(company: Company, person: Person) {
  const own = movementsOf(company).filter(({ personId }) => personId === person.id);
  return currenciesOf(company)
    .map(({ id, name }) => ({ name, movements: own.filter(({ currencyId }) => currencyId === id) }))
    .filter(({ movements }) => movements.length > 0)
    .map(({ name, movements }) => ({ balance: sumOf(movements), currency_name: name }));
}
