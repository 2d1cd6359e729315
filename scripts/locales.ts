// Compares the texts in `locales/` with the keys that the application uses: npx tsx scripts/locales.ts
import { checkTranslations } from './translations';

const { faults, unused } = checkTranslations();

for (const fault of faults) console.log(fault);
for (const key of unused) console.log(key);
console.log(`${faults.length} faults, ${unused.length} keys without use`);
process.exitCode = faults.length > 0 ? 1 : 0;
