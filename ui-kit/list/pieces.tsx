import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';
import { Text } from '@/common/base/Text';

/** The kit's loading indicator: a spinner with optional text next to it. */
export const Loading = ({ loadingTilte }: { loadingTilte?: string /* sic */ }) => (
  <View style={styles.row}>
    <ActivityIndicator color={Colors.primary4} />
    {loadingTilte ? <Text style={styles.text}>{loadingTilte}</Text> : null}
  </View>
);

/** Shown at the end of a list. */
export const NoMore = ({ text }: { text?: string }) => (
  <View style={styles.row}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: { padding: 5, color: Colors.text3 },
});
