import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { cleanAmount } from '@/app/utils';
import { AmountField, FormDialog } from '@/business/oil';
import { LabelRows, mayHaveSucceeded, showFailure, Text, Touchable, useGuardedPress } from '@/common';

import { type Organisation, recallFault } from '../organisations';

type BalanceRecallModalProps = { organisation: Organisation; onClose: () => void };

/** Transfers some or all of an organisation's money back to the company's account. */
export function BalanceRecallModal({ organisation, onClose }: BalanceRecallModalProps) {
  const { balanceMoney, userAccountId } = organisation;
  const [amount, setAmount] = useState('');
  const [fault, setFault] = useState<string>();
  const money = useRef('');
  // Both buttons share one guard, so that no second amount is sent while the first request is in progress.
  const { busy, press } = useGuardedPress(async () => {
    const reply = await api.fuel.balanceBack({ money: money.current, userAccountId });
    if (mayHaveSucceeded(reply)) onClose();
    if (!reply.success) showFailure(reply, () => goTo('EntOrgAccountList', { item: organisation }));
  });

  function send(typed: string) {
    const found = recallFault(typed, balanceMoney);
    setAmount(typed);
    setFault(found);
    if (found) return;
    money.current = typed;
    return press();
  }
  return (
    <FormDialog
      title="余额收回金额："
      buttons={[
        { text: '取消', onClick: onClose, disabled: busy },
        { text: '提交', onClick: () => send(amount), primary: true, disabled: busy },
      ]}
    >
      <AmountField
        label="收回金额"
        placeholder="请输入收回金额"
        maxLength={12}
        value={amount}
        onChange={(text) => {
          setAmount(cleanAmount(text));
          setFault(undefined);
        }}
      />
      <LabelRows rows={[['账户余额', `${balanceMoney ?? ''}元`]]} />
      {Number(balanceMoney) > 0 ? (
        <Touchable
          accessibilityRole="button"
          disabled={busy}
          hitSlop={8}
          onPress={() => send(String(balanceMoney))}
          style={styles.all}
        >
          <Text style={styles.allText}>全部收回</Text>
        </Touchable>
      ) : null}
      <Text accessibilityRole={fault ? 'alert' : undefined} style={styles.fault}>
        {fault}
      </Text>
    </FormDialog>
  );
}

const styles = StyleSheet.create({
  all: { alignSelf: 'flex-end' },
  allText: { fontSize: px2dp(28), lineHeight: px2dp(44), color: Colors.primary4 },
  fault: {
    minHeight: px2dp(40),
    fontSize: px2dp(26),
    lineHeight: px2dp(40),
    color: Colors.danger4,
    textAlign: 'right',
  },
});
