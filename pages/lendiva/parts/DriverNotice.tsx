/*
 * Renders a fixed notice that lists the stages of a loan, from the application to the repayment,
 * as numbered lines. It takes no props and keeps no state.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

/**
 * The order sets the numbers, as each is the index plus one, so the first line gets "1.". The text
 * also serves as the React key and must be unique. `as const` keeps each entry a pair of text and
 * colour.
 */
const steps = [
  ['完成信息认证，确认信息无误后提交申请。', Colors.primary4],
  ['物流公司审核您的申请。', Colors.success4],
  ['保理公司放款至您的银行卡。', Colors.warning4],
  ['出账日，请按约定时间还款至保理公司。', Colors.danger4],
] as const;

/** Explains all steps of a driver's loan. */
export const DriverNotice = () => (
  <View style={styles.card}>
    <View style={styles.row}>
      <Text style={styles.title}>司机申请只需四步：</Text>
      <Text style={styles.tag}>必看</Text>
    </View>
    {steps.map(([text, color], index) => (
      <View key={text} style={styles.row}>
        <Text style={[styles.number, { color }]}>{`${index + 1}.`}</Text>
        <Text style={styles.text}>{text}</Text>
      </View>
    ))}
  </View>
);

/**
 * `flex: 1` on the text makes long lines wrap beside their number.
 */
const styles = StyleSheet.create({
  card: { gap: px2dp(14), padding: px2dp(28), borderRadius: px2dp(20), backgroundColor: Colors.fill1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  title: { fontSize: px2dp(30), fontWeight: 'bold' },
  tag: {
    paddingHorizontal: px2dp(12),
    paddingVertical: px2dp(2),
    borderRadius: px2dp(8),
    fontSize: px2dp(22),
    color: Colors.text1,
    backgroundColor: Colors.danger3,
  },
  number: { fontSize: px2dp(28), fontWeight: 'bold' },
  text: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
});
