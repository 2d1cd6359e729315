import { type FieldFunctionOptions, InMemoryCache } from '@apollo/client/cache';
import type { DocumentNode } from 'graphql';

/** The library would add type names to every document, which makes records unfit for inputs. */
class PlainCache extends InMemoryCache {
  override transformDocument(document: DocumentNode) {
    return document;
  }
}

interface Page {
  paginatorInfo?: unknown;
  data?: readonly unknown[] | null;
}

/** A next page continues the list, every other answer begins it anew. */
function mergePages(held: Page | undefined, incoming: Page | null, { args }: FieldFunctionOptions) {
  if (!incoming || !(Number(args?.page) > 1)) return incoming;
  return { ...incoming, data: [...(held?.data ?? []), ...(incoming.data ?? [])] };
}

export const graphqlCache = new PlainCache({
  typePolicies: {
    Query: {
      // One list for all searches and pages.
      fields: { roasterEmployees: { keyArgs: false, merge: mergePages } },
    },
    RoasterView: { keyFields: ['employee_id'] },
    WorkIngSignInOutDetails: {
      keyFields: ['user_id', 'applicable_type_config_id', 'applicable_type_configuration'],
    },
  },
});

/** Forgets all kept answers and fetches nothing again; requests on their way still reach who sent them. */
export const clearCache = () => graphqlCache.reset({ discardWatches: true });
