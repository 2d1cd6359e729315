import { test as base } from '@playwright/test';
import { clockStartingAt, instantOf } from '../service/clock';
import type { Company } from '../service/company';
import { type Service, startService } from '../service/start';
import { testCompany } from '../service/testCompany';
import { BrowserDevice } from './browser/BrowserDevice';
import type { Device } from './device';
import { expect } from './expect';
import * as people from './people';
import { PhoneDevice } from './phone/PhoneDevice';
import type { Phone } from './phone/phone';
import { phoneFor } from './phone/phoneFor';
import { Visitor } from './visitor';

export {
  blockAccount,
  breakConnection,
  data,
  delay,
  doneSilently,
  fallSilent,
  hold,
  refuse,
  send,
  unauthenticated,
} from '../service/replies';
export type { Found } from './device';
export { expect } from './expect';
export * from './people';
export { Visitor } from './visitor';

export interface Options {
  /** The wall-clock time at which the scenario begins, on the device and at the service. */
  now: string;
  /** Whether translation files are served; without them texts show under their keys. */
  isTranslated: boolean;
  /**
   * Whether the service answers in another way that the contract allows as well. It does so in scenarios tagged `@otherwise`,
   * and with `SERVICE=otherwise` in all.
   */
  answersOtherwise: boolean;
}

/** Where a scenario plays. */
export interface Places {
  place: 'browser' | 'android' | 'ios';
}

interface Fixtures {
  /** Who works where when the scenario begins. */
  company: Company;
  service: Service;
  device: Device;
  phone: Phone;
  person: Visitor;
}

/** Where the services of this process's browser stand, one after the other: it has read the application's scripts there before. */
let port: number | undefined;

/** Every scenario has a service and a company of its own. */
export const test = base.extend<Options & Fixtures, Places>({
  now: ['2024-03-20 08:05:00', { option: true }],
  isTranslated: [false, { option: true }],
  answersOtherwise: [process.env.SERVICE === 'otherwise', { option: true }],
  place: ['browser', { option: true, scope: 'worker' }],

  company: async ({ timezoneId }, use) => {
    const company = testCompany(Object.values(people));
    company.timeZone = timezoneId;
    await use(company);
  },

  service: async ({ company, now, isTranslated, answersOtherwise, timezoneId, place }, use, scenario) => {
    const options = {
      company,
      locales: isTranslated ? 'locales' : null,
      dist: process.env.DIST,
      now: clockStartingAt(now, timezoneId),
      keepsRequests: true,
      answersOtherwise: answersOtherwise || scenario.tags.includes('@otherwise'),
    };
    // Another program may have taken the place meanwhile.
    const service = await startService({ ...options, port }).catch(() => startService(options));
    if (place === 'browser') port = service.port;
    await use(service);
    await service.close();
    if (scenario.status === 'skipped') return;
    expect(service.leftReplies, 'replies that nobody asked for').toEqual([]);
  },

  // Asked for first, the service is closed last: the application must not lose it while its scenario ends.
  device: async ({ place, service, context, permissions, geolocation, now, timezoneId }, use) => {
    const startAt = instantOf(now, timezoneId);
    if (place === 'browser') {
      // The scenario before had the same browser.
      await context.setOffline(false);
      await context.clearPermissions();
      await context.grantPermissions(permissions ?? []);
      await context.setGeolocation(geolocation ?? null);
      const page = context.pages()[0] ?? (await context.newPage());
      await page.clock.install({ time: startAt });
      const browser = new BrowserDevice(page, service.url);
      await use(browser);
      await browser.close();
      return;
    }
    const platform = place === 'ios' ? 'ios' : 'android';
    const device = new PhoneDevice(phoneFor(service, platform, startAt));
    await use(device);
    device.phone.close();
    expect(device.faults(), 'what must not happen on a phone').toEqual([]);
  },

  person: async ({ device, service }, use) => {
    await use(new Visitor(device, service));
  },

  /** The browser's own page: a scenario that asks for it plays in browsers only. */
  page: async ({ device }, use, { skip }) => {
    if (device instanceof BrowserDevice) await use(device.page);
    else skip(true, 'needs a browser');
  },

  /** The phone itself: a scenario that asks for it plays on phones only. */
  phone: async ({ device }, use, { skip }) => {
    if (device instanceof PhoneDevice) await use(device.phone);
    else skip(true, 'needs a phone');
  },
});
