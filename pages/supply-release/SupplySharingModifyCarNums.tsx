/*
 * Changes the number of vehicles a source needs, together with its carriers' quotas if it has
 * carriers. `confirm` validates the total and may ask about unassigned vehicles before `save`
 * sends everything. Quotas are edited on another page: `openQuotas` hands over the current state,
 * and the event `getCarnum` brings the edited list back. That list is only kept in the state until
 * the user confirms here.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import {
  goBack,
  goTo,
  type ScreenProps,
  sendDeviceEvent,
  showMessageBox,
  tip,
  useDeviceResult,
} from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button, FormSelect, Text, TextInput } from '@/common';
import { Icon } from '@/ui-kit';

import { calculateRemainingCounts } from './carriers';
import { type CarrierQuota, toPlatformQuotas, validateTotal } from './quotas';

const showMessage = (text?: string) => showMessageBox({ title: '提示', text, okText: '确定' });

/** Lets the user change how many vehicles a published source needs, and the quotas of its carriers. */
export function SupplySharingModifyCarNums({ route: { params } }: ScreenProps<'SupplySharingModifyCarNums'>) {
  // Without a count of signed-up vehicles, 0 applies and the warning below never appears.
  // `carNumUpdateStatus` is not used here, only passed on to the quota page and the platform.
  const { id, carQuotaSur: signedUpCount = 0, carNumUpdateStatus } = params.data;
  // The total is kept as text so that the field can be empty while the user types. It is converted
  // where a number is needed.
  const [total, setTotal] = useState(String(params.data.carQuota ?? ''));
  const [quotas, setQuotas] = useState<CarrierQuota[]>(params.data.carNums ?? []);
  // The setter receives the event's data directly, so that data must be the complete list of
  // quotas. It replaces the previous list and is not merged with it.
  useDeviceResult('getCarnum', setQuotas);

  // Passes the total as typed, even though it is not saved yet, so the quotas can be adjusted to
  // the new number.
  const openQuotas = () =>
    goTo('SupplySharingSourceCarrierList', { carNums: quotas, carQuota: total, carNumUpdateStatus });

  // With carriers, the total and the quotas go out in one request. Without any, only the total is
  // sent.
  async function save() {
    const reply = await (quotas.length
      ? api.supply.updateSourceCarNums({
          id,
          carNums: toPlatformQuotas(quotas),
          totalCarQuota: total,
          carNumUpdateStatus,
        })
      : api.supply.updateCarQuotaNums({ id, carQuota: total }));
    // After a refusal the page stays open with the user's input, and no refresh event is sent.
    if (!reply.success) return showMessage(reply.msg);
    sendDeviceEvent('refrashMainSourceList');
    tip('修改成功');
    goBack();
  }
  function confirm() {
    const error = validateTotal(total, signedUpCount, quotas);
    if (error.toast) return tip(error.toast);
    if (error.dialog) return showMessage(error.dialog);
    // Without carriers there are no quotas to adjust, so the count is set to 0 and the total is
    // saved without a question.
    const unassignedCount = quotas.length ? calculateRemainingCounts(quotas, Number(total)).unassignedCount : 0;
    if (!unassignedCount) return save();
    // Neither button abandons the change: the confirming one opens the quota page, and the
    // cancelling one saves the total with the vehicles left unassigned. After adjusting the
    // quotas, the user has to confirm here again.
    showMessageBox({
      title: '提示',
      content: (
        <Text style={styles.message}>
          修改后总量，有 <Text style={styles.unassignedCount}>{unassignedCount}</Text>车未指定承运方，请调整承运方配额！
        </Text>
      ),
      okText: '去调整',
      cancelText: '无需调整',
      okFn: openQuotas,
      cancelFn: save,
      isClickBg: false,
    });
  }

  // The field drops everything but digits, so `total` is either empty or a whole number that is
  // not negative. The warning appears while typing and blocks nothing itself: with 10 vehicles
  // signed up, it shows after the "1" of "12" and disappears with the "2". An empty field shows no
  // warning.
  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <Text style={styles.title}>总需车辆数</Text>
          <View style={styles.field}>
            <TextInput
              accessibilityLabel="总需车辆数"
              value={total}
              onChangeText={(text) => setTotal(text.replace(/\D/g, ''))}
              keyboardType="number-pad"
              style={styles.totalInput}
            />
            <Text style={styles.text}>辆</Text>
          </View>
          {total && Number(total) < signedUpCount ? (
            <View style={styles.warning}>
              <Icon name="base-icon-alert-circle-fill" size={28} color={Colors.danger4} />
              <Text style={styles.warningText}>修改总车数小于已报名车辆数!</Text>
            </View>
          ) : null}
          <View style={styles.signedUpRow}>
            <Text style={[styles.text, styles.fill]}>已报名</Text>
            <Text style={styles.signedUpCount}>{signedUpCount}</Text>
            <Text style={styles.text}> 辆</Text>
          </View>
        </View>
        {quotas.length ? (
          <FormSelect
            label="指定承运方"
            labelWidth={styles.labelWidth}
            selected={{ value: '调整配额' }}
            onPress={openQuotas}
            style={styles.row}
          />
        ) : null}
      </ScrollView>
      <View style={styles.bar}>
        <Button.Submit
          text="取消"
          onClick={goBack}
          boxStyle={[styles.button, styles.cancelButton]}
          btnTextStyle={styles.cancelText}
        />
        <Button.Submit text="确定" onClick={confirm} boxStyle={styles.button} btnTextStyle={styles.buttonText} />
      </View>
    </View>
  );
}

/**
 * In `totalInput`, `minWidth: 0` lets the field shrink when rendered in a browser, where an input
 * has a minimum width of its own and could push the unit out of the row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24), gap: px2dp(20) },
  card: { padding: px2dp(28), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border2,
  },
  totalInput: {
    flex: 1,
    minWidth: 0,
    height: px2dp(112),
    padding: 0,
    fontSize: px2dp(60),
    fontWeight: 'bold',
    color: Colors.danger4,
  },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  fill: { flex: 1 },
  warning: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8), marginTop: px2dp(16) },
  warningText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.danger4 },
  signedUpRow: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: px2dp(24),
    padding: px2dp(24),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  signedUpCount: { fontSize: px2dp(36), fontWeight: 'bold', color: Colors.success4 },
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(28), borderRadius: px2dp(16) },
  labelWidth: { width: px2dp(230) },
  bar: {
    flexDirection: 'row',
    gap: px2dp(20),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  button: { flex: 1, width: undefined, height: px2dp(88), borderRadius: px2dp(44) },
  cancelButton: { backgroundColor: Colors.fill4 },
  cancelText: { fontSize: px2dp(32), color: Colors.text5 },
  buttonText: { fontSize: px2dp(32) },
  message: { fontSize: px2dp(30), lineHeight: px2dp(46), color: Colors.text5, textAlign: 'center' },
  unassignedCount: { fontWeight: 'bold', color: Colors.warning4 },
});
