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
  msg,
  runInBackground,
  type ScreenProps,
  showMessageBox,
  tip,
  useReloadOnFocus,
} from '@/app/navigation';
import { getPlatformTime } from '@/app/request';
import { EdgeToEdge, LightContentStatusBar, useRequestTracker, withProgress } from '@/common';

import { ShotStateLabel } from './parts/ShotStateLabel';
import { type Shot, useShots } from './useShots';

const dialogTitle = '温馨提醒';

/**
 * Takes photos that show the time, place and plate. Uploads each photo immediately, and passes the photos to the form
 * that needs them.
 */
export function WatermarkCamera({ route }: ScreenProps<'WatermarkCamera'>) {
  const { routerFrom, imgsLength, carNo: formCarNo } = route.params;
  const hasAlbum = routerFrom !== 'VehicleConditionReportMain';
  const cameraRef = useRef<WatermarkCameraHandle>(null);
  const { shots, addShot, retry } = useShots();

  const requestTracker = useRequestTracker();
  const hasLoadedPlatesRef = useRef(false);
  async function loadPlates() {
    if (hasLoadedPlatesRef.current) return;
    const request = api.supply.listCarNoByDriver();
    // If the request fails, `loadPlates` runs again later. Use the first successful reply, even if the plates have
    // been requested again in the meantime.
    void requestTracker.getLatest('plates', request, loadPlates);
    const reply = await request;
    if (!reply.success || hasLoadedPlatesRef.current) return;
    hasLoadedPlatesRef.current = true;
    // The camera starts with the first plate.
    const plates = [...(reply.data ?? [])].sort((a, b) => Number(b === formCarNo) - Number(a === formCarNo));
    cameraRef.current?.nativeMethod('carList', [JSON.stringify(plates.map((carNo) => ({ carNo })))]);
  }
  // Run this only once, because the form that opened the camera never changes.
  useEffectOnce(() => {
    const camera = cameraRef.current;
    camera?.nativeMethod('pageType', [JSON.stringify({ routerFrom, imgsLength })]);
    if (!hasAlbum) camera?.nativeMethod('dissmissHistoryBtn'); // sic
    return () => camera?.nativeMethod('onDestroy');
  });
  // Photos show no plate until the plates have loaded. If that fails, the page tries again, for example when it regains
  // focus.
  useReloadOnFocus(() => void runInBackground(loadPlates));

  function passToForm(photos: Shot[], formRoute: string) {
    const files = photos.map(({ fileId = '', photo: { time, address } }) => {
      return { fileId, pictureId: fileId, uploadTime: formatPhotoTime(time), address };
    });
    msg.emit('WaterCameraFile', files);
    goToByName(formRoute);
  }

  /**
   * Passes the photos to the form if all are uploaded. Otherwise shows a dialog. If `onLeave` is set, this dialog also
   * lets the user go back without the photos.
   */
  function submitPhotos(photos: Shot[], formRoute: string, onLeave?: () => unknown) {
    const unsentPhotos = photos.filter(({ state }) => state !== 'sent');
    if (!unsentPhotos.length) return passToForm(photos, formRoute);
    const cancelButton = { cancelText: onLeave ? '直接返回' : '取消', cancelFn: onLeave };
    if (unsentPhotos.some(({ state }) => state === 'sending')) {
      const text = hasAlbum ? '正在上传，请稍后，去历史相册选择' : '正在上传，请稍后再试';
      return showMessageBox({ title: dialogTitle, text, okText: '确定', ...(onLeave && cancelButton) });
    }
    async function retryUnsentPhotos() {
      const results: Shot[] = [];
      for (const shot of photos) {
        results.push(shot.state === 'sent' ? shot : await retry(shot));
        // Without a network, the remaining photos would fail as well, and the user would wait for each of them.
        if (results.at(-1)?.state !== 'sent') break;
      }
      return results;
    }
    async function retryAndSubmit() {
      const results = await withProgress('正在上传...', retryUnsentPhotos);
      const failedShot = results.find(({ state }) => state !== 'sent');
      if (!failedShot) passToForm(results, formRoute);
      else tip(failedShot.state === 'saved' ? '上传失败，照片已保存在手机里' : '上传失败，请重试');
    }
    showMessageBox({
      title: dialogTitle,
      text: unsentPhotos.every(({ state }) => state === 'saved')
        ? `照片未能上传，已保存在手机里，${hasAlbum ? '联网后请从历史相册选择' : '请联网后重新上传'}`
        : '照片未能上传，也未能保存在手机里，请重新上传或重新拍照',
      okText: '重新上传',
      okFn: retryAndSubmit,
      ...cancelButton,
    });
  }

  function submitCurrentPhoto({ pageType, time }: HostEvents['USER_WATER_CAMERA']) {
    const shot = shots.filter(({ photo }) => photo.time === String(time)).at(-1);
    if (!pageType.routerFrom) return;
    if (shot) submitPhotos([shot], pageType.routerFrom);
    else tip('请先拍照');
  }
  /** Passes the photos to the form. If there are more than the form accepts, passes only the latest ones. */
  function finish() {
    const photos = shots.slice(Math.max(0, shots.length - (imgsLength ?? Infinity)));
    if (photos.length < shots.length) tip(`您目前最多选择${imgsLength}张图片`);
    if (routerFrom && photos.length) submitPhotos(photos, routerFrom, goBack);
    else goBack();
  }

  useNativeEventEmitter('TAKE_WATER_CAMERA', addShot);
  useNativeEventEmitter('USER_WATER_CAMERA', submitCurrentPhoto);
  useNativeEventEmitter('waterHistory', ({ pageType }) => closeOlderAndOpen('WatermarkCameraHistoryRecords', pageType));
  useNativeEventEmitter('waterFinish', finish);

  return (
    <EdgeToEdge>
      <LightContentStatusBar />
      <WatermarkCameraView ref={cameraRef} getTime={getPlatformTime} style={styles.page} />
      <ShotStateLabel shot={shots.at(-1)} />
    </EdgeToEdge>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
