import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { render, screen } from '@testing-library/react-native';

import { atEnd } from '@/test/undo';

import PdfPage from './PdfPage';
import { PdfView } from './PdfView';

test('a document that breaks off has failed at once; neither that nor a page in its place is kept', async () => {
  const texts = [undefined, '<login/>', '%PDF-1.7'];
  const server = createServer((_, reply) => {
    reply.setHeader('content-length', 8);
    const text = texts.shift();
    if (text) reply.end(text);
    else reply.write('%PDF', () => reply.destroy());
  }).listen(0, '127.0.0.1');
  atEnd(() => void server.close());
  await new Promise((resolve) => server.on('listening', resolve));
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/HT1.pdf`;

  render(<PdfView url={url} />);
  const { readDocument } = screen.UNSAFE_getByType(PdfPage).props;
  await expect(readDocument(url)).rejects.toThrow();
  expect(atob(await readDocument(url))).toBe('<login/>');
  expect(atob(await readDocument(url))).toBe('%PDF-1.7');
});
