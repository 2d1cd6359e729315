import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { parse } from '@babel/parser';
import { type JSXOpeningElement, type Node, traverseFast } from '@babel/types';

const sources = fileURLToPath(new URL('../src/', import.meta.url));

const translators = ['t', 'localizeFns', 'textKey'];

/** The kit's components translate what they are given under these names, and their own defaults for them. */
const translatedProperties = [
  'title',
  'label',
  'triggerLabel',
  'placeholder',
  'msg',
  'triggerTxt',
  'optionsTitle',
];

/** The texts that an expression can turn out to be, as far as they are written in it. */
function textsOf(node: Node | null | undefined): string[] {
  switch (node?.type) {
    case 'StringLiteral':
      return [node.value];
    case 'TemplateLiteral':
      return node.expressions.length === 0 ? node.quasis.map(({ value }) => value.cooked ?? value.raw) : [];
    case 'ConditionalExpression':
      return [...textsOf(node.consequent), ...textsOf(node.alternate)];
    case 'LogicalExpression':
      return [...textsOf(node.left), ...textsOf(node.right)];
    case 'JSXExpressionContainer':
    case 'TSAsExpression':
    case 'TSSatisfiesExpression':
      return textsOf(node.expression);
    default:
      return [];
  }
}

function isTranslator(callee: Node) {
  const name = callee.type === 'MemberExpression' ? callee.property : callee;
  return name.type === 'Identifier' && translators.includes(name.name);
}

const isTranslatedProperty = (target: Node) =>
  target.type === 'Identifier' && translatedProperties.includes(target.name);

const nameOf = ({ name }: JSXOpeningElement) => (name.type === 'JSXIdentifier' ? name.name : '');

const isOwnComponent = (element: JSXOpeningElement, packaged: Set<string>) =>
  /^[A-Z]/.test(nameOf(element)) && !packaged.has(nameOf(element));

const screenFrames = ['MainHeader', 'EntryScreen'];

function attributeKeys(attribute: JSXOpeningElement['attributes'][number], component: string) {
  if (attribute.type !== 'JSXAttribute' || attribute.name.type !== 'JSXIdentifier') return [];
  if (!translatedProperties.includes(attribute.name.name)) return [];

  const keys = textsOf(attribute.value);
  // Screen titles are looked up in small letters.
  return screenFrames.includes(component) ? keys.map((key) => key.toLowerCase()) : keys;
}

/** Packages are imported by name, modules of our own by a path. */
const isPackage = (module: string) => !/^(\.|@\/)/.test(module);

/** The translation keys in a source text. */
export function keysIn(source: string) {
  const keys: string[] = [];
  const packaged = new Set<string>();

  // What else is wrong with a source is for the type checker to say.
  const syntax = parse(source, { sourceType: 'module', plugins: ['typescript', 'jsx'], errorRecovery: true });
  traverseFast(syntax, (node) => {
    if (node.type === 'ImportDeclaration' && isPackage(node.source.value)) {
      for (const { local } of node.specifiers) packaged.add(local.name);
    }
    if (node.type === 'CallExpression' && isTranslator(node.callee)) {
      keys.push(...textsOf(node.arguments[0]));
    }
    if (node.type === 'AssignmentPattern' && isTranslatedProperty(node.left)) {
      keys.push(...textsOf(node.right));
    }
    if (node.type === 'JSXOpeningElement' && isOwnComponent(node, packaged)) {
      keys.push(...node.attributes.flatMap((attribute) => attributeKeys(attribute, nameOf(node))));
    }
  });

  // Dashes and digits need no translation.
  return keys.filter((key) => /\p{Letter}/u.test(key));
}

/** Every translation key of the application, with the file that uses it first. */
export function usedKeys() {
  const files = readdirSync(sources, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !/\.(test|d)\.tsx?$/.test(file))
    .sort();

  const used = new Map<string, string>();
  for (const file of files) {
    for (const key of keysIn(readFileSync(`${sources}${file}`, 'utf8'))) {
      if (!used.has(key)) used.set(key, `src/${file}`);
    }
  }
  return used;
}
