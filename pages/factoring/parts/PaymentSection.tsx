import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { BottomAction, FileUploader } from '@/business/insurance';
import { type LabelRow, LabelRows, SectionCard, Text, toFileIds } from '@/common';

import type { ApplyRecord } from '../application';
import { accountModeOf, type Payment, vouchersOf } from '../applyDetail';

const mostVouchers = 5;
const amounts = [
  ['税费总额(元)', 'vesselTax'],
  ['商业险总额(元)', 'businessAmount'],
  ['交强险总额(元)', 'forceAmount'],
  ['附加险总额(元)', 'appendAmount'],
] as const;

type PaymentSectionProps = {
  record: ApplyRecord;
  payment: Payment;
  /** Vouchers that are selected but not uploaded yet. */
  chosen: readonly string[];
  onChoose: (change: (all: readonly string[]) => readonly string[]) => void;
};

/**
 * Shows the cost of an application and how it is paid. A company that paid outside the platform selects its vouchers
 * here.
 */
export function PaymentSection({ record, payment, chosen, onChoose }: PaymentSectionProps) {
  const vouchers = vouchersOf(payment, record.applyState?.code);
  const stored = toFileIds(payment.payVoucherFileIds);
  const channel = payment.channelTypeCode?.name;
  const mode = accountModeOf(payment);

  return (
    <SectionCard title="保费">
      <LabelRows
        labelStyle={styles.strong}
        valueStyle={styles.strong}
        rows={[['保费总额(元)', parseFormatNum(payment.applyTotalAmount ?? 0)]]}
      />
      <LabelRows
        rows={[
          ...amounts.map(([label, field]): LabelRow => [label, parseFormatNum(payment[field] ?? 0)]),
          Boolean(channel) && ['支付方式', channel],
          Boolean(mode) && ['账户模式', mode],
        ]}
      />
      {vouchers === 'none' ? null : (
        <View style={styles.files}>
          <Text style={styles.title}>支付凭证</Text>
          {(vouchers === 'shown' ? stored : chosen).map((localId, position) => (
            <FileUploader
              key={localId}
              label={`支付凭证${position + 1}`}
              sourceFile={{ localId }}
              renderChildren={() =>
                vouchers === 'wanted' ? (
                  <BottomAction text="删除" onPress={() => onChoose((all) => all.filter((file) => file !== localId))} />
                ) : null
              }
            />
          ))}
          {vouchers === 'wanted' && chosen.length < mostVouchers ? (
            <FileUploader
              label="添加支付凭证"
              upLoadPath="upload?dirName=logistics_insurance_payCertificate"
              onlyImage
              onSuccess={({ localId }) => onChoose((all) => [...all, localId])}
            />
          ) : null}
        </View>
      )}
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  strong: { fontWeight: 'bold', color: Colors.text6 },
  title: { marginRight: 'auto', fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
  files: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: px2dp(20), marginTop: px2dp(16) },
});
