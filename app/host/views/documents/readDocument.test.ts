import { mockPlatform } from '@/test';

import { readDocument } from './readDocument';

test('browsers load a contract again instead of showing the cached version', async () => {
  const contractUrl = 'https://platform/contract.pdf';
  mockPlatform({ 'contract.pdf': '%PDF' });
  const fetchSpy = jest.spyOn(globalThis, 'fetch');
  expect(await readDocument(contractUrl)).toEqual({ data: btoa('%PDF') });
  // The platform may redirect the request to another server, which may not allow any header.
  expect(fetchSpy.mock.calls).toEqual([[contractUrl, { cache: 'reload', signal: expect.any(AbortSignal) }]]);
});
