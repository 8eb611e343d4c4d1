/*
 * Collects two answers in one sheet: a condition code, kept in local state, and a decision, given
 * by which button is pressed. Both go to the parent in a single `onSubmit` call. The sheet doesn't
 * close itself after submitting, so the parent has to change `visible`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, Text, Touchable, WideButton } from '@/common';
import { Picture } from '@/images';

/**
 * Each code is passed to `onSubmit` unchanged, so it must match what the receiver expects. The
 * first entry is the preselected one, so reordering the list changes the default.
 */
const goodsConditions = [
  [1, '商品完好，不影响二次销售'],
  [2, '商品有损坏或缺件'],
] as const;

type RefundGoodsConfirmModalProps = {
  visible: boolean;
  onClose: () => unknown;
  /**
   * `isApproved` is false for the outlined button and true for the other. The promise is returned
   * to `WideButton` through `onClick`.
   */
  onSubmit: (auditGoodsState: number, isApproved: boolean) => Promise<unknown>;
};

/**
 * A sheet for returned goods: the merchant selects the condition of the goods, and decides whether the buyer gets the
 * money back.
 */
export function RefundGoodsConfirmModal({ visible, onClose, onSubmit }: RefundGoodsConfirmModalProps) {
  // The explicit `number` is needed: because of `as const`, the inferred type would be the literal
  // 1, and setting 2 would not compile.
  const [conditionCode, setConditionCode] = useState<number>(goodsConditions[0][0]);
  return (
    <BottomSheet visible={visible} onClose={() => void onClose()} title="确认退款退货">
      <View style={styles.body}>
        <Text style={styles.note}>收到的退货商品状态</Text>
        {goodsConditions.map(([code, text]) => (
          <Touchable
            key={code}
            accessibilityRole="radio"
            aria-checked={conditionCode === code}
            onPress={() => setConditionCode(code)}
            style={styles.row}
          >
            <Picture name={conditionCode === code ? 'checked' : 'check'} size={px2dp(36)} />
            <Text style={styles.text}>{text}</Text>
          </Touchable>
        ))}
        <View style={styles.buttons}>
          <WideButton
            text="拒绝退款"
            variant="outlined"
            onClick={() => onSubmit(conditionCode, false)}
            style={styles.button}
          />
          <WideButton text="同意退款" onClick={() => onSubmit(conditionCode, true)} style={styles.button} />
        </View>
      </View>
    </BottomSheet>
  );
}

/**
 * `flex: 1` with `width: 'auto'` lets the two buttons share the row equally.
 */
const styles = StyleSheet.create({
  body: { paddingHorizontal: px2dp(32), paddingBottom: px2dp(16) },
  note: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  row: { minHeight: px2dp(88), flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  text: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  buttons: { flexDirection: 'row', gap: px2dp(24), marginTop: px2dp(24) },
  button: { flex: 1, width: 'auto' },
});
