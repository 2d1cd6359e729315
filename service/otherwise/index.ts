import {
  defaultFieldResolver,
  type GraphQLField,
  GraphQLObjectType,
  type GraphQLResolveInfo,
  GraphQLScalarType,
  type GraphQLSchema,
  isObjectType,
} from 'graphql';
import type { Context } from '../context';
import { refusal } from '../errors';
import { forms } from './forms';
import { type Args, asksForTooMany, refused } from './refused';
import { told } from './told';

// Nobody here has seen the hosted service, and this one is our own: a client can come to rely on what only this one does. So it
// can also answer in another way that the contract allows, and refuse whatever the contract doesn't promise.

type Resolver = (args: Args, context: Context, info: GraphQLResolveInfo) => unknown;

/** Answers a field, named with its type, in the other way. */
export function otherwise(name: string, resolve: Resolver, owner?: unknown): Resolver {
  const isRefused = refused[name];
  const tell = told[name];
  return (args, context, info) => {
    if (asksForTooMany(args, context, info) || isRefused?.(args, context, info)) {
      throw refusal('This can not be asked for');
    }
    const ask = (others: object = args) => resolve(others, context, info);
    return tell ? tell(ask, args, context, owner) : ask();
  };
}

/** JSON has no types: a value goes out as it was made. */
const asMade = new GraphQLScalarType({ name: 'AsMade' });

function tellOtherwise(owner: string, field: GraphQLField<unknown, Context>) {
  const name = `${owner}.${field.name}`;
  const form = Object.values(forms).find(({ isOf }) => isOf(owner, field));
  if (!form && !refused[name] && !told[name]) return;
  field.resolve = (source, args, context, info) => {
    const resolve: Resolver = (asked) => defaultFieldResolver(source, asked, context, info);
    const value = otherwise(name, resolve, source)(args, context, info);
    return form && value !== null && value !== undefined ? form.tell(value, info) : value;
  };
  if (form) field.type = asMade;
}

/** Changes how a schema tells what lies below its root fields. */
export function answerOtherwise(schema: GraphQLSchema) {
  const roots = [schema.getQueryType(), schema.getMutationType()];
  for (const type of Object.values(schema.getTypeMap())) {
    if (!isObjectType(type) || type.name.startsWith('__') || roots.includes(type)) continue;
    for (const field of Object.values(type.getFields())) tellOtherwise(type.name, field);
  }
  // What a saved announcement is called is never asked about: it has an id.
  const { store_announcement, change_announcement } = schema.getMutationType()?.getFields() ?? {};
  for (const field of [store_announcement, change_announcement]) {
    if (isObjectType(field?.type))
      field.type = new GraphQLObjectType({ ...field.type.toConfig(), name: 'CompanyAnnouncement' });
  }
}
