/*
 * Answers requests for the built app with files read from its folder. A false result means that
 * nothing has been written to the response, so the caller can still answer.
 */
import { readFile } from 'node:fs/promises';
import { type IncomingMessage, type ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';

const contentTypes: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
  '.wav': 'audio/wav',
};

/** Sends a file of the built app. Returns false if there is no file at this path. */
export async function sendAppFile(dist: string, path: string, request: IncomingMessage, response: ServerResponse) {
  if (request.method !== 'GET' && request.method !== 'HEAD') return false;
  // The leading slash makes normalize drop every ".." that would climb above the root, so
  // "../../a.js" becomes "/a.js" within dist.
  const name = normalize(`/${decodeURIComponent(path) || 'index.html'}`);
  const bytes = await readFile(join(dist, name)).catch(() => null);
  if (!bytes) return false;

  // A long run of hex digits in the name changes with the content, so such files may be cached for
  // a year.
  const isHashed = /[.-][0-9a-f]{20,}\./.test(name);
  response.writeHead(200, {
    'Content-Type': contentTypes[extname(name)] ?? 'application/octet-stream',
    'Content-Length': bytes.length,
    'Cache-Control': isHashed ? 'public, max-age=31536000, immutable' : 'no-cache',
  });
  response.end(request.method === 'HEAD' ? undefined : bytes);
  return true;
}
