import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { BoxStrip, FileUploader } from '@/business/insurance';
import { fileIds, type LabelRow, LabelRows, SectionCard, Text } from '@/common';

import type { ApplyRecord } from '../application';
import { accountModeOf, type Payment, vouchersOf } from '../applyDetail';

const mostVouchers = 5;
const amounts = [
  ['保费总额(元)', 'applyTotalAmount'],
  ['税费总额(元)', 'vesselTax'],
  ['商业险总额(元)', 'businessAmount'],
  ['交强险总额(元)', 'forceAmount'],
  ['附加险总额(元)', 'appendAmount'],
] as const;

type PaymentSectionProps = {
  record: ApplyRecord;
  payment: Payment;
  /** Vouchers that were chosen and not handed in yet. */
  chosen: readonly string[];
  onChoose: (change: (all: readonly string[]) => readonly string[]) => void;
};

/** What an application costs and how it is paid; who paid outside the platform hands in the vouchers here. */
export function PaymentSection({ record, payment, chosen, onChoose }: PaymentSectionProps) {
  const vouchers = vouchersOf(payment, record.applyState?.code);
  const stored = fileIds(payment.payVoucherFileIds);
  const channel = payment.channelTypeCode?.name;
  const mode = accountModeOf(payment);

  return (
    <SectionCard title="保费">
      <LabelRows
        rows={[
          ...amounts.map(([label, field]): LabelRow => [label, parseFormatNum(payment[field] ?? 0)]),
          Boolean(channel) && ['支付方式', channel],
          Boolean(mode) && ['账户模式', mode],
        ]}
      />
      {vouchers === 'none' ? null : (
        <>
          <Text style={styles.title}>支付凭证</Text>
          <View style={styles.files}>
            {(vouchers === 'shown' ? stored : chosen).map((localId, position) => (
              <FileUploader
                key={localId}
                label={`支付凭证${position + 1}`}
                sourceFile={{ localId }}
                renderChildren={() =>
                  vouchers === 'wanted' ? (
                    <BoxStrip text="删除" onPress={() => onChoose((all) => all.filter((file) => file !== localId))} />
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
        </>
      )}
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: px2dp(16), fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
  files: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(20), marginTop: px2dp(16) },
});
