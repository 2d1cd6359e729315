// What a browser has and Node.js lacks.
const items = new Map<string, string>();

const localStorage: Storage = {
  get length() {
    return items.size;
  },
  clear: () => items.clear(),
  getItem: (key) => items.get(key) ?? null,
  key: (index) => [...items.keys()][index] ?? null,
  removeItem: (key) => void items.delete(key),
  setItem: (key, value) => void items.set(key, String(value)),
};

/** A page that nobody looks at. */
const document = {
  activeElement: null,
  body: { append: () => {} },
  createElement: () => ({ style: {}, remove: () => {} }),
  querySelectorAll: () => [],
};

const location = new URL('http://app.test');

Object.assign(globalThis, { localStorage, location, addEventListener: () => {}, document });
