/*
 * Shows the published sources above a publish bar. The number of platform drivers is requested
 * once, when the page is first shown, rather than on each focus as on the tab page, and is passed
 * down to the list.
 */
import { StyleSheet, View } from 'react-native';

import { useEffectOnce } from '@/app/host';
import { Colors } from '@/app/theme';

import { PublishBar } from './parts/PublishBar';
import { PublishedSources } from './parts/PublishedSources';
import { usePlatformDriverCount } from './usePlatformDriverCount';

/** The published sources as a separate page, opened from the company's home page. */
export function SupplySharingMyPublishEnt() {
  const { platformDriverCount, loadPlatformDriverCount } = usePlatformDriverCount();
  useEffectOnce(() => {
    void loadPlatformDriverCount();
  });
  return (
    <View style={styles.page}>
      <PublishedSources platformDriverCount={platformDriverCount} />
      <PublishBar variant="list" />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill1 } });
