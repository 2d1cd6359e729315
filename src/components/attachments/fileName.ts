/** They turn the letters after them round: "gpj.exe" would read "exe.jpg". */
const directionMarks = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

function decoded(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** A file's name as people read it, on one line. Quotes and line breaks travel in percent signs, and services may leave them so. */
export const readName = (name: string) =>
  name
    .replaceAll('%22', '"')
    .replace(/(%0D|%0A|\r|\n)+/g, ' ')
    .replace(directionMarks, '');

/** What a stored file is called: the end of its address. */
export const fileNameOf = (path: string) => readName(decoded(path.slice(path.lastIndexOf('/') + 1)));

export const isPdf = (path: string) => path.slice(path.lastIndexOf('.') + 1) === 'pdf';

/** Names up to this length fit anywhere. */
const SHORT = 24;

/** What must stay in sight of a long name: its last characters, not cut off within letters that are written together. */
export const endingOf = (name: string) =>
  name.length > SHORT ? (/ ?[\x21-\x7e][\x20-\x7e]{0,9}$/.exec(name)?.[0] ?? '') : '';

/** Like any text, a name goes by the first of its letters. */
export const readsRightToLeft = (name: string) => /^\P{L}*[\u0590-\u08ff]/u.test(name);
