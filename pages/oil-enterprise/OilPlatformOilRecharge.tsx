/*
 * Takes an amount, asks the user to confirm it, and then creates a top-up order. The button calls
 * `confirmApplication`, which checks the amount and opens a message box; `sendApplication` runs
 * only from its OK button. Success leads to the feedback page with the same amount, while a
 * failure leaves the form as it was.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { closeAndGoTo, goTo, pushPage, type ScreenProps, showMessageBox, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { cleanAmount } from '@/app/utils';
import { AmountField, FormCard } from '@/business/oil';
import { HeaderButton, QVHeader, showFailure, Text, WideButton, withProgress } from '@/common';

/** Requests a top-up of the company's PetroChina account. The company then pays on the platform's desktop website. */
export function OilPlatformOilRecharge({ route }: ScreenProps<'OilPlatformOilRecharge'>) {
  // Not used on this page, only passed on with the application.
  const { rebate } = route.params;
  const [rechargeMoney, setRechargeMoney] = useState('');

  async function sendApplication() {
    const reply = await withProgress('提交中...', () => api.rebate.editEntRechargeRecord({ rebate, rechargeMoney }));
    // Closes the form as it moves on, since the order now exists. If the request fails, the order
    // may exist too, so the user is pointed to the top-up records to check before applying again.
    if (reply.success) closeAndGoTo('OilPlatformOilRechargeFeedback', { rechargeMoney });
    else showFailure(reply, () => pushPage('RechargeRecord'), tip, '充值申请可能已经提交');
  }
  function confirmApplication() {
    // `Number` turns both an empty field and 0.00 into 0, so neither gets as far as the
    // confirmation. The credited amount on the page relies on the same conversion: an empty field
    // shows 0.00, and 12.5 shows 12.50.
    if (!Number(rechargeMoney)) return tip('请输入有效金额');
    showMessageBox({
      title: '提示',
      text: ' 点击确认之后将生成充值订单，可以登录web企业平台查看订单进度',
      okText: '确定',
      cancelText: '取消充值',
      okFn: sendApplication,
    });
  }
  return (
    <View style={styles.page}>
      <QVHeader
        title="充值申请"
        renderRight={() => <HeaderButton text="充值记录" onClick={() => goTo('RechargeRecord')} />}
      />
      <View style={styles.content}>
        <FormCard title="充值金额" required>
          <AmountField
            label="充值金额"
            placeholder="请输入金额"
            value={rechargeMoney}
            onChange={(text) => setRechargeMoney(cleanAmount(text))}
          />
          <Text style={styles.creditedAmount}>{`充值到账金额:${Number(rechargeMoney).toFixed(2)}元`}</Text>
        </FormCard>
        <WideButton text="充值" onClick={confirmApplication} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(48), padding: px2dp(24) },
  creditedAmount: { marginTop: px2dp(20), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
});
