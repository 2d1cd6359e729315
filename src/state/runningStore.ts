import { test as base, vi } from 'vitest';
import { makePerson, type Person } from '../../service/company';
import { type Service, startService } from '../../service/start';
import { testCompany } from '../../service/testCompany';
import { loginAction } from './actions';

// The first start loads the whole state, which takes its time on a busy machine.
vi.setConfig({ testTimeout: 60_000 });

/** Waits until something is so. */
export const until = <Result>(found: () => Result) => vi.waitUntil(found, 10_000);

export const STORED = 'persist:attendance_root';

/** The application's state as a device starts it, with whatever the last run stored. For tests. */
export async function startStore(service: Service) {
  const restart = vi.fn();
  vi.stubGlobal('location', { origin: service.url, search: '', reload: restart });
  vi.stubGlobal('navigator', { userAgent: 'Test', onLine: true });
  vi.resetModules();
  const { Store, persistor } = await import('./store');
  await import('./signedIn');
  const { currentAlert, dismissAlert } = await import('@/platform/alert');
  const { isLayoutRightToLeft } = await import('@/platform/direction');
  await until(() => persistor.getState().bootstrapped);

  return {
    restart,
    isLayoutRightToLeft,
    persistor,
    dispatch: Store.dispatch,
    auth: () => Store.getState().auth,
    user: () => Store.getState().user,
    accounts: () => Store.getState().LoginUserList.usersList,
    onChange: Store.subscribe,

    async logIn({ email, password }: Person) {
      Store.dispatch(loginAction({ email, password }, 'push token', 'device'));
      await until(() => Store.getState().user.isLoading === false);
    },

    /** The next alert, as "title / text"; pressing one of its buttons answers it. */
    async alert(press?: string) {
      const alert = await until(currentAlert);
      dismissAlert();
      alert.buttons.find(({ text }) => text === press)?.onPress?.();
      return `${alert.title} / ${alert.text}`;
    },

    isTold: () => currentAlert() !== null,

    /** Ends this run, as leaving the application does once everything is stored. */
    async stop() {
      await persistor.flush();
      persistor.pause();
    },
  };
}

export const mona = makePerson({
  id: '7',
  name: 'Mona',
  token: 'tA',
  password: 'open sesame',
  rights: ['VIEW_ATTENDANCE_HISTORY'],
});
export const karim = makePerson({ id: '8', name: 'Karim', token: 'tB', locale: 'ar-EG' });
export const accountOfKarim = { access_token: 'tB', user: { id: '8', name: 'Karim', locale: 'ar-EG' } };

export type RunningStore = Awaited<ReturnType<typeof startStore>>;

/** A scenario of the running state: the service knows Mona and Karim, and `store` is the application with Mona signed in. */
export const test = base
  .extend('service', async ({ onTestFinished }) => {
    localStorage.clear();
    const service = await startService({
      company: testCompany([mona, karim]),
      locales: null,
      keepsRequests: true,
    });
    onTestFinished(() => service.close());
    return service;
  })
  .extend('logged', async ({ onTestFinished }) => {
    const logged = vi.spyOn(console, 'log').mockImplementation(() => {});
    onTestFinished(() => logged.mockRestore());
    return logged;
  })
  /** Starts the application with whatever is stored: nothing at first. */
  .extend('start', async ({ service, logged: _, onTestFinished }) => async () => {
    const store = await startStore(service);
    onTestFinished(() => store.stop());
    return store;
  })
  .extend('store', async ({ start }) => {
    const store = await start();
    await store.logIn(mona);
    return store;
  });
