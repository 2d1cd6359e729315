type KeyOf<Kind> = Kind extends unknown ? keyof Kind : never;
type MemberOf<Kind, Key> = Kind extends unknown ? (Key extends keyof Kind ? Kind[Key] : never) : never;
type Lists<Kind> = Extract<Kind, readonly unknown[]>;
type Records<Kind> = Exclude<Extract<Kind, object>, readonly unknown[]>;

/** One record type for several answers about the same thing: it has the members of all, each of them optional. */
export type Merged<Kind> =
  | Exclude<Kind, object>
  | ([Lists<Kind>] extends [never] ? never : Merged<Lists<Kind>[number]>[])
  | ([Records<Kind>] extends [never]
      ? never
      : { [Key in KeyOf<Records<Kind>>]?: Merged<MemberOf<Records<Kind>, Key>> });
