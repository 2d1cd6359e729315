// The only thing newer than ES2022 that every browser named in the README has.

interface ReadonlyArray<T> {
  findLast<Found extends T>(isWanted: (item: T, index: number) => item is Found): Found | undefined;
  findLast(isWanted: (item: T, index: number) => unknown): T | undefined;
}

interface Array<T> {
  findLast<Found extends T>(isWanted: (item: T, index: number) => item is Found): Found | undefined;
  findLast(isWanted: (item: T, index: number) => unknown): T | undefined;
}
