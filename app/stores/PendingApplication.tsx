/*
 * Renders the enterprise name above a fixed hint, which still appears when no name is passed.
 */
import { StyleSheet, Text, View } from 'react-native';

import { px2dp, text5, warning3 } from '@/app/theme';

/** Tells a user at which enterprise his application still waits. */
export const PendingApplication = ({ enterprise }: { enterprise?: string }) => (
  <View>
    <Text allowFontScaling={false} style={[styles.text, styles.name]}>
      {enterprise}
    </Text>
    <Text allowFontScaling={false} style={styles.text}>
      请联系企业人员审核；若需加入其他物流公司，可点击下方“撤销申请”
    </Text>
  </View>
);

/**
 * In `[styles.text, styles.name]` the later entry wins, so the name takes its own colour and size
 * but keeps the shared line height.
 */
const styles = StyleSheet.create({
  text: { color: text5, fontSize: px2dp(28), lineHeight: px2dp(44), textAlign: 'center' },
  name: { color: warning3, fontSize: px2dp(32), marginBottom: 8 },
});
