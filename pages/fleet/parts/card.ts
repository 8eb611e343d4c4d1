import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

/** The white cards of the fleet's lists. */
export const card = StyleSheet.create({
  box: {
    marginHorizontal: px2dp(24),
    marginTop: px2dp(20),
    padding: px2dp(24),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  title: { fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  line: { fontSize: px2dp(28), lineHeight: px2dp(44), color: Colors.text4 },
});
