/*
 * Checks that a failed write to the phone's storage shows a toast, unless another message has just
 * appeared.
 */
import disk from '@react-native-async-storage/async-storage';
import { act, screen } from '@testing-library/react';

import { tip } from '@/app/navigation';
import { cache, SyncStorage } from '@/app/storage';
import { renderPage } from '@/test';

test("shows a toast if the phone's storage is full, but does not replace a message that has just appeared", async () => {
  renderPage(() => null);
  const setItem = jest.spyOn(disk, 'setItem').mockRejectedValue(new Error('full'));
  SyncStorage.setItem(cache.UNANSWERED_REPORTS, {});
  await screen.findByText('保存失败');

  // Nothing waits for this write, so its failure can arrive when the message below is already
  // visible.
  SyncStorage.setItem(cache.UNANSWERED_REPORTS, {});
  await act(async () => tip('提交成功'));
  screen.getByText('提交成功');
  setItem.mockRestore();
});
