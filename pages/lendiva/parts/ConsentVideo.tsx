/*
 * Lets the driver record a consent video, uploads it and shows the result. The recording page
 * sends the path through a native event; the hook stores it, waits briefly and uploads the file,
 * and the reply supplies the file id. `ConsentVideo` only displays what the hook returns, so the
 * page that calls the hook owns the state and can read `fileId`. No path means nothing is
 * recorded, a path alone means the upload is pending or has failed, and both mean it is done.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { files, useNativeEventEmitter } from '@/app/host';
import { goBack, goTo, showMessageBox } from '@/app/navigation';
import { uploadVideo } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { Button, Text, Touchable, withProgress } from '@/common';
import { Picture } from '@/images';

import { LazyVideo } from './LazyVideo';

/** The video in which the driver consents: its path on the phone, and its file id after the upload. */
export function useConsentVideo() {
  const [path, setPath] = useState<string>();
  const [fileId, setFileId] = useState<string>();
  const uploadTimerRef = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Cancels an upload that is still waiting for its delay when the page closes. One that has
  // already started is not stopped.
  useEffect(() => () => clearTimeout(uploadTimerRef.current), []);

  async function upload(recordedPath: string) {
    // Remains the message if the request throws or the reply gives no reason.
    let reason = '网络不稳定，请重新上传';
    try {
      const reply = await withProgress('正在上传中...', () =>
        uploadVideo('upload?dirName=pellwyn', 'mp4', recordedPath),
      );
      // A successful reply without an id does not count as an upload; it falls through to the
      // failure message.
      if (reply.success && reply.data?.localId) return setFileId(reply.data.localId);
      reason = reply.msg || reason;
    } catch {
      // No reply arrived. The video is still on the phone and can be uploaded again.
    }
    showMessageBox({ title: '上传失败', text: reason, okText: '确定' });
  }

  // The recording page is still on top when the event arrives, so it is closed first. The old id
  // is cleared because it belongs to the previous recording.
  useNativeEventEmitter('CAMERA_RECORD_RESULT', (recordedPath) => {
    goBack();
    setPath(recordedPath);
    setFileId(undefined);
    // Let the recording page's closing animation end before the upload shows its progress message.
    uploadTimerRef.current = setTimeout(() => void upload(recordedPath), 250);
  });

  // The state is cleared without waiting for the deletion, and a failed deletion is ignored.
  function discard() {
    if (path) void files.deleteTemporaryFile(path).catch(() => undefined);
    setPath(undefined);
    setFileId(undefined);
  }
  // `retryUpload` does nothing without a path.
  return { path, fileId, discard, retryUpload: () => path && upload(path) };
}

export const ConsentVideo = ({ video }: { video: ReturnType<typeof useConsentVideo> }) => (
  <View style={styles.card}>
    {video.path ? (
      <>
        <LazyVideo uri={video.path} playsOnTap style={styles.video} />
        <View style={styles.row}>
          <Text style={styles.hint}>{video.fileId ? '点击视频支持查看' : '视频还没有上传'}</Text>
          {video.fileId ? null : (
            <Button.Submit text="重新上传" onClick={video.retryUpload} boxStyle={styles.retryButton} />
          )}
          <Touchable accessibilityRole="button" accessibilityLabel="删除视频" onPress={video.discard}>
            <Picture name="iconDeleteGray" size={px2dp(44)} />
          </Touchable>
        </View>
      </>
    ) : (
      <>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="录制视频"
          onPress={() => goTo('RecordVideoScreen')}
          style={styles.addButton}
        >
          <Picture name="iconAddVideo" />
        </Touchable>
        <Text style={styles.hint}>
          为保障申请资料真实性，请根据屏幕指示完成人脸视频录制， 拍摄时，请确保司机人脸在摄像头中且五官无遮挡。
        </Text>
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  card: { gap: px2dp(24), padding: px2dp(28), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  video: { height: px2dp(560), borderRadius: px2dp(12), overflow: 'hidden', backgroundColor: '#111' },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(20) },
  addButton: {
    height: px2dp(420),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill3,
  },
  hint: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text3 },
  retryButton: { width: px2dp(170), height: px2dp(60), borderRadius: px2dp(30) },
});
