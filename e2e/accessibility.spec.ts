import { clockStartingAt } from '../service/clock';
import { sampleCompany } from '../service/sample/company';
import { expectUsableByAll } from './accessibility';
import { test as base } from './fixtures';
import { places, visits } from './places';

const test = base.extend({
  company: async ({ now, timezoneId }, use) => {
    const time = { clock: clockStartingAt(now, timezoneId), timeZone: timezoneId };
    await use(sampleCompany(time).company);
  },
});

test.use({ isTranslated: true });

for (const language of ['en-US', 'ar-EG']) {
  for (const place of places) {
    // Nobody has chosen a language before the login.
    if (!place[1] && language !== 'en-US') continue;

    test(`${place[0]} can be used by all in ${language}`, async ({ person, company }) => {
      await visits({ person, company }, place, language);
      await expectUsableByAll(person);
    });
  }
}
