/*
 * Checks readDescription in three groups: what becomes of plain text and tags, where a shortened
 * text is cut, and how the work grows with very long input. The first two compare through the
 * helper read, which writes each block as one string so that the expected results stay legible.
 * The third looks at the spans directly, and at processor time.
 */
import { expect, test } from 'vitest';
import { readDescription } from './description';

/** Every block on a line: marker, text, and where its links lead. */
const read = (description: string, isShortened = false) =>
  readDescription(description, isShortened).map(({ spans, marker, depth }) =>
    [
      ' '.repeat(depth),
      marker && `${marker} `,
      ...spans.map(({ text, address, emphasis }) => {
        // The brackets keep spaces inside a span visible, as in "[bold: b ]"; trimEnd removes them
        // just at the end of a block.
        const shown = emphasis.length > 0 ? `[${emphasis.join(' ')}: ${text}]` : text;
        return address ? `${shown}(${address})` : shown;
      }),
    ]
      .join('')
      .trimEnd(),
  );

// One leading space stands for each list around an entry, so "  • deep" is in two. The empty
// second entry leaves no block but is still counted, which is why "3. three" follows "1. one".
test.each([
  ['plain lines', 'One\r\ntwo\n\nR&D, x<y & z > 1', ['One\ntwo\n\nR&D, x<y & z > 1']],
  ['plain text with a named letter', 'Tom &amp; Jerry?a=1&copy=2', ['Tom & Jerry?a=1&copy=2']],
  [
    'paragraphs and breaks',
    '<p>One<br>two<br></p>\n<p><br></p><div>three</div> four',
    ['One\ntwo', 'three', 'four'],
  ],
  ['emphasis', '<h2>Now</h2>a <b>b <i>c</i></b> d', ['[bold: Now]', 'a [bold: b ][bold italic: c] d']],
  [
    'lists',
    'To do:<ol><li><p>one</p><ul><li>deep</li></ul></li><li></li><li>three</li></ol>end',
    ['To do:', ' 1. one', '  • deep', ' 3. three', 'end'],
  ],
  ['links', '<a href="https://x.test/?a=1&copy=2">here</a>', ['here(https://x.test/?a=1&copy=2)']],
  ['a link that would run', '<a href="java\nscript:alert(1)">here</a>', ['here']],
  [
    'a picture',
    '<img src="https://x.test/pump%201.png" onerror="alert(1)">',
    ['pump 1.png(https://x.test/pump%201.png)'],
  ],
  [
    'a picture within the text',
    'See <img alt="map" src="data:image/png;base64,AA=="> below',
    ['See map below'],
  ],
  [
    'what runs',
    '<style>p{}</style>a<script>alert("<b>")</script><svg onload="alert(1)"><text>b</text></svg>',
    ['ab'],
  ],
  ['tags that are never closed', '<b>a <unknown x=1>b', ['[bold: a ][bold: b]']],
])('%s', (_, description, blocks) => {
  expect(read(description)).toEqual(blocks);
});

/**
 * Three characters short of the 150 at which a text is cut, so whatever follows straddles the cut.
 * With "&amp;" after it, the cut would keep "&am", and the whole name goes. Two characters fewer,
 * and the name ends exactly at 150 and stays.
 */
const filler = 'x'.repeat(147);

test.each([
  ['half a name', `${filler}&amp; more`, `${filler}...`],
  ['a whole name', `${filler.slice(2)}&amp; more`, `${filler.slice(2)}&...`],
  ['an "&" before the end', `${filler}&D more`, `${filler}&D ...`],
  ['half a sign', `${filler}xx😀 more`, `${filler}xx...`],
  ['half a tag', `<b></b>${filler.slice(7)}<b>more</b>`, `${filler.slice(7)}...`],
])('is cut at %s', (_, description, text) => {
  expect(read(description, true)).toEqual([text]);
});

const many = 20_000;

// The first two hold no ">" and are read as plain text. The last two nest 20,000 tags, and at 100
// tags to a parser some 200 parsers take turns.
test.each([
  ['a tag that never ends', `<a b=${' '.repeat(many)}`, '<a b='],
  ['a name that never ends', `<${'a'.repeat(many)}`, `<${'a'.repeat(many)}`],
  ['tags that nobody closes', `${'<b>x'.repeat(many)}</i> end`, `${'x'.repeat(many)} end`],
  ['lists in lists', `${'<ul>'.repeat(many)}x`, 'x'],
])('reading takes time in proportion to the text: %s', (_, description, text) => {
  // The processor's work, not time: the machine may be busy. In proportion to its square it would be a minute.
  const start = process.cpuUsage();
  const blocks = readDescription(description);
  // cpuUsage counts microseconds, so the limit is 5,000 milliseconds of work.
  expect(process.cpuUsage(start).user / 1000).toBeLessThan(5000);
  const read = blocks.flatMap(({ spans }) => spans.map((span) => span.text)).join('');
  // The run of spaces in the first case shrinks to a single one at the end, which trim takes off.
  expect(read.trim()).toBe(text);
});
