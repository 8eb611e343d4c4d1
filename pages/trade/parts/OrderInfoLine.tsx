import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

type OrderInfoLineProps = {
  wordTips: string;
  orderValue?: string | number | null;
  numberOfLine?: number;
  /** Shown directly in front of the value. */
  symbol?: string;
  style?: StyleProp<ViewStyle>;
  valueStyle?: StyleProp<TextStyle>;
};

/** One line of an order, with a label on the left and its value on the right. */
export const OrderInfoLine = ({ wordTips, orderValue, numberOfLine, symbol, ...styleProps }: OrderInfoLineProps) => (
  <View style={[styles.row, styleProps.style]}>
    <Text style={styles.label}>{wordTips}</Text>
    <Text numberOfLines={numberOfLine} style={[styles.value, styleProps.valueStyle]}>
      {symbol}
      {orderValue}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: px2dp(32), paddingVertical: px2dp(12) },
  label: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
  value: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6, textAlign: 'right' },
});
