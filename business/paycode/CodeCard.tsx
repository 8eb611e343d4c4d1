import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

type CodeCardProps = {
  children: ReactNode;
  /** The row below the code, which opens the list of cards. */
  button?: { icon: PictureName; text: string; note?: string; onClick: () => unknown };
};

/** The white card that contains the pay code, or whatever is shown instead of it. */
export const CodeCard = ({ children, button }: CodeCardProps) => (
  <View style={styles.card}>
    <View style={styles.content}>{children}</View>
    {button ? (
      <Touchable accessibilityRole="button" onPress={button.onClick} style={styles.button}>
        <Picture name={button.icon} size={px2dp(36)} />
        <Text numberOfLines={1} style={styles.text}>
          {button.text}
        </Text>
        {button.note ? <Text style={styles.note}>{button.note}</Text> : null}
        <Picture name={button.note ? 'iconSwapGray' : 'iconRightGray02'} size={px2dp(28)} />
      </Touchable>
    ) : null}
  </View>
);

/** The line above a code that says what the code is for. */
export const CodeTitle = ({ text, boldText }: { text: string; boldText?: string }) => (
  <View style={styles.title}>
    <Picture name="iconBarcodeGray" />
    <Text style={styles.titleText}>
      {text}
      {boldText ? <Text style={styles.bold}>{boldText}</Text> : null}
    </Text>
  </View>
);

/**
 * The balance below a pay code, such as the total of the driver's fuel cards. Shows "--" if the balance is not known.
 */
export const CodeBalance = ({ label, amount }: { label: string; amount?: Amount }) => (
  <View style={styles.balance}>
    <Text style={styles.label}>
      {`${label}: `}
      <Text style={styles.amount}>{amount === undefined ? '--' : `¥${amount || '0.00'}`}</Text>
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { borderRadius: px2dp(20), backgroundColor: Colors.fill1, overflow: 'hidden' },
  content: { minHeight: px2dp(560), alignItems: 'center', justifyContent: 'center', padding: px2dp(32) },
  button: {
    height: px2dp(96),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(32),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  text: { flex: 1, fontSize: px2dp(28), fontWeight: 'bold', color: Colors.text5 },
  note: { fontSize: px2dp(26), color: Colors.text3 },
  title: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12), marginBottom: px2dp(24) },
  titleText: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
  bold: { fontWeight: 'bold', color: Colors.warning4 },
  balance: {
    marginTop: px2dp(32),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(14),
    borderRadius: px2dp(36),
    backgroundColor: Colors.fill4,
  },
  label: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  amount: { fontWeight: 'bold', color: Colors.text6 },
});
