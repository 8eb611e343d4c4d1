/*
 * Shows pictures and videos as two independent rows, each left out when its list is empty.
 * Thumbnails are built from file ids through fileUrlOf, and a tap stores what to open in local
 * state, which makes the matching viewer visible. Closing a viewer resets that state. Ids also
 * serve as keys for the pictures, so they should be unique within a report.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { fileUrlOf, QVImage, QVImageViewer, QVVideoViewer, Text, Upload } from '@/common';

/** The pictures and videos of a report, which are passed as file ids. Tapping one opens the viewer. */
export function ReportFiles({ pictureIds, videoIds }: { pictureIds: string[]; videoIds: string[] }) {
  // Null means closed. Zero can't play that part, because it is the index of the first picture.
  // The index is valid for the viewer because thumbnails and imageUrls are both mapped from
  // pictureIds in the same order: tapping the third thumbnail stores 2 and opens imageUrls[2].
  const [pictureIndex, setPictureIndex] = useState<number | null>(null);
  // The video viewer is visible for as long as this holds a URL, so one value is both the source
  // and the open flag. Unlike the pictures, videos are opened one at a time without an index.
  const [videoUrl, setVideoUrl] = useState('');
  return (
    <>
      {pictureIds.length > 0 ? (
        <View style={styles.row}>
          <Text style={styles.label}>图片</Text>
          <View style={styles.files}>
            {pictureIds.map((id, index) => (
              <QVImage
                key={id}
                source={{ uri: fileUrlOf(id, 240) }}
                width={px2dp(120)}
                height={px2dp(120)}
                resizeMode="cover"
                onClick={() => setPictureIndex(index)}
                style={styles.thumbnail}
              />
            ))}
          </View>
          <QVImageViewer
            visible={pictureIndex !== null}
            index={pictureIndex ?? 0}
            imageUrls={pictureIds.map((id) => ({ url: fileUrlOf(id) }))}
            closeIcon
            onClose={() => setPictureIndex(null)}
          />
        </View>
      ) : null}
      {videoIds.length > 0 ? (
        <View style={styles.row}>
          <Text style={styles.label}>视频</Text>
          <Upload
            type="view"
            selectType="video"
            fileList={videoIds.map((fileId) => ({ fileId }))}
            onTouchImage={({ fileId }) => setVideoUrl(fileUrlOf(fileId))}
            style={styles.files}
            itemStyle={styles.video}
          />
          <QVVideoViewer
            visible={Boolean(videoUrl)}
            source={{ uri: videoUrl }}
            closeIcon
            onClose={() => setVideoUrl('')}
          />
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: px2dp(16) },
  label: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
  files: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: px2dp(12) },
  thumbnail: { borderRadius: px2dp(8) },
  video: { width: px2dp(147), height: px2dp(147), marginRight: 0, marginBottom: 0 },
});
