import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { render, screen } from '@testing-library/react-native';

import { atEnd } from '@/test/undo';

import PdfPage from './PdfPage';
import { PdfView } from './PdfView';

test('a document whose connection breaks has failed at once, and comes whole when it is asked for again', async () => {
  let times = 0;
  const server = createServer((_, reply) => {
    reply.setHeader('content-length', 8);
    if (times++) reply.end('%PDF-1.7');
    else reply.write('%PDF', () => reply.destroy());
  }).listen(0, '127.0.0.1');
  atEnd(() => void server.close());
  await new Promise((resolve) => server.on('listening', resolve));
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/HT1.pdf`;

  render(<PdfView url={url} />);
  const { readDocument } = screen.UNSAFE_getByType(PdfPage).props;
  await expect(readDocument(url)).rejects.toThrow();
  expect(atob(await readDocument(url))).toBe('%PDF-1.7');
});
