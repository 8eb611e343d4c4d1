/*
 * Loads the payer's name and ID number once and sends them to the platform for a check when the
 * user presses the button. The inputs are disabled, so the user confirms the loaded data and can't
 * edit it. On success the user goes on to select a linked card; otherwise a dialog gives the
 * failure and the view stays open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useEffectOnce } from '@/app/host';
import { px2dp } from '@/app/theme';

import { useChecks } from '../checks';
import { CashierButton } from '../components/CashierButton';
import { CashierHeader } from '../components/CashierHeader';
import { CashierInfoCell } from '../components/CashierInfoCell';
import { CashierInputRow } from '../components/CashierInputRow';
import { type PayerInfo, useCashier } from '../context';
import { paths } from '../paths';

/** The first step for a user who has forgotten the transaction password: verifying their identity. */
export function CheckIdentityInformation() {
  const { request, viewGoBack, viewNavigate } = useCashier();
  const { ensurePasswordExistsOrLeave, loadPayerInfo, showFailure } = useChecks();
  // Stays undefined if the password check stops init or no payer data is found, and the button
  // then stays disabled.
  const [userInfo, setUserInfo] = useState<PayerInfo>();

  // The order matters: the payer's data is requested only after the check for an existing password
  // has succeeded, since without a password there is nothing to reset.
  async function init() {
    if (await ensurePasswordExistsOrLeave())
      setUserInfo(await loadPayerInfo('温馨提示', '用户信息异常，无法添加银行卡'));
  }
  useEffectOnce(() => {
    void init();
  });

  async function submit() {
    // The service expects the ID number as citizenIdNumber, so idNo is renamed here. The empty
    // object only satisfies the type, because the button can't be pressed before userInfo is set.
    const { idNo: citizenIdNumber, name, userId } = userInfo ?? {};
    const body = { citizenIdNumber, name, userId };
    const reply = await request.post(paths.checkCustInfo, body);
    if (reply.success) viewNavigate('CheckBankCardListScreen');
    else void showFailure('用户信息校验失败', reply);
  }

  return (
    <View style={styles.page}>
      <CashierHeader title="忘记交易密码" onLeftMenuPress={() => viewGoBack()} />
      <View style={styles.block}>
        <CashierInputRow disabled title="姓名" placeholder="请输入姓名" value={userInfo?.name} />
        <CashierInfoCell
          title="证件类型"
          label="身份证"
          labelSpan={2.4}
          style={styles.cell}
          titleStyle={styles.cellTitle}
          labelStyle={styles.cellValue}
        />
        <CashierInputRow disabled title="证件号码" placeholder="请输入证件号码" value={userInfo?.idNo} />
      </View>
      <CashierButton label="下一步" loadingLabel="身份校验中..." disabled={!userInfo} onPress={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F5F5F5' },
  block: { marginTop: px2dp(20), marginBottom: px2dp(60), backgroundColor: '#FFF' },
  cell: { marginHorizontal: px2dp(32) },
  cellTitle: { fontSize: px2dp(30), color: '#444' },
  cellValue: { fontSize: px2dp(30), fontWeight: 'normal', color: '#111', textAlign: 'left' },
});
