import { beforeEach, expect, test, vi } from 'vitest';

const { getCurrentRoute, trackEvent } = vi.hoisted(() => ({ getCurrentRoute: vi.fn(), trackEvent: vi.fn() }));
vi.mock('@/components/navigate', () => ({ navigation: { getCurrentRoute } }));
vi.mock('@/platform/analytics', () => ({ trackEvent }));

/** The screens that are reported while these are shown one after the other. */
async function reportedOf(names: string[]) {
  const { reportRoute } = await import('./routeEvents');
  for (const name of names) {
    getCurrentRoute.mockReturnValue({ name });
    await reportRoute();
  }
  return trackEvent.mock.calls.map(([event, { screen_name }]) => `${event} ${screen_name}`);
}

beforeEach(() => {
  vi.resetModules();
  trackEvent.mockReset();
});

test('the first screen is not reported, nor the same name twice in a row', async () => {
  const shown = ['MainStack', 'schedule', 'schedule', 'EmpProfile', 'EmpProfile', 'schedule'];
  expect(await reportedOf(shown)).toEqual(['route EmpProfile', 'route schedule']);
});

test('what could not be reported is not remembered', async () => {
  trackEvent.mockRejectedValueOnce(new Error('no connection'));
  expect(await reportedOf(['schedule', 'Break', 'Break', 'Break'])).toEqual(['route Break', 'route Break']);
});
