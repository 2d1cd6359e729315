import { type sampleCompany, samplePassword } from './sampleCompany';

/** Tells where the application is and whom to log in as. */
export function greet(url: string, { accounts }: ReturnType<typeof sampleCompany>) {
  const rows = accounts.map(({ person, tries }) => `  ${person.email.padEnd(24)}${tries}`);
  console.log(`
Tolvane HR is ready: ${url}

Log in with your e-mail, password "${samplePassword}":

${rows.join('\n')}

The kiosk ("Smart roster" of desk@tolvane.test) knows people by their profile pictures. Open one of service/faces on a phone
and hold it before the camera, or give Mona a picture of your own face with the same camera first.

Stop with Ctrl+C.`);
}
