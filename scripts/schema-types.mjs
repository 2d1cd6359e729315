// Writes the types that the documents are checked against, from the service's schema.
import { readFileSync, writeFileSync } from 'node:fs';
import { minifyIntrospection, outputIntrospectionFile } from '@gql.tada/internal';
import { buildSchema, introspectionFromSchema } from 'graphql';

const [target = new URL('../src/api/schema.d.ts', import.meta.url)] = process.argv.slice(2);
const schema = buildSchema(readFileSync(new URL('../service/schema.graphql', import.meta.url), 'utf8'));
const introspection = introspectionFromSchema(schema);

/** Inputs take a single one for a list of one. */
const lists = { Int: 'NumbersInput', ID: 'IdsInput' };

/**
 * Ids are texts in answers, while inputs take numbers too: there they get a name, and so a type, of their own, as do lists of
 * them.
 */
function nameInputs(type) {
  const list = type.kind === 'LIST' && lists[type.ofType.name];
  if (list) return { kind: 'SCALAR', name: list, ofType: null };
  if (type.ofType) return { ...type, ofType: nameInputs(type.ofType) };
  return type.name === 'ID' ? { ...type, name: 'IdInput' } : type;
}

for (const { inputFields } of introspection.__schema.types) {
  for (const field of inputFields ?? []) field.type = nameInputs(field.type);
}

const types = outputIntrospectionFile(minifyIntrospection(introspection), {
  fileType: '.d.ts',
  shouldPreprocess: true,
});
writeFileSync(target, types);
