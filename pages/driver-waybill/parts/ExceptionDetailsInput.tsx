/*
 * Renders a form whose values belong to the parent; only the address of the video being played is
 * kept here. Each edit reaches the parent as a function that returns just the changed fields,
 * which the parent has to merge. Pictures change in two ways: `Upload` hands over a list that
 * replaces the old one, while watermark photos arrive later through `photoReceiver` and are
 * appended. Touching the add button calls `expectPhotos` first, to announce which field the photos
 * are for.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { FieldTitle } from '@/business/receipt';
import { type AttachedFile, fileUrlOf, QVTextArea, QVVideoViewer, Upload, useWatermarkPhotos } from '@/common';

/**
 * The files are kept as `AttachedFile` items here, whereas `NewException` takes plain file ids, so
 * they must be converted before a report is sent.
 */
export type ExceptionFields = { reason: string; pictures: AttachedFile[]; videos: AttachedFile[] };
type ExceptionDetailsInputProps = {
  details: ExceptionFields;
  /**
   * Called with a function that returns the changes to the latest details, because photos and videos can arrive at any
   * time.
   */
  onChange: (change: (previous: ExceptionFields) => Partial<ExceptionFields>) => unknown;
};

const uploadPath = 'upload?dirName=appDriver';

/** Fields for the cause of an exception, with photos and videos. All of them are optional. */
export function ExceptionDetailsInput({ details, onChange }: ExceptionDetailsInputProps) {
  // Also decides whether the viewer is open: an empty string hides it, and closing it resets the
  // string.
  const [videoUrl, setVideoUrl] = useState('');
  // Appends to the list passed in at that moment, not to `details.pictures`, which may be outdated
  // by then and would drop pictures added in the meantime. One existing picture and two new ids
  // give three, with the existing one first.
  const photoReceiver = useWatermarkPhotos<'pictures'>((ids) =>
    onChange(({ pictures }) => ({ pictures: [...pictures, ...ids.map((fileId) => ({ fileId }))] })),
  );
  return (
    <View style={styles.card}>
      <FieldTitle title="异常产生原因" note="(选填)" />
      <QVTextArea
        value={details.reason}
        onChangeText={(reason) => onChange(() => ({ reason }))}
        maxLength={100}
        placeholder="请输入事故原因"
        containerStyle={styles.reason}
      />
      <FieldTitle title="图片/视频" note="(选填)" />
      <View style={styles.files}>
        <Upload
          action={uploadPath}
          fileList={details.videos}
          onChange={(videos) => onChange(() => ({ videos }))}
          onTouchImage={({ fileId }) => setVideoUrl(fileUrlOf(fileId))}
          icon="video"
          title="添加视频"
          selectType="video"
          limit={1}
          style={styles.video}
        />
        <Upload
          action={uploadPath}
          fileList={details.pictures}
          onChange={(pictures) => onChange(() => ({ pictures }))}
          onTouchAdd={() => photoReceiver.expectPhotos('pictures')}
          icon="camera"
          title="添加图片"
          selectType="WatermarkCamera"
          limit={4}
          preview
          style={styles.pictures}
        />
      </View>
      <QVVideoViewer visible={Boolean(videoUrl)} source={{ uri: videoUrl }} closeIcon onClose={() => setVideoUrl('')} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  reason: { marginBottom: px2dp(24), padding: px2dp(12), backgroundColor: Colors.fill3 },
  files: { flexDirection: 'row' },
  video: { width: 'auto' },
  pictures: { flex: 1, width: 'auto' },
});
