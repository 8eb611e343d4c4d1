/*
 * Gives the app mock host functions for development. Both payment methods ask for an outcome in a
 * dialog and report it as a host event, and the face check sends a picture from the front camera.
 * Places are mocked only if no place service is configured.
 */
import { CameraType, launchCameraAsync } from 'expo-image-picker';

import { settings } from '@/app/config/settings';

import type { Point } from './datum';
import { showDialog } from './dialogs/dialogs';
import { OptionDialog } from './dialogs/OptionDialog';
import { sendHostEvent } from './events';
import { mockHost } from './host';
import type { Place } from './places';

const shanghaiRegion = {
  province: '上海市',
  provinceCode: '310000',
  city: '上海市',
  cityCode: '310100',
  area: '青浦区',
  adCode: '310118',
};
/**
 * The index also sets the offset and the house number: the second place lies 0.003° further north
 * and 0.002° further east, at number 200.
 */
const placeNames = ['华新物流园', '三号仓库', '嘉松中路加油站', '赵巷停车场'];

/** Made-up places, a few hundred metres apart. */
const createPlacesNear = ({ latitude, longitude }: Point): Place[] =>
  placeNames.map((name, i) => ({
    ...shanghaiRegion,
    name,
    street: `嘉松中路${i + 1}00号`,
    latitude: latitude + i * 0.003,
    longitude: longitude + i * 0.002,
  }));

const outcomeOptions: ['paid' | 'failed' | 'silent', string][] = [
  ['paid', '支付成功'],
  ['failed', '支付失败'],
  ['silent', '没有回应'],
];
const askForOutcome = () =>
  showDialog<(typeof outcomeOptions)[number][0]>((onClose) => (
    <OptionDialog options={outcomeOptions} onClose={onClose} />
  ));

mockHost({
  wechat: {
    isWXAppInstalled: async () => true,
    sendAuthRequest: async () => ({ code: 'development' }),
    async pay() {
      const outcome = await askForOutcome();
      // The call still resolves, but no event follows, as when a payment app never answers.
      if (outcome === 'silent') return;
      sendHostEvent('WeChat_Resp', { type: 'PayReq.Resp', errCode: outcome === 'paid' ? 0 : -2 });
    },
  },
  PayModule: {
    async aliPay() {
      const outcome = await askForOutcome();
      if (outcome !== 'silent') sendHostEvent('PAY_RESULT', outcome === 'paid' ? 'success' : 'failed');
    },
  },
  PushFaceViewControllerModule: {
    async openPushFaceViewController() {
      // If the user cancels the camera, `assets` is null, so no event is sent.
      const picture = (await launchCameraAsync({ cameraType: CameraType.front, base64: true })).assets?.[0].base64;
      if (picture) sendHostEvent('FaceCheckHelper', picture);
    },
  },
});

if (!settings.placeService.url) {
  mockHost({
    places: {
      findNearby: async (point) => createPlacesNear(point),
      // Ignores `city` and matches nothing: the keyword is put before each name, as in "水泥 三号仓库".
      search: async ({ keyword }) =>
        createPlacesNear({ latitude: 31.23, longitude: 121.19 }).map((place) => ({
          ...place,
          name: `${keyword} ${place.name}`,
        })),
    },
  });
}
