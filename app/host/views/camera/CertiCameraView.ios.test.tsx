import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';
import { Image, PixelRatio, StyleSheet } from 'react-native';

import { handleNativeEventEmitter } from '../../events';

import { CertiCameraView } from './CertiCameraView';

const mockCapture = jest.fn();
jest.mock('react-native-view-shot', () => ({ captureRef: () => mockCapture() }));

test('a paper is no larger than other phones take it, however much an iPhone gives', async () => {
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
