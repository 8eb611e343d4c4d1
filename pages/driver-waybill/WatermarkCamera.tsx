import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { type HostEvents, useEffectOnce, useNativeEventEmitter } from '@/app/host';
import { type WatermarkCameraHandle, WatermarkCameraView } from '@/app/host/views';
import { formatPhotoTime } from '@/app/live';
import {
  closeOlderAndOpen,
  goBack,
  goToByName,
  messageBox,
  msg,
  runInBackground,
  type ScreenProps,
  tip,
  useReloadOnFocus,
} from '@/app/navigation';
import { EdgeToEdge, LightStatusBar, useLatestReplies, withProgress } from '@/common';

import { ShotState } from './parts/ShotState';
import { type Shot, useShots } from './useShots';

const title = '温馨提醒';

/**
 * Takes photos that show the time, place and plate. Uploads each photo immediately, and passes the photos to the form
 * that needs them.
 */
export function WatermarkCamera({ route }: ScreenProps<'WatermarkCamera'>) {
  const { routerFrom, imgsLength } = route.params;
  const hasAlbum = routerFrom !== 'VehicleConditionReportMain';
  const view = useRef<WatermarkCameraHandle>(null);
  const { shots, take, retry } = useShots();

  const replies = useLatestReplies();
  const hasPlates = useRef(false);
  async function offerPlates() {
    if (hasPlates.current) return;
    const asked = api.supply.listCarNoByDriver<string[] | null>();
    // If the request fails, `offerPlates` runs again later. Use the first successful reply, even if the plates have
    // been requested again in the meantime.
    void replies.getLatest('plates', asked, offerPlates);
    const reply = await asked;
    if (!reply.success || hasPlates.current) return;
    hasPlates.current = true;
    view.current?.nativeMethod('carList', [JSON.stringify((reply.data ?? []).map((carNo) => ({ carNo })))]);
  }
  // Run this only once, because the form that opened the camera never changes.
  useEffectOnce(() => {
    const camera = view.current;
    camera?.nativeMethod('pageType', [JSON.stringify({ routerFrom, imgsLength })]);
    if (!hasAlbum) camera?.nativeMethod('dissmissHistoryBtn'); // sic
    return () => camera?.nativeMethod('onDestroy');
  });
  // Photos show no plate until the plates have loaded. If that fails, the page tries again, for example when it regains
  // focus.
  useReloadOnFocus(() => void runInBackground(offerPlates));

  function hand(photos: Shot[], form: string) {
    const files = photos.map(({ fileId = '', photo: { time, address } }) => {
      return { fileId, pictureId: fileId, uploadTime: formatPhotoTime(time), address };
    });
    msg.emit('WaterCameraFile', files);
    goToByName(form);
  }

  /**
   * Passes the photos to the form if all are uploaded. Otherwise shows a dialog. If `leave` is set, this dialog also
   * lets the user go back without the photos.
   */
  function offer(photos: Shot[], form: string, leave?: () => unknown) {
    const late = photos.filter(({ state }) => state !== 'sent');
    if (!late.length) return hand(photos, form);
    const away = { cancelText: leave ? '直接返回' : '取消', cancelFn: leave };
    if (late.some(({ state }) => state === 'sending')) {
      const text = hasAlbum ? '正在上传，请稍后，去历史相册选择' : '正在上传，请稍后再试';
      return messageBox({ title, text, okText: '确定', ...(leave && away) });
    }
    async function sendLate() {
      const arrived: Shot[] = [];
      for (const shot of photos) {
        arrived.push(shot.state === 'sent' ? shot : await retry(shot));
        // Without a network, the remaining photos would fail as well, and the user would wait for each of them.
        if (arrived.at(-1)?.state !== 'sent') break;
      }
      return arrived;
    }
    async function sendAgain() {
      const arrived = await withProgress('正在上传...', sendLate);
      const failed = arrived.find(({ state }) => state !== 'sent');
      if (!failed) hand(arrived, form);
      else tip(failed.state === 'kept' ? '上传失败，照片已保存在手机里' : '上传失败，请重试');
    }
    messageBox({
      title,
      text: late.every(({ state }) => state === 'kept')
        ? '照片未能上传，已保存在手机里，联网后自动上传'
        : '照片未能上传，也未能保存在手机里，请重新上传或重新拍照',
      okText: '重新上传',
      okFn: sendAgain,
      ...away,
    });
  }

  function use({ pageType, time }: HostEvents['USER_WATER_CAMERA']) {
    const shot = shots.filter(({ photo }) => photo.time === String(time)).at(-1);
    if (!pageType.routerFrom) return;
    if (shot) offer([shot], pageType.routerFrom);
    else tip('请先拍照');
  }
  /** Passes the photos to the form. If there are more than the form accepts, passes only the latest ones. */
  function finish() {
    const photos = shots.slice(Math.max(0, shots.length - (imgsLength ?? Infinity)));
    if (photos.length < shots.length) tip(`您目前最多选择${imgsLength}张图片`);
    if (routerFrom && photos.length) offer(photos, routerFrom, goBack);
    else goBack();
  }

  useNativeEventEmitter('TAKE_WATER_CAMERA', take);
  useNativeEventEmitter('USER_WATER_CAMERA', use);
  useNativeEventEmitter('waterHistory', ({ pageType }) => closeOlderAndOpen('WatermarkCameraHistoryRecords', pageType));
  useNativeEventEmitter('waterFinish', finish);

  return (
    <EdgeToEdge>
      <LightStatusBar />
      <WatermarkCameraView ref={view} style={styles.page} />
      <ShotState shot={shots.at(-1)} />
    </EdgeToEdge>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
