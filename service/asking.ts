import type { ResultOf, VariablesOf } from 'gql.tada';
import { type DocumentNode, print } from 'graphql';
import type { Person } from './company';
import type { Service } from './start';

interface WireError {
  message: string;
  path?: string[];
  extensions: { category?: string; reason?: string; [more: string]: unknown };
}

/** A text is not typed, while a document of the application is. */
type Variables<Document> = Document extends DocumentNode ? VariablesOf<Document> : Record<string, unknown>;
type Data<Document> = Document extends DocumentNode ? ResultOf<Document> : Record<string, unknown>;

interface WireAnswer<Answered> {
  data?: Answered;
  errors?: WireError[];
}

/** For tests: sends documents as somebody who is signed in, or as nobody. */
export function askAs(service: Service, person?: Person) {
  const session = person && service.company.signIn(person, `device of ${person.id}`);
  return async function ask<Document extends DocumentNode | string>(
    document: Document,
    variables?: Variables<Document>,
  ): Promise<WireAnswer<Data<Document>>> {
    const query = typeof document === 'string' ? document : print(document);
    const response = await fetch(`${service.url}/graphql`, {
      method: 'POST',
      headers: { 'content-type': 'application/json', authorization: `Bearer ${session?.token ?? null}` },
      body: JSON.stringify({ query, variables }),
    });
    if (response.status !== 200) throw new Error(`The service answered ${response.status}`);
    return response.json();
  };
}
