import { StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { BackImageOn, EdgeToEdge, LightStatusBar } from '@/common';

import { FilmView } from './parts/FilmView';

/** Plays a video from the file service on a separate page. */
export const VideoPlayerScreen = ({ route }: ScreenProps<'VideoPlayerScreen'>) => (
  <View style={styles.page}>
    <LightStatusBar />
    <EdgeToEdge style={styles.ground} />
    <BackImageOn icon="white" />
    <FilmView uri={route.params.uri} style={styles.film} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  ground: { backgroundColor: '#000' },
  // `relative` is the default on phones. Without it, a browser renders the video behind the background.
  film: { flex: 1, position: 'relative' },
});
