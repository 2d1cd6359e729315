import { setTimeout as pause } from 'node:timers/promises';
import type { Words } from '../device';
import type { Expectations, OfFound } from '../expect';
import type { PhoneFound } from './PhoneFound';
import { nameOf, plain, textsOf } from './sight';
import { fieldText, hasRoom, isDisabled, type View } from './views';

interface Waiting {
  timeout?: number;
}

const PATIENCE = 20_000;

const attributes: Record<string, (view: View) => unknown> = {
  'aria-busy': ({ props }) => props.accessibilityState?.busy,
  'aria-checked': ({ props }) => props.accessibilityState?.checked,
  'aria-expanded': ({ props }) => props.accessibilityState?.expanded,
  'aria-pressed': ({ props }) => props.accessibilityState?.selected,
  'aria-selected': ({ props }) => props.accessibilityState?.selected,
};

const reads = (wanted: Words, text: string) =>
  wanted instanceof RegExp ? wanted.test(plain(text)) : plain(wanted) === plain(text);

const contains = (wanted: Words, text: string) =>
  wanted instanceof RegExp ? wanted.test(text) : text.includes(plain(wanted));

/** Waits until what is expected of the views comes true. A crash of the application ends the waiting. */
export class ExpectationsOnPhone implements OfFound {
  constructor(
    private readonly found: PhoneFound,
    private readonly message = '',
    private readonly isNot = false,
  ) {}

  get not(): Expectations {
    return new ExpectationsOnPhone(this.found, this.message, !this.isNot);
  }

  private async until(wanted: string, test: (views: View[]) => boolean, timeout = PATIENCE) {
    const end = performance.now() + timeout;
    while (test(this.found.views()) === this.isNot) {
      if (performance.now() > end || this.found.phone.crashes.length > 0) {
        const expected = `expected${this.isNot ? ' not' : ''} ${wanted}`;
        throw new Error([this.message, expected, this.found.describe()].filter(Boolean).join('; '));
      }
      await pause(20);
    }
  }

  /** One view is meant, and this holds of it. */
  private untilOne(wanted: string, test: (view: View) => boolean, { timeout }: Waiting = {}) {
    return this.until(wanted, ([view, ...others]) => !!view && others.length === 0 && test(view), timeout);
  }

  toHaveCount(count: number, { timeout }: Waiting = {}) {
    return this.until(`${count} of them`, ({ length }) => length === count, timeout);
  }

  toBeVisible({ timeout }: Waiting = {}) {
    return this.until('to be visible', (views) => views.some(hasRoom), timeout);
  }

  toBeFocused(options?: Waiting) {
    return this.untilOne('to have the focus', (view) => this.found.phone.keyboard.writesInto(view), options);
  }

  toBeHidden({ timeout }: Waiting = {}) {
    return this.until('to be hidden', (views) => !views.some(hasRoom), timeout);
  }

  toBeEnabled(options?: Waiting) {
    return this.untilOne('to be enabled', (view) => !isDisabled(view), options);
  }

  toBeDisabled(options?: Waiting) {
    return this.untilOne('to be disabled', isDisabled, options);
  }

  toBeEditable(options?: Waiting) {
    return this.untilOne('to be editable', (view) => !isDisabled(view), options);
  }

  toBeInViewport(options?: Waiting) {
    const { screen, window } = this.found.phone;
    const isInWindow = (view: View) => {
      const { x, y, width, height } = screen.frameOf(view);
      const isInside = x + width > 0 && x < window.width && y + height > 0 && y < window.height;
      // Buttons of the system have no frame of their own.
      return view.onPress !== undefined || isInside;
    };
    return this.untilOne('to be in the window', isInWindow, options);
  }

  toHaveText(text: Words | readonly Words[], { timeout }: Waiting = {}) {
    const wanted = typeof text === 'string' || text instanceof RegExp ? [text] : text;
    const test = (views: View[]) =>
      views.length === wanted.length &&
      views.every((view, index) => reads(wanted[index] ?? '', textsOf(view)));
    return this.until(`to read ${wanted.join(' | ')}`, test, timeout);
  }

  toContainText(text: Words, options?: Waiting) {
    return this.untilOne(`to contain ${text}`, (view) => contains(text, textsOf(view)), options);
  }

  toHaveValue(value: Words, options?: Waiting) {
    return this.untilOne(`to hold ${value}`, (view) => reads(value, fieldText(view)), options);
  }

  toHaveAccessibleName(name: Words, options?: Waiting) {
    return this.untilOne(`to be called ${name}`, (view) => reads(name, nameOf(view)), options);
  }

  toHaveAttribute(name: string, value: string, options?: Waiting) {
    const read = attributes[name];
    if (!read) throw new Error(`A phone has no "${name}": ask for the fixture "page"`);
    return this.untilOne(`${name} to be ${value}`, (view) => String(read(view) ?? false) === value, options);
  }
}
