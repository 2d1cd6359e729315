import { clockStartingAt } from '../service/clock';
import { sampleCompany } from '../service/sample/company';
import { obstaclesOn } from './accessibility';
import { BrowserDevice } from './browser/BrowserDevice';
import { startOver } from './browser/navigator';
import { test as base, expect } from './fixtures';
import { places, walksTo } from './places';

const test = base.extend({
  company: async ({ now, timezoneId }, use) => {
    const time = { clock: clockStartingAt(now, timezoneId), timeZone: timezoneId };
    await use(sampleCompany(time).company);
  },
});

test.use({ isTranslated: true });

const TIME_FOR_A_PLACE = 15_000;

// One start of the application for each person and language: starting it takes longer than looking at a place.
for (const who of new Set(places.map(([, visitor]) => visitor))) {
  const own = places.filter(([, visitor]) => visitor === who);

  // Nobody has chosen a language before the login.
  for (const language of who ? ['en-US', 'ar-EG'] : ['en-US']) {
    // Screen readers of phones find the same in every language.
    const tag = language === 'en-US' ? '@ios' : [];
    test(`everybody can use what ${who ?? 'a stranger'} sees in ${language}`, { tag }, async ({
      person,
      device,
      company,
    }) => {
      test.setTimeout(60_000 + own.length * TIME_FOR_A_PLACE);
      const user = company.people.find(({ name }) => name === who);
      if (user) {
        user.locale = language;
        await person.startsAs(user);
      } else {
        await person.opens();
      }

      const findings: Record<string, unknown> = {};
      for (const place of own) {
        const [name] = place;
        await test.step(name, async () => {
          try {
            await walksTo(person, place, language);
            const found = await obstaclesOn(device);
            if (found.length > 0) findings[name] = found;
            await (device instanceof BrowserDevice ? startOver(device.page) : person.reloads());
          } catch (error) {
            findings[name] = String(error);
            await person.opens();
          }
        });
      }
      expect(findings, 'serious findings of the accessibility checker, by place').toEqual({});
    });
  }
}
