/*
 * Collects what a driver's application needs over two steps and submits it in one request. The
 * amount and the period come from lendivaStore, the identity from a lookup by mobile number, the
 * bank details from the inputs or the last application, and the video from useConsentVideo. All of
 * this is held by the screen itself, so moving from the first step to the second loses nothing. A
 * successful reply leads to the result page, and a failed one leaves the driver here.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { closeAndGoTo, pushPage } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { lendivaDriverApi } from '@/business/loan';
import { BottomSubmitBar, FormInput, LabelRows, showFailure, Text, useServerData } from '@/common';
import { ListButtonFooter } from '@/common/lists/footers';

import { custLegalApi } from './custLegalApi';
import { showFailureReason } from './failures';
import { ApplyStepProgressComponent, ONE_STEP, TWO_STEP } from './parts/ApplyStepProgressComponent';
import { ConsentVideo, useConsentVideo } from './parts/ConsentVideo';
import { useEnterpriseId } from './useEnterpriseId';

/** The label of each bank field and its field name in the driver's last application. */
const bankFields = { 收款账号: 'driverCardNo', 开户银行: 'driverBankName', 开户支行: 'driverOpenBankName' } as const;
type BankLabel = keyof typeof bankFields;
/**
 * Object.keys returns these keys in the order they are written above, which is therefore the order
 * of the inputs on the page. The cast is needed because TypeScript types the result as string[].
 */
const bankLabels = Object.keys(bankFields) as BankLabel[];

/** A driver applies in two steps: first the identity and bank account, then a video in which they consent. */
export const EditSubmitApplicationScreen = observer(function EditSubmitApplicationScreen() {
  // The amount and the period aren't asked for on this page, so they must be in lendivaStore
  // before the driver submits.
  const { userStore, lendivaStore } = useStore();
  const { name, wholeMobile } = userStore.userBaseInfo;
  const logisticsEnterpriseId = useEnterpriseId();
  const [step, setStep] = useState<typeof ONE_STEP | typeof TWO_STEP>(ONE_STEP);
  // Holds only the fields that the driver has edited. A label that is missing here means
  // untouched, which is different from an empty string.
  const [inputs, setInputs] = useState<Partial<Record<BankLabel, string>>>({});
  // Kept at screen level because the video step, the submit button and submit() all need the same
  // video state.
  const video = useConsentVideo();
  const { data: applicant, ...applicantResult } = useServerData(custLegalApi.queryCustInfoByMobile, {
    mobile: wholeMobile,
  });

  /** The account holder. The driver confirms this name, so exactly this name is submitted. */
  const accountName = applicant?.name || name;
  const lastApplication = lendivaStore.lastLendivaApply;
  // Because ?? passes over only null and undefined, a field that the driver clears stays empty. If
  // the last bank was "ABC", an untouched field shows "ABC", but after deleting the text the value
  // is "" and "ABC" doesn't come back.
  const bankValueOf = (label: BankLabel) => inputs[label] ?? String(lastApplication?.[bankFields[label]] ?? '');

  async function submit() {
    // Bank values are trimmed only here, so spaces typed by the driver stay visible in the inputs
    // but aren't sent.
    const reply = await lendivaDriverApi.driverSubmitApply({
      borrowMoney: lendivaStore.borrowMoney,
      logisticsEnterpriseId,
      factoringTypeId: lendivaStore.period ?? '',
      applyVideoFileId: video.fileId,
      driverAccountName: accountName,
      driverBankName: bankValueOf('开户银行').trim(),
      driverCardNo: bankValueOf('收款账号').trim(),
      driverOpenBankName: bankValueOf('开户支行').trim(),
    });
    if (!reply.success) {
      // The reason is wrapped in a function so that showFailure can decide whether to show it. It
      // also gets a way to the application records and a text saying that the application may
      // already have been submitted, since a failed reply doesn't prove that nothing was saved.
      const showReason = () => showFailureReason(reply, '提交失败！');
      return showFailure(reply, () => pushPage('LendivaForDriverApplyRecord'), showReason, '申请可能已经提交');
    }
    // Runs only after success. Discarding the video earlier would force the driver to record it
    // again after a failed attempt.
    video.discard();
    closeAndGoTo('LendivaForDriverApplyResult', { applyInfo: reply.data });
  }

  // The different keys on the two bottom bars make React mount a new bar for the second step
  // instead of reusing the first with its internal state. The first button needs all three bank
  // fields to contain more than spaces and the lookup to have ended. The account name stays blank
  // during the first lookup, so the driver doesn't see one name that is then replaced by another.
  return (
    <View style={styles.page}>
      <Text style={styles.warning}>* 请仔细核对本人身份信息与银行卡信息，若未收到款，本平台不承担法律责任</Text>
      <ApplyStepProgressComponent currentStep={step} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {step === ONE_STEP ? (
          <View style={styles.card}>
            <LabelRows
              placeholder=""
              rowStyle={styles.row}
              rows={[
                ['物流公司', userStore.enterpriseInfo.entName],
                ['申请人', name],
                ['身份证号码', applicant?.citizenIdNumber],
                ['身份证有效期', applicant?.validEndDate],
                ['联系电话', wholeMobile],
                ['银行户名', applicantResult.loading && !applicant ? '' : accountName],
              ]}
            />
            {applicantResult.failed ? (
              <ListButtonFooter text="身份信息加载失败，点击重试" onPress={applicantResult.reload} />
            ) : null}
            {bankLabels.map((label) => (
              <FormInput
                key={label}
                label={label}
                inputType={0}
                value={bankValueOf(label)}
                iconVisible={Boolean(bankValueOf(label))}
                placeholder={`请输入${label}`}
                keyboardType={label === '收款账号' ? 'number-pad' : 'default'}
                onChange={(text) => setInputs((previous) => ({ ...previous, [label]: text }))}
              />
            ))}
          </View>
        ) : (
          <ConsentVideo video={video} />
        )}
      </ScrollView>
      {step === ONE_STEP ? (
        <BottomSubmitBar
          key={ONE_STEP}
          title="下一步"
          disabled={applicantResult.loading || !bankLabels.every((label) => bankValueOf(label).trim())}
          onSubmit={() => setStep(TWO_STEP)}
        />
      ) : (
        <BottomSubmitBar key={TWO_STEP} title="确认无误，提交申请" disabled={!video.fileId} onSubmit={submit} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  warning: {
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(16),
    fontSize: px2dp(24),
    lineHeight: px2dp(36),
    color: Colors.danger4,
    backgroundColor: Colors.danger1,
  },
  content: { padding: px2dp(24) },
  card: { paddingHorizontal: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  row: { minHeight: px2dp(88), alignItems: 'center' },
});
