/*
 * Shows each item of a report as a row with its name and its files. A video item with a file is
 * shown as a touchable preview that opens the viewer; anything else, including a video item
 * without a file, goes to `Thumbnails`. All rows share one viewer.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { type AnnexItem, isVideoItem } from '@/business/receipt';
import { fileUrlOf, LabelRows, QVVideoViewer, Text, toAttachedFiles, Upload } from '@/common';

import { Thumbnails } from './Thumbnails';

/** The pictures and videos of a report. */
export function ReceiptInfoList({ details }: { details?: AnnexItem[] | null }) {
  // Holds the video to play and also decides whether the viewer is visible: an empty string means
  // closed.
  const [videoUrl, setVideoUrl] = useState('');
  // Covers null, undefined and an empty list. It has to stay below `useState`, since React needs
  // the same hooks to run on each render.
  if (!details?.length) return <Text style={styles.emptyText}>暂无回单信息</Text>;
  return (
    <View>
      <LabelRows
        rows={details.map((item) => [
          item.itemName ?? '',
          isVideoItem(item) && item.fileUrl ? (
            <Upload
              type="view"
              selectType="video"
              fileList={toAttachedFiles(item.fileUrl)}
              onTouchImage={({ fileId }) => setVideoUrl(fileUrlOf(fileId))}
              style={styles.videos}
              itemStyle={styles.video}
            />
          ) : (
            <Thumbnails fileUrl={item.fileUrl} />
          ),
        ])}
      />
      <QVVideoViewer visible={Boolean(videoUrl)} source={{ uri: videoUrl }} closeIcon onClose={() => setVideoUrl('')} />
    </View>
  );
}

const styles = StyleSheet.create({
  emptyText: { fontSize: px2dp(28), lineHeight: px2dp(100), color: Colors.text3, textAlign: 'center' },
  videos: { justifyContent: 'flex-end' },
  video: { width: px2dp(120), height: px2dp(120), marginRight: 0, marginBottom: 0 },
});
