import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ScreenProps } from '@/app/navigation';
import { BackImageOn } from '@/common';

import { FilmView } from './parts/FilmView';

/** Plays a film of the file service on a page of its own. */
export function VideoPlayerScreen({ route }: ScreenProps<'VideoPlayerScreen'>) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <BackImageOn icon="white" />
      <FilmView uri={route.params.uri} style={styles.film} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#000' }, film: { flex: 1 } });
