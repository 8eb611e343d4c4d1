import { StyleSheet } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';

/** Styles for the white cards in the fleet's lists. */
export const cardStyles = StyleSheet.create({
  box: { ...listCard, padding: px2dp(24) },
  title: { fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  line: { fontSize: px2dp(28), lineHeight: px2dp(44), color: Colors.text4 },
});
