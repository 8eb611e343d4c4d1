import { fireEvent, screen, waitFor } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { paths, platform, show } from '@/test';

import { type Feedback, obstacle, recordOf } from './feedback/feedback';
import { UserFeedback } from './UserFeedback';

const upload = `${paths.files.upload}upload`;
const send = paths.user.addUserFeedback;

async function speak() {
  const button = screen.getByRole('button', { name: '按住说话' });
  const touch = { identifier: 0, target: button, pageX: 10, pageY: 10 };
  fireEvent.touchStart(button, { touches: [touch], changedTouches: [touch] });
  await screen.findByText('单段语音最长 60 秒');
  // Browsers of phones offer a menu to whoever holds a finger still.
  fireEvent.contextMenu(button);
  screen.getByText('单段语音最长 60 秒');
  fireEvent.touchEnd(button, { touches: [], changedTouches: [touch] });
  await screen.findByText(/按住说话”可录制/);
}

test('feedback waits for every voice that is still on its way, and is sent once', async () => {
  const paths = ['blob:1', 'blob:2'];
  mockHost({
    recorder: { start: () => true, stop: () => ({ path: paths.shift() ?? '', seconds: 5 }) },
    filePart: (path) => path as never,
  });
  const arrivals: Record<string, (reply: object) => void> = {};
  let outcome: object = { success: false, msg: '系统繁忙' };
  const { asked } = platform({
    [upload]: ({ file }) => new Promise((resolve) => (arrivals[String(file)] = resolve)),
    [send]: () => outcome,
  });
  const { tips, went } = show(UserFeedback);
  fireEvent.click(screen.getByRole('checkbox'));
  await speak();
  await speak();
  await waitFor(() => expect(Object.keys(arrivals)).toEqual(['blob:1', 'blob:2']));

  // The second is there first; the first still counts.
  const onTheirWay = () => screen.getAllByRole('button', { name: '播放5秒语音', busy: true });
  arrivals['blob:2']({ data: { localId: 'V2' } });
  await waitFor(() => expect(onTheirWay()).toHaveLength(1));
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(tips).toEqual(['正在处理语音，请稍等']));

  arrivals['blob:1']({ data: { localId: 'V1' } });
  await waitFor(() => expect(onTheirWay).toThrow());
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(tips.at(-1)).toBe('提交失败'));
  outcome = { data: null };
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(tips.at(-1)).toBe('提交成功'));
  fireEvent.click(screen.getByText('提交')); // the page stays for a moment
  await waitFor(() => expect(went).toEqual([['back', undefined]]));

  const sent = asked.filter(([path]) => path === send);
  expect(sent).toHaveLength(2);
  expect(sent[1][1]).toEqual({ type: '1', content: '', imgUrl: [], voiceUrl: ['V1', 'V2'] });
});

test('a picture that does not arrive is told and left out', async () => {
  mockHost({ DataModule: { chooseImage: (done) => void done('blob:1') }, filePart: (path) => path as never });
  let reply: object = { success: false, msg: '' };
  platform({ [upload]: () => reply });
  const { tips } = show(UserFeedback);
  const add = () => fireEvent.click(screen.getByRole('button', { name: '添加图片' }));

  add();
  await waitFor(() => expect(tips).toEqual(['上传失败，请重试']));
  reply = new Error('Network Error');
  add();
  await waitFor(() => expect(tips).toEqual(['上传失败，请重试', '上传出错，请重试']));
  expect(screen.queryByText('删除')).toBeNull();

  reply = { data: { localId: 'P1' } };
  add();
  fireEvent.click(await screen.findByText('删除'));
  expect(screen.queryByText('删除')).toBeNull();
});

const named: Feedback = {
  text: '好用',
  images: [],
  voices: [],
  isAnonymous: false,
  contact: { name: '李师傅', mobile: '13800000001' },
};

test.each<[string, Partial<Feedback>, string | undefined]>([
  ['complete', {}, undefined],
  ['nothing said', { text: ' ' }, '您没有输入任何内容！'],
  ['no contact', { contact: { name: '', mobile: '1380000000' } }, '如需匿名提交建议，请勾选下方【匿名反馈】'],
  ['a name without number', { contact: { name: '李师傅', mobile: '' } }, '手机号格式不正确'],
  ['anonymous', { isAnonymous: true, contact: { name: '', mobile: '' } }, undefined],
])('what keeps a feedback back: %s', (_, part, text) => expect(obstacle({ ...named, ...part })).toBe(text));

test('contact data that was typed before goes nowhere with an anonymous feedback', () => {
  expect(recordOf(named)).toMatchObject({ type: '2', userName: '李师傅', mobile: '13800000001' });
  expect(recordOf({ ...named, isAnonymous: true })).toEqual({ type: '1', content: '好用', imgUrl: [], voiceUrl: [] });
});
