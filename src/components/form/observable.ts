/** A value that components follow. */
export function observable<Value>(value: Value) {
  const listeners = new Set<() => void>();
  let present = value;
  return {
    current: () => present,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Nobody follows it yet. */
    begin(next: Value) {
      present = next;
    },
    set(next: Value) {
      present = next;
      for (const listener of listeners) listener();
    },
  };
}
