/*
 * Shows the uploaded pictures as tiles that wrap into rows, followed by a tile for adding another.
 * It holds no state: taps are reported to the parent, and the changed list comes back as a prop.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { fileUrlOf, Image, Text, Touchable } from '@/common';
import { Picture } from '@/images';

/**
 * With five pictures the button for adding is still there, and with six it is gone until one is
 * deleted.
 */
const maxImages = 6;
// Leave some space in each row. On phones, tiles that fill a row exactly become slightly too wide for it.
const tileSize = px2dp(159);

type FeedbackImageGridProps = {
  /** File ids. */
  imageList: string[];
  /**
   * Receives no file, because the parent opens the chooser and uploads what was picked.
   */
  uploadImage: () => unknown;
  /**
   * The index refers to imageList as it was rendered, so the parent must pass its list unsorted
   * and unfiltered.
   */
  delImage: (index: number) => unknown;
};

/** The pictures attached to the feedback, and a button to add one. */
export const FeedbackImageGrid = ({ imageList, uploadImage, delImage }: FeedbackImageGridProps) => (
  <View style={styles.grid}>
    {imageList.map((fileId, index) => (
      <View key={fileId} style={styles.tile}>
        <Image source={{ uri: fileUrlOf(fileId, 320) }} accessibilityLabel="图片" style={styles.picture} />
        <Touchable accessibilityRole="button" onPress={() => delImage(index)} style={styles.deleteButton}>
          <Text style={styles.deleteText}>删除</Text>
        </Touchable>
      </View>
    ))}
    {imageList.length < maxImages && (
      <Touchable accessibilityRole="button" accessibilityLabel="添加图片" onPress={uploadImage} style={styles.tile}>
        <Picture name="iconCameraGray" size={px2dp(56)} />
      </Touchable>
    )}
  </View>
);

/**
 * The delete button lies over the lower edge of the picture and takes no space in the tile, which
 * cuts both off at its rounded corners.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: px2dp(22),
    marginBottom: px2dp(24),
    padding: px2dp(22),
    backgroundColor: Colors.fill1,
  },
  tile: {
    width: tileSize,
    height: tileSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(8),
    overflow: 'hidden',
    backgroundColor: Colors.fill4,
  },
  picture: { width: tileSize, height: tileSize },
  deleteButton: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: px2dp(48),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  deleteText: { fontSize: px2dp(24), color: Colors.text1 },
});
