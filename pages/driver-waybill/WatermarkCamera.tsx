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
  const { shots, take, retry } = useShots();

  async function offerPlates() {
    const reply = await api.supply.listCarNoByDriver<string[] | null>();
    if (!reply.success) return;
    view.current?.nativeMethod('carList', [JSON.stringify((reply.data ?? []).map((carNo) => ({ carNo })))]);
  }
  // The form that opened the camera stays the same.
  useOnce(() => {
    const camera = view.current;
    camera?.nativeMethod('pageType', [JSON.stringify({ routerFrom, imgsLength })]);
    if (routerFrom === 'VehicleConditionReportMain') camera?.nativeMethod('dissmissHistoryBtn'); // sic
    void offerPlates();
    return () => camera?.nativeMethod('onDestroy');
  });

  function hand(photos: Shot[], form: string) {
    const files = photos.map(({ fileId = '', time, address = '' }) => {
      return { fileId, pictureId: fileId, uploadTime: timeOfPhoto(time), address };
    });
    msg.emit('WaterCameraFile', files);
    goToNamed(form);
  }

  /** Gives photos to the form once all have arrived; a key that also leads back does so without them, if the user wants. */
  function offer(photos: Shot[], form: string, leave?: () => unknown) {
    const late = photos.findLast(({ state }) => state !== 'sent');
    if (!late) return hand(photos, form);
    const away = { cancelText: leave ? '直接返回' : '取消', cancelFn: leave };
    if (late.state === 'sending') {
      return messageBox({ title, text: '正在上传，请稍后，去历史相册选择', okText: '确定', ...(leave && away) });
    }
    async function sendAgain(shot: Shot) {
      const sent = await withProgress('正在上传...', () => retry(shot).catch(() => undefined));
      if (sent === 'gone') tip('照片已上传，请在历史相册选择');
      else if (sent) hand([...photos.filter(({ state }) => state === 'sent'), sent], form);
      else tip(shot.state === 'kept' ? '上传失败，照片已保存在手机里' : '上传失败，请重试');
    }
    messageBox({
      title,
      text:
        late.state === 'kept'
          ? '照片未能上传，已保存在手机里，联网后自动上传'
          : '照片未能上传，也未能保存在手机里，请重新上传或重新拍照',
      okText: '重新上传',
      okFn: () => sendAgain(late),
      ...away,
    });
  }

  function use({ pageType, time }: HostEvents['USER_WATER_CAMERA']) {
    const shot = shots.find((one) => String(one.time) === String(time));
    if (!pageType.routerFrom) return;
    if (shot) offer([shot], pageType.routerFrom);
    else tip('请先拍照');
  }
  /** The form gets what was taken for it, as far as it has room. */
  function finish() {
    const photos = shots.slice(Math.max(0, shots.length - (imgsLength ?? Infinity)));
    if (routerFrom && photos.length) offer(photos, routerFrom, goBack);
    else goBack();
  }

  useNativeEventEmitter('TAKE_WATER_CAMERA', take);
  useNativeEventEmitter('USER_WATER_CAMERA', use);
  useNativeEventEmitter('waterHistory', ({ pageType }) => goTo('WatermarkCameraHistoryRecords', pageType));
  useNativeEventEmitter('waterFinish', finish);

  return (
    <View style={styles.page}>
      <WatermarkCameraView ref={view} style={styles.page} />
      <ShotState shot={shots.at(-1)} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
