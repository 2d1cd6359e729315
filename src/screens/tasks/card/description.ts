import { Parser } from 'htmlparser2';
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

interface OpenTag extends Meaning {
  address?: string;
  /** Of a list, so far. */
  entries: number;
}

/** Other addresses could run something, or open what is on the device. */
const safeAddress = (address: string | undefined) =>
  address && /^(https?:\/\/|mailto:|tel:)/i.test(address.trim()) ? address.trim() : undefined;

/** A name alone or with values: "x<y and z>1" holds none. */
const anyTag = /<\/?[a-z][\w-]*(\s+[\w-]+\s*=[^>]*)?\s*\/?>/i;

/** Without any tag it is what somebody typed: its lines are theirs. */
const asHtml = (text: string) => text.replaceAll('<', '&lt;').replace(/\r\n?|\n/g, '<br>');

/** An "&" that begins no name of a letter is one. */
const withPlainAmpersands = (text: string) => text.replace(/&(?!#?\w+;)/g, '&amp;');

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

  function write(text: string, address = open.findLast((tag) => tag.address)?.address) {
    if (open.some(({ isSilent }) => isSilent)) return;
    const isAfterGap = !current || breaks !== '' || current.spans.at(-1)?.text.endsWith(' ');
    const shown = isAfterGap ? text.replace(/^ /, '') : text;
    if (!shown) return;
    if (!current) {
      current = { spans: [], marker, depth: open.filter((tag) => tag.marker).length };
      blocks.push(current);
      marker = undefined;
    }
    current.spans.push({
      text: breaks + shown,
      emphasis: open.flatMap((tag) => tag.emphasis ?? []),
      address,
    });
    breaks = '';
  }

  const parser = new Parser({
    onopentag(name, { href, src, alt }) {
      const meaning = tags[name];
      if (meaning?.isBlock) endBlock();
      if (name === 'br' && current) breaks += '\n';
      if (name === 'img' && src) write(alt || fileNameOf(src), safeAddress(src));
      if (name === 'li') {
        const list = open.findLast((tag) => tag.marker);
        if (list) list.entries += 1;
        marker = list?.marker?.(list.entries);
      }
      open.push({ ...meaning, entries: 0, address: name === 'a' ? safeAddress(href) : undefined });
    },
    ontext: (text) => write(text.replace(/[ \t\r\n\f]+/g, ' ')),
    onclosetag(name) {
      if (open.pop()?.isBlock) endBlock();
      if (name === 'li') marker = undefined;
    },
  });
  parser.end(withPlainAmpersands(anyTag.test(description) ? written : asHtml(written)));
  if (isShortened) blocks.at(-1)?.spans.push({ text: '...', emphasis: [] });
  return blocks;
}
