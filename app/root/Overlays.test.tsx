import disk from '@react-native-async-storage/async-storage';
import { act, screen } from '@testing-library/react';

import { tip } from '@/app/navigation';
import { cache, SyncStorage } from '@/app/storage';
import { show } from '@/test';

test('a toast about full storage appears, but does not replace a message that the user has just got', async () => {
  show(() => null);
  const write = jest.spyOn(disk, 'setItem').mockRejectedValue(new Error('full'));
  SyncStorage.setItem(cache.UNANSWERED_REPORTS, {});
  await screen.findByText('保存失败');

  SyncStorage.setItem(cache.UNANSWERED_REPORTS, {});
  await act(async () => tip('提交成功'));
  screen.getByText('提交成功');
  write.mockRestore();
});
