import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { pushPage, remountAndGoTo, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { cleanAmount } from '@/app/utils';
import { AmountField, FormCard } from '@/business/oil';
import { BottomSubmitBar, LabelRows, QVHeader, QVTextArea, RetryButton, showFailure, useServerData } from '@/common';

import { validateRecharge } from './organisations';

/** Transfers money from the company's account to one of its organisations. */
export function OilPlatFormOrgManageRecharge({ route }: ScreenProps<'OilPlatFormOrgManageRecharge'>) {
  const { orgInfo } = route.params;
  const { organizationId, userAccountId, authorizeUserName, authorizeUserMobile } = orgInfo;
  const [rechargeMoney, setRechargeMoney] = useState('');
  const [remark, setRemark] = useState('');
  const { data, failed, reload } = useServerData(api.rebate.entAccountDetail);
  const balance = data?.entBalanceMoney;

  async function recharge() {
    const errorMessage = validateRecharge(rechargeMoney, balance);
    if (errorMessage) return tip(errorMessage);
    const reply = await api.fuel.editRechargeRecord({ userAccountId, organizationId, rechargeMoney, remark });
    if (!reply.success) return showFailure(reply, () => pushPage('EntOrgAccountList', { item: orgInfo }));
    tip('充值成功');
    remountAndGoTo('OilPlatFormOrgManageList');
  }
  return (
    <View style={styles.page}>
      <QVHeader title="机构充值" />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form} contentContainerStyle={styles.content}>
        <FormCard title="充值机构">
          <LabelRows
            rows={[
              ['机构名称：', orgInfo.organizationName],
              [
                '机构管理员：',
                authorizeUserName && `${authorizeUserName}${authorizeUserMobile ? `(${authorizeUserMobile})` : '--'}`,
                '--',
              ],
              ['企业账户余额：', balance ?? (failed ? <RetryButton onRetry={reload} /> : undefined), data ? '--' : ' '],
            ]}
          />
        </FormCard>
        <FormCard title="充值金额" required>
          <AmountField
            clearable
            label="充值金额"
            placeholder="请输入金额"
            maxLength={12}
            value={rechargeMoney}
            onChange={(text) => setRechargeMoney(cleanAmount(text))}
          />
        </FormCard>
        <FormCard title="充值备注" note="(选填)">
          <QVTextArea placeholder="请输入内容" rows={6} maxLength={50} value={remark} onChangeText={setRemark} />
        </FormCard>
      </ScrollView>
      <BottomSubmitBar title="确定" onSubmit={recharge} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  form: { flex: 1 },
  content: { gap: px2dp(20), padding: px2dp(24) },
});
