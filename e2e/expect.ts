import { type Locator, expect as plain } from '@playwright/test';
import type { Found } from './device';

type OfLocator = ReturnType<typeof plain<Locator>>;

type Known =
  | 'toBeDisabled'
  | 'toBeEditable'
  | 'toBeEnabled'
  | 'toBeHidden'
  | 'toBeInViewport'
  | 'toBeVisible'
  | 'toContainText'
  | 'toHaveAccessibleName'
  | 'toHaveAttribute'
  | 'toHaveCount'
  | 'toHaveText'
  | 'toHaveValue';

/** What can be expected in browsers and on phones alike; it is waited for. */
export type OfFound = Pick<OfLocator, Known> & { not: Pick<OfLocator, Known> };

interface Expect {
  (subject: Locator, message?: string): OfLocator;
  (subject: Found, message?: string): OfFound;
}

export const expect: Expect & typeof plain = plain;
