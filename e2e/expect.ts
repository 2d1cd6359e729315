/*
 * Lets tests write the same expectations for a browser's locators and for things found on a phone.
 * A proxy around Playwright's expect looks at the subject of each call: a PhoneFound gets
 * ExpectationsOnPhone, and anything else goes on to Playwright unchanged.
 */
import { type Locator, expect as plain } from '@playwright/test';
import type { Found, Words } from './device';
import { ExpectationsOnPhone } from './phone/ExpectationsOnPhone';
import { PhoneFound } from './phone/PhoneFound';

interface Waiting {
  timeout?: number;
}

/** What can be expected of things in view, in browsers and on phones alike. It is waited for. */
export interface Expectations {
  toBeDisabled(options?: Waiting): Promise<void>;
  toBeEditable(options?: Waiting): Promise<void>;
  toBeEnabled(options?: Waiting): Promise<void>;
  /** Ready to be typed into. */
  toBeFocused(options?: Waiting): Promise<void>;
  toBeHidden(options?: Waiting): Promise<void>;
  toBeInViewport(options?: Waiting & { ratio?: number }): Promise<void>;
  toBeVisible(options?: Waiting): Promise<void>;
  toContainText(text: Words, options?: Waiting): Promise<void>;
  toHaveAccessibleName(name: Words, options?: Waiting): Promise<void>;
  toHaveAttribute(name: string, value: string, options?: Waiting): Promise<void>;
  toHaveCount(count: number, options?: Waiting): Promise<void>;
  toHaveText(text: Words | readonly Words[], options?: Waiting): Promise<void>;
  toHaveValue(value: Words, options?: Waiting): Promise<void>;
}

export interface OfFound extends Expectations {
  not: Expectations;
}

/**
 * A Locator meets the first signature and keeps all of Playwright's matchers, while a Found is
 * limited to the shared ones.
 */
interface Expect {
  (subject: Locator, message?: string): ReturnType<typeof plain<Locator>>;
  (subject: Found, message?: string): OfFound;
}

/**
 * Only calls are intercepted. Properties such as expect.poll are read through the proxy from
 * Playwright's own function.
 */
export const expect: Expect & typeof plain = new Proxy(plain, {
  apply(target, self, [subject, message]) {
    if (subject instanceof PhoneFound) return new ExpectationsOnPhone(subject, message);
    return Reflect.apply(target, self, [subject, message]);
  },
});
