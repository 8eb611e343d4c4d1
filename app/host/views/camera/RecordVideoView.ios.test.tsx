/*
 * Checks, with a mocked `CameraView`, how the recorder behaves when the app leaves the foreground.
 * The tests play the camera's part: they fire `cameraReady`, replay app state changes and decide
 * when a recording delivers its file. Tips and recorded paths go into one list, so their order and
 * number are compared together.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Camera, CameraView, PermissionStatus } from 'expo-camera';
import { AppState, type AppStateStatus } from 'react-native';

import { connectHost } from '../../connect';
import { handleNativeEventEmitter } from '../../events';

import { RecordVideoView } from './RecordVideoView';

const getCamera = () => screen.UNSAFE_getByType(CameraView);
/**
 * Calls the listeners recorded by the mocked `addEventListener`, whatever event they were
 * registered for. The async `act` lets the renders they set off settle before the test goes on.
 */
const changeAppState = (state: AppStateStatus) =>
  act(async () =>
    jest.mocked(AppState.addEventListener).mock.calls.forEach(([, listener]) => listener(state as never)),
  );

test('returns no video if the app goes to the background during the recording', async () => {
  const results: unknown[] = [];
  connectHost({ tip: (text) => results.push(text) });
  handleNativeEventEmitter('CAMERA_RECORD_RESULT', (path) => results.push(path));
  const permission = { granted: true, status: PermissionStatus.GRANTED, canAskAgain: true, expires: 'never' } as const;
  jest.spyOn(Camera, 'getMicrophonePermissionsAsync').mockResolvedValue(permission);
  // Holds the `resolve` function of each started recording, so its length is the number of
  // recordings so far.
  const finishRecordingFunctions: ((video: { uri: string }) => void)[] = [];
  jest
    .spyOn(CameraView.prototype, 'recordAsync')
    .mockImplementation(() => new Promise((resolve) => finishRecordingFunctions.push(resolve)));
  jest.spyOn(CameraView.prototype, 'stopRecording').mockImplementation(() => {});
  const createView = (id: number, name: string) => <RecordVideoView commands={[{ id, name }]} onDone={() => {}} />;

  render(createView(1, 'startRecording'));
  fireEvent(await waitFor(getCamera), 'cameraReady');
  await waitFor(() => expect(finishRecordingFunctions).toHaveLength(1));
  await changeAppState('background');
  // The file arrives after the camera has stopped, so its path must not be reported.
  await act(async () => finishRecordingFunctions[0]({ uri: 'file:///half.mov' }));
  await changeAppState('active');
  expect(results).toEqual(['录制失败，请重试']);

  // The next recording does not start before the camera runs again.
  screen.rerender(createView(2, 'startRecording'));
  // Gives a recording that starts too early the chance to show up. The command has set the id, but
  // `isReady` is still false, so `activeRecordingId` stays 0.
  await act(async () => {});
  expect(finishRecordingFunctions).toHaveLength(1);
  fireEvent(getCamera(), 'cameraReady');
  await waitFor(() => expect(finishRecordingFunctions).toHaveLength(2));
  screen.rerender(createView(3, 'stopRecording'));
  await act(async () => finishRecordingFunctions[1]({ uri: 'file:///whole.mov' }));
  expect(results).toEqual(['录制失败，请重试', 'file:///whole.mov']);
});

test('iOS turns off the torch when the app goes to the background, so it is turned on again once the camera is running', async () => {
  render(<RecordVideoView commands={[]} onDone={() => {}} enableTorch />);
  fireEvent(await waitFor(getCamera), 'cameraReady');
  await changeAppState('background');
  await changeAppState('active');
  // The view's own prop is still true. The camera gets false until it is ready, so that it then
  // sees a change to true.
  expect(getCamera().props.enableTorch).toBe(false);
  fireEvent(getCamera(), 'cameraReady');
  expect(getCamera().props.enableTorch).toBe(true);
});
