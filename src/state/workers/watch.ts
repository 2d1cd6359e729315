import type { Task } from 'redux-saga';
import { all, call, cancel, put, spawn, take } from 'typed-redux-saga';
import { reasonOf } from '@/api/errors';
import type { ActionOf, ActionType, StoreAction } from '../actions';
import { Abandoned } from './outdated';

type Run<Type extends ActionType> = (action: ActionOf<Type>) => Generator;

/*
 * Every run is detached from its watcher: whatever goes wrong in it, the watcher and all others live on.
 */

/** Runs for each action of the type; runs overlap. */
export const onEvery = <Type extends ActionType>(type: Type, run: Run<Type>) =>
  function* watcher() {
    for (;;) yield* spawn(run, yield* take<ActionOf<Type>>(type));
  };

/** Runs for the newest action of the type only: a run still under way is dropped. */
export const onLatest = <Type extends ActionType>(type: Type, run: Run<Type>) =>
  function* watcher() {
    let running: Task | undefined;
    for (;;) {
      const action = yield* take<ActionOf<Type>>(type);
      if (running) yield* cancel(running);
      running = yield* spawn(run, action);
    }
  };

/** Starts watchers, which then listen for as long as they are let. */
export const listenWith = (watchers: readonly (() => Generator)[]) =>
  function* listen() {
    yield* all(watchers.map((watcher) => call(watcher)));
  };

/**
 * Ends every failure of a worker with the action that clears its busy flag, and with a word to the user. A run that was
 * overtaken ends in silence: what is busy now belongs to another one.
 */
export const guard = <Action extends { type: string }>(
  worker: (action: Action) => Generator,
  failed?: (error: unknown) => StoreAction,
  report?: (error: unknown, action: Action) => void,
) =>
  function* run(action: Action) {
    try {
      yield* worker(action);
    } catch (error) {
      if (error instanceof Abandoned) return;
      if (failed) yield* put(failed(error));
      // Never the action or the error itself: they may carry a password or a token.
      console.log(`${action.type}:`, reasonOf(error));
      report?.(error, action);
    }
  };
