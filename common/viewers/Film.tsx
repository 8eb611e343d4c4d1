import { useEvent } from 'expo';
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Picture } from '@/images';

import { Touchable } from '../base/Touchable';

export type FilmProps = {
  uri: string;
  /** Shows the first picture until it is tapped. A tap plays or pauses; there is nothing else to operate. */
  waitsForTap?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Plays a video, at once and with the player's own controls if nothing else is wanted. */
export function Film({ uri, waitsForTap, style }: FilmProps) {
  const player = useVideoPlayer(uri);
  // A browser plays only what is already on the page.
  useEffect(() => {
    if (!waitsForTap) player.play();
  }, [player, waitsForTap]);
  if (!waitsForTap) return <VideoView player={player} contentFit="contain" nativeControls playsInline style={style} />;
  return (
    <View style={style}>
      <VideoView player={player} contentFit="contain" nativeControls={false} playsInline style={styles.film} />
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
      style={styles.key}
    >
      {isPlaying ? null : <Picture name="iconPlayBlue" />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  film: { flex: 1 },
  key: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
