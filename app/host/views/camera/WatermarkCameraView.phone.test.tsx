/*
 * Drives the whole camera view with a mocked camera, position and screen capture, and compares the
 * events that the host receives. A photo passes through two stages that the tests control:
 * `takePictureAsync` delivers the raw file, then a `load` event on its `Image` starts the capture
 * through `mockCapture`. Holding back a stage keeps the photo pending, which gives the tests about
 * closing the camera their timing. `openCamera` must come before `takePhoto`, because the shutter
 * is disabled until `cameraReady`.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';
import type { ComponentProps } from 'react';
import { AppState, Image, Platform, StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

import { addCleanup } from '@/test/cleanups';
import { takePicture } from '@/test/phone/modules';

import { onBackKey, pressBackKey } from '../../backKey';
import { connectHost } from '../../connect';
import { HostLayer } from '../../dialogs/HostLayer';
import { handleNativeEventEmitter } from '../../events';
import { MapModule } from '../../modules/MapModule';

import { WatermarkCameraView } from './WatermarkCameraView';

/**
 * The wrapper below looks this up at the time of the capture, so the hoisted `jest.mock` does not
 * touch it before it is initialised, and a test can give it a new implementation.
 */
const mockCapture = jest.fn();
jest.mock('react-native-view-shot', () => ({ captureRef: () => mockCapture() }));

/**
 * Picks the photo that is getting its watermark. The thumbnail of the last photo is an `Image`
 * too, but sets no `fadeDuration`.
 */
const getPhoto = () => screen.UNSAFE_getAllByType(Image).find(({ props }) => props.fadeDuration === 0)!;

/** Returns the size of the view that is captured: the photo's closest ancestor with an absolute position. */
function getCapturedSize() {
  // Starts at the parent, because the image is itself absolutely positioned.
  for (let view: ReactTestInstance | null = getPhoto().parent; view; view = view.parent) {
    const { width, height, position } = StyleSheet.flatten(view.props.style) ?? {};
    if (position === 'absolute') return { width, height };
  }
}

/** Opens a camera that takes photos of the given size. */
async function openCamera(
  size = { width: 1920, height: 2560 },
  layout = { width: 360, height: 640 },
  navigation?: object,
  commands: ComponentProps<typeof WatermarkCameraView>['commands'] = [],
) {
  connectHost({ tip: () => {} });
  jest
    .spyOn(CameraView.prototype, 'takePictureAsync')
    .mockResolvedValue({ uri: 'file:///a.jpg', format: 'jpg', ...size });
  render(
    <NavigationContext value={navigation as never}>
      <WatermarkCameraView getTime={() => Date.now()} commands={commands} onDone={() => {}} />
      <HostLayer />
    </NavigationContext>,
  );
  const camera = await waitFor(() => screen.UNSAFE_getByType(CameraView));
  // `fireEvent` climbs from the camera to an ancestor's `onLayout`, which stores the size that the
  // photo's orientation is compared with.
  fireEvent(camera, 'layout', { nativeEvent: { layout } });
  fireEvent(camera, 'cameraReady');
}
async function takePhoto() {
  fireEvent.press(screen.getByLabelText('拍照'));
  // There is no photo to load until the camera has delivered its file, so `waitFor` repeats the
  // attempt.
  await waitFor(() => fireEvent(getPhoto(), 'load'));
}

test.each([
  ['an upright phone', { width: 1920, height: 2560 }, undefined, {}],
  ['a phone that is held sideways', { width: 2560, height: 1920 }, undefined, { width: 640, height: 360 }],
  ['a tablet that has rotated its screen', { width: 2560, height: 1920 }, { width: 1180, height: 690 }, {}],
])('the watermark is added in the orientation of the photo: %s', async (_, size, layout, expected) => {
  let capturedSize: object | undefined;
  // Measured during the capture, since the swapped layout goes away as soon as the photo is
  // finished.
  mockCapture.mockImplementation(async () => (capturedSize = getCapturedSize()));
  await openCamera(size, layout);
  await takePhoto();
  // An unrotated view has no width or height of its own, and `toEqual` treats undefined properties
  // as absent, hence `{}`. For the phone held sideways, the 360 × 640 preview becomes 640 × 360.
  await waitFor(() => expect(capturedSize).toEqual(expected));
});

test('a photo at the next stop does not show the address of the previous one', async () => {
  mockCapture.mockImplementation(async () => (await takePicture()).uri);
  const photoPlaces: unknown[] = [];
  handleNativeEventEmitter('TAKE_WATER_CAMERA', ({ address, lat }) => photoPlaces.push([address, lat]));
  const locate = jest.spyOn(MapModule, 'getCurrentPosition');
  const mockPosition = (addressDetail: string, latitude: number) =>
    locate.mockResolvedValue({ addressDetail, latitude, longitude: 102 });
  const takeNextPhoto = async () => {
    const countBefore = photoPlaces.length;
    await takePhoto();
    // `takePhoto` returns after the `load` event, which may be before the capture has ended, so
    // the host event is awaited here.
    await waitFor(() => expect(photoPlaces).toHaveLength(countBefore + 1));
  };
  const returnToApp = async () => {
    const appStateListeners = jest.mocked(AppState.addEventListener).mock.calls.filter(([event]) => event === 'change');
    await act(async () => appStateListeners.forEach(([, listener]) => listener('active')));
  };
  mockPosition('水泥一厂', 25);
  await openCamera();
  await takeNextPhoto();

  // Timers were paused for three minutes, because the phone was in the driver's pocket.
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 180_000);
  await takeNextPhoto();
  // The phone's clock is corrected, and is now an hour behind the last position.
  jest.spyOn(Date, 'now').mockImplementation(() => now() - 3_600_000);
  // `now` is the real clock, taken before the spy was installed, so the hour is not added to the
  // earlier shift of three minutes.
  await takeNextPhoto();
  // On a slow network, the name of the place arrives late.
  locate.mockImplementation(async (_, onLocateEnd) => {
    // The coordinates arrive through the callback, while the promise that would bring the address
    // stays pending.
    onLocateEnd?.({ latitude: 26, longitude: 102 });
    return new Promise(() => {});
  });
  await returnToApp();
  await takeNextPhoto();
  mockPosition('昆明东站', 26);
  await returnToApp();
  await takeNextPhoto();
  // In order: a fresh position, one that is three minutes old, one that lies an hour ahead of the
  // clock, coordinates without a name, and the complete new position.
  expect(photoPlaces).toEqual([
    ['水泥一厂', 25],
    ['', undefined],
    ['', undefined],
    ['', 26],
    ['昆明东站', 26],
  ]);
});

test("if the phone's position is too imprecise for a photo, shows a hint in the camera, but not in the photo", async () => {
  jest.spyOn(MapModule, 'getCurrentPosition').mockResolvedValue({});
  jest.spyOn(MapModule, 'isLocationApproximate').mockResolvedValue(true);
  const hasHint = () => screen.queryByText('请开启精确位置') !== null;
  let isHintInPhoto = true;
  mockCapture.mockImplementation(async () => {
    // Read while the view is captured: by then the watermark shows the photo's own fields, which
    // carry no hint.
    isHintInPhoto = hasHint();
    return (await takePicture()).uri;
  });
  await openCamera();
  await waitFor(() => expect(hasHint()).toBe(true));
  await takePhoto();
  await waitFor(() => expect([isHintInPhoto, hasHint()]).toEqual([false, true]));
});

const [waitText, failureText] = ['正在保存照片，请稍候', '拍照失败，请重试'];

// iPhones have no back button.
const exitButtons = Platform.OS === 'ios' ? ['关闭'] : ['关闭', 'back button'];
test.each(exitButtons)('before it closes, the camera waits for the current photo (%s)', async (exitButton) => {
  const events: string[] = [];
  for (const name of ['TAKE_WATER_CAMERA', 'waterFinish'] as const) {
    handleNativeEventEmitter(name, () => events.push(name));
  }
  // Records the same name for the back key as for the button's event, so one list of expected
  // events fits both exits. `push` returns the new length, so the handler returns true.
  addCleanup(onBackKey(() => events.push('waterFinish') > 0));
  mockCapture.mockImplementation(async () => (await takePicture()).uri);
  await openCamera();
  // Replaces the silent `tip` that `openCamera` has connected.
  connectHost({ tip: (text) => events.push(text) });
  const takePictureSpy = jest.spyOn(CameraView.prototype, 'takePictureAsync');
  async function expectEvents(...expected: string[]) {
    await waitFor(() => expect(events).toEqual(expected));
    events.length = 0;
  }
  const pressExit = () =>
    exitButton === 'back button' ? act(pressBackKey) : fireEvent.press(screen.getByText('关闭'));

  // The photo succeeds.
  fireEvent.press(screen.getByLabelText('拍照'));
  pressExit();
  await waitFor(() => fireEvent(getPhoto(), 'load'));
  await expectEvents(waitText, 'TAKE_WATER_CAMERA', 'waterFinish');

  // The photo fails, and the user may want to take it again.
  takePictureSpy.mockRejectedValueOnce(new Error('The camera is not available'));
  fireEvent.press(screen.getByLabelText('拍照'));
  pressExit();
  // No `waterFinish` follows: after a failure the camera stays open, despite the earlier exit
  // press.
  await expectEvents(waitText, failureText);

  // The camera never finishes this photo.
  jest.useFakeTimers();
  takePictureSpy.mockReturnValue(new Promise(() => {}));
  fireEvent.press(screen.getByLabelText('拍照'));
  const advanceTime = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
  await advanceTime(1_000);
  pressExit();
  await advanceTime(8_000);
  pressExit();
  // Nine seconds after the shutter press, the photo still counts as pending, so the second exit
  // press brings another wait message. Three more seconds make twelve, by which time the photo
  // must have been given up, and the third press closes the camera at once.
  expect(events).toEqual([waitText, waitText]);
  for (const delayMs of [1_500, 1_500]) await advanceTime(delayMs);
  pressExit();
  expect(events.slice(2)).toEqual([failureText, 'waterFinish']);
});

test('if another page opens while 关闭 waits for a photo, neither that page nor the camera is closed', async () => {
  const events: string[] = [];
  for (const name of ['TAKE_WATER_CAMERA', 'waterFinish'] as const) {
    handleNativeEventEmitter(name, () => events.push(name));
  }
  mockCapture.mockImplementation(async () => (await takePicture()).uri);
  let blurPage = () => {};
  const addListener = (event: string, listener: () => void) => {
    // Keeps the blur listener, so that the test can act as if another page had opened.
    if (event === 'blur') blurPage = listener;
    return () => {};
  };
  await openCamera(undefined, undefined, { isFocused: () => true, setOptions() {}, addListener });

  fireEvent.press(screen.getByLabelText('拍照'));
  fireEvent.press(screen.getByText('关闭'));
  act(() => blurPage());
  await waitFor(() => fireEvent(getPhoto(), 'load'));
  await waitFor(() => expect(events).toContain('TAKE_WATER_CAMERA'));
  // Leaves time for a late `waterFinish`, which the exact comparison would then catch.
  await act(async () => {});
  expect(events).toEqual(['TAKE_WATER_CAMERA']);
});

test('on Android, the back button closes the list of plates, not the camera behind it; the button that opens the list shows the chosen plate', async () => {
  const events: string[] = [];
  addCleanup(onBackKey(() => events.push('camera closed') > 0));
  handleNativeEventEmitter('WATER_CAR_NO', ({ carNo }) => events.push(carNo));
  const cars = [{ carNo: '云AD5821' }, { carNo: '云A32578' }];
  await openCamera(undefined, undefined, undefined, [{ id: 1, name: 'carList', argument: JSON.stringify(cars) }]);

  // The plate is also shown in the watermark.
  const getPlateButton = (plate: string) => screen.getAllByText(plate)[1];
  // The watermark comes before the button in the tree, so index 1 is the button.
  await waitFor(() => fireEvent.press(getPlateButton('云AD5821')));
  await screen.findByText('选择车牌');
  if (Platform.OS === 'android') {
    act(pressBackKey);
    expect(screen.queryByText('选择车牌')).toBeNull();
    expect(events).toEqual([]);
    // The back key has closed the list, so it must be opened again before a plate can be chosen.
    fireEvent.press(getPlateButton('云AD5821'));
  }
  fireEvent.press(await screen.findByText('云A32578'));
  await waitFor(() => expect(getPlateButton('云A32578')).toBeTruthy());
  expect(screen.queryByText('选择车牌')).toBeNull();
  // With `camera closed` absent, the key press cannot have reached the handler behind the list.
  expect(events).toEqual(['云A32578']);
});
