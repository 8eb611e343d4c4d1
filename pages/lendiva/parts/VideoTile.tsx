/*
 * Shows a play tile for an uploaded video, or a short note when the file id is missing or empty.
 * Pressing the tile turns the id into a URL and hands that to the player screen, so the player
 * never needs the id.
 */
import { StyleSheet } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { fileUrlOf, Text, Touchable } from '@/common';
import { Picture } from '@/images';

/** Opens the video in which a driver gives consent. */
export const VideoTile = ({ fileId }: { fileId?: string }) =>
  fileId ? (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="播放影像"
      onPress={() => goTo('VideoPlayerScreen', { uri: fileUrlOf(fileId) })}
      style={styles.tile}
    >
      <Picture name="iconVideoGray" size={px2dp(52)} />
    </Touchable>
  ) : (
    <Text style={styles.noVideo}>未上传</Text>
  );

const styles = StyleSheet.create({
  tile: {
    width: px2dp(110),
    height: px2dp(110),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill5,
  },
  noVideo: { color: Colors.text3 },
});
