/*
 * Walks through the check-in screens once for each of three locales and leaves a screenshot of
 * each stage under `/tmp/checkins`. It compares nothing: a run fails only when a step does, such
 * as a control that can't be found, and the pictures are for people to look at. People, locale and
 * check-ins are set in the service before the application opens. Controls are found by the texts
 * of the translation files, English up to the login and the locale's own after it.
 */
import { readFileSync } from 'node:fs';
import { at } from '../service/clock';
import { headOffice } from '../service/testCompany';
import { test, visitor, type Visitor } from './fixtures';

test.use({ isTranslated: true });
/**
 * The details are spread last and so win over the defaults: `{ placeId: undefined }` takes away
 * place 11.
 */
const moment = (time: string, details = {}) => ({
  at: at('2024-03-20', time), workplaceId: '1', placeId: '11', answers: [], fileIds: [], ...details });

for (const locale of ['ar-EG', 'en-US', 'bn-BD']) {
  test(locale, async ({ person, service, page }) => {
    const { company } = service;
    // Half a second lets the screen settle; the menu in Arabic becomes
    // `/tmp/checkins/ar-EG-menu.png`.
    const shot = async (name: string) => { await page.waitForTimeout(500); await page.screenshot({ path: `/tmp/checkins/${locale}-${name}.png` }); };
    for (const p of service.people) p.locale = locale;
    const who = service.people.find(({ id }) => id === visitor.id)!;
    const record = company.begin(visitor, { day: '2024-03-20', shiftId: '1', timingId: '1', status: 'Ontime', in: { at: at('2024-03-20', '08:00'), workplaceId: '1', placeId: '11' } });
    // The second begins 40 seconds after the first ends, and has no place. The third has no `out`,
    // so there is one to check out of.
    record.checkIns = [
      { id: '1', in: moment('08:10', { note: 'Free notes' }), out: moment('08:20:10'), projectId: '7' },
      { id: '2', in: moment('08:20:50', { placeId: undefined }), out: moment('08:30') },
      { id: '3', in: moment('09:35') },
    ];
    const texts = (l: string) => JSON.parse(readFileSync(`locales/${l}/translation.json`, 'utf8'));
    const en = texts('en-US');
    const own = texts(locale);
    // Takes the last visible match, since a name may stand on several controls at once.
    const b = (name: string) => page.getByRole('button', { name, exact: true }).or(page.getByRole('tab', { name, exact: true })).or(page.getByRole('menuitem', { name, exact: true })).filter({ visible: true }).last();
    await person.opens();
    await b(en['login with your email']).click();
    await person.types(en['email'], who.email);
    await person.types(en['password'], who.password);
    await b(en['login']).click();
    await page.waitForTimeout(2500);
    await b(own['menu']).click();
    await shot('menu');
    await b(own['Check-ins']).click();
    await shot('screen');
    await b(own['Check out']).click();
    await shot('out');
    await page.getByRole('dialog').getByRole('button', { name: own['close'], exact: true }).click();
    // Added while the application is open, so the same press is pictured with one more workplace.
    company.workplaces.push({ id: '8', name: 'Kiosk', address: '', position: headOffice, places: [] });
    await b(own['Check out']).click();
    await shot('intersect');
    await page.getByRole('dialog').getByRole('button', { name: own['close'], exact: true }).click();
    // About ten degrees north of the position in the Playwright configuration.
    await person.goesTo({ lat: 40, lng: 31 });
    await b(own['Check out']).click();
    await shot('nowhere');
    await page.getByRole('dialog').getByRole('button', { name: own['close'], exact: true }).click();
    await b(own['view notes']).click();
    await shot('notes');
    await page.getByRole('dialog').getByRole('button', { name: own['close'], exact: true }).click();
    await b(own['schedule']).click();
    await page.waitForTimeout(500);
    await b(own['sign out']).click();
    await shot('first');
    await page.getByRole('dialog').getByRole('button').first().click();
    await b(own['menu']).click();
    await page.waitForTimeout(500);
    await page.getByRole('button', { name: own['back'], exact: true }).click();
    await b(own['open Check-ins']).click();
    await b(own['Check In']).click();
    await shot('open');
  });
}
