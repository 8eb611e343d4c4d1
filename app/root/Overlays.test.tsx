import disk from '@react-native-async-storage/async-storage';
import { act, screen } from '@testing-library/react';

import { messageBox, tip } from '@/app/navigation';
import { tellExpired } from '@/app/request';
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

test('what a page says of a session that has ended does not hide the way to the login', () => {
  show(() => null);
  act(tellExpired);
  act(() => messageBox({ title: '提示', text: '识别失败，请重新上传' }));
  screen.getByText('您的账号信息已失效，请登录');
});
