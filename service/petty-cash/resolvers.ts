/*
 * Lets employees see and record their own petty cash. Input is checked in full before a movement
 * is created or altered, and the result goes back in the same shape as in the list, with its
 * balance worked out afresh. Looking up a movement by id goes through one ownership check, which
 * updates and file removals both rely on.
 */
import { withoutGaps } from '@/foundation/withoutGaps';
import type { Company, Person } from '../company';
import { type Context, caller } from '../context';
import { currenciesOf } from '../currency';
import { invalid, missingRight, refusal } from '../errors';
import { nameIn, pageOf } from '../lists';
import { fileAnswer } from '../people/people';
import { callerWith, has } from '../rights';
import type { Answer, Input, Mutations, Queries } from '../types';
import { addMovement, balanceAfter, categoriesOf, type Movement, movementsOf } from './pettyCash';

interface PageAsked {
  first?: number | null;
  page?: number | null;
  input?: Input<'PettyCashFilterInput'> | null;
}

/**
 * The balance is not stored but added up from the movements up to this one: after 100 added and
 * then 30 spent, the expense shows 70. Changing an older movement therefore changes the balances
 * shown on later ones in the same currency.
 */
function movementAnswer(company: Company, movement: Movement): Answer<'PettyCash'> {
  const { categoryId, subCategoryId, currencyId } = movement;
  // A movement may have no category. The subcategory's name is sought only among the parts of the
  // category found.
  const category = categoriesOf(company).find(({ id }) => id === categoryId);
  const currency = currenciesOf(company).find(({ id }) => id === currencyId);
  return {
    id: movement.id,
    emp_id: movement.personId,
    employee_name: company.person(movement.personId)?.name,
    type: movement.type,
    category: category && { id: category.id, name: category.name },
    sub_category: category && nameIn(category.parts, subCategoryId),
    amount: movement.amount,
    balance: balanceAfter(company, movement),
    currency: currency && { id: currency.id, name: currency.name, symbol: currency.symbol },
    details: movement.details,
    date: movement.at,
    files: movement.fileIds.map((id) => fileAnswer(company, id)),
    created_at: movement.recordedAt,
  };
}

export const pettyCashQueries: Queries = {
  petty_cashes({ first, page, input }: PageAsked, context) {
    const { company } = context;
    const person = callerWith(context, 'VIEW_PETTY_CASH_BALANCE_LIST');
    // Leaving emp_id out means the caller; naming anybody else is refused.
    if (input?.emp_id && input.emp_id !== person.id) throw missingRight();
    const { from, to, office_id } = input ?? {};
    const types = withoutGaps(input?.type);
    // A movement without an office passes every office filter. Dates are compared by their first
    // ten characters, so the last day counts in full: "2024-03-31 18:00:00" is within a "to" of
    // "2024-03-31".
    const movements = movementsOf(company).filter(
      ({ personId, officeId, type, at }) =>
        personId === person.id &&
        (!office_id || !officeId || officeId === office_id) &&
        (types.length === 0 || types.includes(type)) &&
        (!from || at.slice(0, 10) >= from) &&
        (!to || at.slice(0, 10) <= to),
    );
    const { data, paginatorInfo } = pageOf(movements, first, page);
    return { data: data.map((movement) => movementAnswer(company, movement)), paginatorInfo };
  },

  categories({ first }: { first?: number | null }, context) {
    caller(context);
    // The page is fixed at the first, so first alone decides how many categories come back.
    const { data } = pageOf(categoriesOf(context.company), first, 1);
    return { data: data.map(({ id, name, parts }) => ({ id, name, sub_categories: parts })) };
  },
};

/** One of the caller's own movements. */
function ownMovement(context: Context, person: Person, id: string | null | undefined) {
  const movement = movementsOf(context.company).find((known) => known.id === id);
  // An unknown id and somebody else's movement get the same refusal.
  if (movement?.personId !== person.id) throw refusal('This movement no longer exists');
  return movement;
}

/** What was entered, once nothing is missing. */
function enteredIn(company: Company, input: Input<'PettyCashInput'>) {
  // An empty amount would turn into 0 by itself; here it becomes NaN, as does text such as "abc".
  const amount = Number(input.amount || Number.NaN);
  const category = categoriesOf(company).find(({ id }) => id === input.category_id);
  const currency = currenciesOf(company).find(({ id }) => id === input.currency_id);
  const at = /^\d{4}-\d\d-\d\d \d\d:\d\d(:\d\d)?$/.test(input.date ?? '') ? input.date : undefined;
  // Written as a negation because any comparison with NaN is false, so amount <= 0 would let NaN
  // through.
  if (!(amount > 0)) throw invalid({ 'input.amount': ['Enter an amount above 0'] });
  if (!currency) throw invalid({ 'input.currency_id': ['The currency is required'] });
  if (!at) throw invalid({ 'input.date': ['The date is required'] });
  // Only an expense must have a category; other types may go without.
  if (input.type === 'expense' && !category)
    throw invalid({ 'input.category_id': ['The category is required'] });
  // A subcategory counts only within the chosen category: "31" belongs to "3", so with category
  // "1" it is dropped without an error.
  return {
    amount,
    currencyId: currency.id,
    at,
    categoryId: category?.id,
    subCategoryId: category?.parts.find(({ id }) => id === input.sub_category_id)?.id,
    details: input.details ?? undefined,
  };
}

const isType = (type: string | null | undefined): type is Movement['type'] =>
  type === 'add' || type === 'deduct' || type === 'expense';

export const pettyCashMutations: Mutations = {
  add_or_update_petty_cash({ input }: { input?: Input<'PettyCashInput'> | null }, context) {
    const { company } = context;
    const person = callerWith(context, 'VIEW_PETTY_CASH_BALANCE_LIST', 'ADD_EXPENSE');
    if (!input || !isType(input.type)) throw invalid({ 'input.type': ['The type is required'] });
    if (input.emp_id !== person.id) throw missingRight();
    // An id means an update, and the movement must be the caller's own. Without one, a new
    // movement is made, for which the next check demands an expense and the right to add it.
    const stored = input.id ? ownMovement(context, person, input.id) : undefined;
    // Money is handed out and taken back by others.
    if (!stored && !(has(person, 'ADD_EXPENSE') && input.type === 'expense')) throw missingRight();

    // Throws on bad input before anything is stored, so a refused update leaves the old movement
    // whole.
    const entered = enteredIn(company, input);
    // An update writes into the stored object, which keeps its id, owner, office and place in the
    // list. That place, not the entered date, decides which movements its balance includes.
    const movement = stored
      ? Object.assign(stored, { ...entered, type: input.type })
      : addMovement(company, {
          ...entered,
          type: input.type,
          personId: person.id,
          officeId: input.office_id ?? undefined,
        });
    // New files join those already there; an update never removes any, which is left to the
    // mutation below.
    movement.fileIds.push(...company.keepAttachments(input.files));
    return movementAnswer(company, movement);
  },

  delete_petty_cash_file({ input }: { input?: Input<'DeletePettyCashFileInput'> | null }, context) {
    const movement = ownMovement(context, caller(context), input?.pettyCashId);
    // Only the movement's link to the file goes. An id that is not attached changes nothing.
    movement.fileIds = movement.fileIds.filter((id) => id !== input?.file_id);
    return movementAnswer(context.company, movement);
  },
};
