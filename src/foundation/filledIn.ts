/** Puts values in the places that a translated sentence keeps for them, each where its language has it. */
export const filledIn = (sentence: string, values: Record<string, string | number>) =>
  sentence.replace(/\{\{(\w+)\}\}/g, (place, name: string) => String(values[name] ?? place));
