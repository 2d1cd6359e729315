import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { clockStartingAt, instantOf } from '../service/clock';
import type { Person, Position } from '../service/company';
import { type Service, startService } from '../service/start';
import { testCompany } from '../service/testCompany';
import * as people from './people';

export { breakConnection, data, delay, hold, refuse, unauthenticated } from '../service/replies';
export * from './people';
export { expect };

const pressable = ['button', 'tab', 'link', 'menuitem', 'radio', 'checkbox', 'switch', 'option'] as const;

/** Somebody with the application in hand, who finds things as people do: by what they are and how they read. */
export class Visitor {
  constructor(
    readonly page: Page,
    private readonly service: Service,
  ) {}

  async opens(path = '/') {
    await this.page.goto(this.service.url + path);
  }

  /** From the login form to the first screen. */
  async logsIn(who: Person) {
    await this.triesToLogIn(who);
    await expect(this.field('password')).toHaveCount(0);
  }

  /** Fills in the login form and presses the button, whatever comes of it. */
  async triesToLogIn(who: Pick<Person, 'email' | 'password'>) {
    if (this.page.url() === 'about:blank') await this.opens();
    await this.presses('login with your email');
    await this.types('email', who.email);
    await this.types('password', who.password);
    await this.presses('login');
  }

  async presses(name: string) {
    const control = this.control(name);
    await expect(control, `one control named "${name}"`).toHaveCount(1);
    await control.click();
  }

  /** A control by its whole name, in any letter case. */
  control(name: string): Locator {
    const whole = new RegExp(`^\\s*${name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}\\s*$`, 'i');
    return pressable
      .map((role) => this.page.getByRole(role, { name: whole }))
      .reduce((all, one) => all.or(one))
      .filter({ visible: true });
  }

  async types(label: string, text: string) {
    const field = this.field(label);
    await expect(field, `one field named "${label}"`).toHaveCount(1);
    await field.fill(text);
  }

  /** A text field by its label, else by its placeholder. */
  field(label: string): Locator {
    return this.page
      .getByLabel(label, { exact: true })
      .or(this.page.getByPlaceholder(label, { exact: true }))
      .and(this.page.locator('input, textarea'))
      .filter({ visible: true });
  }

  /** Picks an option of a drop-down field. */
  async chooses(field: string, option: string) {
    await this.page.getByRole('button', { name: new RegExp(`^${field}:`, 'i') }).click();
    await this.presses(option);
    await this.page.getByRole('dialog').last().getByRole('button', { name: 'confirm' }).click();
  }

  /** Reads an alert and answers it with "OK". */
  async isTold(title: string, text: string | RegExp = '') {
    const alert = this.page.getByRole('alertdialog', { name: title, exact: true });
    await expect(alert).toContainText(text);
    await alert.getByRole('button', { name: 'OK' }).click();
  }

  async sees(text: string | RegExp) {
    await expect(this.text(text).first()).toBeVisible();
  }

  async doesNotSee(text: string | RegExp) {
    await expect(this.text(text)).toHaveCount(0);
  }

  /** What can be read on the page; screens behind the present one don't count. */
  text(text: string | RegExp): Locator {
    return this.page.getByText(text).filter({ visible: true });
  }

  /** Walks there with the device. */
  async goesTo({ lat, lng }: Position) {
    await this.page.context().setGeolocation({ latitude: lat, longitude: lng, accuracy: 10 });
  }

  async goesBack() {
    await this.page.goBack();
  }

  async reloads() {
    await this.page.reload();
  }
}

interface Options {
  /** The wall-clock time at which the scenario begins, on the device and at the service. */
  now: string;
  /** Whether translation files are served; without them texts show under their keys. */
  isTranslated: boolean;
}

interface Fixtures {
  service: Service;
  person: Visitor;
}

/** Every scenario has a service and a company of its own. */
export const test = base.extend<Options & Fixtures>({
  now: ['2024-03-20 08:05:00', { option: true }],
  isTranslated: [false, { option: true }],

  service: async ({ now, isTranslated, timezoneId }, use) => {
    const company = testCompany(Object.values(people));
    company.timeZone = timezoneId;
    const service = await startService({
      company,
      locales: isTranslated ? 'locales' : null,
      dist: process.env.DIST ?? 'dist',
      now: clockStartingAt(now, timezoneId),
    });
    await use(service);
    await service.close();
    expect(service.leftReplies, 'replies that nobody asked for').toEqual([]);
  },

  // Asked for first, the service is closed last: a page must not lose it while its scenario ends.
  context: async ({ service: _, context }, use) => {
    await use(context);
  },

  person: async ({ page, service, now, timezoneId }, use) => {
    await page.clock.install({ time: instantOf(now, timezoneId) });
    await use(new Visitor(page, service));
  },
});
