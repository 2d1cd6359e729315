/*
 * Checks the GraphQL documents in the sources against the service schema without calling the
 * service. A pattern lifts each document out of the source text, sentText joins it with its
 * fragments, and the tests validate the results, count them and compare the field types with
 * flagNames. The paths are relative, so the run has to start at the project root.
 */
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readdirSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import {
  buildSchema,
  type FieldNode,
  getNullableType,
  NoUnusedFragmentsRule,
  parse,
  specifiedRules,
  TypeInfo,
  validate,
  visit,
  visitWithTypeInfo,
} from 'graphql';
import { expect, test } from 'vitest';
import { flagNames } from './flags';

const schema = buildSchema(readFileSync('service/schema.graphql', 'utf8'));
/**
 * A fragment constant is also validated on its own, where no operation uses it, so this rule would
 * report it.
 */
const rules = specifiedRules.filter((rule) => rule !== NoUnusedFragmentsRule);

/** A document as the source declares it: its constant, its text, the constants of its fragments. */
const declaration = /(?:const (\w+) = )?\bgraphql\(\s*`([^`]*)`(?:,\s*\[([^\]]*)\])?/g;

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file) && !/\.(test|d)\./.test(file))
  .map((file) => ({ file, code: readFileSync(join('src', file), 'utf8') }));

const declared = sources.flatMap(({ file, code }) =>
  [...code.matchAll(declaration)].map(([, name = '', text = '', fragments = '']) => ({
    file,
    name,
    text,
    fragments: fragments.match(/\w+/g) ?? [],
  })),
);

/** What is sent: the operation with the definitions of its fragments behind it. */
function sentText({ file, text, fragments }: (typeof declared)[number]): string {
  const definitions = fragments.map((name) => {
    const found = declared.filter((document) => document.name === name);
    // The same file wins when two files use one constant name. An unknown name adds nothing, and
    // the spread left without a definition then fails validation.
    const fragment = found.find((document) => document.file === file) ?? found[0];
    return fragment ? sentText(fragment) : '';
  });
  return [text, ...definitions].join('\n');
}

test('the service understands every document', () => {
  const faults = declared.flatMap((document) =>
    validate(schema, parse(sentText(document)), rules, { maxErrors: 3 }).map(
      ({ message }) => `${document.file} ${document.name}: ${message}`,
    ),
  );
  expect(faults).toEqual([]);
});

test('no document escapes the check', () => {
  // A call whose text is not a plain template literal is counted here but missed by the pattern,
  // so the two numbers differ.
  const calls = sources.flatMap(({ code }) => code.match(/\bgraphql\(/g) ?? []);
  // Without this, finding no calls at all would pass as 0 equal to 0.
  expect(calls.length).toBeGreaterThan(0);
  expect(declared.length).toBe(calls.length);
});

test('the types of the documents are those of the service', () => {
  const written = join(mkdtempSync(join(tmpdir(), 'schema-')), 'schema.d.ts');
  execFileSync('node', ['scripts/schema-types.mjs', written]);
  expect(
    readFileSync(written, 'utf8') === readFileSync('src/api/schema.d.ts', 'utf8'),
    'run node scripts/schema-types.mjs',
  ).toBe(true);
});

/** The types of everything that is asked for, by the name it has in the answers. */
function askedTypes() {
  const types = new Map<string, Set<string>>();
  const info = new TypeInfo(schema);
  const note = ({ name, alias }: FieldNode) => {
    const told = (alias ?? name).value;
    // Boolean! is noted as Boolean, while a list stays [Boolean] and so does not count as a flag.
    types.set(told, (types.get(told) ?? new Set()).add(String(getNullableType(info.getType()))));
  };
  for (const document of declared) {
    visit(parse(sentText(document)), visitWithTypeInfo(info, { Field: note }));
  }
  return types;
}

test('whatever is a flag in every answer is read as one, and nothing else', () => {
  // A name that is Boolean in one place and String in another has two types and is left out.
  const flags = [...askedTypes()].filter(([, types]) => types.size === 1 && types.has('Boolean'));
  expect([...flagNames].sort()).toEqual(flags.map(([name]) => name).sort());
});
