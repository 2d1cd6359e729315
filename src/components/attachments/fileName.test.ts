import { expect, test } from 'vitest';
import { endingOf, fileNameOf } from './fileName';

test.each([
  ['https://files.example/3/scan.pdf', 'scan.pdf'],
  ['https://files.example/3/medical%20note%20v1.2.pdf', 'medical note v1.2.pdf'],
  ['https://files.example/3/%D8%B4%D9%87%D8%A7%D8%AF%D8%A9.pdf', 'شهادة.pdf'],
  ['https://files.example/3/invoice%E2%80%AEfdp.exe', 'invoicefdp.exe'],
  ['https://files.example/3/50%.png', '50%.png'],
  ['https://files.example/3/The%20%2522new%2522%20plan.pdf', 'The "new" plan.pdf'],
  ['https://files.example/3/two%250D%250Alines.pdf', 'two lines.pdf'],
  ['https://files.example/3/100%2520.pdf', '100%20.pdf'],
  ['scan.pdf', 'scan.pdf'],
])('%s is called %s', (path, name) => {
  expect(fileNameOf(path)).toBe(name);
});

test.each([
  ['Receipt of the taxi to the harbour, page 2.pdf', ' page 2.pdf'],
  ['Receipts of the whole first March.pdf', ' March.pdf'],
  ['إيصال سيارة الأجرة إلى الميناء.pdf', '.pdf'],
  ['إيصال سيارة الأجرة إلى الميناء', ''],
  ['scan.pdf', ''],
])('of "%s" the end "%s" stays in sight', (name, ending) => {
  expect(endingOf(name)).toBe(ending);
});
