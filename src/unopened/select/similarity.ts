/** The least number of insertions, deletions and substitutions that turn one text into the other. */
function levenshteinDistance(a: string, b: string) {
  let row = Array.from({ length: b.length + 1 }, (_, place) => place);
  for (const [index, unit] of a.split('').entries()) {
    let before = index + 1;
    const next = [before];
    for (const [place, other] of b.split('').entries()) {
      const replaced = (row[place] ?? 0) + (unit === other ? 0 : 1);
      before = Math.min(replaced, (row[place + 1] ?? 0) + 1, before + 1);
      next.push(before);
    }
    row = next;
  }
  return row[b.length] ?? 0;
}

/** How well what was typed fits a label: from 0, nothing in common, to 1, the same apart from letter case. */
export const calculateSimilarity = (query: string, label: string) =>
  1 - levenshteinDistance(query.toLowerCase(), label.toLowerCase()) / Math.max(query.length, label.length);

/** The entries whose label has something in common with what was typed, the best first. */
export const rankBySimilarity = <Entry>(
  entries: readonly Entry[],
  query: string,
  labelOf: (entry: Entry) => string,
) =>
  entries
    .map((entry) => ({ ...entry, similarity: calculateSimilarity(query, labelOf(entry)) }))
    .filter(({ similarity }) => similarity > 0)
    .sort((one, other) => other.similarity - one.similarity);
