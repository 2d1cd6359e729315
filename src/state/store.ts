/*
 * Builds the Redux store on import and starts it up in order: the store with its middleware, the
 * session link, the root saga, and last the reading of the stored state. Sagas added later run in
 * the same saga middleware.
 */
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { type Persistor, persistReducer, persistStore } from 'redux-persist';
import createSagaMiddleware, { type Task } from 'redux-saga';
import { restAuthMiddleware } from '@/api/rest';
import { forgetEntriesOfOthers } from '@/foundation/pageEntries';
import { connectSession } from '@/foundation/session';
import { accountEffects } from './accountEffects';
import { isStoredStateRead, persistence } from './persistence';
import { rootReducer } from './rootReducer';
import { rootSaga } from './workers';

const workers = createSagaMiddleware();

/**
 * `persistor` is handed over as a function because it is declared further down: read directly
 * here, it would throw.
 */
export const Store = createStore(
  persistReducer(persistence, rootReducer),
  applyMiddleware(
    workers,
    restAuthMiddleware,
    accountEffects(() => persistor),
  ),
);

connectSession(Store);
workers.run(rootSaga);

let signedInWorkers: Task | undefined;

/** Has the workers of the signed-in application listen too, once, however often a change of their code brings them anew. */
export function runSignedInWorkers(listen: () => Generator) {
  // Without this the earlier generator would run on beside the new one.
  signedInWorkers?.cancel();
  signedInWorkers = workers.run(listen);
}

export const persistor: Persistor = persistStore(Store, null, () => {
  console.log('Rehydration complete');
  if (isStoredStateRead()) forgetEntriesOfOthers();
});

export type RootState = ReturnType<typeof Store.getState>;
