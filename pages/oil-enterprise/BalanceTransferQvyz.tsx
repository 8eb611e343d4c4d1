/*
 * Collects a receiving driver and an amount, then moves that amount out of the account given in
 * the route. The receiver isn't chosen here: another page sends it as a `selectedDriver` device
 * event, which fills `driver`. The paying account is loaded again so that its balance can be
 * shown. `submit` checks both inputs before it sends the transfer, and then either leaves for the
 * management page or reports the failure.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { pushPage, remountAndGoTo, type ScreenProps, tip, useDeviceResult } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { cleanAmount } from '@/app/utils';
import { AmountField, FormCard } from '@/business/oil';
import { BottomSubmitBar, QVHeader, showFailure, Text } from '@/common';
import { Picture } from '@/images';

import { DriverField } from './parts/DriverField';
import { loadAccounts, type RealUser } from './platformStationCards';
import { useUpdatedRecord } from './useUpdatedRecord';

/** Transfers money from one driver's account to another driver's account. */
export function BalanceTransferQvyz({ route }: ScreenProps<'BalanceTransferQvyz'>) {
  const { item } = route.params;
  // Accounts can only be searched by name here, and two drivers may share one, so the id tells
  // which result is the paying account. The balance on the page comes from this record, not from
  // `item`, and shows as -- while it is unknown.
  const account = useUpdatedRecord(
    item,
    ({ carownerName }) => loadAccounts(carownerName),
    ({ id }) => id,
  );
  const [driver, setDriver] = useState<RealUser>();
  const [transferMoney, setTransferMoney] = useState('');
  // The listener belongs to this component, so a choice arrives only while this page stays mounted
  // beneath the selection page.
  useDeviceResult('selectedDriver', setDriver);

  async function submit() {
    // The selection page only makes sure that there is a `userId`, but the transfer identifies the
    // receiver by `custId`, so a selected driver can still be turned away here.
    if (!driver?.custId) return tip('请选择司机');
    if (!transferMoney) return tip('请填写转入金额');
    // The `in` field names the receiver, and the `out` fields name the driver from the route and
    // their company. Swapping them would reverse the transfer.
    const reply = await api.energy.balanceTransfer({
      transferMoney,
      inCustId: driver.custId,
      outCustId: item.carownerCustId,
      outEnterpriseId: item.legalCustId,
      remark: '',
    });
    // After a failure the form keeps its values. The paying driver's history is offered because it
    // shows whether the money has left the account, which matters before trying again.
    if (!reply.success) {
      const openRecords = () => pushPage('DriverAccountChangeRecordQvyz', { accountCarownerId: item.id, item });
      return showFailure(reply, openRecords);
    }
    tip('余额转移成功');
    // Whatever the management page loaded before the transfer is now out of date, so it is
    // remounted instead of just being shown again.
    remountAndGoTo('OilPlatformOilTransferManageQvyz');
  }
  return (
    <View style={styles.page}>
      <QVHeader title="余额转移" />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form} contentContainerStyle={styles.content}>
        <FormCard title="转出司机" required>
          <View style={styles.row}>
            <Picture name="iconDriverBlue" size={px2dp(64)} />
            <Text style={[styles.mainText, styles.fill]}>{item.carownerName}</Text>
            <Text style={styles.mainText}>{`¥${account?.ownerBalance ?? '--'}`}</Text>
          </View>
          <View style={styles.row}>
            <Text style={[styles.text, styles.fill]}>{item.legalCustName}</Text>
            <Text style={styles.text}>油卡余额</Text>
          </View>
        </FormCard>
        <View style={styles.card}>
          <DriverField label={<Text style={styles.label}>转入司机</Text>} driver={driver} />
        </View>
        <FormCard title="转入金额" required>
          <AmountField
            label="转入金额"
            placeholder="0.00"
            value={transferMoney}
            onChange={(text) => setTransferMoney(cleanAmount(text))}
          />
        </FormCard>
      </ScrollView>
      <BottomSubmitBar title="确定" onSubmit={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  form: { flex: 1 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  card: { paddingHorizontal: px2dp(28), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  label: { fontWeight: 'bold' },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16), marginTop: px2dp(16) },
  fill: { flex: 1 },
  mainText: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: '500', color: Colors.text6 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
});
