import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { LabelRows, Text, TextInput } from '@/common';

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
  const total = sumAmounts(Array<string>(cardCount).fill(amount));
  const isTooMuch = exceedsBalance(total, balance);
  const errorMessage = isTooMuch ? '拨油总额不能大于账户余额' : wasSubmittedEmpty && !amount ? '请输入金额' : '';

  function submit() {
    setWasSubmittedEmpty(!amount);
    if (!amount || isTooMuch) return;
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
      <View style={styles.field}>
        <TextInput
          autoFocus
          keyboardType="decimal-pad"
          placeholder="请输入拨油金额"
          placeholderTextColor={Colors.text3}
          value={amount}
          onChangeText={(text) => onAmountChange(_.clearNoNum(text))}
          style={styles.input}
        />
        <Text style={styles.unit}>元</Text>
      </View>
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
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: px2dp(16),
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  input: { flex: 1, minWidth: 0, height: px2dp(88), fontSize: px2dp(32), color: Colors.text6 },
  unit: { fontSize: px2dp(28), color: Colors.text4 },
  error: {
    minHeight: px2dp(36),
    fontSize: px2dp(26),
    lineHeight: px2dp(36),
    color: Colors.danger4,
    textAlign: 'right',
  },
});
