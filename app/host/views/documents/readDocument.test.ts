import { mockPlatform } from '@/test';

import { readDocument } from './readDocument';

test('browsers load a contract again instead of showing the cached version', async () => {
  const contract = 'https://platform/contract.pdf';
  mockPlatform({ 'contract.pdf': '%PDF' });
  const send = jest.spyOn(globalThis, 'fetch');
  expect(await readDocument(contract)).toEqual({ data: btoa('%PDF') });
  // The platform may redirect the request to another server, which may not allow any header.
  expect(send.mock.calls).toEqual([[contract, { cache: 'reload', signal: expect.any(AbortSignal) }]]);
});
