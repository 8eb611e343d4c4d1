import { useVideoPlayer, VideoView } from 'expo-video';
import type { StyleProp, ViewStyle } from 'react-native';

export type FilmProps = { uri: string; style?: StyleProp<ViewStyle> };

/** Plays at once. */
export function Film({ uri, style }: FilmProps) {
  const player = useVideoPlayer(uri, (made) => made.play());
  return <VideoView player={player} contentFit="contain" nativeControls playsInline style={style} />;
}
