import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { px2dp } from '@/app/theme';
import { Picture } from '@/images';

/**
 * The picture behind the top of a page about fuel accounts. Below the status bar, it has the same height on every
 * phone.
 */
export function EntOilAccountHeader() {
  const { top } = useSafeAreaInsets();
  return <Picture name="oilMiddle" width="100%" height={px2dp(560) + top} style={styles.band} />;
}

const styles = StyleSheet.create({ band: { position: 'absolute', top: 0, left: 0 } });
