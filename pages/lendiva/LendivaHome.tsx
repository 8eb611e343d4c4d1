import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { findLostReply, type ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { type DictionaryEntry, lendivaApi, toLoanAmount } from '@/business/loan';
import { Text, Touchable, useServerData, WideButton } from '@/common';

import { calculate, type Instalment } from './applications';
import { AmountField } from './parts/AmountField';
import { BillButton } from './parts/BillBar';
import { FeatureBadges } from './parts/FeatureBadges';
import { InstalmentPicker } from './parts/InstalmentPicker';
import { LoanHomePage } from './parts/LoanHomePage';
import { PayUsePicker } from './parts/PayUsePicker';
import { askTexts, type LoanTexts } from './texts';
import { useEnterpriseId } from './useEnterpriseId';
import { useWish } from './useWish';

type Home = { quota: string; due?: number | string; isFirst: boolean; texts: LoanTexts };

async function loadHome(enterpriseId: string): Promise<ServerReply<Home>> {
  const [quota, due, first] = await Promise.all([
    lendivaApi.getLVQQuota<number | null>(),
    lendivaApi.queryLogisticsCurrentBePayAmount<number | null>(enterpriseId),
    lendivaApi.queryLogisticsIsFirstApply<boolean>(enterpriseId),
  ]);
  if (!quota.success) return { ...quota, data: undefined, msg: quota.msg || '获取额度失败！' };
  // A company that has never applied for a loan must first read the notes on `RequestAgreementScreen`. The notes are
  // also shown if the platform refuses to say whether the company has applied before.
  const isFirst = first.success ? Boolean(first.data) : true;
  const texts = await askTexts();
  // The company must see the terms and its current debt before borrowing, so a missing reply counts as a failure.
  const lost = findLostReply(due, first, texts);
  if (lost) return lost;
  return { ...quota, data: { quota: toLoanAmount(quota.data), due: due.data ?? 0, isFirst, texts: texts.data ?? {} } };
}

const badges = [
  ['approvalIcon', '极速审批'],
  ['rapidlyIcon', '快速放款'],
  ['capitalTurnoverIcon', '灵活周转'],
] as const;

/** The loan home page for logistics companies: they select the amount, the instalments and the purpose. */
export const LendivaHome = observer(function LendivaHome() {
  const enterpriseId = useEnterpriseId();
  const answer = useServerData(() => loadHome(enterpriseId), enterpriseId);
  const { data } = answer;
  const [payUse, setPayUse] = useState<DictionaryEntry>();

  const quota = data?.quota ?? '';
  const { amount, option: byStages, changeAmount, setOption: setByStages } = useWish(quota);

  function submit() {
    const applyInfo = {
      applyAmount: amount,
      enterpriseId,
      factoringTypeId: byStages?.factoringTypeId ?? '',
      payUse: payUse?.code ?? '',
    };
    if (data?.isFirst) return goTo('RequestAgreementScreen', { isFirstSubmit: true, applyInfo });
    return calculate(applyInfo);
  }

  const isDue = Number(data?.due) > 0;
  return (
    <LoanHomePage
      slogan="运费未到，资金先到"
      onRecords={() => goTo('LendivaApplyRecord')}
      answer={answer}
      foot={
        <Touchable
          accessibilityRole="link"
          onPress={() => goTo('RequestAgreementScreen', { isFirstSubmit: false })}
          style={styles.notes}
        >
          <Text style={styles.link}>申请须知</Text>
        </Touchable>
      }
    >
      <View style={styles.card}>
        <Text style={styles.funder}>
          资金由 <Text style={styles.bold}>{data?.texts.agencyCompanyName}</Text> 提供
        </Text>
        <AmountField caption="单笔最高融资金额(元)" value={amount} preset={quota} onChange={changeAmount} />
        <Text style={styles.rate}>{data?.texts.yearRateText}</Text>
        <WideButton text="提交试算" disabled={!payUse || !byStages} onClick={submit} />
        <FeatureBadges badges={badges} />
      </View>
      <View style={styles.tiles}>
        <BillButton title="司机管理" onPress={() => goTo('DriverBillScreen')} style={styles.tile}>
          查询司机申请、还款
        </BillButton>
        <BillButton title="账单管理" onPress={() => goTo('ArchivmeBillScreen')} style={styles.tile}>
          {isDue ? (
            <>
              本月待还<Text style={styles.due}>{`¥${data?.due}`}</Text>
            </>
          ) : (
            '查询待还、已还账单'
          )}
        </BillButton>
      </View>
      <View style={styles.choices}>
        <InstalmentPicker
          key={quota}
          label="分几期"
          amount={amount}
          load={(text) => lendivaApi.periodList<Instalment[] | null>(enterpriseId, text)}
          value={byStages}
          onChoose={setByStages}
          onError={() => changeAmount(quota)}
        />
        <View style={styles.line} />
        <PayUsePicker value={payUse} onChoose={setPayUse} />
      </View>
    </LoanHomePage>
  );
});

const styles = StyleSheet.create({
  card: { gap: px2dp(20), padding: px2dp(30), borderRadius: px2dp(20), backgroundColor: Colors.fill1 },
  funder: { fontSize: px2dp(26), textAlign: 'center', color: Colors.text4 },
  bold: { fontWeight: 'bold', color: Colors.text6 },
  rate: { fontSize: px2dp(24), textAlign: 'center', color: Colors.text3 },
  tiles: { flexDirection: 'row', gap: px2dp(20) },
  tile: { paddingVertical: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  due: { color: Colors.danger4 },
  choices: { paddingHorizontal: px2dp(30), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: Colors.border1 },
  notes: { alignItems: 'center', padding: px2dp(24) },
  link: { fontSize: px2dp(28), color: Colors.primary4 },
});
