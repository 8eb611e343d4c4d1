/*
 * Tests that the hook recovers from a reload without a reply by asking once more.
 */
import { act, renderHook, waitFor } from '@testing-library/react';

import { noteChange } from '@/app/request';
import { lostCode } from '@/common/data/refusal';

import { useHandedOver } from './useHandedOver';

test('updates the balance after a transfer, even if the first request for it gets no reply', async () => {
  const card = { id: 'K1', balance: '500.00' };
  // The replies are used up in order, and only the second one has the new balance, so a single
  // request can't satisfy the test.
  const replies = [
    { success: false, code: lostCode, msg: '', data: null },
    { success: true, code: 200, msg: '', data: [{ ...card, balance: '300.00' }] },
  ];
  const { result } = renderHook(() =>
    useHandedOver(
      card,
      async () => replies.shift()!,
      ({ id }) => id,
    ),
  );
  // Before any change, the record is returned as it was passed on.
  expect(result.current?.balance).toBe('500.00');
  act(noteChange);
  await waitFor(() => expect(result.current?.balance).toBe('300.00'));
});
