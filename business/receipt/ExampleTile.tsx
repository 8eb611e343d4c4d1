/*
 * Shows a small labelled tile that opens its example in a viewer. One flag opens and closes
 * whichever viewer fits the type: the video viewer gets just this file, while the image viewer
 * gets the examples of the whole item and starts at this one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { fileUrlOf, Image, QVImageViewer, QVVideoViewer, Text, Touchable } from '@/common';
import { Picture } from '@/images';

type ExampleTileProps = {
  /**
   * Has to occur in `exampleIds` if that is passed, because its position there is where the image
   * viewer starts: with the ids a, b and c, the tile for b opens at index 1.
   */
  fileId: string;
  isVideo?: boolean;
  /** All examples for the same item. The user can swipe through them. */
  exampleIds?: readonly string[];
};

/** Shows what a good photo or video looks like. */
export function ExampleTile({ fileId, isVideo, exampleIds = [fileId] }: ExampleTileProps) {
  // Belongs to this tile alone, so among several tiles with the same `exampleIds`, only the tapped
  // one opens its viewer.
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="查看示例"
        onPress={() => setOpen(true)}
        style={styles.tile}
      >
        {isVideo ? (
          <Picture name="iconPlayGray" size={32} />
        ) : (
          <Image source={{ uri: fileUrlOf(fileId, 202) }} resizeMode="cover" style={styles.photo} />
        )}
        <View style={styles.label}>
          <Text style={styles.text}>示例</Text>
        </View>
      </Touchable>
      {isVideo ? (
        <QVVideoViewer visible={isOpen} source={{ uri: fileUrlOf(fileId) }} closeIcon onClose={close} />
      ) : (
        <QVImageViewer
          visible={isOpen}
          index={exampleIds.indexOf(fileId)}
          imageUrls={exampleIds.map((id) => ({ url: fileUrlOf(id) }))}
          closeIcon
          renderFooter={() => <Text style={styles.caption}>示例</Text>}
          onClose={close}
        />
      )}
    </>
  );
}

/**
 * The tile's `overflow: 'hidden'` cuts the photo and the label's outer corner to the tile's
 * rounded shape, so the label rounds only its inner corner.
 */
const styles = StyleSheet.create({
  tile: {
    width: px2dp(202),
    height: px2dp(202),
    marginRight: px2dp(15),
    marginBottom: px2dp(15),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(8),
    overflow: 'hidden',
    backgroundColor: '#eceff4',
  },
  photo: { width: '100%', height: '100%' },
  label: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    paddingHorizontal: px2dp(12),
    paddingVertical: px2dp(4),
    borderTopRightRadius: px2dp(8),
    backgroundColor: Colors.primary4,
  },
  text: { fontSize: px2dp(22), color: Colors.text1 },
  // Slips are as white as the text, so the text needs a dark background.
  caption: {
    padding: px2dp(24),
    fontSize: px2dp(32),
    color: Colors.text1,
    textAlign: 'center',
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
});
