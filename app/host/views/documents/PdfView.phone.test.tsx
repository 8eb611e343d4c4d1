/*
 * Checks how `PdfView` loads documents, using real HTTP replies from a local server. Each test
 * gets the `readDocument` prop that the view hands to its page and calls it directly, so no PDF
 * has to be drawn. The servers take their replies from a queue, so the text of a second read shows
 * whether it came from the cache or from a new request.
 */
import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';

import { act, render, screen } from '@testing-library/react-native';

import { addCleanup } from '@/test/cleanups';

import { PdfView } from './PdfView';
import PdfViewerPage from './PdfViewerPage';

/**
 * Renders `PdfView` with a document from a test server. Returns the document's URL, and the function with which the
 * view reads documents.
 */
async function openDocument(handleRequest: RequestListener, showsWebPages = false) {
  const server = createServer(handleRequest).listen(0, '127.0.0.1');
  addCleanup(() => void server.close());
  // The port is known only once the server listens: 0 lets the system pick a free one.
  await new Promise((resolve) => server.on('listening', resolve));
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/HT1.pdf`;
  render(<PdfView url={url} showsWebPages={showsWebPages} />);
  return { url, readDocument: screen.UNSAFE_getByType(PdfViewerPage).props.readDocument };
}

test('does not cache a failure, or a reply that is not a document', async () => {
  const replyTexts = [undefined, '{"code"}', '%PDF-1.7'];
  const { url, readDocument } = await openDocument((_, reply) => {
    // Both full texts have 8 bytes. The first reply stops after the 4 bytes of "%PDF", so it is
    // recognisably incomplete.
    reply.setHeader('content-length', 8);
    const text = replyTexts.shift();
    if (text) reply.end(text);
    else reply.write('%PDF', () => reply.destroy());
  });
  // The connection drops. This is noticed immediately, not after the time limit.
  await expect(readDocument(url)).rejects.toThrow();
  expect(atob(await readDocument(url))).toBe('{"code"}');
  expect(atob(await readDocument(url))).toBe('%PDF-1.7');
});

test.each([
  ['is loaded only once if the user opens a large view right after the small one', false, '%PDF-1.4'],
  ['that is to be signed is loaded again, because it may have been corrected', true, '%PDF-1.7'],
])('a document %s', async (_, isContract, secondText) => {
  const replyTexts = ['%PDF-1.4', '%PDF-1.7'];
  const { url, readDocument } = await openDocument((_, reply) => reply.end(replyTexts.shift()), isContract);
  expect(atob(await readDocument(url))).toBe('%PDF-1.4');
  // With `isContract` false, the second reply stays in the queue.
  expect(atob(await readDocument(url))).toBe(secondText);
});

test('does not read a document that would crash the app on a cheap phone, and tells the user why', async () => {
  const { url, readDocument } = await openDocument((_, reply) => reply.end(Buffer.alloc(15_000_001)));
  // The rejection also sets state in `PdfView`, so `act` applies the re-render before the message
  // is looked up.
  await act(() => expect(readDocument(url)).rejects.toThrow());
  screen.getByText('文件太大，手机打不开，请在电脑上查看');
});
