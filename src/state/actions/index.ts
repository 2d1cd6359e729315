/*
 * Derives one union of actions from the return types of the creators, so a new creator joins it
 * without a second declaration. The imports are type-only and vanish at run time, so naming a
 * module here doesn't load it.
 */
import type { UnsentCreators } from '../unsent/actions';
import type * as account from './account';
import type * as checkIns from './checkIns';
import type * as claims from './claims';
import type * as dialogs from './dialogs';
import type * as employee from './employee';
import type * as follow from './follow';
import type * as notifications from './notifications';
import type * as profile from './profile';
import type * as roster from './roster';
import type * as verification from './verification';

// Those of the signed-in application come from their own files, or the login would load them.
export * from './account';
export * from './dialogs';
export * from './employee';
export * from './follow';
export * from './profile';
export * from './verification';

/**
 * An exported name must be unique across these modules: the intersection would merge two creators
 * into overloads, and `ReturnType` reads only the last.
 */
type Creators = typeof account &
  typeof checkIns &
  typeof claims &
  typeof dialogs &
  typeof employee &
  typeof follow &
  typeof notifications &
  typeof profile &
  typeof roster &
  typeof verification &
  UnsentCreators;

/** Every action that the store knows. */
export type StoreAction = ReturnType<Creators[keyof Creators]>;

export type ActionType = StoreAction['type'];

/**
 * `ActionOf<'SET_MAC_ID'>` has the payload `string | null`; the literal types from `as const` make
 * this possible.
 */
export type ActionOf<Type extends ActionType> = Extract<StoreAction, { type: Type }>;
