/*
 * Tests `picker` on a phone with a mocked photo library, camera, file system and network. Each
 * test replaces the system calls it needs, lets `picker` run through its permission, conversion
 * and storage steps, and checks the returned paths, the toasts or the saved files. The toasts
 * collect in one list that all tests share, so a test that compares the whole list relies on
 * earlier tests having left it empty.
 */
import netInfo from '@react-native-community/netinfo';
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { File, Paths } from 'expo-file-system';
import { ImageManipulator } from 'expo-image-manipulator';
import * as imagePicker from 'expo-image-picker';
import { createElement } from 'react';
import { Platform } from 'react-native';

import { mockPhone, takePicture } from '@/test/phone/modules';

import { connectHost } from '../connect';
import { useIsSystemPageOpen } from '../dialogs/dialogs';
import { HostLayer } from '../dialogs/HostLayer';

import { picker } from './picker';

const toasts: string[] = [];
connectHost({ tip: (text) => toasts.push(text) });
// Puts the real or default functions back, including `Date.now`, so that no test inherits the
// replacements of another.
afterEach(() => jest.restoreAllMocks());

// The columns are width, height, type, expected side limit and file extension. The limit is the
// longer side after the shorter one is reduced to 1500 pixels: 8160 × 1500 / 6120 = 2000. Pictures
// whose shorter side is below 1500 keep their size, so the screenshot stays at 9000. For a size of
// 0 the calculation gives 0, and the fallback of 2560 applies.
test.each([
  ['a 50-megapixel photo', 8160, 6120, 'image/jpeg', 2000, /jpeg$/],
  ["a photo in the iPhone's own format", 3024, 4032, 'image/heic', 2000, /jpeg$/],
  ['a small photo', 600, 800, 'image/jpeg', 800, /jpeg$/],
  ['a long screenshot', 1080, 9000, 'image/png', 9000, /png$/],
  ['a picture in an unknown format', 0, 0, undefined, 2560, /jpeg$/],
])(
  'converts %s to a file that everybody can open, and that is small enough for slow networks',
  async (_, width, height, mimeType, maxSide, pathPattern) => {
    const assets = [{ ...(await takePicture()), width, height, mimeType }];
    const openLibrary = jest
      .spyOn(imagePicker, 'launchImageLibraryAsync')
      .mockResolvedValue({ canceled: false, assets } as never);
    const manipulate = jest.spyOn(ImageManipulator, 'manipulate');
    expect(await picker.pickPictures('album', 9)).toEqual([{ path: expect.stringMatching(pathPattern) }]);
    // With other options, the phone would decode the photo at full size, and a cheap phone has too little memory for
    // that.
    expect(openLibrary.mock.calls[0][0]).toMatchObject({ quality: 1, preferredAssetRepresentationMode: 'current' });
    expect(manipulate).toHaveBeenCalledWith(mockPhone.pictureUri, { maxWidth: maxSide, maxHeight: maxSide });
    // `picker` returns without waiting for the original to be deleted, so the test has to wait for
    // it.
    await waitFor(() => expect(new File(mockPhone.pictureUri).exists).toBe(false));
  },
);

test("if a newly taken photo can't be converted, uses it unchanged", async () => {
  jest
    .spyOn(ImageManipulator, 'manipulate')
    .mockReturnValue({ renderAsync: () => Promise.reject(new Error()) } as never);
  // A picture that can't be converted is not used if it comes from the photo library: the user can choose another one.
  expect(await picker.pickPictures('album', 1)).toEqual([]);
  // The message is the one for a single photo, because at most one was allowed. `splice` also
  // empties the list, so that the check after the camera sees new toasts only.
  expect(toasts.splice(0)).toEqual(['照片无法读取，请换一张或稍后重试']);
  jest.spyOn(imagePicker, 'getCameraPermissionsAsync').mockResolvedValue({ granted: true } as never);
  expect(await picker.pickPictures('camera', 1)).toEqual([{ path: mockPhone.pictureUri }]);
  expect(toasts).toEqual([]);
});

test('`useIsSystemPageOpen` reports an open photo library on iPhones, but not on Android', async () => {
  const { result } = renderHook(useIsSystemPageOpen);
  // Replaced by the promise's `resolve` as soon as the mock below is set up, so the test decides
  // when the library closes.
  let closeLibrary = (_: imagePicker.ImagePickerResult) => {};
  jest
    .spyOn(imagePicker, 'launchImageLibraryAsync')
    .mockReturnValue(new Promise((resolve) => (closeLibrary = resolve)));
  // The call is not awaited, because it stays pending until `closeLibrary` is called.
  await act(async () => void picker.pickPictures('album', 1));
  // Only iPhones open the photo library in the app's own window, where `Lock` could cover it.
  expect(result.current).toBe(Platform.OS === 'ios');
  await act(async () => closeLibrary({ canceled: true, assets: null }));
  expect(result.current).toBe(false);
});

test('if a permission for taking photos is missing, the toast says which one', async () => {
  // Both mocks return this same object, so changing `granted` later changes the status and the
  // answer to a request together.
  const permission = { granted: false } as imagePicker.CameraPermissionResponse;
  jest.spyOn(imagePicker, 'getCameraPermissionsAsync').mockResolvedValue(permission);
  jest.spyOn(imagePicker, 'requestCameraPermissionsAsync').mockResolvedValue(permission);
  expect(await picker.pickPictures('camera', 1)).toEqual([]);
  permission.granted = true;
  // Before Android 10, taking a photo also needs the storage permission.
  const storageError = Object.assign(new Error(), { code: 'ERR_USER_REJECTED_PERMISSIONS' });
  // The camera permission is granted by now, so the launch is reached, and the message depends on
  // the error's code.
  jest.spyOn(imagePicker, 'launchCameraAsync').mockRejectedValue(storageError);
  expect(await picker.pickPictures('camera', 1)).toEqual([]);
  expect(toasts).toEqual(['没有相机权限，请在系统设置中开启', '没有存储权限，请在系统设置中开启']);
});

test('if the system killed the app while the camera was open, keeps trying to save the photo until it succeeds', async () => {
  const createFile = (name: string, text: string) => {
    const file = new File(Paths.cache, 'ImagePicker', name);
    file.create({ intermediates: true });
    file.write(text);
    return file;
  };
  // Files in the mocked file system have the dates 1, 2, 3 and so on. So set the app's clock to just after the date of
  // the older file.
  const olderFileTime = createFile('older.jpeg', 'a photo').lastModified ?? 0;
  // With the older file at time t, the camera opens at t + 1. Recovery takes files dated t + 1 or
  // later, which leaves the older one out.
  jest.spyOn(Date, 'now').mockReturnValue(olderFileTime + 1);
  jest.spyOn(imagePicker, 'getCameraPermissionsAsync').mockResolvedValue({ granted: true } as never);
  // The camera never returns, as if the app had been killed, so the stored opening time is not
  // cleared.
  const openCamera = jest.spyOn(imagePicker, 'launchCameraAsync').mockReturnValue(new Promise(() => {}));
  void picker.pickPictures('camera', 1);
  // The opening time is stored before the camera is launched, so once the launch is seen,
  // `recoverPhotos` can find it.
  await waitFor(() => expect(openCamera).toHaveBeenCalled());
  const { uri } = createFile('taken.jpeg', 'a photo');
  createFile('cancelled.jpeg', '');
  // A failed save leaves the stored time in place, which lets the next call try again.
  await expect(picker.recoverPhotos(() => Promise.reject(new Error('refused')))).rejects.toThrow();
  const save = jest.fn(async () => {});
  await picker.recoverPhotos(save);
  await picker.recoverPhotos(save);
  // Of the two calls, the first saves the photo and clears the stored time, and the second finds
  // no time and returns. The empty file is left out.
  expect(save.mock.calls).toEqual([[[uri]]]);
});

test('sends a large video over a metered network only if the user agrees', async () => {
  // The upload question is shown through this layer, so it must be rendered before a video is
  // picked.
  render(createElement(HostLayer));
  const selectVideo = async (megabytes: number) => {
    new File(mockPhone.pictureUri).write('a'.repeat(megabytes * 1_000_000));
    const assets = [{ uri: mockPhone.pictureUri }];
    jest.spyOn(imagePicker, 'launchImageLibraryAsync').mockResolvedValue({ canceled: false, assets } as never);
    return picker.pickVideo();
  };
  // Exactly 20 MB is still within the limit, so no question appears, although the mocked network
  // counts as metered.
  expect(await selectVideo(20)).toBe(mockPhone.pictureUri);
  // Not awaited yet, because the promise settles only after a button is pressed.
  const acceptedVideo = selectVideo(21);
  await screen.findByText('视频大小约21MB，上传将使用移动数据');
  fireEvent.press(screen.getByText('继续上传'));
  expect(await acceptedVideo).toBe(mockPhone.pictureUri);
  const declinedVideo = selectVideo(21);
  fireEvent.press(await screen.findByText('取消'));
  expect(await declinedVideo).toBeUndefined();
  // On a network that isn't metered, the same 21 MB pass without a question.
  jest.spyOn(netInfo, 'fetch').mockResolvedValue({ details: { isConnectionExpensive: false } } as never);
  expect(await selectVideo(21)).toBe(mockPhone.pictureUri);
});
