import { act, renderHook, waitFor } from '@testing-library/react-native';
import { File, Paths } from 'expo-file-system';
import * as system from 'expo-image-picker';
import { Platform } from 'react-native';

import { phone } from '@/test/phone/modules';

import { connectHost } from '../connect';
import { useSystemPage } from '../dialogs/dialogs';

import { picker } from './picker';

const tips: string[] = [];
connectHost({ tip: (text) => tips.push(text) });
afterEach(() => jest.restoreAllMocks());

test("photos of an iPhone's album are asked for in a format that every browser shows", async () => {
  const ask = jest.spyOn(system, 'launchImageLibraryAsync');
  expect(await picker.pictures('album', 9)).toEqual([{ path: phone.picture }]);
  expect(ask.mock.calls[0][0]).toMatchObject({ preferredAssetRepresentationMode: 'compatible' });
  await picker.video();
  expect(ask.mock.calls[1][0]).toMatchObject({ preferredAssetRepresentationMode: 'current' });
});

test("nothing of the app may lie over an iPhone's album, which opens in the app's own window", async () => {
  const { result } = renderHook(useSystemPage);
  let close = (_: system.ImagePickerResult) => {};
  jest.spyOn(system, 'launchImageLibraryAsync').mockReturnValue(new Promise((resolve) => (close = resolve)));
  await act(async () => void picker.pictures('album', 1));
  expect(result.current).toBe(Platform.OS === 'ios');
  await act(async () => close({ canceled: true, assets: null }));
  expect(result.current).toBe(false);
});

test('a refused permission is named, also the one that old Android phones want for a photo', async () => {
  const camera = { granted: false } as system.CameraPermissionResponse;
  jest.spyOn(system, 'getCameraPermissionsAsync').mockResolvedValue(camera);
  jest.spyOn(system, 'requestCameraPermissionsAsync').mockResolvedValue(camera);
  expect(await picker.pictures('camera', 1)).toEqual([]);
  camera.granted = true;
  const refusal = Object.assign(new Error(), { code: 'ERR_USER_REJECTED_PERMISSIONS' });
  jest.spyOn(system, 'launchCameraAsync').mockRejectedValue(refusal);
  expect(await picker.pictures('camera', 1)).toEqual([]);
  expect(tips).toEqual(['没有相机权限，请在系统设置中开启', '没有存储权限，请在系统设置中开启']);
});

test('a photo is found again when the system has ended the app behind the camera, until it is saved', async () => {
  const write = (name: string, text: string) => {
    const file = new File(Paths.cache, 'ImagePicker', name);
    file.create({ intermediates: true });
    file.write(text);
    return file;
  };
  // Files of a test have a clock of their own.
  const older = write('older.jpeg', 'a photo').lastModified ?? 0;
  jest.spyOn(Date, 'now').mockReturnValue(older + 1);
  jest.spyOn(system, 'getCameraPermissionsAsync').mockResolvedValue({ granted: true } as never);
  const open = jest.spyOn(system, 'launchCameraAsync').mockReturnValue(new Promise(() => {}));
  void picker.pictures('camera', 1);
  await waitFor(() => expect(open).toHaveBeenCalled());
  const { uri } = write('taken.jpeg', 'a photo');
  write('given up.jpeg', '');
  await expect(picker.rescue(() => Promise.reject(new Error('refused')))).rejects.toThrow();
  const save = jest.fn(async () => {});
  await picker.rescue(save);
  await picker.rescue(save);
  expect(save.mock.calls).toEqual([[[uri]]]);
});
