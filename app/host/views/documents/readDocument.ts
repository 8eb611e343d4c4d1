import axios, { type AxiosProgressEvent } from 'axios';
import { Platform } from 'react-native';

import { toBase64, toText } from '../../device/blobs';
import { sameDocument } from '../addresses';

/** Milliseconds without a byte after which a connection is dead. As long as something comes, a scan may take its time. */
const silence = 60_000;

/** On its way into the page a document lies in the memory several times: much more would end the app on a cheap phone. */
const mostBytes = Platform.OS === 'web' ? Infinity : 15_000_000;
export const tooLarge = new Error(`The document has more than ${mostBytes} bytes.`);

/** Not by the toolkit's own `fetch`, which does not tell how much has come: nothing for long, or too much. */
async function load(address: string) {
  const dead = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isTooLarge = false;
  function listen(progress?: AxiosProgressEvent) {
    clearTimeout(timer);
    timer = setTimeout(() => dead.abort(), silence);
    isTooLarge = Boolean(progress && Math.max(progress.loaded, progress.total ?? 0) > mostBytes);
    if (isTooLarge) dead.abort();
  }
  listen();
  const options = { responseType: 'blob', signal: dead.signal, onDownloadProgress: listen } as const;
  return axios
    .get<Blob>(address, options)
    .catch((error) => {
      throw isTooLarge ? tooLarge : error;
    })
    .finally(() => clearTimeout(timer));
}

/** The first word counts. Under the older names phones know fewer characters than web pages use. */
const charsetIn = (words: string) =>
  /charset\s*=\s*["']?(..)/i.exec(words)?.[1].toLowerCase() === 'gb' ? 'gb18030' : 'utf-8';

/**
 * Gives a document in Base64, or the text of a web page. The latter only counts if the address itself has sent it, and
 * calls it one: else it is a login page, or a gateway's.
 */
async function read(address: string): Promise<{ data: string } | { html: string }> {
  const { data: blob, headers, request } = await load(address);
  const beginning = await toText(blob.slice(0, 1024), 'iso-8859-1');
  if (!/^(\xEF\xBB\xBF)?\s*</.test(beginning)) return { data: await toBase64(blob) };
  const label = String(headers['content-type']);
  if (!label.includes('html') || !sameDocument((request as XMLHttpRequest).responseURL, address)) {
    throw new Error('There is a web page of somebody else.');
  }
  return { html: await toText(blob, charsetIn(label + beginning)) };
}

const kept = new Map<string, ReturnType<typeof read>>();

/** How a document begins, in Base64. What a gateway or a login page sends in its place is not kept. */
const isDocument = (found: Awaited<ReturnType<typeof read>>) => 'data' in found && found.data.startsWith('JVBER');

/** A document is kept for a moment, for a small view of one is often followed by a large one; `isAnew` takes none of these. */
export function readDocument(address: string, isAnew = false) {
  const known = kept.get(address);
  if (known && !isAnew) return known;
  const reading = read(address);
  kept.set(address, reading);
  // Once corrected or signed, a contract may have another text at the same address.
  const forget = () => kept.delete(address);
  reading.then((found) => (isDocument(found) ? setTimeout(forget, 30_000) : forget()), forget);
  return reading;
}
