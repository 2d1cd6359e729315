import { type sampleCompany, samplePassword } from './sample/company';

/** Tells where the application is and whom to log in as. */
export function greet(url: string, { accounts }: ReturnType<typeof sampleCompany>) {
  const rows = accounts.map(({ person, tries }) => `  ${person.email.padEnd(24)}${tries}`);
  console.log(`
Tolvane HR is ready: ${url}

Log in with your e-mail, password "${samplePassword}" (everybody in your network can, so that phones reach it too):

${rows.join('\n')}

The kiosk ("Smart roster" of desk@tolvane.test) knows people by their profile pictures. To try it with your own face, log in
as mona@tolvane.test and take your profile picture with the same camera; or hold one of service/faces before it, on a phone.

Stop with Ctrl+C.`);
}
