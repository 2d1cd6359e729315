/*
 * Lets employees list their letter requests, ask for a letter and fetch one that was issued. Each
 * operation begins with callerWith, and the person it returns is the one whose requests are read
 * or added to; a user id in the input is only compared with that person. Storing and writing
 * letters is left to the letters module, and the answers replace ids by names.
 */
import type { Company } from '../company';
import { missingRight, refusal } from '../errors';
import { nameIn, pageOf } from '../lists';
import { addressOf } from '../people/people';
import { callerWith } from '../rights';
import type { Answer, Input, Mutations, Queries } from '../types';
import { issuedLetter, type LetterRequest, lettersOf, requestLetter } from './letters';

/**
 * The person and the type are stored as ids and looked up anew for each answer, so a changed name
 * shows on old requests too.
 */
const requestAnswer = (company: Company, request: LetterRequest): Answer<'LetterRequest'> => ({
  id: request.id,
  user: nameIn(company.people, request.personId),
  letterType: nameIn(lettersOf(company).types, request.typeId),
  destination: request.destination,
  language: request.language,
  status: request.status,
  action_by_id: request.decidedById,
});

interface Asked {
  /**
   * Null and absent mean the same here: no filter.
   */
  filter?: Input<'LetterRequestFilterInput'> | null;
  first?: number | null;
  page?: number | null;
}

export const letterQueries: Queries = {
  myLetterRequests({ filter, first, page }: Asked, context) {
    const person = callerWith(context, 'VIEW_MY_LETTERS');
    // Leaving the user id out is fine, as the list holds the caller's own requests anyway; naming
    // somebody else is refused instead of giving an empty list.
    if (filter?.user_id && filter.user_id !== person.id) throw missingRight();
    const { company } = context;
    const own = lettersOf(company)
      .requests.filter(({ personId }) => personId === person.id)
      .filter(({ status }) => !filter?.status || status === filter.status);
    // Requests are stored oldest first, so turning them round before paging puts the newest on
    // page one. Done after paging, it would only reorder the rows within a page.
    const { data, paginatorInfo } = pageOf(own.toReversed(), first, page);
    return { paginatorInfo, data: data.map((request) => requestAnswer(company, request)) };
  },

  letterTypes({ first }: { first?: number | null }, context) {
    callerWith(context, 'VIEW_MY_LETTERS', 'SUBMIT_LETTER_REQUEST');
    return { data: pageOf(lettersOf(context.company).types, first, 1).data };
  },

  exportIssuedLetterPdf({ id }: { id: string }, context) {
    const person = callerWith(context, 'DOWNLOAD_MY_LETTERS');
    const fileId = issuedLetter(context.company, person, id);
    // A letter that isn't granted yet is an ordinary answer with status 'fail'; an id that isn't
    // the caller's throws inside issuedLetter instead.
    if (!fileId) return { status: 'fail', message: 'This letter has not been issued' };
    return { status: 'success', message: 'The letter is ready', file: addressOf(context, fileId) };
  },
};

export const letterMutations: Mutations = {
  upsertLetterRequest({ input }: { input?: Input<'LetterRequestInput'> | null }, context) {
    const person = callerWith(context, 'SUBMIT_LETTER_REQUEST');
    // Here the user id is required, unlike in the list. Missing input fails this test as well,
    // which is why input can be read without a question mark below.
    if (input?.user_id !== person.id) throw missingRight();
    // In spite of the operation's name, it only adds: an input that carries an id is refused
    // before anything is stored.
    if (input.id) throw refusal('A letter request can not be changed');
    const { letter_type_id: typeId, destination, language } = input;
    return requestAnswer(
      context.company,
      requestLetter(context.company, person, { typeId, destination, language }),
    );
  },
};
