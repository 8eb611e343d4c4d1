import { act, renderHook, waitFor } from '@testing-library/react';

import { markDataOutdated } from '@/app/request';
import { noReplyCode } from '@/common/data/showFailure';

import { useUpdatedRecord } from './useUpdatedRecord';

test('updates the balance after a transfer, even if the first request for it gets no reply', async () => {
  const card = { id: 'K1', balance: '500.00' };
  const replies = [
    { success: false, code: noReplyCode, msg: '', data: null },
    { success: true, code: 200, msg: '', data: [{ ...card, balance: '300.00' }] },
  ];
  const { result } = renderHook(() =>
    useUpdatedRecord(
      card,
      async () => replies.shift()!,
      ({ id }) => id,
    ),
  );
  expect(result.current?.balance).toBe('500.00');
  act(markDataOutdated);
  await waitFor(() => expect(result.current?.balance).toBe('300.00'));
});
