import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, goTo, msg, type ScreenProps, tip, useBusEvent } from '@/app/navigation';
import { createSuccessReply } from '@/app/request';
import { store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import type { EnumValue } from '@/app/utils';
import { BottomSubmitBar, DetailHeader, Loaded, QVHeader, useServerData, withProgress } from '@/common';

import { loadActivationStatus } from './activation';
import type { ApplicationRecord } from './apiTypes';
import { type Stage, stageOf, voucherModeOf } from './applicationDetails';
import { applyStateIconOf } from './applyStates';
import { ApplicationStageDetails } from './parts/ApplicationStageDetails';
import { CoverageSections } from './parts/CoverageSections';
import { PaymentSection } from './parts/PaymentSection';
import { PremiumSection } from './parts/PremiumSection';
import { PremiumToPay } from './parts/PremiumToPay';
import { createdOrderNoOf, startPremiumPayment } from './startPremiumPayment';

/** Returns the action that the page offers for an application: edit it, submit it again, or pay. */
function actionOf(record: ApplicationRecord, stage: Stage, activationStatus?: EnumValue) {
  const { applyNo, applyTransactionNo = applyNo, applyState } = record;
  const code = applyState?.code;
  if (code === 'TO_BE_QUOTATION' || code === 'CANCEL') {
    const queryParams = { type: 'edit', params: { applyTransactionNo: applyNo } } as const;
    return { title: '修改申请单', onSubmit: () => goTo('FactoringChoiceInsuranceType', { queryParams }) };
  }
  if (code === 4) {
    const queryParams = { type: 'add', params: { applyTransactionNo } } as const;
    return { title: '重新提交', onSubmit: () => goTo('FactoringApply', { queryParams }) };
  }
  return stage === 'pay'
    ? { title: '去支付', onSubmit: () => startPremiumPayment(record, 'ApplyWaitPay', activationStatus) }
    : undefined;
}

/** Submits the vouchers for a premium that was paid outside the platform. */
async function submitVouchers(payOrderNo: string | undefined, payVouchers: readonly string[]) {
  const reply = await withProgress('上传中', () =>
    api.logisticsInsuranceApi.PaymentVoucher({ payOrderNo, payVouchers }),
  );
  if (!reply.success) return tip(reply.isLost ? reply.msg : '上传失败!');
  tip('上传成功');
  msg.emit('refreshApplyList');
  goBack();
}

/** Shows one of the company's insurance applications: its state, its coverage, its cost and the next action. */
export function FactoringSeeApply({ route }: ScreenProps<'FactoringSeeApply'>) {
  const { applyItem } = route.params;
  const [voucherFileIds, setVoucherFileIds] = useState<readonly string[]>([]);
  const { enterpriseId } = store.userStore.enterpriseInfo;
  const result = useServerData(api.logisticsInsuranceApi.queryAppApplyDetail, applyItem.applyNo);
  const { data, reload } = result;
  const { data: activationStatus } = useServerData(loadActivationStatus, enterpriseId);
  useBusEvent('onWxPaySuccess', reload);
  useBusEvent('refreshApplyList', reload);

  // The list row that opened this page may be out of date, so the values in the reply take precedence.
  const loadedEntries = Object.entries(data?.applyResponse ?? {}).filter(
    ([, value]) => value !== null && value !== undefined,
  );
  const payment = data?.paymentDTO;
  const record: ApplicationRecord = {
    ...applyItem,
    ...Object.fromEntries(loadedEntries),
    payOrderNo:
      payment?.payOrderNo ||
      data?.applyResponse?.payOrderNo ||
      createdOrderNoOf(applyItem.applyNo) ||
      applyItem.payOrderNo,
  };
  // Only the platform's lists include the name of a state. Use the name from the list row that opened this page if the
  // state is still the same. Otherwise, request the names of all states.
  const { code, name = code === applyItem.applyState?.code ? applyItem.applyState?.name : undefined } =
    record.applyState ?? {};
  const needsStateNames = code !== undefined && !name;
  const { data: states } = useServerData(
    async (isNeeded: boolean) => (isNeeded ? api.logisticsInsuranceApi.queryCommonData('ApplyStateEnum') : emptyReply),
    needsStateNames,
  );
  const stateName = name || states?.find((other) => String(other.code) === String(code))?.name;
  // Rows from the list of unpaid applications have a price instead of a state.
  const stage = stageOf(data ?? {}, code, 'totalAmount' in applyItem);
  const canUploadVouchers = payment && voucherModeOf(payment, code) === 'requested';
  // Submitting takes precedence over any other action, because vouchers that are selected but not submitted are lost
  // when the page closes.
  const action =
    canUploadVouchers && voucherFileIds.length
      ? { title: '上传', onSubmit: () => submitVouchers(payment.payOrderNo, voucherFileIds) }
      : data && actionOf(record, stage, activationStatus);
  return (
    <View style={styles.page}>
      <QVHeader title="申请详情" />
      <ScrollView contentContainerStyle={styles.content}>
        <DetailHeader icon={applyStateIconOf(record.applyState)} state={stateName} style={styles.state} />
        <Loaded result={result}>
          {(detail) => (
            <>
              <ApplicationStageDetails record={record} stage={stage} />
              {stage === 'quote' ? <CoverageSections items={detail.insuranceTypeDTOS ?? []} /> : null}
              {stage === 'pay' ? <PremiumToPay record={record} payment={payment} /> : null}
              {stage === 'payment' && payment ? (
                <PaymentSection
                  record={record}
                  payment={payment}
                  selectedFileIds={voucherFileIds}
                  onVouchersChange={setVoucherFileIds}
                />
              ) : null}
              {stage === 'premium' ? <PremiumSection quotation={detail} /> : null}
            </>
          )}
        </Loaded>
      </ScrollView>
      {action ? <BottomSubmitBar {...action} /> : null}
    </View>
  );
}

const emptyReply = createSuccessReply(null);
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(24), padding: px2dp(24), paddingTop: 0 },
  state: { paddingVertical: px2dp(28) },
});
