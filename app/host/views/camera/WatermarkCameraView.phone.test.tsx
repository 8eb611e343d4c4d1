import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';
import { Image, StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

import { connectHost } from '../../connect';

import { WatermarkCameraView } from './WatermarkCameraView';

const mockCapture = jest.fn();
jest.mock('react-native-view-shot', () => ({ captureRef: () => mockCapture() }));

const photo = () => screen.UNSAFE_getAllByType(Image).find(({ props }) => props.fadeDuration === 0)!;

/** What is captured: the first view around the photo that has a shape of its own. */
function shapeOfSheet() {
  for (let view: ReactTestInstance | null = photo().parent; view; view = view.parent) {
    const { width, height, position } = StyleSheet.flatten(view.props.style) ?? {};
    if (position === 'absolute') return { width, height };
  }
}

test.each([
  ['upright', { width: 1920, height: 2560 }, {}],
  ['sideways', { width: 2560, height: 1920 }, { width: 640, height: 360 }],
])('a photo taken %s gets its watermark in its own shape', async (_, size, expected) => {
  connectHost({ tip: () => {} });
  let captured: object | undefined;
  mockCapture.mockImplementation(async () => (captured = shapeOfSheet()));
  jest
    .spyOn(CameraView.prototype, 'takePictureAsync')
    .mockResolvedValue({ uri: 'file:///a.jpg', format: 'jpg', ...size });
  render(<WatermarkCameraView commands={[]} onDone={() => {}} />);
  const camera = await waitFor(() => screen.UNSAFE_getByType(CameraView));
  fireEvent(camera, 'layout', { nativeEvent: { layout: { width: 360, height: 640 } } });
  fireEvent(camera, 'cameraReady');
  fireEvent.press(screen.getByLabelText('拍照'));
  await waitFor(() => fireEvent(photo(), 'load'));
  await waitFor(() => expect(captured).toEqual(expected));
});
