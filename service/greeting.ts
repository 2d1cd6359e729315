import { networkInterfaces } from 'node:os';
import { type sampleCompany, samplePassword } from './sample/company';

/** By which others in the network may reach this machine. */
const addressesInNetwork = () =>
  Object.values(networkInterfaces())
    .flatMap((addresses = []) => addresses)
    .flatMap(({ family, internal, address }) => (family === 'IPv4' && !internal ? [address] : []));

/** Tells where the application is and whom to log in as. */
export function greet(url: string, { accounts }: ReturnType<typeof sampleCompany>) {
  const rows = accounts.map(({ person, tries }) => `  ${person.email.padEnd(24)}${tries}`);
  const others = addressesInNetwork().map((address) => url.replace('localhost', address));
  const inNetwork = others.length
    ? `\nIn your network: ${others.join(', ')} (browsers give position and camera to localhost or https alone)`
    : '';
  console.log(`
Tolvane HR is ready: ${url}${inNetwork}

Log in with your e-mail, password "${samplePassword}" (everybody in your network can, so that phones reach it too):

${rows.join('\n')}

The kiosk ("Smart roster" of desk@tolvane.test) knows people by their profile pictures. To try it with your own face, log in
as mona@tolvane.test and take your profile picture with the same camera; or hold one of service/faces before it, on a phone.

Stop with Ctrl+C.`);
}
