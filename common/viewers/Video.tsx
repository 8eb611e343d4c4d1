import { useEvent } from 'expo';
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Picture } from '@/images';

import { Touchable } from '../base/Touchable';

export type VideoProps = {
  uri: string;
  /**
   * Shows the first frame of the video until the user taps it. A tap plays or pauses the video, and there are no other
   * controls.
   */
  playsOnTap?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Plays a video. By default, it starts at once and has the player's own controls. */
export function Video({ uri, playsOnTap, style }: VideoProps) {
  const player = useVideoPlayer(uri);
  // This runs in an effect, because a browser only plays a video that is already on the page.
  useEffect(() => {
    if (!playsOnTap) player.play();
  }, [player, playsOnTap]);
  if (!playsOnTap) return <VideoView player={player} contentFit="contain" nativeControls playsInline style={style} />;
  return (
    <View style={style}>
      <VideoView player={player} contentFit="contain" nativeControls={false} playsInline style={styles.video} />
      <PlayButton player={player} />
    </View>
  );
}

function PlayButton({ player }: { player: VideoPlayer }) {
  const { isPlaying } = useEvent(player, 'playingChange', { isPlaying: player.playing });
  function toggle() {
    if (isPlaying) return player.pause();
    if (player.currentTime >= player.duration) player.replay();
    player.play();
  }
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={isPlaying ? '暂停' : '播放'}
      activeOpacity={1}
      onPress={toggle}
      style={styles.playButton}
    >
      {isPlaying ? null : <Picture name="iconPlayBlue" />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  video: { flex: 1 },
  playButton: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
