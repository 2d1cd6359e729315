import { type sampleCompany, samplePassword } from './sampleCompany';

/** Tells where the application is and whom to log in as. */
export function greet(url: string, { accounts }: ReturnType<typeof sampleCompany>) {
  const rows = accounts.map(({ person, tries }) => `  ${person.email.padEnd(24)}${tries}`);
  console.log(`
Tolvane HR is ready: ${url}

Log in with your e-mail, password "${samplePassword}":

${rows.join('\n')}

Stop with Ctrl+C.`);
}
