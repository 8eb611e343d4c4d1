import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { fileUrlOf, QVImage, QVImageViewer, Text, toFileIds } from '@/common';

type ThumbnailsProps = {
  /** File ids, separated by commas. */
  fileUrl?: string | null;
  /** In design pixels. */
  size?: number;
  /** Prevents taps from opening the pictures. */
  disabled?: boolean;
  /** The text that is shown if there are no pictures. */
  emptyText?: string;
};

/** Rows of thumbnails. Tapping a thumbnail opens the picture in the viewer, which also contains the other pictures. */
export function Thumbnails({ fileUrl, size = 120, disabled, emptyText = '-' }: ThumbnailsProps) {
  const [viewedIndex, setViewedIndex] = useState<number | null>(null);
  const ids = toFileIds(fileUrl);
  if (!ids.length) return <Text>{emptyText}</Text>;
  return (
    <View style={styles.row}>
      {ids.map((id, index) => (
        <QVImage
          key={`${id}-${index}`}
          source={{ uri: fileUrlOf(id, 240) }}
          width={px2dp(size)}
          height={px2dp(size)}
          resizeMode="cover"
          onClick={disabled ? undefined : () => setViewedIndex(index)}
          style={styles.picture}
        />
      ))}
      <QVImageViewer
        visible={viewedIndex !== null}
        index={viewedIndex ?? 0}
        imageUrls={ids.map((id) => ({ url: fileUrlOf(id) }))}
        closeIcon
        onClose={() => setViewedIndex(null)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(16) },
  picture: { borderRadius: px2dp(8) },
});
