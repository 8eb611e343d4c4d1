/*
 * Runs the camera preview in a browser environment whose `getUserMedia` is faked, so that each
 * test decides how the browser answers. The tests cover the messages for failures, the picture
 * size that is asked for, and the release of a camera that arrives too late.
 */
import { act, render, screen } from '@testing-library/react';

import { Freeze } from '@/common/page/Freeze';

import { Preview } from './Preview';

/**
 * The property is `configurable`, so that the next test can define it anew.
 */
function givesCamera(getUserMedia: MediaDevices['getUserMedia']) {
  Object.assign(globalThis, { OverconstrainedError: class {} });
  Object.defineProperty(navigator, 'mediaDevices', { configurable: true, value: { getUserMedia } });
  jest.spyOn(console, 'warn').mockImplementation();
}

// The last column counts the calls of `onRefused`. A camera that exists but can't be started is
// not a refusal, so those rows expect 0.
test.each([
  ['refuses it', 'NotAllowedError', '没有相机权限，请在系统设置中开启', 1],
  ['has no camera', 'NotFoundError', '没有相机权限，请在系统设置中开启', 1],
  ['uses it elsewhere', 'NotReadableError', '相机打不开，请检查是否被其他应用占用', 0],
  ['has one that does not start in time', 'AbortError', '相机打不开，请检查是否被其他应用占用', 0],
])('a browser is asked for its camera once, and tells when the user %s', async (_, name, text, refusals) => {
  const getUserMedia = jest.fn(() => Promise.reject(new DOMException('', name)));
  givesCamera(getUserMedia);
  const refused = jest.fn();
  render(<Preview onRefused={refused} />);
  await screen.findByText(text);
  expect(getUserMedia).toHaveBeenCalledTimes(1);
  expect(refused).toHaveBeenCalledTimes(refusals);
});

// Only the request for the camera may carry the large size. The page's own request for audio must
// arrive as it was made, and covering and uncovering the page must add no request.
test('photos are large; no later question of the page is changed for them, also once it was covered', async () => {
  const wishes: unknown[] = [];
  givesCamera((wish) => {
    wishes.push(wish);
    return new Promise(() => {});
  });
  const page = (isCovered: boolean) => (
    <Freeze freeze={isCovered}>
      <Preview />
    </Freeze>
  );
  const { rerender } = render(page(false));
  await act(async () => {});
  for (const isCovered of [true, false]) await act(async () => rerender(page(isCovered)));
  void navigator.mediaDevices.getUserMedia({ audio: true });
  expect(wishes).toEqual([
    { video: expect.objectContaining({ width: { ideal: 1920 }, height: { ideal: 1440 } }) },
    { audio: true },
  ]);
});

test('a camera that opens only after its page was left is closed again', async () => {
  const track = { stop: jest.fn(), getSettings: () => ({}) };
  // The promise runs its callback at once, so `open` is already the real function when the test
  // calls it after `unmount`.
  let open = () => {};
  const opened = new Promise<object>((resolve) => (open = () => resolve({ getTracks: () => [track] })));
  givesCamera(() => opened as Promise<MediaStream>);
  const { unmount } = render(<Preview />);
  await act(async () => {});
  unmount();
  await act(async () => open());
  expect(track.stop).toHaveBeenCalled();
});
