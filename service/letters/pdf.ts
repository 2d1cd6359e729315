const LINE = 18;
const FONT_SIZE = 12;
/** Of a page of A4, in points. */
const PAGE = { width: 595, height: 842, margin: 72 };

/** The built-in font writes one byte for each letter, and only those of western Europe. */
export const isWritable = (text: string) => /^[\x20-\x7e\xa0-\xff]*$/.test(text);

const escaped = (text: string) => text.replace(/[\\()]/g, '\\$&');

/** One page with these lines on it. */
export function pdfPage(lines: string[]): Buffer {
  const { width, height, margin } = PAGE;
  const start = `BT /F ${FONT_SIZE} Tf ${LINE} TL ${margin} ${height - margin} Td`;
  const text = [start, ...lines.map((line) => `(${escaped(line)}) Tj T*`), 'ET'].join('\n');
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    `<</Type/Page/Parent 2 0 R/MediaBox[0 0 ${width} ${height}]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>>`,
    `<</Length ${text.length}>>stream\n${text}\nendstream`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica/Encoding/WinAnsiEncoding>>',
  ];

  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj${object}endobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const table = file.length;
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`;
  file += `trailer<</Size ${objects.length + 1}/Root 1 0 R>>\nstartxref\n${table}\n%%EOF\n`;
  return Buffer.from(file, 'latin1');
}
