/*
 * Asks for an amount, checks it against the organisation's balance and sends the recall request.
 * The submit button and the recall-all button both go through sendIfValid, which stores the amount
 * in a ref before it starts the guarded request. The reply decides whether the dialog closes or
 * stays open for another attempt.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { cleanAmount } from '@/app/utils';
import { AmountField, FormDialog } from '@/business/oil';
import { LabelRows, mayHaveSucceeded, showFailure, Text, Touchable, useGuardedPress } from '@/common';

import { type Organisation, validateRecall } from '../organisations';

type BalanceRecallModalProps = { organisation: Organisation; onClose: () => void };

/** Transfers some or all of an organisation's money back to the company's account. */
export function BalanceRecallModal({ organisation, onClose }: BalanceRecallModalProps) {
  const { balanceMoney, userAccountId } = organisation;
  const [amount, setAmount] = useState('');
  const [errorMessage, setErrorMessage] = useState<string>();
  // A ref, because setAmount takes effect only at the next render. If 30 is typed and the user
  // recalls the whole 90.00, the state still holds 30 when the request is built, but the ref
  // already holds 90.00.
  const amountRef = useRef('');
  // Both buttons share one guard, so that no second amount is sent while the first request is in progress.
  const { busy, press: sendRecall } = useGuardedPress(async () => {
    const reply = await api.fuel.balanceBack({ money: amountRef.current, userAccountId });
    // A reply that leaves the outcome open passes both checks: the dialog closes, so that the
    // amount isn't simply sent again, and the failure message offers the records. A definite
    // refusal keeps the dialog open.
    if (mayHaveSucceeded(reply)) onClose();
    if (!reply.success) showFailure(reply, () => goTo('EntOrgAccountList', { item: organisation }));
  });

  function sendIfValid(newAmount: string) {
    // Compares with the balance that the page last loaded, so the platform can still refuse an
    // amount that passes here.
    const validationError = validateRecall(newAmount, balanceMoney);
    setAmount(newAmount);
    setErrorMessage(validationError);
    if (validationError) return;
    amountRef.current = newAmount;
    return sendRecall();
  }
  return (
    <FormDialog
      title="余额收回金额："
      buttons={[
        { text: '取消', onClick: onClose, disabled: busy },
        { text: '提交', onClick: () => sendIfValid(amount), primary: true, disabled: busy },
      ]}
    >
      <AmountField
        label="收回金额"
        placeholder="请输入收回金额"
        maxLength={12}
        value={amount}
        onChange={(text) => {
          // The old message was about the previous amount, so it disappears as soon as the user
          // types.
          setAmount(cleanAmount(text));
          setErrorMessage(undefined);
        }}
      />
      <LabelRows rows={[['账户余额', `${balanceMoney ?? ''}元`]]} />
      {Number(balanceMoney) > 0 ? (
        <Touchable
          accessibilityRole="button"
          disabled={busy}
          hitSlop={8}
          onPress={() => sendIfValid(String(balanceMoney))}
          style={styles.recallAllButton}
        >
          <Text style={styles.recallAllText}>全部收回</Text>
        </Touchable>
      ) : null}
      <Text accessibilityRole={errorMessage ? 'alert' : undefined} style={styles.error}>
        {errorMessage}
      </Text>
    </FormDialog>
  );
}

const styles = StyleSheet.create({
  recallAllButton: { alignSelf: 'flex-end' },
  recallAllText: { fontSize: px2dp(28), lineHeight: px2dp(44), color: Colors.primary4 },
  error: {
    minHeight: px2dp(40),
    fontSize: px2dp(26),
    lineHeight: px2dp(40),
    color: Colors.danger4,
    textAlign: 'right',
  },
});
