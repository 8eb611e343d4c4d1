import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

/** Styles for the white blocks of the feedback page. */
export const sectionStyles = StyleSheet.create({
  box: { marginBottom: px2dp(24), padding: px2dp(32), backgroundColor: Colors.fill1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: px2dp(20),
  },
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), color: Colors.text6 },
  note: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
});
