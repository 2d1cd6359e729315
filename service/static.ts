import { readdirSync, readFileSync, statSync } from 'node:fs';
import type { IncomingMessage, OutgoingHttpHeaders, ServerResponse } from 'node:http';
import { extname, join, normalize, resolve } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import type { Company } from './company';

const contentTypes: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpeg': 'image/jpeg',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.webp': 'image/webp',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
};

const compressible = /^(text|font\/ttf|application\/json|image\/svg)/;
const hashed = /[.-][0-9a-f]{16,}\.\w+$/;

/** Nothing runs in the page but the application's own script, and no other page can show it in a frame. */
const pagePolicy = [
  "script-src 'self'",
  ...['object-src', 'base-uri', 'form-action', 'frame-ancestors'].map((what) => `${what} 'none'`),
].join('; ');

interface SentFile {
  type: string;
  content: Buffer;
  packed?: Promise<Buffer>;
}

interface BuiltFile extends SentFile {
  changedAt: number;
}

const compress = promisify(brotliCompress);
/** Read and compressed once, for all services of the process. */
const files = new Map<string, BuiltFile>();

function contentTypeOf(name: string) {
  return contentTypes[extname(name).toLowerCase()] ?? 'application/octet-stream';
}

function read(path: string): BuiltFile | undefined {
  const stats = statSync(path, { throwIfNoEntry: false });
  if (!stats?.isFile()) return undefined;
  const known = files.get(path);
  if (known?.changedAt === stats.mtimeMs) return known;
  const file = { type: contentTypeOf(path), changedAt: stats.mtimeMs, content: readFileSync(path) };
  files.set(path, file);
  return file;
}

function pack(file: SentFile, quality: number) {
  return compress(file.content, {
    params: {
      [constants.BROTLI_PARAM_QUALITY]: quality,
      [constants.BROTLI_PARAM_SIZE_HINT]: file.content.length,
    },
  });
}

/** Packs the scripts of a folder as small as they get, which takes seconds; until then they go out packed quickly. */
export async function packWell(folder: string) {
  const root = resolve(folder);
  const names = readdirSync(root, { recursive: true, encoding: 'utf8' }).filter((name) =>
    name.endsWith('.js'),
  );
  await Promise.all(
    names.map(async (name) => {
      const file = read(join(root, name));
      if (file) file.packed = Promise.resolve(await pack(file, 11));
    }),
  );
}

/** Sends a file, packed where the browser can unpack it. */
async function sendFile(
  file: SentFile,
  req: IncomingMessage,
  res: ServerResponse,
  headers: OutgoingHttpHeaders,
) {
  const packs = compressible.test(file.type) && /\bbr\b/.test(String(req.headers['accept-encoding']));
  if (packs) file.packed ??= pack(file, 5);
  const content = packs && file.packed ? await file.packed : file.content;
  res
    .writeHead(200, {
      'content-type': file.type,
      'content-length': content.length,
      vary: 'accept-encoding, origin',
      ...headers,
      ...(packs && { 'content-encoding': 'br' }),
    })
    .end(req.method === 'HEAD' ? undefined : content);
}

/** Sends a file of the folder; every address that names none gets the one page. */
export async function sendBuiltFile(folder: string, path: string, req: IncomingMessage, res: ServerResponse) {
  // Normalised from the root, a path can't leave the folder.
  const asked = join(folder, normalize(`/${path}`));
  const isFileName = extname(path) !== '';
  const file = read(asked) ?? (isFileName ? undefined : read(join(folder, 'index.html')));
  if (!file) {
    res.writeHead(404, { 'content-type': 'text/plain' }).end('Not found');
    return;
  }
  await sendFile(file, req, res, {
    'cache-control': hashed.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
    ...(file.type.startsWith('text/html') && { 'content-security-policy': pagePolicy }),
  });
}

/** Sends the texts of a language as a file. */
export function sendTexts(texts: Record<string, string>, req: IncomingMessage, res: ServerResponse) {
  const file = { type: contentTypeOf('texts.json'), content: Buffer.from(JSON.stringify(texts)) };
  return sendFile(file, req, res, { 'cache-control': 'no-cache' });
}

/** Types that a browser may show in place; others are for saving, so that no upload can run as a page of ours. */
const shownTypes = /^(image\/(png|jpe?g|gif|webp)|application\/pdf)$/;

/** Sends an uploaded file; who knows its key may read it. */
export function sendKeptFile(company: Company, key: string | undefined, res: ServerResponse) {
  const file = company.files.find((kept) => kept.key === key);
  if (!file) {
    res.writeHead(404).end();
    return;
  }
  const type = shownTypes.test(file.type) ? file.type : 'application/octet-stream';
  res.writeHead(200, { 'content-type': type, 'x-content-type-options': 'nosniff' }).end(file.content);
}
