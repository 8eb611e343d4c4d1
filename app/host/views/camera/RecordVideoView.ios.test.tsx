import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Camera, CameraView, PermissionStatus } from 'expo-camera';
import { AppState, type AppStateStatus } from 'react-native';

import { connectHost } from '../../connect';
import { handleNativeEventEmitter } from '../../events';

import { RecordVideoView } from './RecordVideoView';

const camera = () => screen.UNSAFE_getByType(CameraView);
const goes = (state: AppStateStatus) =>
  act(async () => jest.mocked(AppState.addEventListener).mock.calls.forEach(([, tell]) => tell(state as never)));

test('returns no video if the app goes to the background during the recording', async () => {
  const heard: unknown[] = [];
  connectHost({ tip: (text) => heard.push(text) });
  handleNativeEventEmitter('CAMERA_RECORD_RESULT', (path) => heard.push(path));
  const allowed = { granted: true, status: PermissionStatus.GRANTED, canAskAgain: true, expires: 'never' } as const;
  jest.spyOn(Camera, 'getMicrophonePermissionsAsync').mockResolvedValue(allowed);
  const films: ((film: { uri: string }) => void)[] = [];
  jest.spyOn(CameraView.prototype, 'recordAsync').mockImplementation(() => new Promise((end) => films.push(end)));
  jest.spyOn(CameraView.prototype, 'stopRecording').mockImplementation(() => {});
  const view = (id: number, name: string) => <RecordVideoView commands={[{ id, name }]} onDone={() => {}} />;

  render(view(1, 'startRecording'));
  fireEvent(await waitFor(camera), 'cameraReady');
  await waitFor(() => expect(films).toHaveLength(1));
  await goes('background');
  await act(async () => films[0]({ uri: 'file:///half.mov' }));
  await goes('active');
  expect(heard).toEqual(['录制失败，请重试']);

  // The next recording does not start before the camera runs again.
  screen.rerender(view(2, 'startRecording'));
  await act(async () => {});
  expect(films).toHaveLength(1);
  fireEvent(camera(), 'cameraReady');
  await waitFor(() => expect(films).toHaveLength(2));
  screen.rerender(view(3, 'stopRecording'));
  await act(async () => films[1]({ uri: 'file:///whole.mov' }));
  expect(heard).toEqual(['录制失败，请重试', 'file:///whole.mov']);
});

test('iOS turns off the torch when the app goes to the background, so it is turned on again once the camera is running', async () => {
  render(<RecordVideoView commands={[]} onDone={() => {}} enableTorch />);
  fireEvent(await waitFor(camera), 'cameraReady');
  await goes('background');
  await goes('active');
  expect(camera().props.enableTorch).toBe(false);
  fireEvent(camera(), 'cameraReady');
  expect(camera().props.enableTorch).toBe(true);
});
