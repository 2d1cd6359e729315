/*
 * Starts the service with a sample company, greets with its address, and then packs the browser
 * application while the service is already listening.
 */
import { browserApplication } from '../scripts/application.mjs';
import { greet } from './greeting';
import { sampleCompany } from './sample/company';
import { type Service, startService } from './start';
import { packWell } from './static';

const wantedPort = Number(process.env.PORT ?? 4000);
const sample = sampleCompany();

/** On the wanted port, else on the next free one. */
async function startNear(port: number): Promise<Service> {
  try {
    return await startService({ port, company: sample.company });
  } catch (error) {
    const isTaken = error instanceof Error && 'code' in error && error.code === 'EADDRINUSE';
    // Only a taken port is worth another try. From 4000 it goes up to 4050 and then gives up with
    // the error.
    if (!isTaken || port >= wantedPort + 50) throw error;
    return startNear(port + 1);
  }
}

async function main() {
  const { url } = await startNear(wantedPort);
  greet(url, sample);
  await packWell(browserApplication);
}

main().catch((error) => {
  console.error(error);
  process.exit(1);
});
