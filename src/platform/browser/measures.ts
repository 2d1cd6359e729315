/**
 * What lies behind another screen keeps its measures, as on phones. Browsers tell that it is 0 high by then: a long list would drop
 * the rows that were read, and whoever came back would begin at another place.
 */
export function keepMeasures() {
  const Observer = window.ResizeObserver;
  window.ResizeObserver = class extends Observer {
    constructor(tell: ResizeObserverCallback) {
      super((entries, observer) => {
        const drawn = entries.filter(({ target }) => target.getClientRects().length > 0);
        if (drawn.length > 0) tell(drawn, observer);
      });
    }
  };
}
