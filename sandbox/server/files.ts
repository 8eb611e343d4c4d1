import { existsSync, readFileSync } from 'node:fs';
import { type IncomingMessage, type ServerResponse } from 'node:http';
import { join } from 'node:path';

import { type Data, type StoredFile } from '../data';

import { drawSamplePicture } from './pictures';

const signatures: [type: string, offset: number, bytes: string][] = [
  ['image/png', 0, '\x89PNG'],
  ['image/jpeg', 0, '\xff\xd8\xff'],
  ['image/gif', 0, 'GIF8'],
  ['image/webp', 8, 'WEBP'],
  ['video/mp4', 4, 'ftyp'],
  ['video/webm', 0, '\x1a\x45\xdf\xa3'],
  ['audio/wav', 8, 'WAVE'],
  ['application/pdf', 0, '%PDF'],
];

/** Detects the type of a file from its bytes, because phones upload all files with one type and made-up names. */
export function detectContentType(bytes: Buffer): string {
  const start = bytes.subarray(0, 16).toString('latin1');
  return (
    signatures.find(([, offset, signature]) => start.startsWith(signature, offset))?.[0] ?? 'application/octet-stream'
  );
}

/** Returns the first and last byte that a player requests, or null if they are outside the file. */
function rangeOf(header: string | undefined, length: number): [number, number] | null | undefined {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? [];
  if (!first && !last) return undefined;
  const start = first ? Number(first) : Math.max(0, length - Number(last));
  const end = first && last ? Math.min(Number(last), length - 1) : length - 1;
  return start <= end ? [start, end] : null;
}

/** Returns one of the short videos and PDF documents that sample records refer to. */
function readSampleFile(id: string): StoredFile | undefined {
  const [, kind] = /^(video|document)_[a-z]+$/.exec(id) ?? [];
  const name = kind === 'video' ? `${id}.mp4` : `${id}.pdf`;
  const path = join(__dirname, kind === 'video' ? '../videos' : '../documents', name);
  if (!kind || !existsSync(path)) return undefined;
  const bytes = readFileSync(path);
  return { name, type: detectContentType(bytes), bytes };
}

/** Sends a stored file, or a sample picture, video or document. Ignores the image size that may follow the file id. */
export function sendFile(data: Data, request: IncomingMessage, response: ServerResponse, query: URLSearchParams) {
  const id = query.get('fileId') ?? '';
  const picture = drawSamplePicture(id);
  const file: StoredFile | undefined = picture
    ? { name: `${id}.svg`, type: 'image/svg+xml', bytes: Buffer.from(picture) }
    : (data.files.get(id) ?? readSampleFile(id));
  if (!file) return void response.writeHead(404, { 'Content-Type': 'text/plain' }).end('File not found');

  const { bytes, type } = file;
  const range = rangeOf(request.headers.range, bytes.length);
  // An uploaded file must never run as a page in the app's origin.
  const securityHeaders = {
    'X-Content-Type-Options': 'nosniff',
    'Content-Security-Policy': "default-src 'none'; style-src 'unsafe-inline'",
  };
  const headers = {
    'Content-Type': type,
    'Accept-Ranges': 'bytes',
    'Cache-Control': 'max-age=3600',
    ...securityHeaders,
  };
  if (range === null) {
    response.writeHead(416, { 'Content-Range': `bytes */${bytes.length}` }).end();
  } else if (range) {
    const [start, end] = range;
    response.writeHead(206, {
      ...headers,
      'Content-Length': end - start + 1,
      'Content-Range': `bytes ${start}-${end}/${bytes.length}`,
    });
    response.end(bytes.subarray(start, end + 1));
  } else {
    response.writeHead(200, { ...headers, 'Content-Length': bytes.length }).end(bytes);
  }
}
