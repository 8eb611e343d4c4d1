/*
 * Lists what an application costs, how it is paid and, depending on the voucher mode, its payment
 * vouchers. The mode decides which list of file ids is drawn: the submitted ones from the payment
 * or the ones the user has selected so far. The caller holds the selected ids, and uploads and
 * deletions reach it as updater functions through onVouchersChange. Nothing is submitted from
 * here.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { BottomAction, FileUploader } from '@/business/insurance';
import { type LabelRow, LabelRows, SectionCard, Text, toFileIds } from '@/common';

import type { ApplicationRecord } from '../apiTypes';
import { accountModeNameOf, type Payment, voucherModeOf } from '../applicationDetails';

/**
 * Limits what the user can add, not what is displayed: submitted vouchers are listed in full.
 */
const maxVouchers = 5;
/**
 * The const assertion keeps the field names as literal types, which lets payment[field] type-check
 * below.
 */
const amountFields = [
  ['税费总额(元)', 'vesselTax'],
  ['商业险总额(元)', 'businessAmount'],
  ['交强险总额(元)', 'forceAmount'],
  ['附加险总额(元)', 'appendAmount'],
] as const;

type PaymentSectionProps = {
  record: ApplicationRecord;
  payment: Payment;
  /** Vouchers that are selected but not submitted yet. */
  selectedFileIds: readonly string[];
  /**
   * An updater is used because an upload finishes later: its id must be appended to the list as it
   * is then, not as it was when the upload began.
   */
  onVouchersChange: (update: (previous: readonly string[]) => readonly string[]) => void;
};

/**
 * Shows the cost of an application and how it is paid. A company that paid outside the platform selects its vouchers
 * here.
 */
export function PaymentSection({ record, payment, selectedFileIds, onVouchersChange }: PaymentSectionProps) {
  // Depends on both the payment and the state of the application. "none" hides the voucher area,
  // "shown" lists the submitted files without a delete action, and "requested" lets the user add
  // and delete files.
  const voucherMode = voucherModeOf(payment, record.applyState?.code);
  const submittedFileIds = toFileIds(payment.payVoucherFileIds);
  const channelName = payment.channelTypeCode?.name;
  const accountModeName = accountModeNameOf(payment);

  // A missing amount is shown as a formatted 0, but a missing payment channel or account mode
  // drops its row. With 4 vouchers selected the add tile is still there; the fifth removes it, and
  // deleting one brings it back. Labels come from the position and keys from the file id, so
  // deleting the second of three vouchers renames the third to 支付凭证2 while it keeps its component.
  return (
    <SectionCard title="保费">
      <LabelRows
        labelStyle={styles.boldText}
        valueStyle={styles.boldText}
        rows={[['保费总额(元)', parseFormatNum(payment.applyTotalAmount ?? 0)]]}
      />
      <LabelRows
        rows={[
          ...amountFields.map(([label, field]): LabelRow => [label, parseFormatNum(payment[field] ?? 0)]),
          Boolean(channelName) && ['支付方式', channelName],
          Boolean(accountModeName) && ['账户模式', accountModeName],
        ]}
      />
      {voucherMode === 'none' ? null : (
        <View style={styles.files}>
          <Text style={styles.title}>支付凭证</Text>
          {(voucherMode === 'shown' ? submittedFileIds : selectedFileIds).map((localId, index) => (
            <FileUploader
              key={localId}
              label={`支付凭证${index + 1}`}
              sourceFile={{ localId }}
              renderChildren={() =>
                voucherMode === 'requested' ? (
                  <BottomAction
                    text="删除"
                    onPress={() => onVouchersChange((previous) => previous.filter((fileId) => fileId !== localId))}
                  />
                ) : null
              }
            />
          ))}
          {voucherMode === 'requested' && selectedFileIds.length < maxVouchers ? (
            <FileUploader
              label="添加支付凭证"
              upLoadPath="upload?dirName=logistics_insurance_payCertificate"
              onlyImage
              onSuccess={({ localId }) => onVouchersChange((previous) => [...previous, localId])}
            />
          ) : null}
        </View>
      )}
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  boldText: { fontWeight: 'bold', color: Colors.text6 },
  title: { marginRight: 'auto', fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
  files: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: px2dp(20), marginTop: px2dp(16) },
});
