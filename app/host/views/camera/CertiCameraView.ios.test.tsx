/*
 * Checks how the document camera deals with iPhone photos, from the shutter press to the event or
 * toast that ends it. `takePictureAsync` is replaced on the prototype of `CameraView`, so the
 * tests decide when and whether a photo arrives, and they fire `cameraReady` and `load` by hand.
 * The first test follows a photo through the resizing step, the second loses the camera while a
 * photo is being taken.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';
import { AppState, type AppStateStatus, Image, PixelRatio, StyleSheet } from 'react-native';

import { connectHost } from '../../connect';
import { handleNativeEventEmitter } from '../../events';

import { CertiCameraView } from './CertiCameraView';

const mockCapture = jest.fn();
// Jest lifts this call above the `const`, so the factory may touch `mockCapture` only inside the
// inner arrow function, which runs later.
jest.mock('react-native-view-shot', () => ({ captureRef: () => mockCapture() }));

test("scales an iPhone's photo of a document down to the size of photos from other phones", async () => {
  const onPhoto = jest.fn();
  handleNativeEventEmitter('CAMERA_RESULT', onPhoto);
  jest
    .spyOn(CameraView.prototype, 'takePictureAsync')
    .mockResolvedValue({ uri: 'file:///whole.jpg', format: 'jpg', width: 3024, height: 4032 });
  const getImages = () => screen.UNSAFE_getAllByType(Image);
  const sizes: number[][] = [];
  mockCapture.mockImplementation(async () => {
    // The view around the image carries the size that would be captured. It is in layout points,
    // so multiplying by the pixel ratio gives the pixels of the resulting file.
    const { width, height } = StyleSheet.flatten(getImages()[0].parent?.props.style);
    sizes.push([width, height].map((length) => Math.round(Number(length) * PixelRatio.get())));
    // A failed capture must not lose the photo: the original path is reported instead, which is
    // why the event below carries `whole.jpg`.
    throw new Error('The view could not be captured');
  });
  render(<CertiCameraView />);
  fireEvent(await waitFor(() => screen.UNSAFE_getByType(CameraView)), 'cameraReady');
  fireEvent.press(screen.getByLabelText('拍照'));
  fireEvent(await waitFor(() => getImages()[0]), 'load');
  await waitFor(() => expect(onPhoto).toHaveBeenCalledWith({ filePath: 'file:///whole.jpg' }));
  // The longer side shrinks from 4032 to 2560, and the other by the same factor: 3024 × 2560 /
  // 4032 = 1920.
  expect(sizes).toEqual([[1920, 2560]]);
});

test('if the app goes to the background while an iPhone takes a photo, the photo fails', async () => {
  const toasts: string[] = [];
  connectHost({ tip: (text) => toasts.push(text) });
  // This promise never settles, so the wait for the photo can end only by other means.
  const takePicture = jest.fn(() => new Promise<never>(() => {}));
  jest.spyOn(CameraView.prototype, 'takePictureAsync').mockImplementation(takePicture);
  const pressShutter = () => fireEvent.press(screen.getByLabelText('拍照'));
  const getCamera = () => screen.UNSAFE_getByType(CameraView);
  const changeAppState = (state: AppStateStatus) =>
    act(async () =>
      jest.mocked(AppState.addEventListener).mock.calls.forEach(([, listener]) => listener(state as never)),
    );
  render(<CertiCameraView />);
  fireEvent(await waitFor(getCamera), 'cameraReady');
  // Fake timers start before the shutter is pressed, so that the time limit of the photo runs on
  // them, but after `waitFor` has found the camera.
  jest.useFakeTimers();
  pressShutter();
  await changeAppState('background');
  // The camera is taken off the screen in the background, and `UNSAFE_getByType` throws when it
  // finds nothing.
  expect(getCamera).toThrow();
  await changeAppState('active');
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(toasts).toEqual(['拍照失败，请重试']);
  // The user can't take the next photo before the camera runs again.
  pressShutter();
  // The count is still 1, because the shutter stays disabled until the new camera has sent
  // `cameraReady`.
  expect(takePicture).toHaveBeenCalledTimes(1);
  fireEvent(getCamera(), 'cameraReady');
  pressShutter();
  expect(takePicture).toHaveBeenCalledTimes(2);

  // After the page has closed, the second photo fails without an error message.
  screen.unmount();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(toasts).toHaveLength(1);
});
