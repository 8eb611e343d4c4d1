import type { ReactNode } from 'react';
import { type ImageProps, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BackImageOn, fileUrlOf, Image } from '@/common';
import { QVCarousel } from '@/common/viewers/QVCarousel';

type PhotoHeaderProps = {
  fileIds: readonly string[];
  resizeMode: ImageProps['resizeMode'];
  /** Shown if there are no photos. */
  fallback?: ReactNode;
};

/** The photos at the top of a page, in a square as wide as the page. */
export const PhotoHeader = ({ fileIds, resizeMode, fallback }: PhotoHeaderProps) => (
  <View style={styles.container}>
    <View style={StyleSheet.absoluteFill}>
      {fileIds.length ? (
        <QVCarousel autoplay showsCounter>
          {fileIds.map((id) => (
            <Image key={id} source={{ uri: fileUrlOf(id) }} resizeMode={resizeMode} style={styles.photo} />
          ))}
        </QVCarousel>
      ) : (
        fallback
      )}
    </View>
  </View>
);

/** A back button in a circle, on top of photos that scroll. */
export const RoundBackButton = ({ onClick }: { onClick?: () => unknown }) => (
  <BackImageOn icon="white" onClick={onClick} style={styles.backButton} />
);

const styles = StyleSheet.create({
  // Make the box as high as it is wide. Older browsers don't support `aspectRatio`.
  container: { paddingTop: '100%', backgroundColor: Colors.fill4 },
  photo: { width: '100%', height: '100%' },
  backButton: {
    position: 'absolute',
    top: px2dp(16),
    left: px2dp(24),
    width: px2dp(72),
    height: px2dp(72),
    borderRadius: px2dp(36),
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
});
