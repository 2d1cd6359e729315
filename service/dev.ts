// The service beside `npm run dev`, which starts it anew after each change to it.
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { greet } from './greeting';
import { sampleCompany } from './sample/company';
import { startService } from './start';

/** Where development builds look for the service. */
const PORT = 4000;
const LOGINS = '.cache/logins.json';

const sample = sampleCompany();
const { company } = sample;

/** Whoever is logged in stays so when the service starts anew. */
function keepLogins() {
  if (existsSync(LOGINS)) company.sessions = JSON.parse(readFileSync(LOGINS, 'utf8'));
  process.on('exit', () => writeFileSync(LOGINS, JSON.stringify(company.sessions)));
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());
}

startService({ port: PORT, company }).then(
  () => {
    keepLogins();
    greet(process.argv[2] ?? '', sample);
  },
  (error) => {
    console.error(`The service can't start: ${error.message}`);
    process.exit(1);
  },
);
