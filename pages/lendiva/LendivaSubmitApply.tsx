/*
 * Turns an estimate into a loan application. The page gets the estimate as `applyInfo`, displays
 * it and lets the company switch between the receiving accounts, the first being preselected.
 * `submit` sends the selection to the server, and on success `openContract` takes over with the
 * reply's data. On failure, the user can go to the list of applications or have the contract
 * generated again.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goTo, pushPage, type ScreenProps, showMessageBox } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { lendivaApi } from '@/business/loan';
import { BottomSubmitBar, LabelRows, showFailure, Text, Touchable, withProgress } from '@/common';
import { Picture, type PictureName } from '@/images';

import type { ReceivingAccount } from './apiTypes';
import { factoryTypeCode, openContract } from './applications';
import { useEnterpriseId } from './useEnterpriseId';

/**
 * Declared as `Partial` so that a lookup can yield undefined, which forces the caller to handle
 * modes without a picture.
 */
const accountPictures: Partial<Record<string, PictureName>> = {
  FACTORING: 'accountIconGreen',
  SUPERVISE: 'accountIconBlue',
};

type ReceivingAccountOptionProps = { account: ReceivingAccount; isSelected: boolean; onSelect: () => unknown };

/**
 * One radio row. It holds no state of its own: the parent decides whether it is selected and
 * reacts to `onSelect`.
 */
function ReceivingAccountOption({ account, isSelected, onSelect }: ReceivingAccountOptionProps) {
  const { accountMode, receiveAccountNo = '' } = account;
  // An account with a missing or unlisted mode gets no picture, and its row then begins with the
  // text.
  const picture = accountPictures[accountMode?.code ?? ''];
  return (
    <Touchable accessibilityRole="radio" aria-checked={isSelected} onPress={onSelect} style={styles.account}>
      {picture ? <Picture name={picture} size={px2dp(52)} /> : null}
      <Text style={styles.accountName}>{`${accountMode?.text ?? ''} (尾号${receiveAccountNo})`}</Text>
      <Picture name={isSelected ? 'checked' : 'check'} size={px2dp(36)} />
    </Touchable>
  );
}

/**
 * Shows the repayment estimate for a company's loan. To apply for the loan, the company selects the receiving account
 * and signs the contract.
 */
export const LendivaSubmitApply = observer(function LendivaSubmitApply({ route }: ScreenProps<'LendivaSubmitApply'>) {
  const { applyInfo } = route.params;
  // `period` is only displayed, while `factoringTypeId` is what identifies the instalment option
  // to the server. Without accounts the list is empty and no row is drawn.
  const { accountModeDTOS: accounts = [], payUse, period, factoringTypeId = '' } = applyInfo;
  // Only the first render uses this initial value. The mode is stored instead of the whole account
  // because its code is both what the rows compare and what is submitted.
  const [selectedMode, setSelectedMode] = useState(accounts[0]?.accountMode);
  const enterpriseId = useEnterpriseId();

  // Builds the body from the current selection and waits for the contract. The amount is sent as
  // it came in `applyInfo`, not in the formatted form that the page displays.
  async function submit(): Promise<void> {
    const body = {
      enterpriseId,
      factoringTypeId,
      factoryTypeCode,
      payUse: payUse?.code ?? '',
      totalAmount: applyInfo.applyAmount ?? '',
      accountMode: selectedMode?.code ?? '',
    };
    // `requireData` treats a successful reply without data as a failure, so `reply.data` can be
    // passed on below without another check.
    const reply = await withProgress('生成合同中...', () => requireData(lendivaApi.submitAgency(body)));
    if (reply.success) return openContract(enterpriseId, reply.data);
    // Trying again runs this same `submit` closure, so it repeats the request with the same
    // account and amount. `text` is supplied by `showFailure`.
    const offerRetry = (text: string) =>
      showMessageBox({
        title: '合同生成失败！',
        text,
        okText: '重新生成',
        okFn: submit,
        cancelText: '取消',
        isClickBg: false,
      });
    // Generating the contract changes data on the server, so without a reply it is unknown whether
    // the application exists. Hence the text that it may already have been submitted, and the way
    // to the list of applications, where the user can check before applying a second time.
    showFailure(reply, () => pushPage('LendivaApplyRecord', { kind: 1 }), offerRetry, '申请可能已经提交');
  }

  // Rows are matched by the mode's code, not by object identity. The link to the repayment details
  // passes on the same `applyInfo`, so that page calculates for the same amount and instalment
  // type.
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <Text style={styles.caption}>申请金额</Text>
          <Text style={styles.amount}>{`¥${parseFormatNum(applyInfo.applyAmount)}`}</Text>
          <Text style={styles.caption}>收款账户</Text>
          {accounts.map((account, index) => (
            <ReceivingAccountOption
              key={account.accountMode?.code ?? index}
              account={account}
              isSelected={account.accountMode?.code === selectedMode?.code}
              onSelect={() => setSelectedMode(account.accountMode)}
            />
          ))}
          <LabelRows rows={[['分期期数', `${period ?? 0}期`]]} />
          <Touchable accessibilityRole="link" onPress={() => goTo('LendivaRepaymentDetailed', { applyInfo })}>
            <Text style={styles.link}>查看还款明细</Text>
          </Touchable>
          <LabelRows rows={[['资金用途', payUse?.name]]} />
        </View>
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24) },
  card: { gap: px2dp(16), padding: px2dp(30), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  caption: { fontSize: px2dp(28), color: Colors.text3 },
  amount: { marginBottom: px2dp(12), fontSize: px2dp(56), fontWeight: 'bold' },
  account: {
    height: px2dp(96),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill3,
  },
  accountName: { flex: 1, fontSize: px2dp(28) },
  link: { fontSize: px2dp(28), textAlign: 'right', color: Colors.primary4 },
});
