/*
 * Lets a logistics company choose an amount, a number of instalments and a purpose, and sends them
 * off for an estimate. `loadHome` collects the credit, the amount due, the application history and
 * the lender terms into one result, and the credit feeds `useLoanForm`. `submit` builds a single
 * `applyInfo` from the form and the purpose. That object goes either to the notes page, if those
 * must be read first, or straight to the estimate. The two tiles lead to the drivers' bills and
 * the company's own.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { findLostReply, type ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { type DictionaryEntry, lendivaApi, toAvailableCredit } from '@/business/loan';
import { Text, Touchable, useServerData, WideButton } from '@/common';

import { requestAndShowEstimate } from './applications';
import { type LenderInfo, loadLenderInfo } from './lenderInfo';
import { BillButton } from './parts/BillBar';
import { FeatureBadges } from './parts/FeatureBadges';
import { InstalmentPicker } from './parts/InstalmentPicker';
import { LoanAmountField } from './parts/LoanAmountField';
import { LoanHomePage } from './parts/LoanHomePage';
import { PayUsePicker } from './parts/PayUsePicker';
import { useEnterpriseId } from './useEnterpriseId';
import { useLoanForm } from './useLoanForm';

/**
 * Everything the page needs from the server in one object, so it is either complete or absent.
 */
type HomeData = {
  availableCredit: string;
  /**
   * Can be a number or numeric text, which is why it is converted before it is compared.
   */
  amountDue?: number | string;
  mustReadNotes: boolean;
  lenderInfo: LenderInfo;
};

/**
 * Sends three requests in parallel, then one for the lender terms. The order of the checks sets
 * which failure the page reports: a refused or lost credit reply comes first, then any other lost
 * reply.
 */
async function loadHome(enterpriseId: string): Promise<ServerReply<HomeData>> {
  const [creditReply, amountReply, neverAppliedReply] = await Promise.all([
    lendivaApi.getLVQQuota(),
    lendivaApi.queryLogisticsCurrentBePayAmount(enterpriseId),
    lendivaApi.queryLogisticsIsFirstApply(enterpriseId),
  ]);
  // The failure is returned with its message for the page to show. The `||` also replaces an empty
  // message, so the page has a reason to display.
  if (!creditReply.success) return { ...creditReply, data: undefined, msg: creditReply.msg || '获取额度失败！' };
  // A company that has never applied for a loan must first read the notes on `RequestAgreementScreen`. The notes are
  // also shown if the platform refuses to say whether the company has applied before.
  const mustReadNotes = neverAppliedReply.success ? Boolean(neverAppliedReply.data) : true;
  // Comes after the credit check, so no terms are requested for a company whose credit could not
  // be read.
  const lenderInfoReply = await loadLenderInfo();
  // The company must see the terms and its current debt before borrowing, so a missing reply counts as a failure.
  const lostReply = findLostReply(amountReply, neverAppliedReply, lenderInfoReply);
  // Only lost replies end the load. If the server answered without an amount, the amount due
  // becomes 0, and without terms `lenderInfo` becomes an empty object.
  if (lostReply) return lostReply;
  return {
    ...creditReply,
    data: {
      availableCredit: toAvailableCredit(creditReply.data),
      amountDue: amountReply.data ?? 0,
      mustReadNotes,
      lenderInfo: lenderInfoReply.data ?? {},
    },
  };
}

const badges = [
  ['approvalIcon', '极速审批'],
  ['rapidlyIcon', '快速放款'],
  ['capitalTurnoverIcon', '灵活周转'],
] as const;

/** The loan home page for logistics companies: they select the amount, the instalments and the purpose. */
export const LendivaHome = observer(function LendivaHome() {
  const enterpriseId = useEnterpriseId();
  const result = useServerData(loadHome, enterpriseId);
  const { data } = result;
  // Kept apart from the loan form, so changing or resetting the amount does not clear the selected
  // purpose.
  const [payUse, setPayUse] = useState<DictionaryEntry>();

  const availableCredit = data?.availableCredit ?? '';
  // The amount field, the instalment picker and `submit` share this one `amount`, so the
  // instalments on offer belong to the amount that is sent.
  const { amount, instalmentOption, changeAmount, resetAmount, setInstalmentOption } = useLoanForm(availableCredit);

  // Reached through a button that is disabled until both a purpose and an instalment option are
  // selected, so the fallbacks in `applyInfo` mainly satisfy its types.
  function submit() {
    const applyInfo = {
      applyAmount: amount,
      enterpriseId,
      factoringTypeId: instalmentOption?.factoringTypeId ?? '',
      payUse: payUse?.code ?? '',
    };
    // `applyInfo` travels with the notes page so that the application can continue from there. The
    // footer link opens the same page with `isFirstSubmit: false` and no `applyInfo`, for reading
    // only.
    if (data?.mustReadNotes) return goTo('RequestAgreementScreen', { isFirstSubmit: true, applyInfo });
    return requestAndShowEstimate(applyInfo);
  }

  // Text such as '120.50' converts to 120.5 and counts as due. While there is no data, the
  // conversion gives NaN, which is not above 0, so the tile shows its general text.
  const hasAmountDue = Number(data?.amountDue) > 0;
  // The amount is the picker's key, so each new amount mounts a new picker that holds nothing from
  // the previous one. `resetAmount` is its way back when the server refuses an amount. The purpose
  // picker has no such key and keeps its state.
  return (
    <LoanHomePage
      slogan="运费未到，资金先到"
      onRecordsPress={() => goTo('LendivaApplyRecord')}
      result={result}
      footer={
        <Touchable
          accessibilityRole="link"
          onPress={() => goTo('RequestAgreementScreen', { isFirstSubmit: false })}
          style={styles.notesLink}
        >
          <Text style={styles.linkText}>申请须知</Text>
        </Touchable>
      }
    >
      <View style={styles.card}>
        <Text style={styles.lender}>
          资金由 <Text style={styles.boldText}>{data?.lenderInfo.agencyCompanyName}</Text> 提供
        </Text>
        <LoanAmountField
          caption="单笔最高融资金额(元)"
          value={amount}
          defaultAmount={availableCredit}
          onChange={changeAmount}
        />
        <Text style={styles.rate}>{data?.lenderInfo.yearRateText}</Text>
        <WideButton text="提交试算" disabled={!payUse || !instalmentOption} onClick={submit} />
        <FeatureBadges badges={badges} />
      </View>
      <View style={styles.tiles}>
        <BillButton title="司机管理" onPress={() => goTo('DriverBillScreen')} style={styles.tile}>
          查询司机申请、还款
        </BillButton>
        <BillButton title="账单管理" onPress={() => goTo('ArchivmeBillScreen')} style={styles.tile}>
          {hasAmountDue ? (
            <>
              本月待还<Text style={styles.amountDue}>{`¥${data?.amountDue}`}</Text>
            </>
          ) : (
            '查询待还、已还账单'
          )}
        </BillButton>
      </View>
      <View style={styles.options}>
        <InstalmentPicker
          key={amount}
          label="分几期"
          amount={amount}
          load={(text) => lendivaApi.periodList(enterpriseId, text)}
          value={instalmentOption}
          onSelect={setInstalmentOption}
          onAmountRefused={resetAmount}
        />
        <View style={styles.separator} />
        <PayUsePicker value={payUse} onSelect={setPayUse} />
      </View>
    </LoanHomePage>
  );
});

const styles = StyleSheet.create({
  card: { gap: px2dp(20), padding: px2dp(30), borderRadius: px2dp(20), backgroundColor: Colors.fill1 },
  lender: { fontSize: px2dp(26), textAlign: 'center', color: Colors.text4 },
  boldText: { fontWeight: 'bold', color: Colors.text6 },
  rate: { fontSize: px2dp(24), textAlign: 'center', color: Colors.text3 },
  tiles: { flexDirection: 'row', gap: px2dp(20) },
  tile: { paddingVertical: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  amountDue: { color: Colors.danger4 },
  options: { paddingHorizontal: px2dp(30), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  separator: { height: StyleSheet.hairlineWidth, backgroundColor: Colors.border1 },
  notesLink: { alignItems: 'center', padding: px2dp(24) },
  linkText: { fontSize: px2dp(28), color: Colors.primary4 },
});
