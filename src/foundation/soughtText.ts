/** Letters that people write for one another. */
const alike: Record<string, string> = { ى: 'ي', ی: 'ي', ة: 'ه', ہ: 'ه', ھ: 'ه', ک: 'ك' };

/** Accents, Arabic vowels and hamzas, the line that stretches words, and blanks: some write them, others don't. */
const optional = /[\u0300-\u036f\u064b-\u065f\u0670\u0640\s]/g;

/** A text as it counts in a search: "احمد" finds "أحمد". */
export const soughtText = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(optional, '')
    .replace(/[ىیةہھک]/g, (letter) => alike[letter] ?? letter);
