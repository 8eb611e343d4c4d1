/*
 * Asks for one amount and shows what it costs for all cards together. The parent owns the amount,
 * so every keystroke goes up through `onAmountChange` and comes back as a prop, from which the
 * total and the error are derived again on each render. The dialog itself remembers only whether
 * an empty form was submitted.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { BoxInput, LabelRows, Text } from '@/common';

import { FormDialog } from './FormDialog';
import { exceedsBalance, sumAmounts } from './records';

type EqualAmountDialogProps = {
  /** The number of cards that receive the amount. */
  cardCount: number;
  balance?: number | string;
  balanceText: string;
  amount: string;
  onAmountChange: (amount: string) => void;
  onClose: () => void;
  onSubmit: () => unknown;
};

/** A dialog that sets the same amount for every card, if the account can pay for all of them. */
export function EqualAmountDialog({ cardCount, balance, amount, onAmountChange, ...props }: EqualAmountDialogProps) {
  const { onClose, onSubmit } = props;
  const [wasSubmittedEmpty, setWasSubmittedEmpty] = useState(false);
  // Repeats the amount once per card: 3 cards at "20" sum up ["20", "20", "20"]. `cardCount` must
  // be a whole number of 0 or more, or `Array` throws.
  const total = sumAmounts(Array<string>(cardCount).fill(amount));
  const isTooMuch = exceedsBalance(total, balance);
  // The balance error takes precedence. The empty-field error waits for a first attempt to submit
  // and disappears as soon as something is typed.
  const errorMessage = isTooMuch ? '拨油总额不能大于账户余额' : wasSubmittedEmpty && !amount ? '请输入金额' : '';

  function submit() {
    setWasSubmittedEmpty(!amount);
    if (!amount || isTooMuch) return;
    // Closes before submitting, so the dialog is not kept open for the result, which is returned
    // to the button.
    onClose();
    return onSubmit();
  }
  return (
    <FormDialog
      title="单卡拨油金额："
      onClose={onClose}
      onBack={() => {
        onAmountChange('');
        onClose();
      }}
      buttons={[
        { text: '取消', onClick: onClose },
        { text: '提交', onClick: submit, primary: true },
      ]}
    >
      <BoxInput
        autoFocus
        keyboardType="decimal-pad"
        placeholder="请输入拨油金额"
        unit="元"
        value={amount}
        onChangeText={(text) => onAmountChange(_.clearNoNum(text))}
        style={styles.field}
      />
      <LabelRows
        rows={[
          ['账户余额', `${props.balanceText}元`],
          ['拨油总额', `${_.formatPrice(total.toFixed(2))}元`],
        ]}
      />
      <Text accessibilityRole={errorMessage ? 'alert' : undefined} style={styles.error}>
        {errorMessage}
      </Text>
    </FormDialog>
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: px2dp(16) },
  error: {
    minHeight: px2dp(36),
    fontSize: px2dp(26),
    lineHeight: px2dp(36),
    color: Colors.danger4,
    textAlign: 'right',
  },
});
