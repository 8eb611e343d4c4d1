import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { type HostEvents, useNativeEventEmitter, useOnce } from '@/app/host';
import { type WatermarkCameraHandle, WatermarkCameraView } from '@/app/host/views';
import { timeOfPhoto } from '@/app/live';
import { goBack, goTo, goToNamed, messageBox, msg, type ScreenProps, tip } from '@/app/navigation';
import { withProgress } from '@/common';

import { ShotState } from './parts/ShotState';
import { type Shot, useShots } from './useShots';

const title = '温馨提醒';

/** Takes photos with time, place and plate; each is uploaded at once, and goes to the form that wanted it. */
export function WatermarkCamera({ route }: ScreenProps<'WatermarkCamera'>) {
  const { routerFrom, imgsLength } = route.params;
  const view = useRef<WatermarkCameraHandle>(null);
  const carNo = useRef('');
  const { shots, take, retry } = useShots();

  async function offerPlates() {
    const reply = await api.supply.listCarNoByDriver<string[] | null>();
    if (!reply.success) return;
    const plates = reply.data ?? [];
    carNo.current = plates[0] ?? '';
    view.current?.nativeMethod('carList', [JSON.stringify(plates.map((plate) => ({ carNo: plate })))]);
  }
  // The form that opened the camera stays the same.
  useOnce(() => {
    const camera = view.current;
    camera?.nativeMethod('pageType', [JSON.stringify({ routerFrom, imgsLength })]);
    if (routerFrom === 'VehicleConditionReportMain') camera?.nativeMethod('dissmissHistoryBtn'); // sic
    void offerPlates();
    return () => camera?.nativeMethod('onDestroy');
  });

  function use({ pageType, time, address }: HostEvents['USER_WATER_CAMERA']) {
    const form = pageType.routerFrom;
    if (!form) return;
    const hand = ({ fileId = '' }: Shot) => {
      msg.emit('WaterCameraFile', [{ fileId, pictureId: fileId, uploadTime: timeOfPhoto(time), address }]);
      goToNamed(form);
    };
    async function sendAgain(shot: Shot) {
      const sent = await withProgress('正在上传...', () => retry(shot).catch(() => undefined));
      if (sent === 'gone') tip('照片已上传，请在历史相册选择');
      else if (sent) hand(sent);
      else tip(shot.state === 'kept' ? '上传失败，照片已保存在手机里' : '上传失败，请重试');
    }

    const shot = shots.find((one) => String(one.time) === String(time));
    if (!shot) return tip('请先拍照');
    if (shot.state === 'sent') return hand(shot);
    if (shot.state === 'sending') {
      return messageBox({ title, text: '正在上传，请稍后，去历史相册选择', okText: '确定' });
    }
    messageBox({
      title,
      text:
        shot.state === 'kept'
          ? '照片未能上传，已保存在手机里，联网后自动上传'
          : '照片未能上传，也未能保存在手机里，请重新上传或重新拍照',
      okText: '重新上传',
      cancelText: '取消',
      okFn: () => sendAgain(shot),
    });
  }

  useNativeEventEmitter('TAKE_WATER_CAMERA', (photo) => take(photo, carNo.current));
  useNativeEventEmitter('USER_WATER_CAMERA', use);
  useNativeEventEmitter('WATER_CAR_NO', (chosen) => (carNo.current = chosen.carNo));
  useNativeEventEmitter('waterHistory', ({ pageType }) => goTo('WatermarkCameraHistoryRecords', pageType));
  useNativeEventEmitter('waterFinish', goBack);

  return (
    <View style={styles.page}>
      <WatermarkCameraView ref={view} style={styles.page} />
      <ShotState shot={shots.at(-1)} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
