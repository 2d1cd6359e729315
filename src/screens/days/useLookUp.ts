import { useChange } from '@/components/answers/useChange';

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
    { title },
  );

  async function lookUp() {
    const found: { answer?: Answer } = {};
    if ((await asking.run(found)) && found.answer !== undefined) show(found.answer);
  }

  return { lookUp, isLooking: asking.running };
}
