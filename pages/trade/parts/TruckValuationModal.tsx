/*
 * Keeps a typed amount within its limits and sends it to the platform as a valuation. Each change
 * of the text passes through `cleanValuation` before it is stored, so `submit` only has to check
 * that the amount is above zero. The parent decides when the dialog is rendered, and gets the same
 * `onCloseModal` call after a cancel and after a successful submission.
 */
import { useState } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { AppModal, BoxInput, DialogCard, Text } from '@/common';

import type { UsedTruck } from '../usedTrucks';

const maxValuation = 9999.99;

/** Removes what can't be part of an amount, and limits the amount to the maximum. The unit is 10,000 yuan. */
export function cleanValuation(text: string) {
  const amount = _.clearNoNum(text);
  // The result stays a string because it is the value of the text field. 12345 becomes '9999.99',
  // while 9999.99 itself passes unchanged.
  return Number(amount) > maxValuation ? String(maxValuation) : amount;
}

type TruckValuationModalProps = { details: UsedTruck; onCloseModal: () => unknown };

/** A dialog where a company enters what it would pay for a truck. */
export function TruckValuationModal({ details, onCloseModal }: TruckValuationModalProps) {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  const [money, setMoney] = useState('');
  const [showsError, setShowsError] = useState(false);

  async function submit() {
    // The negated comparison also catches NaN, which a check for `<= 0` would let through. An
    // empty field counts as 0 and is caught too.
    if (!(Number(money) > 0)) return setShowsError(true);
    const reply = await api.consignment.evaluation({ id: details.id, money, enterpriseId });
    // A refusal leaves the dialog open with the amount in it, so the user can try again.
    if (!reply.success) return tip(reply.msg);
    onCloseModal();
  }

  return (
    <AppModal animationType="slide" onRequestClose={onCloseModal}>
      <KeyboardAvoidingView behavior="padding" style={styles.backdrop}>
        <DialogCard
          title="估价金额："
          buttons={[
            { text: ' 取消', onClick: onCloseModal },
            { text: '确定', onClick: submit, primary: true },
          ]}
        >
          <BoxInput
            accessibilityLabel="估价金额"
            autoFocus
            keyboardType="decimal-pad"
            value={money}
            placeholder="请输金额 0.00"
            unit="万元"
            onChangeText={(text) => setMoney(cleanValuation(text))}
          />
          {showsError ? <Text style={styles.errorText}>请填写估价金额</Text> : null}
        </DialogCard>
      </KeyboardAvoidingView>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.45)' },
  errorText: { marginTop: px2dp(12), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.danger4 },
});
