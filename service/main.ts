import { sampleCompany, samplePassword } from './sampleCompany';
import { type Service, startService } from './start';
import { packWell } from './static';

const wantedPort = Number(process.env.PORT ?? 4000);
const { company, accounts } = sampleCompany();

/** On the wanted port, else on the next free one. */
async function startNear(port: number): Promise<Service> {
  try {
    return await startService({ port, company });
  } catch (error) {
    const isTaken = error instanceof Error && 'code' in error && error.code === 'EADDRINUSE';
    if (!isTaken || port >= wantedPort + 50) throw error;
    return startNear(port + 1);
  }
}

async function main() {
  const { url } = await startNear(wantedPort);
  const rows = accounts.map(({ person, tries }) => `  ${person.email.padEnd(24)}${tries}`);
  console.log(`
Tolvane HR is ready: ${url}

Log in with your e-mail, password "${samplePassword}":

${rows.join('\n')}

Stop with Ctrl+C.`);
  await packWell('dist');
}

main().catch((error) => {
  console.error(error);
  process.exit(1);
});
