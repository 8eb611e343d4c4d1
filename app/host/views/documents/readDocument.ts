import axios, { type AxiosProgressEvent } from 'axios';
import { Platform } from 'react-native';

import { toBase64, toText } from '../../device/blobs';
import { isSameDocument } from '../urls';

/**
 * Milliseconds without any data after which the connection counts as dead. As long as data arrives, a scanned document
 * may take a long time.
 */
const idleTimeoutMs = 60_000;

/**
 * Maximum size of a document. The app has several copies of it in memory at the same time, so a much larger document
 * would crash the app on a cheap phone.
 */
const maxBytes = Platform.OS === 'web' ? Infinity : 15_000_000;
export const tooLargeError = new Error(`The document has more than ${maxBytes} bytes.`);

/**
 * Downloads a document, and returns it with its type and the address from which it came after redirects. Uses axios,
 * because `fetch` does not report progress: a dead connection or a document that is too large would not be noticed.
 */
async function download(url: string) {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isTooLarge = false;
  function handleProgress(progress?: AxiosProgressEvent) {
    clearTimeout(timer);
    timer = setTimeout(() => controller.abort(), idleTimeoutMs);
    isTooLarge = Boolean(progress && Math.max(progress.loaded, progress.total ?? 0) > maxBytes);
    if (isTooLarge) controller.abort();
  }
  handleProgress();
  let finalUrl = '';
  // Browsers may cache a contract for hours. Users could then read the old version, but sign the corrected one. Only
  // `fetch` can ignore the cache without a header. If the platform redirects the request to another server, that one
  // may not allow any header, not even those of axios.
  async function fetchWithoutCache() {
    const reply = await fetch(url, { cache: 'reload', signal: controller.signal });
    finalUrl = reply.url;
    return reply;
  }
  const browserOptions =
    Platform.OS === 'web' ? ({ adapter: 'fetch', env: { fetch: fetchWithoutCache } } as const) : {};
  const options = {
    responseType: 'blob',
    signal: controller.signal,
    onDownloadProgress: handleProgress,
    ...browserOptions,
  } as const;
  try {
    const { data, headers, request } = await axios.get<Blob>(url, options);
    return {
      blob: data,
      type: String(headers['content-type']),
      finalUrl: finalUrl || (request as XMLHttpRequest).responseURL,
    };
  } catch (error) {
    throw isTooLarge ? tooLargeError : error;
  } finally {
    clearTimeout(timer);
  }
}

/**
 * Returns "gb18030" if a page declares a GB encoding, such as "gb2312", otherwise "utf-8". The page may contain
 * characters that the declared encoding lacks.
 */
const detectCharset = (text: string) =>
  /charset\s*=\s*["']?(..)/i.exec(text)?.[1].toLowerCase() === 'gb' ? 'gb18030' : 'utf-8';

/** Returns a document as Base64, or a web page as text. */
async function loadDocument(url: string): Promise<{ data: string } | { html: string }> {
  const { blob, type, finalUrl } = await download(url);
  const startOfText = await toText(blob.slice(0, 1024), 'iso-8859-1');
  if (!/^(\xEF\xBB\xBF)?\s*</.test(startOfText)) return { data: await toBase64(blob) };
  // Content that is not declared as HTML may be a gateway's error message. After a redirect, the content may be a login
  // page.
  if (!type.includes('html') || !isSameDocument(finalUrl, url)) {
    throw new Error('The reply is a web page from a different address.');
  }
  return { html: await toText(blob, detectCharset(type + startOfText)) };
}

const cachedDocuments = new Map<string, ReturnType<typeof loadDocument>>();

/**
 * Whether a reply is a PDF, by its first bytes in Base64. Other replies are not cached, because they may be login pages
 * or gateway errors.
 */
const isPdf = (result: Awaited<ReturnType<typeof loadDocument>>) => 'data' in result && result.data.startsWith('JVBER');

/**
 * Reads a document and caches it for a moment, because users often open a large view right after a small one.
 * With `ignoresCache`, always downloads it again.
 */
export function readDocument(url: string, ignoresCache = false) {
  const cachedDocument = cachedDocuments.get(url);
  if (cachedDocument && !ignoresCache) return cachedDocument;
  const pendingDocument = loadDocument(url);
  cachedDocuments.set(url, pendingDocument);
  // After a correction or a signature, there may be a different document at the same address.
  const removeFromCache = () => cachedDocuments.delete(url);
  pendingDocument.then(
    (result) => (isPdf(result) ? setTimeout(removeFromCache, 30_000) : removeFromCache()),
    removeFromCache,
  );
  return pendingDocument;
}
