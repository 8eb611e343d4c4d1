import { StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { Spinner } from '../loading/Loading';

/** Shown below the rows while the next page loads. */
export const ListLoadingFooter = ({ loadingTilte = '正在加载更多' }: { loadingTilte?: string }) => (
  <View style={styles.loading}>
    <Spinner />
    {loadingTilte ? <Text style={styles.loadingText}>{loadingTilte}</Text> : null}
  </View>
);

/** Shown below the last row. */
export const ListNoMoreFooter = ({ text }: { text?: string }) => (
  <View style={styles.footer}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

/** Shown below the rows if the next page has failed to load, or has to be loaded manually. */
export const ListButtonFooter = ({ text, onPress }: { text: string; onPress: () => unknown }) => (
  <Touchable accessibilityRole="button" onPress={() => void onPress()} style={styles.footer}>
    <Text style={styles.buttonText}>{text}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  loading: { height: 50, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  loadingText: { margin: 5, color: '#999' },
  footer: { height: 60, alignItems: 'center', justifyContent: 'center' },
  text: { color: '#999' },
  buttonText: { color: Colors.primary4 },
});
