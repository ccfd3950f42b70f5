/*
 * Serves the files of one folder over HTTP, whole or in part. `sendFile` has `findFile` turn the
 * request's path into a real file, falls back to index.html for pages, and then writes the headers
 * and streams the bytes. It returns false before it touches the response if there is no file, so
 * the caller can still answer; true means that the response is taken.
 */
import { createReadStream, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import path from 'node:path';

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.mp4': 'video/mp4',
  '.otf': 'font/otf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
};

function findFile(folder: string, pathname: string): string | undefined {
  const file = path.join(folder, path.normalize(pathname));
  // `join` has already resolved any "..", so this compares the final path. The separator at the
  // end matters: for the folder /site, the path /site-old/a.js must not pass.
  const isInside = file.startsWith(path.join(folder, path.sep));
  // A folder such as "/" isn't a file and gives undefined too, which leads to index.html.
  return isInside && statSync(file, { throwIfNoEntry: false })?.isFile() ? file : undefined;
}

/** Sends a file of the folder; an unknown address without an ending is a page of the app, which reads it itself. */
export function sendFile(
  folder: string,
  pathname: string,
  request: IncomingMessage,
  response: ServerResponse,
): boolean {
  const isPage = path.extname(pathname) === '' || request.headers.accept?.includes('text/html');
  const file = findFile(folder, pathname) ?? (isPage ? findFile(folder, 'index.html') : undefined);
  if (!file) return false;
  const { size } = statSync(file);
  // Players ask for parts of a film.
  const range = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '');
  const start = Number(range?.[1] ?? 0);
  // Both ends are inclusive. For 1000 bytes, "bytes=100-" gives 100 to 999, and "bytes=0-5000" is
  // cut to 0 to 999.
  const end = Math.min(Number(range?.[2] || size - 1), size - 1);
  // An empty file has the end -1, so without the size check even a plain request for it would be
  // refused.
  if (start > end && size > 0) {
    response.writeHead(416, { 'content-range': `bytes */${size}` }).end();
    return true;
  }
  response.writeHead(range ? 206 : 200, {
    'content-type': TYPES[path.extname(file).toLowerCase()] ?? 'application/octet-stream',
    'content-length': size === 0 ? 0 : end - start + 1,
    'accept-ranges': 'bytes',
    // Built files carry a hash of their content in their names; pages don't.
    'cache-control': /[-.][0-9a-f]{16,}\./.test(file)
      ? 'public, max-age=31536000, immutable'
      : 'no-cache',
    ...(range && { 'content-range': `bytes ${start}-${end}/${size}` }),
  });
  // An empty file has no valid range to stream, so it ends here like a HEAD request.
  if (request.method === 'HEAD' || size === 0) response.end();
  else createReadStream(file, { start, end }).pipe(response);
  return true;
}
