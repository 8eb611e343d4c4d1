/*
 * A form for the amount, the payer and the time of a top-up. The inputs live in local state, are
 * checked on submit and are sent as one record for the internal account. After a success the home
 * page is remounted and the form closes; after a failure the form stays open with its input.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { DataModule } from '@/app/host';
import { goBack, goTo, pushPage, remountPages, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { cleanAmount } from '@/app/utils';
import { AmountField, FormCard } from '@/business/oil';
import { FormInput, FormSelect, HeaderButton, QVHeader, Row, RowValue, showFailure, WideButton } from '@/common';

/** Records a top-up of the Shell account for Chengdu, which is paid outside the app. */
export function QvyhShellEntRecharge() {
  // Kept as text, as `cleanAmount` returns it, and sent like that. It is converted to a number
  // only for the check in `submit`.
  const [rechargeMoney, setRechargeMoney] = useState('');
  const [rechargeUserName, setRechargeUserName] = useState('');
  const [rechargeTime, setRechargeTime] = useState('');

  async function selectTime() {
    // The picker writes the pattern as yyyy-MM-dd and dayjs as YYYY-MM-DD, but both describe the
    // same format. This lets the picker open at the time chosen before, or at the current time if
    // there is none.
    const time = await DataModule.selectDate({
      format: 'yyyy-MM-dd HH:mm:ss',
      title: '时间选择',
      themeColor: Colors.primary4,
      showFocusDateInfo: 0,
      defaultTime: rechargeTime || dayjs().format('YYYY-MM-DD HH:mm:ss'),
    });
    // An empty result leaves the earlier choice as it is.
    if (time) setRechargeTime(time);
  }
  async function submit() {
    // Rejects an empty text and 0.00, which both convert to 0, and a lone point, which converts to
    // NaN. The checks stop at the first problem, so the user sees one message at a time.
    if (!Number(rechargeMoney)) return tip('请输入有效金额');
    if (!rechargeUserName) return tip('请输入充值人');
    if (!rechargeTime) return tip('请输入充值时间');
    const rechargeFields = { rechargeUserName, rechargeMoney, rechargeTime, entAccountType: 1 };
    const reply = await api.energy.editRechargeRecord(rechargeFields);
    // The callback opens the top-up records, where the user can look up whether the record was
    // saved.
    if (!reply.success) return showFailure(reply, () => pushPage('QvyhShellEntRechargeRecord'));
    // The home page loads the balances when it mounts, so without this it could still show the old
    // one after `goBack`.
    remountPages('QvyhShellEntMain');
    goBack();
    tip('充值成功');
  }
  return (
    <View style={styles.page}>
      <QVHeader
        title="充值"
        renderRight={() => (
          <HeaderButton text="充值记录" icon="iconListBlack" onClick={() => goTo('QvyhShellEntRechargeRecord')} />
        )}
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <Row label="充值账户" style={styles.row}>
            <RowValue value="壳牌企业内部账户" />
          </Row>
        </View>
        <FormCard title="充值金额" required>
          <AmountField
            label="充值金额"
            placeholder="请输入金额"
            value={rechargeMoney}
            onChange={(text) => setRechargeMoney(cleanAmount(text))}
          />
        </FormCard>
        <View style={styles.card}>
          <FormInput
            label="充值人"
            required
            placeholder="请输入"
            value={rechargeUserName}
            onChange={setRechargeUserName}
          />
          <FormSelect
            label="充值时间"
            required
            placeholder="请选择时间"
            selected={{ value: rechargeTime }}
            icon={{ picture: 'iconTime' }}
            onPress={selectTime}
            style={styles.row}
          />
        </View>
        <WideButton text="充值" onClick={submit} style={styles.button} />
      </ScrollView>
    </View>
  );
}

/**
 * `row` drops the bottom border because it is used for the last row of a card, where there is
 * nothing to separate.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  button: { marginTop: px2dp(28) },
  row: { height: px2dp(104), borderBottomWidth: 0 },
  card: { paddingHorizontal: px2dp(28), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
});
