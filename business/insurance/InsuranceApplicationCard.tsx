import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

type InsuranceApplicationCardProps = {
  createTime?: string;
  /** The state of the insurance application, shown in the colour `stateColor`. */
  state?: string;
  stateColor: string;
  plateNumber?: string;
  details: readonly string[];
  onPress: () => unknown;
  /** The buttons for the actions that are available for the insurance application. */
  children?: ReactNode;
};

/** An insurance application in a list. */
export const InsuranceApplicationCard = ({
  createTime,
  state,
  stateColor,
  plateNumber,
  details,
  onPress,
  children,
}: InsuranceApplicationCardProps) => (
  // Browsers do not allow buttons inside buttons, so a card that contains buttons does not have this role.
  <Touchable accessibilityRole={children ? undefined : 'button'} onPress={onPress} style={styles.card}>
    <View style={styles.head}>
      <Text style={styles.time}>{`申请时间：${createTime ?? ''}`}</Text>
      <Text style={[styles.state, { color: stateColor }]}>{state}</Text>
    </View>
    <View style={styles.block}>
      <Text style={[styles.plate, !plateNumber && styles.noPlate]}>{plateNumber || '新车无车牌'}</Text>
      {details.map((detail) => (
        <Text key={detail} numberOfLines={1} style={styles.detail}>
          {detail}
        </Text>
      ))}
      {children}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(24) },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: px2dp(16) },
  time: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  state: { fontSize: px2dp(28), lineHeight: px2dp(38), fontWeight: 'bold' },
  block: {
    gap: px2dp(8),
    marginTop: px2dp(20),
    padding: px2dp(20),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill3,
  },
  plate: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  noPlate: { fontWeight: 'normal', color: Colors.text3 },
  detail: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
});
