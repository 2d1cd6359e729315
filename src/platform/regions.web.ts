/** Names countries in a language by their ISO codes in capitals; nothing for an unknown one. */
export function regionNamesIn(language: string): (code: string) => string | undefined {
  if (!Intl.DisplayNames) return () => undefined;
  const names = new Intl.DisplayNames([language], { type: 'region' });
  return (code) => names.of(code);
}
