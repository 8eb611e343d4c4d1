/*
 * Tests that the hook repeats a reload whose reply was lost and then returns the new record.
 */
import { act, renderHook, waitFor } from '@testing-library/react';

import { createLostReply, createSuccessReply, markDataOutdated } from '@/app/request';

import { useUpdatedRecord } from './useUpdatedRecord';

test('updates the balance after a transfer, even if the first request for it gets no reply', async () => {
  const card = { id: 'K1', balance: '500.00' };
  // Only the second reply contains 300.00, so the test passes only if the hook sends two requests.
  const replies = [createLostReply(), createSuccessReply([{ ...card, balance: '300.00' }])];
  const { result } = renderHook(() =>
    useUpdatedRecord(
      card,
      async () => replies.shift()!,
      ({ id }) => id,
    ),
  );
  expect(result.current?.balance).toBe('500.00');
  // Marking the data as outdated is what triggers the reload.
  act(markDataOutdated);
  await waitFor(() => expect(result.current?.balance).toBe('300.00'));
});
