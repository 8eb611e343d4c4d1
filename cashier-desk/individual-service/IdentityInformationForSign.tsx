/*
 * Decides on opening how a payer adds a card. The platform returns a number for the channel type:
 * above zero, the password check replaces this view; otherwise the payer's data is loaded for
 * confirmation and then passed to the card form together with the channel type code. The loading
 * indicator stays until that data is there, so it also covers the time before the view is left.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useEffectOnce } from '@/app/host';
import { px2dp } from '@/app/theme';

import { useChecks } from '../checks';
import { CashierButton } from '../components/CashierButton';
import { CashierHeader } from '../components/CashierHeader';
import { CashierInputRow } from '../components/CashierInputRow';
import { CashierLoading } from '../components/CashierLoading';
import { type CashierViewProps, type PayerInfo, useCashier } from '../context';
import { paths } from '../paths';

/**
 * Payers verify their identity before they add their first card. To add another card, the transaction password is
 * enough.
 */
export function IdentityInformationForSign({
  navigateParam: channelTypeCode,
}: CashierViewProps<'IdentityInformationForSign'>) {
  const { request, viewGoBack, viewNavigate, viewReplace } = useCashier();
  const { ensurePasswordExistsOrLeave, loadPayerInfo, showFailure } = useChecks();
  const [userInfo, setUserInfo] = useState<PayerInfo>();

  async function init() {
    const path = `${paths.hasSign}${encodeURIComponent(channelTypeCode ?? '')}`;
    const reply = await request.get<number>(path);
    if (!reply.success) {
      // Awaited so that the view doesn't go back before the user has dealt with the dialog.
      await showFailure('请求异常', reply, undefined, '返回');
      return viewGoBack();
    }
    // Number() also accepts a number sent as text: "2" leads to the password check, 0 to the
    // identity data. Missing data becomes NaN, which is not above zero, so it leads to the
    // identity data, too.
    if (Number(reply.data) > 0) {
      // The return below applies even if the password check fails, so the identity data is not
      // loaded for a view that is being left.
      if (await ensurePasswordExistsOrLeave()) viewReplace('CheckPasswordForAddBankCard', channelTypeCode);
      return;
    }
    setUserInfo(await loadPayerInfo('用户信息异常', '用户信息异常，无法进行绑卡'));
  }
  useEffectOnce(() => {
    void init();
  });

  return (
    <View style={styles.page}>
      <CashierHeader title="确认身份信息" onLeftMenuPress={() => viewGoBack()} />
      {userInfo ? (
        <>
          <View style={styles.block}>
            <CashierInputRow disabled title="姓名" placeholder="请输入" value={userInfo.name} />
            <CashierInputRow disabled title="身份证号码" placeholder="请输入" value={userInfo.idNo} />
          </View>
          <CashierButton
            label="确认无误，绑卡"
            onPress={() => viewNavigate('BankCardInformationForSign', { ...userInfo, channelTypeCode })}
          />
        </>
      ) : (
        <CashierLoading loadingLabel="获取实名信息中..." />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F5F5F5' },
  block: { marginTop: px2dp(20), marginBottom: px2dp(60), backgroundColor: '#FFF' },
});
