/** They turn the letters after them round: "gpj.exe" would read "exe.jpg". */
const directionMarks = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

function decoded(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** What a stored file is called, as it was written: the end of its address. */
export const fileNameOf = (path: string) =>
  decoded(path.slice(path.lastIndexOf('/') + 1)).replace(directionMarks, '');

export const isPdf = (path: string) => path.slice(path.lastIndexOf('.') + 1) === 'pdf';
