import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';
import { Image, PixelRatio, StyleSheet } from 'react-native';

import { handleNativeEventEmitter } from '../../events';

import { CertiCameraView } from './CertiCameraView';

const mockCapture = jest.fn();
jest.mock('react-native-view-shot', () => ({ captureRef: () => mockCapture() }));

test('a paper is as large as it was taken, whatever an iPhone makes of it', async () => {
  const taken = jest.fn();
  handleNativeEventEmitter('CAMERA_RESULT', taken);
  jest
    .spyOn(CameraView.prototype, 'takePictureAsync')
    .mockResolvedValue({ uri: 'file:///enlarged.jpg', format: 'jpg', width: 1080, height: 1920 });
  const pictures = () => screen.UNSAFE_getAllByType(Image);
  const sizes: object[] = [];
  mockCapture.mockImplementation(async () => {
    const { width, height } = StyleSheet.flatten(pictures()[0].parent?.props.style);
    sizes.push({ width, height });
    throw new Error('A phone that cannot do it');
  });
  render(<CertiCameraView />);
  fireEvent(await waitFor(() => screen.UNSAFE_getByType(CameraView)), 'cameraReady');
  fireEvent.press(screen.getByLabelText('拍照'));
  fireEvent(await waitFor(() => pictures()[0]), 'load');
  await waitFor(() => expect(taken).toHaveBeenCalledWith({ filePath: 'file:///enlarged.jpg' }));
  expect(sizes).toEqual([{ width: 1080 / PixelRatio.get(), height: 1920 / PixelRatio.get() }]);
});
