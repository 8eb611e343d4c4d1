import { StyleSheet, View } from 'react-native';

import { useEffectOnce } from '@/app/host';
import { Colors } from '@/app/theme';

import { PublishBar } from './parts/PublishBar';
import { PublishedSources } from './parts/PublishedSources';
import { useDriverCount } from './useDriverCount';

/** The published sources as a separate page, opened from the company's home page. */
export function SupplySharingMyPublishEnt() {
  const { driverCount, loadDriverCount } = useDriverCount();
  useEffectOnce(() => {
    void loadDriverCount();
  });
  return (
    <View style={styles.page}>
      <PublishedSources driverCount={driverCount} />
      <PublishBar variant="list" />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill1 } });
