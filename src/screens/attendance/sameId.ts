type Id = string | number | null | undefined;

/** Ids come as numbers or texts; absent ones are alike. */
export const sameId = (one: Id, other: Id) => String(one ?? '') === String(other ?? '');
