/*
 * Slides up a sheet with an amount, its details and a note, and reports the user's choice as a
 * number. It keeps no state of its own: a press just calls `onDecide`, and the sheet stays open
 * until the parent sets `visible` to false.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { AppModal, type LabelRow, LabelRows, Text } from '@/common';
import { Submit } from '@/common/buttons/Submit';

type ConfirmPaymentSheetProps = {
  visible: boolean;
  /**
   * Put after the "¥" as it comes, without rounding or added decimals, so 12.5 is shown as ¥12.5.
   */
  amount?: Amount;
  /** What the payment is for, and who gets it. */
  rows: readonly LabelRow[];
  /**
   * Stands between the rows and the buttons but outside the scroll area, so long details can't
   * scroll it out of view.
   */
  note: string;
  /** Shown below "拒绝付款". */
  refuseHint?: string;
  /** 1 = confirm the payment, 2 = refuse it. */
  onDecide: (decision: 1 | 2) => unknown;
};

/** Asks the user to confirm a payment that a station has requested. Only the two buttons close the sheet. */
export function ConfirmPaymentSheet({ visible, amount, rows, note, refuseHint, onDecide }: ConfirmPaymentSheetProps) {
  // The inset is added to the normal padding, which keeps the buttons clear of a home indicator.
  // Where the inset is 0, the padding alone remains.
  const { bottom } = useSafeAreaInsets();
  // Android's back button calls `onRequestClose`, which does nothing here, so going back can't
  // skip the decision. With a `refuseHint`, the refuse button has two lines and keeps the small
  // `refuseText` size; without one, `buttonText` comes later in the style array and its size of 32
  // overrides 24.
  return (
    <AppModal visible={visible} animationType="slide" onRequestClose={() => {}}>
      <View style={styles.backdrop}>
        <View accessibilityViewIsModal style={[styles.sheet, { paddingBottom: bottom + px2dp(40) }]}>
          <Text style={styles.title}>确认付款</Text>
          <Text style={styles.amount}>{`¥${amount ?? ''}`}</Text>
          {/* A station can name many items. They must not push the amount off the screen. */}
          <ScrollView style={styles.rows}>
            <LabelRows rows={rows} />
          </ScrollView>
          <Text style={styles.note}>{note}</Text>
          <View style={styles.buttons}>
            <Submit
              text={refuseHint ? `拒绝付款\n${refuseHint}` : '拒绝付款'}
              onClick={() => onDecide(2)}
              boxStyle={[styles.button, styles.refuseButton]}
              btnTextStyle={[styles.refuseText, !refuseHint && styles.buttonText]}
            />
            <Submit
              text="确认付款"
              onClick={() => onDecide(1)}
              boxStyle={styles.button}
              btnTextStyle={styles.buttonText}
            />
          </View>
        </View>
      </View>
    </AppModal>
  );
}

/**
 * With `flexGrow: 0`, a few rows take just the height they need. Many rows make the sheet reach
 * `maxHeight`, and then the scroll area shrinks while the other parts keep their size.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.5)' },
  sheet: {
    maxHeight: '88%',
    padding: px2dp(40),
    borderTopLeftRadius: px2dp(24),
    borderTopRightRadius: px2dp(24),
    backgroundColor: Colors.fill1,
  },
  title: { fontSize: px2dp(32), color: Colors.text5, textAlign: 'center' },
  amount: {
    marginVertical: px2dp(20),
    fontSize: px2dp(72),
    lineHeight: px2dp(96),
    fontWeight: 'bold',
    color: Colors.text6,
    textAlign: 'center',
  },
  rows: { flexGrow: 0 },
  note: { marginVertical: px2dp(24), fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.danger4 },
  buttons: { flexDirection: 'row', gap: px2dp(20) },
  button: { flex: 1, width: 'auto', height: px2dp(100), borderRadius: px2dp(50) },
  refuseButton: { backgroundColor: Colors.fill4 },
  refuseText: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text4 },
  buttonText: { fontSize: px2dp(32), fontWeight: '500' },
});
