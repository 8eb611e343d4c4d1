/*
 * Shows two buttons side by side that open the unpaid and the repaid bills. The first one names
 * the sum due this month if `amountDue` converts to a number above zero. Zero, a missing amount
 * (NaN after conversion) and text that is not a plain number, such as "1,200", all lead to the
 * general invitation instead.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

/**
 * `children` is placed inside a `Text` limited to one line, so pass text or nested `Text`; longer
 * content is cut off. `style` comes after the button's own style and can override it.
 */
type BillButtonProps = { title: string; onPress: () => unknown; style?: StyleProp<ViewStyle>; children: ReactNode };

/** A button that opens bills, with a line of text about them. */
export const BillButton = ({ title, onPress, style, children }: BillButtonProps) => (
  <Touchable accessibilityRole="button" onPress={onPress} style={[styles.button, style]}>
    <View style={styles.header}>
      <Text style={styles.title}>{title}</Text>
      <Picture name="iconRightGray02" size={px2dp(24)} />
    </View>
    <Text numberOfLines={1} style={styles.text}>
      {children}
    </Text>
  </Touchable>
);

/** Buttons for the driver's bills: what is due this month, and what has been repaid. */
export const BillBar = ({ amountDue }: { amountDue?: Amount }) => (
  <View style={styles.bar}>
    <BillButton title="待还账单" onPress={() => goTo('AwaitBillScreen')}>
      {Number(amountDue) > 0 ? (
        <>
          本月待还<Text style={styles.amountDue}>{`¥${amountDue}`}</Text>
        </>
      ) : (
        '查询您的待还账单'
      )}
    </BillButton>
    <View style={styles.separator} />
    <BillButton title="已还账单" onPress={() => goTo('PaidupBillScreen')}>
      查询您已还清账单
    </BillButton>
  </View>
);

/**
 * `amountDue` sets just a colour, since nested text inherits its font size from `text`. Both
 * buttons have `flex: 1` and so share the width equally.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', paddingVertical: px2dp(24), borderRadius: px2dp(20), backgroundColor: Colors.fill1 },
  button: { flex: 1, gap: px2dp(8), paddingHorizontal: px2dp(28) },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: px2dp(30), fontWeight: 'bold' },
  text: { fontSize: px2dp(24), color: Colors.text3 },
  amountDue: { color: Colors.danger4 },
  separator: { width: StyleSheet.hairlineWidth, backgroundColor: Colors.border1 },
});
