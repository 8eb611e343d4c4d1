/*
 * Runs a local HTTP server that records the path and `Cache-Control` header of each request, then
 * loads a reply and a document from it to compare what both loaders sent.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { config } from '@/app/config';
import { readDocument } from '@/app/host/views/documents/readDocument';
import { addCleanup } from '@/test/cleanups';

import { fetchGet } from '.';

test('on phones, replies and contracts never come from the cache', async () => {
  const requests: unknown[] = [];
  const server = createServer(({ url, headers }, reply) => {
    requests.push([url, headers['cache-control']]);
    reply.end('{"success":true}');
  });
  addCleanup(() => void server.close());
  // Port 0 lets the system pick a free port, so the address can be read only once the server
  // listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  config.host = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;

  await fetchGet('terms');
  await readDocument(`${config.host}contract.pdf`);
  expect(requests).toEqual([
    ['/terms', 'no-cache'],
    ['/contract.pdf', 'no-cache'],
  ]);
});
