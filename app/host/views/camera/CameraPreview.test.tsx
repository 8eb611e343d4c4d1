/*
 * Runs the preview against a fake `getUserMedia`, whose promise each test settles differently: it
 * rejects, stays pending, or resolves after the preview is gone. The tests then check the visible
 * text, the recorded requests or the stopped track.
 */
import { act, render, screen } from '@testing-library/react';

import { Freeze } from '@/common/page/Freeze';

import { CameraPreview } from './CameraPreview';

function mockCamera(getUserMedia: MediaDevices['getUserMedia']) {
  Object.assign(globalThis, { OverconstrainedError: class {} });
  // `configurable` lets the next test in this file define the property again.
  Object.defineProperty(navigator, 'mediaDevices', { configurable: true, value: { getUserMedia } });
  jest.spyOn(console, 'warn').mockImplementation();
}

// The last column is the expected number of `onPermissionDenied` calls: a missing camera counts as
// a denial, but a camera that is busy or too slow does not.
test.each([
  ['the user denies access', 'NotAllowedError', '没有相机权限，请在系统设置中开启', 1],
  ['there is no camera', 'NotFoundError', '没有相机权限，请在系统设置中开启', 1],
  ['another app is using the camera', 'NotReadableError', '相机打不开，请检查是否被其他应用占用', 0],
  ['the camera does not start in time', 'AbortError', '相机打不开，请检查是否被其他应用占用', 0],
])(
  'if a browser does not open the camera, the app shows a message and does not try again: %s',
  async (_, name, text, expectedDenialCount) => {
    const getUserMedia = jest.fn(() => Promise.reject(new DOMException('', name)));
    mockCamera(getUserMedia);
    const onPermissionDenied = jest.fn();
    render(<CameraPreview onPermissionDenied={onPermissionDenied} />);
    await screen.findByText(text);
    expect(getUserMedia).toHaveBeenCalledTimes(1);
    expect(onPermissionDenied).toHaveBeenCalledTimes(expectedDenialCount);
  },
);

test('in a browser, the camera request includes the desired photo size, but a later microphone request does not', async () => {
  const requests: unknown[] = [];
  mockCamera((constraints) => {
    requests.push(constraints);
    // The promise never settles, so the test only records what was requested.
    return new Promise(() => {});
  });
  const renderPage = (isCovered: boolean) => (
    <Freeze freeze={isCovered}>
      <CameraPreview />
    </Freeze>
  );
  const { rerender } = render(renderPage(false));
  // The preview awaits its permission step before it renders the camera, so pending promises must
  // run first.
  await act(async () => {});
  // Covering the preview and showing it again must not add a photo size to the next request.
  for (const isCovered of [true, false]) await act(async () => rerender(renderPage(isCovered)));
  void navigator.mediaDevices.getUserMedia({ audio: true });
  expect(requests).toEqual([
    { video: expect.objectContaining({ width: { ideal: 1920 }, height: { ideal: 1440 } }) },
    { audio: true },
  ]);
});

test('closes a camera that opens only after the user has left the page', async () => {
  const track = { stop: jest.fn(), getSettings: () => ({}) };
  let openCamera = () => {};
  // The promise constructor runs its callback at once, so `openCamera` already resolves the stream
  // when the test calls it.
  const streamPromise = new Promise<object>((resolve) => (openCamera = () => resolve({ getTracks: () => [track] })));
  mockCamera(() => streamPromise as Promise<MediaStream>);
  const { unmount } = render(<CameraPreview />);
  // Lets the preview request the camera before it unmounts; otherwise there might be no late
  // stream to close.
  await act(async () => {});
  unmount();
  await act(async () => openCamera());
  expect(track.stop).toHaveBeenCalled();
});
