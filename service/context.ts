import type { Company, Person, Session } from './company';
import { unauthenticated } from './errors';

/** Whoever sends a request, and what the resolvers may use to answer it. */
export interface Context {
  company: Company;
  /** The address the request came to, which files are named by. */
  origin: string;
  session?: Session;
  /** The signed-in person; `caller(context)` where one is required. */
  person?: Person;
  /** Accounts of the demo server and of production know nothing of each other. */
  isDemo: boolean;
}

export function caller(context: Context): Person {
  if (!context.person) throw unauthenticated();
  return context.person;
}
