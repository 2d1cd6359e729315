/** Letters that people write for one another. */
const alike: Record<string, string> = { ى: 'ي', ی: 'ي', ة: 'ه', ہ: 'ه', ھ: 'ه', ک: 'ك' };

/** Accents, Arabic vowels and hamzas, and the line that stretches words: some write them, others don't. */
const optional = /[\u0300-\u036f\u064b-\u065f\u0670\u0640]/g;

const wordsOf = (text: string) =>
  text
    .trim()
    .toLowerCase()
    .normalize('NFD')
    .replace(optional, '')
    .replace(/[ىیةہھک]/g, (letter) => alike[letter] ?? letter)
    .split(/\s+/);

/** Looks for texts as people type them: "احمد" finds "أحمد", and "عبدالعزيز" also "عبد العزيز". */
export function searchFor(typed: string) {
  const sought = wordsOf(typed);
  return (text: string) => {
    const words = wordsOf(text);
    return (
      words.join(' ').includes(sought.join(' ')) ||
      words.some((_, place) => words.slice(place).join('').startsWith(sought.join('')))
    );
  };
}
