// What the tools call that Node.js 20 doesn't have. Newer versions keep their own.
const { promises } = require('node:fs');
const { dirname, extname, join } = require('node:path');

Promise.withResolvers ??= () => {
  const ends = {};
  ends.promise = new Promise((resolve, reject) => Object.assign(ends, { resolve, reject }));
  return ends;
};

Map.groupBy ??= (items, keyOf) => {
  const groups = new Map();
  for (const item of items) {
    const key = keyOf(item);
    groups.set(key, [...(groups.get(key) ?? []), item]);
  }
  return groups;
};

Object.groupBy ??= (items, keyOf) => Object.fromEntries(Map.groupBy(items, keyOf));

Array.fromAsync ??= async (items) => {
  const all = [];
  for await (const item of items) all.push(item);
  return all;
};

/** Only what ends alike in one folder, as "ios/*.xcodeproj": Expo asks for nothing else here. */
promises.glob ??= async function* (pattern, { cwd }) {
  const folder = dirname(pattern);
  for (const name of await promises.readdir(join(cwd, folder)).catch(() => []))
    if (extname(name) === extname(pattern)) yield join(folder, name);
};
