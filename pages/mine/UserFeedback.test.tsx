/*
 * Tests the feedback page against a simulated phone and platform, and tests the functions that
 * check and convert the feedback directly. The page tests decide when and how each upload is
 * answered, so they can look at the page while an upload is pending, after it has failed and after
 * it has succeeded. Messages, navigations and requests are collected in lists, which the tests
 * compare with what they expect.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { mockPlatform, paths, renderPage } from '@/test';

import { type Feedback, toFeedbackRecord, validateFeedback } from './feedback/feedback';
import { UserFeedback } from './UserFeedback';

const uploadPath = `${paths.files.upload}upload`;
const feedbackPath = paths.user.addUserFeedback;

/**
 * Records one voice note. It must wait for the recording hint before it lets go, because the panel
 * doesn't switch to recording if the button is released before the recorder has started.
 */
async function recordVoice() {
  const button = screen.getByRole('button', { name: '按住说话' });
  const touch = { identifier: 0, target: button, pageX: 10, pageY: 10 };
  fireEvent.touchStart(button, { touches: [touch], changedTouches: [touch] });
  await screen.findByText('单段语音最长 60 秒');
  // Browsers on phones open a menu if a finger rests on the button. This must not end the recording.
  fireEvent.contextMenu(button);
  // getByText throws if the hint is gone, so this is the check that the recording still runs.
  screen.getByText('单段语音最长 60 秒');
  // No finger is left on the screen, so `touches` is empty, and changedTouches names the one that
  // was lifted.
  fireEvent.touchEnd(button, { touches: [], changedTouches: [touch] });
  await screen.findByText(/按住说话”可录制/);
}

test("feedback can't be sent until every voice note is uploaded, and is then sent once", async () => {
  // Each stop takes the next path. The panel also stops the recorder when it is unmounted, and by
  // then the list is empty.
  const recordings = ['blob:0', 'blob:1', 'blob:2'];
  mockHost({
    recorder: { start: () => true, stop: () => ({ path: recordings.shift() ?? '', seconds: 5 }) },
    // Passing the path through as the file lets the upload reply below use it as a key.
    filePart: (path) => path as never,
  });
  // An upload stays pending until the test calls the function stored under its path.
  const uploadResolvers: Record<string, (reply: object) => void> = {};
  // Read anew for each request, so assigning another value changes the next reply.
  let feedbackReply: object = { success: false, msg: '系统繁忙' };
  const { requests } = mockPlatform({
    [uploadPath]: ({ file }) => new Promise((resolve) => (uploadResolvers[String(file)] = resolve)),
    [feedbackPath]: () => feedbackReply,
  });
  const { toasts, navigations } = renderPage(UserFeedback);
  // Anonymous feedback needs no contact details, so the fields can stay empty.
  fireEvent.click(screen.getByRole('checkbox'));
  await recordVoice();
  uploadResolvers['blob:0']({ success: false, msg: '' });
  // splice empties the list while reading it, so the later checks start without this message.
  await waitFor(() => expect(toasts.splice(0)).toEqual(['语音发送失败，请重试']));
  await recordVoice();
  await recordVoice();
  // Keys keep the order in which they were added. The slice skips blob:0, which stays in the
  // object after its upload has failed.
  await waitFor(() => expect(Object.keys(uploadResolvers).slice(1)).toEqual(['blob:1', 'blob:2']));

  // The second upload finishes first, so the feedback still has to wait for the first one.
  const getUploadingVoiceButtons = () => screen.getAllByRole('button', { name: '播放5秒语音', busy: true });
  uploadResolvers['blob:2']({ data: { localId: 'V2' } });
  await waitFor(() => expect(getUploadingVoiceButtons()).toHaveLength(1));
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(toasts).toEqual(['正在处理语音，请稍等']));

  uploadResolvers['blob:1']({ data: { localId: 'V1' } });
  // getAllByRole throws if nothing matches, so a throw means that no note is uploading any more.
  await waitFor(() => expect(getUploadingVoiceButtons).toThrow());
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(toasts.at(-1)).toBe('提交失败'));
  feedbackReply = { data: null };
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(toasts.at(-1)).toBe('提交成功'));
  fireEvent.click(screen.getByText('提交')); // the page stays open for a moment, but must not send again
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));

  // Only the failed and the successful attempt reached the platform, not the tap during the upload
  // or the one after success. V1 comes before V2 although its upload finished later, because the
  // notes keep the order in which they were recorded.
  const feedbackRequests = requests.filter(([path]) => path === feedbackPath);
  expect(feedbackRequests).toHaveLength(2);
  expect(feedbackRequests[1][1]).toEqual({ type: '1', content: '', imgUrl: [], voiceUrl: ['V1', 'V2'] });
});

test('reports a picture that fails to upload, and leaves it out', async () => {
  mockHost({ DataModule: { chooseImage: (onSelect) => void onSelect('blob:1') }, filePart: (path) => path as never });
  let reply: object = { success: false, msg: '' };
  mockPlatform({ [uploadPath]: () => reply });
  const { toasts } = renderPage(UserFeedback);
  const addPicture = () => fireEvent.click(screen.getByRole('button', { name: '添加图片' }));

  addPicture();
  await waitFor(() => expect(toasts).toEqual(['上传失败，请重试']));
  // An error instead of a reply leads to the page's other message.
  reply = new Error('Network Error');
  addPicture();
  await waitFor(() => expect(toasts).toEqual(['上传失败，请重试', '上传出错，请重试']));
  // 删除 is shown on each attached picture, so its absence proves that neither failure left one
  // behind.
  expect(screen.queryByText('删除')).toBeNull();

  reply = { data: { localId: 'P1' } };
  addPicture();
  fireEvent.click(await screen.findByText('删除'));
  expect(screen.queryByText('删除')).toBeNull();
});

/**
 * Valid as it stands, so each case below replaces only what it tests. The spread is shallow: a
 * case that changes the contact must give both of its fields.
 */
const feedback: Feedback = {
  text: '好用',
  imageFileIds: [],
  voiceMessages: [],
  isAnonymous: false,
  contact: { name: '李师傅', mobile: '13800000001' },
};

// `undefined` means that the feedback may be sent. 1380000000 has ten digits, one fewer than the
// valid number above, but with the name missing too, the hint about anonymous feedback is expected
// instead of the one about the number.
test.each<[string, Partial<Feedback>, string | undefined]>([
  ['complete', {}, undefined],
  ['empty', { text: ' ' }, '您没有输入任何内容！'],
  [
    'no name and an incomplete phone number',
    { contact: { name: '', mobile: '1380000000' } },
    '如需匿名提交建议，请勾选下方【匿名反馈】',
  ],
  ['a name without a number', { contact: { name: '李师傅', mobile: '' } }, '手机号格式不正确'],
  ['anonymous', { isAnonymous: true, contact: { name: '', mobile: '' } }, undefined],
])('checks the feedback before it is sent: %s', (_, fields, text) =>
  expect(validateFeedback({ ...feedback, ...fields })).toBe(text),
);

test('anonymous feedback does not include contact details that were entered before', () => {
  expect(toFeedbackRecord(feedback)).toMatchObject({ type: '2', userName: '李师傅', mobile: '13800000001' });
  // toEqual also fails if a name or number is left in the record, which toMatchObject would let
  // pass.
  expect(toFeedbackRecord({ ...feedback, isAnonymous: true })).toEqual({
    type: '1',
    content: '好用',
    imgUrl: [],
    voiceUrl: [],
  });
});
