import * as system from 'expo-image-picker';

import { phone } from '@/test/phone/modules';

import { connectHost } from '../connect';

import { picker } from './picker';

const tips: string[] = [];
connectHost({ tip: (text) => tips.push(text) });
afterEach(() => jest.restoreAllMocks());

test("photos of an iPhone's album are asked for in a format that every browser shows", async () => {
  const ask = jest.spyOn(system, 'launchImageLibraryAsync');
  expect(await picker.pictures('album', 9)).toEqual([{ path: phone.picture }]);
  expect(ask.mock.calls[0][0]).toMatchObject({ preferredAssetRepresentationMode: 'compatible' });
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
