/** Somebody waits for an answer that a dialog gives; null when the user gives up, a failed promise when there can be none. */
export interface Waiting<Answer> {
  answer(answer: Answer | null | Promise<Answer>): void;
}

/** Where a capability of the device meets the dialog that serves it. There is one dialog: a newer request takes it over. */
export function waitingRoom<Details extends object, Answer>() {
  let waiting: (Details & Waiting<Answer>) | null = null;
  const listeners = new Set<() => void>();

  function setWaiting(request: typeof waiting) {
    waiting = request;
    for (const listener of listeners) listener();
  }

  return {
    request(details: Details): Promise<Answer | null> {
      waiting?.answer(null);
      return new Promise((resolve) => {
        const request = {
          ...details,
          answer(answer: Answer | null | Promise<Answer>) {
            if (waiting === request) setWaiting(null);
            resolve(answer);
          },
        };
        setWaiting(request);
      });
    },

    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },

    current: () => waiting,
  };
}
