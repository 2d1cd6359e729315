/** A small grey picture: how bright each of its fields is, row by row, on a scale of its own. */
export interface Shades {
  columns: number;
  rows: number;
  values: Float32Array;
}

interface Component {
  id: number;
  /** Blocks side by side and one above the other in each unit of the picture. */
  across: number;
  down: number;
}

interface Frame {
  width: number;
  height: number;
  components: Component[];
}

/** The symbol of each code, by the code's length and its bits. */
type Codes = Map<number, number>;

const codeKey = (length: number, bits: number) => (length << 16) | bits;

function readCodes(part: Buffer): Map<number, Codes> {
  const tables = new Map<number, Codes>();
  for (let at = 0; at < part.length; ) {
    const codes: Codes = new Map();
    tables.set(part.readUInt8(at), codes);
    const counts = part.subarray(at + 1, at + 17);
    at += 17;
    let bits = 0;
    for (const [index, count] of counts.entries()) {
      for (let nth = 0; nth < count; nth += 1) {
        codes.set(codeKey(index + 1, bits), part.readUInt8(at));
        bits += 1;
        at += 1;
      }
      bits <<= 1;
    }
  }
  return tables;
}

function readFrame(part: Buffer): Frame {
  const components = Array.from({ length: part.readUInt8(5) }, (_, index) => {
    const at = 6 + index * 3;
    const sampling = part.readUInt8(at + 1);
    return { id: part.readUInt8(at), across: sampling >> 4, down: sampling & 15 };
  });
  return { height: part.readUInt16BE(1), width: part.readUInt16BE(3), components };
}

/** Reads the compressed part bit by bit. */
function bitReader(data: Buffer, start: number) {
  let at = start;
  let byte = 0;
  let left = 0;

  function bit() {
    if (left === 0) {
      byte = data.readUInt8(at);
      // A zero is put after each byte that could be taken for a marker.
      at += byte === 0xff ? 2 : 1;
      left = 8;
    }
    left -= 1;
    return (byte >> left) & 1;
  }

  function number(length: number) {
    let value = 0;
    for (let nth = 0; nth < length; nth += 1) value = (value << 1) | bit();
    return value;
  }

  return {
    symbol(codes: Codes) {
      let bits = 0;
      for (let length = 1; length <= 16; length += 1) {
        bits = (bits << 1) | bit();
        const symbol = codes.get(codeKey(length, bits));
        if (symbol !== undefined) return symbol;
      }
      throw new Error('The picture is damaged');
    },
    number,
    /** Numbers below half of their range stand for negative ones. */
    signed(length: number) {
      const value = number(length);
      return length > 0 && value < 1 << (length - 1) ? value - (1 << length) + 1 : value;
    },
    /** Goes on behind the next marker. */
    skipMarker() {
      left = 0;
      at += 2;
    },
  };
}

interface Scan {
  frame: Frame;
  codes: Map<number, Codes>;
  /** Which tables each component uses, by its id. */
  tables: Map<number, number>;
  restartsAfter: number;
}

/** The mean of each block of 8 by 8 points is the first number of its code: the rest is skipped. */
function readMeans(data: Buffer, start: number, { frame, codes, tables, restartsAfter }: Scan): Shades {
  const [luma] = frame.components;
  if (!luma) throw new Error('The picture is empty');
  const widest = Math.max(...frame.components.map(({ across }) => across));
  const highest = Math.max(...frame.components.map(({ down }) => down));
  const unitsAcross = Math.ceil(frame.width / (8 * widest));
  const unitsDown = Math.ceil(frame.height / (8 * highest));
  const columns = unitsAcross * luma.across;
  const rows = unitsDown * luma.down;
  const values = new Float32Array(columns * rows);

  const bits = bitReader(data, start);
  const means = new Map<number, number>();
  const codesOf = (kind: number, id: number) => codes.get(kind | id) ?? new Map();

  function readBlock({ id }: Component) {
    const used = tables.get(id) ?? 0;
    const mean = (means.get(id) ?? 0) + bits.signed(bits.symbol(codesOf(0, used >> 4)));
    means.set(id, mean);
    for (let place = 1; place < 64; place += 1) {
      const symbol = bits.symbol(codesOf(16, used & 15));
      if (symbol === 0) break;
      place += symbol >> 4;
      bits.number(symbol & 15);
    }
    return mean;
  }

  for (let unit = 0; unit < unitsAcross * unitsDown; unit += 1) {
    if (restartsAfter > 0 && unit > 0 && unit % restartsAfter === 0) {
      bits.skipMarker();
      means.clear();
    }
    for (const component of frame.components) {
      for (let block = 0; block < component.across * component.down; block += 1) {
        const mean = readBlock(component);
        if (component !== luma) continue;
        const column = (unit % unitsAcross) * luma.across + (block % luma.across);
        const row = Math.floor(unit / unitsAcross) * luma.down + Math.floor(block / luma.across);
        values[row * columns + column] = mean;
      }
    }
  }
  return { columns, rows, values };
}

const BASELINE = [0xc0, 0xc1];
const CODES = 0xc4;
const RESTARTS = 0xdd;
const SCAN = 0xda;

/** A JPEG photo at an eighth of its size, in grey; nothing for other kinds of files. */
export function shadesOf(data: Buffer): Shades | undefined {
  if (data.length < 4 || data.readUInt16BE(0) !== 0xffd8) return undefined;
  const codes = new Map<number, Codes>();
  let frame: Frame | undefined;
  let restartsAfter = 0;

  try {
    for (let at = 2; at < data.length; ) {
      const marker = data.readUInt8(at + 1);
      const end = at + 2 + data.readUInt16BE(at + 2);
      const part = data.subarray(at + 4, end);
      if (BASELINE.includes(marker)) frame = readFrame(part);
      if (marker === CODES) for (const [id, table] of readCodes(part)) codes.set(id, table);
      if (marker === RESTARTS) restartsAfter = part.readUInt16BE(0);
      if (marker === SCAN) {
        if (!frame) return undefined;
        const tables = new Map(
          frame.components.map((_, n) => [part.readUInt8(1 + n * 2), part.readUInt8(2 + n * 2)]),
        );
        return readMeans(data, end, { frame, codes, tables, restartsAfter });
      }
      at = end;
    }
  } catch {
    // Cut short or damaged: not a photo.
  }
  return undefined;
}
