/*
 * Keeps the letters that employees ask for and writes them as PDF files. A request is checked,
 * stored as pending and later looked up by its id and its owner. Only an accepted one gets a file,
 * whose id is then remembered in the request. The text is put together from the company, the
 * person and the request at that moment.
 */
import { type Company, keptBy, type Named, type Person } from '../company';
import { invalid, refusal } from '../errors';
import { isWritable, pdfPage } from './pdf';

export interface LetterRequest {
  id: string;
  personId: string;
  typeId: string;
  destination: string;
  language: string;
  /**
   * Only 'accepted' leads to a letter; the other two are treated alike when one is fetched.
   */
  status: 'pending' | 'accepted' | 'rejected';
  decidedById?: string;
  /** The letter, once somebody has fetched it. */
  fileId?: string;
}

interface Letters {
  types: Named[];
  requests: LetterRequest[];
}

export const lettersOf = keptBy(
  (): Letters => ({
    types: [
      { id: '1', name: 'Employment letter' },
      { id: '2', name: 'Experience letter' },
      { id: '3', name: 'Letter for the embassy' },
    ],
    requests: [],
  }),
);

/**
 * What may be asked for and is stored with the request; the wording of the letter doesn't depend
 * on it.
 */
const languages = ['en', 'ar', 'ur', 'bn', 'hi'];

interface Wish {
  typeId?: string | null;
  destination?: string | null;
  language?: string | null;
}

export function requestLetter(
  company: Company,
  person: Person,
  { typeId, destination, language }: Wish,
): LetterRequest {
  // The checks run one after another and stop at the first that fails, so an answer names one
  // field at a time. Nothing is stored until the three have passed.
  const { types, requests } = lettersOf(company);
  const type = types.find(({ id }) => id === typeId);
  if (!type) throw invalid({ 'input.letter_type_id': ['The selected letter type is invalid.'] });
  // An empty string is refused as well as null.
  if (!destination) throw invalid({ 'input.destination': ['The destination field is required.'] });
  if (!language || !languages.includes(language)) {
    throw invalid({ 'input.language': ['The selected language is invalid.'] });
  }
  const request: LetterRequest = {
    id: company.nextId(),
    personId: person.id,
    typeId: type.id,
    destination,
    language,
    status: 'pending',
  };
  // Added at the end, so the list stays in the order of asking; the list of a person's own letters
  // relies on this.
  requests.push(request);
  return request;
}

/**
 * A plain day is read as midnight UTC, so it must be written in UTC too; in a time zone to the
 * west the letter would show the day before.
 */
const inWords = (day: string) =>
  new Intl.DateTimeFormat('en-GB', { dateStyle: 'long', timeZone: 'UTC' }).format(new Date(day));

/** Always in English: the page's font has no other letters. What it can't write is named another way. */
function linesOf(company: Company, person: Person, request: LetterRequest) {
  // The name is replaced as a whole if even one letter can't be written, so the employee number
  // still says who is meant.
  const name = isWritable(person.name) ? person.name : `Employee no. ${person.id}`;
  const position = company.positions.find(({ id }) => id === person.positionId)?.name;
  const type = lettersOf(company).types.find(({ id }) => id === request.typeId);
  return [
    company.name,
    '',
    inWords(company.today()),
    '',
    isWritable(request.destination) ? `To: ${request.destination}` : 'To whom it may concern',
    `Subject: ${type?.name}`,
    '',
    `We certify that ${name} has been working for ${company.name}`,
    `since ${inWords(person.startsAt)}${position ? `, at present as: ${position}` : ''}.`,
    '',
    'This letter was issued at the request of the employee.',
    '',
    'Human Resources',
  ];
}

/** The letter that HR has granted; written when it is first fetched. */
export function issuedLetter(company: Company, person: Person, id: string) {
  // Both the id and the person must match, so somebody else's request gets the same refusal as one
  // that doesn't exist.
  const request = lettersOf(company).requests.find(
    (known) => known.id === id && known.personId === person.id,
  );
  if (!request) throw refusal('This request no longer exists');
  // Undefined means known but not granted, which the caller can tell from the refusal above.
  if (request.status !== 'accepted') return undefined;
  // The right side runs only while there is no file id. Later fetches return the same file, so the
  // letter keeps the date, name and position of its first fetch.
  request.fileId ??= company.keepFile(
    pdfPage(linesOf(company, person, request)),
    'letter.pdf',
    'application/pdf',
  ).id;
  return request.fileId;
}
