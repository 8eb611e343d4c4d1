import disk from '@react-native-async-storage/async-storage';
import { act, screen } from '@testing-library/react';

import { tip } from '@/app/navigation';
import { cache, SyncStorage } from '@/app/storage';
import { show } from '@/test';

test('that the phone is full hides nothing that the user has just been told, and is told where nothing else is', async () => {
  show(() => null);
  const write = jest.spyOn(disk, 'setItem').mockRejectedValue(new Error('full'));
  SyncStorage.setItem(cache.UNANSWERED_REPORTS, {});
  await screen.findByText('保存失败');

  SyncStorage.setItem(cache.UNANSWERED_REPORTS, {});
  await act(async () => tip('提交成功'));
  screen.getByText('提交成功');
  write.mockRestore();
});
