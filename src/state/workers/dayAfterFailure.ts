import { put } from 'typed-redux-saga';
import type { StoreAction } from '../actions';
import { fetchCheckInsOutAction } from '../actions/checkIns';
import { Abandoned } from './outdated';

/**
 * Has today's check-ins fetched again where a worker fails, before its button is free: the service may know more than this
 * device, which perhaps missed the answer to an earlier attempt. The user hears of the first failure only.
 */
export const withDayAfterFailure = <Action extends StoreAction>(worker: (action: Action) => Generator) =>
  function* run(action: Action) {
    try {
      yield* worker(action);
    } catch (error) {
      if (!(error instanceof Abandoned)) yield* put(fetchCheckInsOutAction({ isQuiet: true }));
      throw error;
    }
  };
