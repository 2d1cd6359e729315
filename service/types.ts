/*
 * Derives the types of resolvers from the schema, so that the compiler notices when the two part.
 * What goes out runs from Answer through the type of each field and back to Answer for nested
 * records; what comes in runs through Input in the same circular way. Outgoing fields may be null
 * or left out, while incoming ones follow the non-null marks of the schema. Queries and Mutations
 * apply this to the two root types.
 */
import type { introspection } from '@/api/schema';
import type { Context } from './context';

/** The types of `schema.graphql`, as resolvers answer and receive them. */
type Types = introspection['types'];

interface Scalars {
  ID: string;
  String: string;
  Int: number;
  Float: number;
  Boolean: boolean;
  Date: string;
  JSON: unknown;
  Upload: File;
  Decimal: number | string;
}

type Maybe<Value> = Value | null | undefined;

/**
 * Scalars are looked up first, then enums, which give their values; any other name of the schema
 * is taken for a record.
 */
type Value<Name> = Name extends keyof Scalars
  ? Scalars[Name]
  : Name extends keyof Types
    ? Types[Name] extends { enumValues: infer Values }
      ? Values
      : Answer<Name>
    : never;

type Output<Reference> = Reference extends { kind: 'LIST'; ofType: infer Item }
  ? readonly Maybe<Output<Item>>[]
  : Reference extends { name: infer Name }
    ? Value<Name>
    : never;

type FieldOf<Field> = Field extends { type: infer Type } ? Maybe<Output<Type>> : never;

/** A member may also be a function, called only when a document asks for it. */
type Lazy<Field> = FieldOf<Field> | ((args: never, context: Context) => FieldOf<Field>);

type Members<Name extends keyof Types> = Types[Name] extends { possibleTypes: infer Names }
  ? Names & keyof Types
  : never;

/** A record of an output type, as a resolver answers it. */
export type Answer<Name extends keyof Types> = Types[Name] extends { kind: 'UNION' | 'INTERFACE' }
  ? { [Member in Members<Name>]: { __typename: Member } & Answer<Member> }[Members<Name>]
  : Types[Name] extends { fields: infer Fields }
    ? { __typename?: Name } & { [Field in keyof Fields]?: Lazy<Fields[Field]> }
    : never;

/**
 * Null is allowed until a NON_NULL around it takes it away: `[ID!]!` becomes `string[]`, and
 * `[ID]` a list that may be missing and may hold nulls.
 */
type Received<Reference> = Reference extends { kind: 'NON_NULL'; ofType: infer Inner }
  ? NonNullable<Received<Inner>>
  : Reference extends { kind: 'LIST'; ofType: infer Item }
    ? Maybe<Received<Item>[]>
    : Reference extends { name: infer Name }
      ? Maybe<ReceivedValue<Name>>
      : never;

/**
 * The three names at the top are settled before the schema is asked about their kind.
 */
type ReceivedValue<Name> = Name extends 'IdInput'
  ? string
  : Name extends 'NumbersInput'
    ? Maybe<number>[]
    : Name extends 'IdsInput'
      ? Maybe<string>[]
      : Name extends keyof Types
        ? Types[Name] extends { kind: 'INPUT_OBJECT' }
          ? Input<Name>
          : Value<Name>
        : never;

type InputFields<Name extends keyof Types> = Types[Name] extends { inputFields: infer Fields }
  ? Fields extends readonly { name: string; type: unknown }[]
    ? Fields[number]
    : never
  : never;

/** An input object as a resolver receives it. */
export type Input<Name extends keyof Types> = {
  [Field in InputFields<Name> as Field['name']]?: Received<Field['type']>;
};

/**
 * With `never` as its arguments, a resolver may declare whichever arguments it needs and still
 * fit.
 */
type Root<Fields> = {
  [Field in keyof Fields]?: (
    args: never,
    context: Context,
  ) => FieldOf<Fields[Field]> | Promise<FieldOf<Fields[Field]>>;
};

export type Queries = Root<Types['Query']['fields']>;
export type Mutations = Root<Types['Mutation']['fields']>;
