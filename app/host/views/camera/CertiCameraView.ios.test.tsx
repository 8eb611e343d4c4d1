import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';
import { AppState, type AppStateStatus, Image, PixelRatio, StyleSheet } from 'react-native';

import { connectHost } from '../../connect';
import { handleNativeEventEmitter } from '../../events';

import { CertiCameraView } from './CertiCameraView';

const mockCapture = jest.fn();
jest.mock('react-native-view-shot', () => ({ captureRef: () => mockCapture() }));

test("scales an iPhone's photo of a document down to the size of photos from other phones", async () => {
  const taken = jest.fn();
  handleNativeEventEmitter('CAMERA_RESULT', taken);
  jest
    .spyOn(CameraView.prototype, 'takePictureAsync')
    .mockResolvedValue({ uri: 'file:///whole.jpg', format: 'jpg', width: 3024, height: 4032 });
  const pictures = () => screen.UNSAFE_getAllByType(Image);
  const sizes: number[][] = [];
  mockCapture.mockImplementation(async () => {
    const { width, height } = StyleSheet.flatten(pictures()[0].parent?.props.style);
    sizes.push([width, height].map((side) => Math.round(Number(side) * PixelRatio.get())));
    throw new Error('A phone that cannot do it');
  });
  render(<CertiCameraView />);
  fireEvent(await waitFor(() => screen.UNSAFE_getByType(CameraView)), 'cameraReady');
  fireEvent.press(screen.getByLabelText('拍照'));
  fireEvent(await waitFor(() => pictures()[0]), 'load');
  await waitFor(() => expect(taken).toHaveBeenCalledWith({ filePath: 'file:///whole.jpg' }));
  expect(sizes).toEqual([[1920, 2560]]);
});

test('if the app goes to the background while an iPhone takes a photo, the photo fails', async () => {
  const tips: string[] = [];
  connectHost({ tip: (text) => tips.push(text) });
  const shots = jest.fn(() => new Promise<never>(() => {}));
  jest.spyOn(CameraView.prototype, 'takePictureAsync').mockImplementation(shots);
  const press = () => fireEvent.press(screen.getByLabelText('拍照'));
  const camera = () => screen.UNSAFE_getByType(CameraView);
  const goes = (state: AppStateStatus) =>
    act(async () => jest.mocked(AppState.addEventListener).mock.calls.forEach(([, tell]) => tell(state as never)));
  render(<CertiCameraView />);
  fireEvent(await waitFor(camera), 'cameraReady');
  jest.useFakeTimers();
  press();
  await goes('background');
  expect(camera).toThrow();
  await goes('active');
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(tips).toEqual(['拍照失败，请重试']);
  // The user can't take the next photo before the camera runs again.
  press();
  expect(shots).toHaveBeenCalledTimes(1);
  fireEvent(camera(), 'cameraReady');
  press();
  expect(shots).toHaveBeenCalledTimes(2);

  // After the page has closed, the second photo fails without an error message.
  screen.unmount();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(tips).toHaveLength(1);
});
