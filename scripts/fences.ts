import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const sources = fileURLToPath(new URL('../src/', import.meta.url));

export interface Import {
  /** The file, from `src` on. */
  by: string;
  /** The module as it is written there. */
  module: string;
}

interface Found extends Import {
  /** What the module means, from `src` on. */
  target: string;
}

const importsIn = (source: string) =>
  [...source.matchAll(/\b(?:from|import|import\()\s*'([^']+)'/g)].flatMap(([, module]) => module ?? []);

/** Every import in `src` but those of the tests, which put single modules of other features in their place. */
export function readImports(): Import[] {
  const files = readdirSync(sources, { recursive: true, encoding: 'utf8' });
  return files
    .filter((file) => /\.tsx?$/.test(file) && !/\.(test|d)\.tsx?$/.test(file))
    .flatMap((by) => importsIn(readFileSync(join(sources, by), 'utf8')).map((module) => ({ by, module })));
}

/** Nothing for packages and for what lies beside `src`. */
function targetOf({ by, module }: Import) {
  if (module.startsWith('@/')) return module.slice(2);
  const target = module.startsWith('.') ? join(dirname(by), module) : '..';
  return target.startsWith('..') ? undefined : target;
}

const featureOf = (path: string) => /^screens\/([^/]+)/.exec(path)?.[1];

/** A feature, or another folder of `src`. */
const folderOf = (path: string) => featureOf(path) ?? path.split('/')[0];

const isWithin = (path: string, folder: string) => path === folder || path.startsWith(`${folder}/`);

/** The first loads what no screen sends; the others name its types, since the store has one type for all actions and one state. */
const knowUnsent = ['state/signedIn.ts', 'state/actions/index.ts', 'state/user/firstValues.ts'];

function faultOf({ by, module, target }: Found) {
  const isNear = folderOf(by) === folderOf(target);
  if (isNear && module.startsWith('@/')) return 'lies in the same folder: write its path from here';
  if (!isNear && !module.startsWith('@/')) return `lies in another folder: write "@/${target}"`;

  if (isWithin(by, 'unopened')) return undefined;
  if (isWithin(target, 'unopened')) {
    return 'is what no screen opens: move it to the feature that opens it, or to src/components';
  }
  if (isWithin(target, 'state/unsent') && !isWithin(by, 'state/unsent') && !knowUnsent.includes(by)) {
    return 'is what no screen sends: move its action, patch and worker to their families in src/state';
  }

  const feature = featureOf(target);
  if (!feature || isNear) return undefined;
  const doors = [`screens/${feature}`, ...(isWithin(by, 'navigation') ? [`screens/${feature}/screens`] : [])];
  return doors.includes(target)
    ? undefined
    : `lies inside another feature: export what is needed in src/screens/${feature}/index.ts, and import "@/screens/${feature}"`;
}

/** One import for each pair of features, where one draws on the other. */
function tiesAmong(imports: Found[]) {
  const ties = new Map<string, Found & { from: string; to: string }>();
  for (const one of imports) {
    const [from, to] = [featureOf(one.by), featureOf(one.target)];
    if (from && to && from !== to) ties.set(`${from} ${to}`, { ...one, from, to });
  }
  return [...ties.values()];
}

type Tie = ReturnType<typeof tiesAmong>[number];

/** The shortest way on from a tie to where it began, itself included. */
function circleOf(first: Tie, ties: Tie[]) {
  const ways = [[first]];
  const seen = new Set([first.to]);
  for (const way of ways) {
    const end = way.at(-1)?.to;
    if (end === first.from) return way;
    for (const next of ties) {
      if (next.from !== end || seen.has(next.to)) continue;
      seen.add(next.to);
      ways.push([...way, next]);
    }
  }
  return [];
}

function circlesAmong(imports: Found[]) {
  const ties = tiesAmong(imports);
  const circles = new Map<string, string>();
  for (const tie of ties) {
    const circle = circleOf(tie, ties);
    const features = circle.map(({ from }) => from).sort();
    const steps = circle.map(({ by, module }) => `src/${by} imports "${module}"`);
    // Each of its ties finds the same circle.
    if (circle.length > 0 && !circles.has(features.join())) circles.set(features.join(), steps.join(', '));
  }
  return [...circles.values()].map(
    (steps) => `A circle of features; move what they share to a feature of its own: ${steps}`,
  );
}

/** The imports that cross a fence between the folders of `src`, each with what to do about it. */
export function findTrespasses(imports: Import[]) {
  const found = imports.flatMap((one) => {
    const target = targetOf(one);
    return target === undefined ? [] : { ...one, target };
  });
  const single = found.flatMap((one) => {
    const fault = faultOf(one);
    return fault ? `src/${one.by}: "${one.module}" ${fault}` : [];
  });
  return [...single, ...circlesAmong(found)];
}
