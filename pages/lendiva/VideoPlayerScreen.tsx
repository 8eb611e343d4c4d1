import { StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { BackImageOn, EdgeToEdge, LightContentStatusBar } from '@/common';

import { LazyVideo } from './parts/LazyVideo';

/** Plays a video from the file service on a separate page. */
export const VideoPlayerScreen = ({ route }: ScreenProps<'VideoPlayerScreen'>) => (
  <View style={styles.page}>
    <LightContentStatusBar />
    <EdgeToEdge style={styles.background} />
    <BackImageOn icon="white" />
    <LazyVideo uri={route.params.uri} style={styles.video} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  background: { backgroundColor: '#000' },
  // `relative` is the default on phones. Without it, a browser renders the video behind the background.
  video: { flex: 1, position: 'relative' },
});
