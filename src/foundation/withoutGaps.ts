/** The entries of a list of the service, which may hold gaps or be missing. */
export const withoutGaps = <Entry>(list: readonly (Entry | null | undefined)[] | null | undefined) =>
  (list ?? []).filter((entry) => entry !== null && entry !== undefined);
