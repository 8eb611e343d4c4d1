import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { type AnnexItem, isVideoItem } from '@/business/receipt';
import { fileUrlOf, LabelRows, QVVideoViewer, Text, toAttachedFiles, Upload } from '@/common';

import { Thumbnails } from './Thumbnails';

/** The pictures and videos of a report. */
export function ReceiptInfoList({ details }: { details?: AnnexItem[] | null }) {
  const [film, setFilm] = useState('');
  if (!details?.length) return <Text style={styles.none}>暂无回单信息</Text>;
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
              onTouchImage={({ fileId }) => setFilm(fileUrlOf(fileId))}
              style={styles.films}
              itemStyle={styles.film}
            />
          ) : (
            <Thumbnails fileUrl={item.fileUrl} />
          ),
        ])}
      />
      <QVVideoViewer visible={Boolean(film)} source={{ uri: film }} closeIcon onClose={() => setFilm('')} />
    </View>
  );
}

const styles = StyleSheet.create({
  none: { fontSize: px2dp(28), lineHeight: px2dp(100), color: Colors.text3, textAlign: 'center' },
  films: { justifyContent: 'flex-end' },
  film: { width: px2dp(120), height: px2dp(120), marginRight: 0, marginBottom: 0 },
});
