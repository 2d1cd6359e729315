import { useChange } from '@/components/answers/useChange';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';

/** What a button looks up at the service and then shows, if the screen is still in view by then. */
export function useLookUp<Answer>(
  ask: () => Promise<Answer>,
  show: (answer: Answer) => void,
  title = 'Error',
) {
  const asking = useChange<{ answer?: Answer }>(
    async (found) => {
      found.answer = await ask();
    },
    { title, tellsItself: true },
  );

  async function lookUp() {
    const found: { answer?: Answer } = {};
    if ((await asking.run(found)) && found.answer !== undefined) show(found.answer);
  }

  return { lookUp, isLooking: asking.running };
}

/** Shows a correction that waits for a decision. Where somebody has decided meanwhile, it says so and fetches the days again. */
export const pendingOr =
  <Request>(fetchAgain: () => unknown, show: (request: Request) => void) =>
  (request: Request | null) => {
    if (request) return show(request);
    showAlert(localizeFns('This request is no longer pending'));
    fetchAgain();
  };
