import { vi } from 'vitest';
import type { Person } from '../../service/company';
import type { Service } from '../../service/start';
import { loginAction } from './actions';

// The first start loads the whole state, which takes its time on a busy machine.
vi.setConfig({ testTimeout: 30_000 });

/** Waits until something is so. */
export const until = <Result>(found: () => Result) => vi.waitUntil(found, 10_000);

export const STORED = 'persist:attendance_root';

/** The application's state as a device starts it, with whatever the last run stored. For tests. */
export async function startStore(service: Service) {
  const restart = vi.fn();
  Object.assign(globalThis, {
    location: { origin: service.url, reload: restart },
    navigator: { userAgent: 'Test' },
  });
  vi.resetModules();
  const { Store, persistor } = await import('./store');
  const { currentAlert, dismissAlert } = await import('../platform/alert');
  const { isLayoutRightToLeft } = await import('../platform/direction');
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

    /** Ends this run, as leaving the application does once everything is stored. */
    async stop() {
      await persistor.flush();
      persistor.pause();
    },
  };
}
