import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';

import { act, render, screen } from '@testing-library/react-native';

import { atEnd } from '@/test/undo';

import PdfPage from './PdfPage';
import { PdfView } from './PdfView';

/** Shows the document that a server gives; resolves with its address and what reads it. */
async function open(answer: RequestListener) {
  const server = createServer(answer).listen(0, '127.0.0.1');
  atEnd(() => void server.close());
  await new Promise((resolve) => server.on('listening', resolve));
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/HT1.pdf`;
  render(<PdfView url={url} />);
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

test('a document that would end the app on a cheap phone is not read, and the user hears why', async () => {
  const { url, readDocument } = await open((_, reply) => reply.end(Buffer.alloc(15_000_001)));
  await act(() => expect(readDocument(url)).rejects.toThrow());
  screen.getByText('文件太大，手机打不开，请在电脑上查看');
});
