import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';

import { act, render, screen } from '@testing-library/react-native';

import { atEnd } from '@/test/undo';

import PdfPage from './PdfPage';
import { PdfView } from './PdfView';

/** Shows the document that a server gives; resolves with its address and what reads it. */
async function open(answer: RequestListener, showsWebPages = false) {
  const server = createServer(answer).listen(0, '127.0.0.1');
  atEnd(() => void server.close());
  await new Promise((resolve) => server.on('listening', resolve));
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/HT1.pdf`;
  render(<PdfView url={url} showsWebPages={showsWebPages} />);
  return { url, readDocument: screen.UNSAFE_getByType(PdfPage).props.readDocument };
}

test('a document that breaks off has failed at once; neither that nor what came in its place is kept', async () => {
  const texts = [undefined, '{"code"}', '%PDF-1.7'];
  const { url, readDocument } = await open((_, reply) => {
    reply.setHeader('content-length', 8);
    const text = texts.shift();
    if (text) reply.end(text);
    else reply.write('%PDF', () => reply.destroy());
  });
  await expect(readDocument(url)).rejects.toThrow();
  expect(atob(await readDocument(url))).toBe('{"code"}');
  expect(atob(await readDocument(url))).toBe('%PDF-1.7');
});

test.each([
  ['is still there for a larger view', false, '%PDF-1.4'],
  ['that is to be signed is read anew, since it may have been corrected', true, '%PDF-1.7'],
])('a document %s', async (_, isContract, second) => {
  const texts = ['%PDF-1.4', '%PDF-1.7'];
  const { url, readDocument } = await open((_, reply) => reply.end(texts.shift()), isContract);
  expect(atob(await readDocument(url))).toBe('%PDF-1.4');
  expect(atob(await readDocument(url))).toBe(second);
});

test('a document that would end the app on a cheap phone is not read, and the user hears why', async () => {
  const { url, readDocument } = await open((_, reply) => reply.end(Buffer.alloc(15_000_001)));
  await act(() => expect(readDocument(url)).rejects.toThrow());
  screen.getByText('文件太大，手机打不开，请在电脑上查看');
});
