import { useVideoPlayer, VideoView } from 'expo-video';
import type { StyleProp, ViewStyle } from 'react-native';

export type FilmProps = { uri: string; isPaused?: boolean; style?: StyleProp<ViewStyle> };

/** Plays at once, or shows the first picture until somebody wants to see it. */
export function Film({ uri, isPaused, style }: FilmProps) {
  const player = useVideoPlayer(uri, (made) => {
    if (!isPaused) made.play();
  });
  return <VideoView player={player} contentFit="contain" nativeControls playsInline style={style} />;
}
