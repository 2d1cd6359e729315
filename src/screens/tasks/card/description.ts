import { type Handler, Parser } from 'htmlparser2';
import { fileNameOf } from '@/components/attachments/fileName';

type Emphasis = 'bold' | 'italic' | 'underline';

interface Span {
  text: string;
  emphasis: Emphasis[];
  /** Where a press leads. */
  address?: string;
}

/** A paragraph, or an entry of a list. */
export interface Block {
  spans: Span[];
  /** What stands before an entry of a list: a dot or its number. */
  marker?: string;
  /** How many lists it stands in. */
  depth: number;
}

interface Meaning {
  /** Stands apart from the text around it. */
  isBlock?: boolean;
  emphasis?: Emphasis;
  /** What it holds is not to be read. */
  isSilent?: boolean;
  /** Marks the entries of a list. */
  marker?: (position: number) => string;
}

const block = { isBlock: true };
const heading = { isBlock: true, emphasis: 'bold' } as const;
const silent = { isSilent: true };

/** What the tags mean; of all others only the text counts. */
const tags: Partial<Record<string, Meaning>> = {
  p: block,
  div: block,
  blockquote: block,
  tr: block,
  li: block,
  ul: { isBlock: true, marker: () => '•' },
  ol: { isBlock: true, marker: (position) => `${position}.` },
  h1: heading,
  h2: heading,
  h3: heading,
  h4: heading,
  b: { emphasis: 'bold' },
  strong: { emphasis: 'bold' },
  i: { emphasis: 'italic' },
  em: { emphasis: 'italic' },
  u: { emphasis: 'underline' },
  script: silent,
  style: silent,
  title: silent,
  iframe: silent,
};

interface List {
  marker: (position: number) => string;
  /** So far. */
  entries: number;
  /** In how many lists its entries stand. */
  depth: number;
}

/** What holds for the text in a tag, by itself and by the tags around it. */
interface OpenTag {
  isBlock?: boolean;
  isSilent?: boolean;
  emphasis: Emphasis[];
  address?: string;
  list?: List;
}

const outside: OpenTag = { emphasis: [] };

/** Looks at the next tag around alone: somebody may have opened thousands. */
function within(
  around: OpenTag,
  { isBlock, isSilent, emphasis, marker }: Meaning,
  address?: string,
): OpenTag {
  const isNew = emphasis && !around.emphasis.includes(emphasis);
  return {
    isBlock,
    isSilent: isSilent || around.isSilent,
    emphasis: isNew ? [...around.emphasis, emphasis] : around.emphasis,
    address: address ?? around.address,
    list: marker ? { marker, entries: 0, depth: (around.list?.depth ?? 0) + 1 } : around.list,
  };
}

/** Other addresses could run something, or open what is on the device. */
const safeAddress = (address: string | undefined) =>
  address && /^(https?:\/\/|mailto:|tel:)/i.test(address.trim()) ? address.trim() : undefined;

/** A name alone or with values, up to a ">": "x<y and z>1" holds none. */
const hasTag = (text: string) =>
  /<\/?[a-z][\w-]*(\s+[\w-]+\s*=|\s*\/?>)/i.test(text.slice(0, text.lastIndexOf('>') + 1));

/** Without any tag it is what somebody typed: its lines are theirs. */
const asHtml = (text: string) => text.replaceAll('<', '&lt;').replace(/\r\n?|\n/g, '<br>');

/** An "&" that begins no name of a letter is one. */
const withPlainAmpersands = (text: string) => text.replace(/&(?!#?\w+;)/g, '&amp;');

/** So many tags in each other mean that nobody closes them. A parser looks through them all at each further one: another takes over. */
const DEEPEST = 100;

const SHORT = 150;

/** Whether a card first shows only the beginning. */
export const isLong = (description: string) => description.length > SHORT;

/** The first characters as written, without half of a letter at their end. */
function beginningOf(text: string) {
  const cut = text.slice(0, SHORT);
  const [name = ''] = text.slice(cut.lastIndexOf('&')).match(/^&#?\w+;/) ?? [];
  const isNameCut = name !== '' && cut.lastIndexOf('&') + name.length > SHORT;
  return isNameCut ? cut.slice(0, cut.lastIndexOf('&')) : cut.replace(/[\ud800-\udbff]$/, '');
}

/** Reads a description that people wrote, as HTML or plainly. Nothing in it runs or is fetched. */
export function readDescription(description: string, isShortened = false): Block[] {
  const written = isShortened ? beginningOf(description) : description;
  const blocks: Block[] = [];
  const open: OpenTag[] = [];
  let current: Block | undefined;
  let marker: string | undefined;
  // Breaks count only before further text.
  let breaks = '';

  function endBlock() {
    current = undefined;
    breaks = '';
  }

  const innermost = () => open.at(-1) ?? outside;

  function write(text: string, ownAddress?: string) {
    const { isSilent, emphasis, address, list } = innermost();
    if (isSilent) return;
    const isAfterGap = !current || breaks !== '' || current.spans.at(-1)?.text.endsWith(' ');
    const shown = isAfterGap ? text.replace(/^ /, '') : text;
    if (!shown) return;
    if (!current) {
      current = { spans: [], marker, depth: list?.depth ?? 0 };
      blocks.push(current);
      marker = undefined;
    }
    current.spans.push({ text: breaks + shown, emphasis, address: ownAddress ?? address });
    breaks = '';
  }

  let parser: Parser;
  /** How far the parser has read. */
  let end = 0;
  const handlers: Partial<Handler> = {
    onopentag(name, { href, src, alt }) {
      const meaning = tags[name];
      if (meaning?.isBlock) endBlock();
      if (name === 'br' && current) breaks += '\n';
      if (name === 'img' && src) write(alt || fileNameOf(src), safeAddress(src));
      if (name === 'li') {
        const { list } = innermost();
        if (list) list.entries += 1;
        marker = list?.marker(list.entries);
      }
      open.push(within(innermost(), meaning ?? {}, name === 'a' ? safeAddress(href) : undefined));
      if (open.length > DEEPEST) {
        end = parser.endIndex + 1;
        parser.pause();
      }
    },
    ontext: (text) => write(text.replace(/[ \t\r\n\f]+/g, ' ')),
    onclosetag(name) {
      if (open.pop()?.isBlock) endBlock();
      if (name === 'li') marker = undefined;
    },
  };

  let rest = withPlainAmpersands(hasTag(description) ? written : asHtml(written));
  while (rest) {
    end = rest.length;
    parser = new Parser(handlers);
    parser.end(rest);
    rest = rest.slice(end);
    open.splice(0, open.length - 1);
  }
  if (isShortened) blocks.at(-1)?.spans.push({ text: '...', emphasis: [] });
  return blocks;
}
