/*
 * Sends each operation document of the client to a running service over HTTP, with variables made
 * up from the schema, and collects the errors that mean a document wasn't understood or a resolver
 * crashed. Refusals by a rule and complaints about wrong input pass, since made-up values often
 * earn them. Every run has a service and sample company of its own, and all services are closed at
 * the end.
 */
import { readdirSync, readFileSync } from 'node:fs';
import {
  buildSchema,
  type DocumentNode,
  type GraphQLInputType,
  isEnumType,
  isInputObjectType,
  isInputType,
  isListType,
  isNonNullType,
  Kind,
  print,
  typeFromAST,
} from 'graphql';
import { afterAll, expect, test } from 'vitest';
import { sampleCompany } from './sample/company';
import { type Service, startService } from './start';

/**
 * Read from the working directory, so the tests have to be started at the project's root.
 */
const schema = buildSchema(readFileSync('service/schema.graphql', 'utf8'));

/**
 * A scalar that isn't listed gets null, which a required variable can't take.
 */
const scalarValues: Record<string, unknown> = {
  Boolean: false,
  Date: '2024-03-20',
  Float: 1,
  ID: '1',
  Int: 1,
  String: '1',
};

/** The least that a type takes, but one level of every input object filled in. */
function sampleValue(type: GraphQLInputType, depth = 0): unknown {
  if (isNonNullType(type)) return sampleValue(type.ofType, depth);
  // An empty list satisfies a required list too, so the types of list items are never tried.
  if (isListType(type)) return [];
  if (isEnumType(type)) return type.getValues()[0]?.name;
  if (!isInputObjectType(type)) return scalarValues[type.name] ?? null;
  // Below the first level only required fields are filled in, which also ends the recursion where
  // input types refer to each other through optional fields.
  const fields = Object.values(type.getFields()).filter((field) => depth === 0 || isNonNullType(field.type));
  return Object.fromEntries(fields.map((field) => [field.name, sampleValue(field.type, depth + 1)]));
}

function sampleVariables(document: DocumentNode, flag: boolean) {
  const operation = document.definitions.find((definition) => definition.kind === Kind.OPERATION_DEFINITION);
  const variables =
    operation?.kind === Kind.OPERATION_DEFINITION ? (operation.variableDefinitions ?? []) : [];
  return Object.fromEntries(
    variables.map(({ variable, type }) => {
      const inputType = typeFromAST(schema, type);
      const value = isInputType(inputType) ? sampleValue(inputType) : null;
      // Only a variable that is itself a Boolean follows the flag; those inside input objects stay
      // false.
      return [variable.name.value, value === false ? flag : value];
    }),
  );
}

async function allDocuments(): Promise<[string, DocumentNode][]> {
  const families = readdirSync('src/api/documents').map((file) => file.replace('.ts', ''));
  const modules = await Promise.all(families.map((family) => import(`../src/api/documents/${family}.ts`)));
  // Exported fragments are dropped, as they can't be sent alone.
  return modules
    .flatMap((family) => Object.entries<DocumentNode>(family))
    .filter(([, { definitions }]) => definitions[0]?.kind === Kind.OPERATION_DEFINITION);
}

const services: Service[] = [];

async function serviceFor(answersOtherwise: boolean) {
  const { company } = sampleCompany();
  // A refusal for a missing right counts as no fault, so it would hide whatever lies behind it.
  for (const person of company.people) person.rights = company.person('3')?.rights ?? [];
  const service = await startService({ company, answersOtherwise });
  services.push(service);
  return service;
}

afterAll(() => Promise.all(services.map((service) => service.close())));

test.each([
  ['mona', false],
  ['karim', false],
  ['mona', true],
  ['karim', true],
])(
  'every document is understood and answered without a crash for %s, otherwise too: %s',
  async (name, answersOtherwise) => {
    const service = await serviceFor(answersOtherwise);
    const person = service.people.find(({ email }) => email.startsWith(name));
    const documents = await allDocuments();
    const faults: string[] = [];
    for (const [constant, document] of documents) {
      for (const flag of [false, true]) {
        // A logout is among them: each document finds the person signed in.
        const { token } = service.company.signIn(person ?? expect.fail(), 'device');
        const response = await fetch(`${service.url}/graphql`, {
          method: 'POST',
          headers: { 'content-type': 'application/json', authorization: `Bearer ${token}` },
          body: JSON.stringify({ query: print(document), variables: sampleVariables(document, flag) }),
        });
        const {
          errors = [],
        }: { errors?: { message: string; extensions: { category: string; reason?: string } }[] } =
          await response.json();
        for (const { message, extensions } of errors) {
          // A crash reaches the client as "internal" without a reason; an error with a reason was
          // thrown on purpose.
          const isFault =
            extensions.category === 'graphql' || (extensions.category === 'internal' && !extensions.reason);
          if (isFault) faults.push(`${constant}: ${message}`);
        }
      }
    }
    // Without this, an empty list of documents would pass with nothing tried.
    expect(documents.length).toBeGreaterThan(150);
    expect(faults).toEqual([]);
  },
);
