/*
 * Lists the main facts of an application and puts the quotation's number and file below them. The
 * same component serves for reading and for editing: the presence of each callback, not a separate
 * flag, decides which form a field takes. It keeps no state, so typed text and uploaded files go
 * to the caller through the callbacks and come back as props.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BottomAction, type DocumentFile, FileUploader, InputCell } from '@/business/insurance';
import { LabelRows, SectionCard } from '@/common';
import { Picture } from '@/images';

import { type BaseQuotation, policyholderOf } from '../quotation';

type InsuranceInfoSectionProps = {
  baseQuotation: BaseQuotation;
  quotationNo?: string;
  file?: DocumentFile;
  /** Set while the provider may change the number and the file. */
  onChangeQuotationNo?: (text: string) => unknown;
  /**
   * Checked independently of `onChangeQuotationNo`. Without it the uploader gets no upload path
   * and no button to replace the file.
   */
  onChangeFile?: (file: DocumentFile) => unknown;
};

/** Shows the vehicle, the applicant, and the number and file of the quotation. */
export function InsuranceInfoSection({ baseQuotation, quotationNo, file, ...callbacks }: InsuranceInfoSectionProps) {
  const { plateNumber, vehicleNo, holderType, holderPhone, enterpriseName, applyTime } = baseQuotation;
  // The same test as in `policyholderOf`, so the phone row appears exactly when the policyholder's
  // name is taken from `holderName`.
  const isPerson = Number(holderType?.code) === 1;
  const { onChangeQuotationNo, onChangeFile } = callbacks;
  // Built ahead of the layout because it is passed as the value of a row. The replace button needs
  // both a callback and a file with a `localId`.
  const fileUploader = (
    <FileUploader
      label="报价单"
      sourceFile={file}
      upLoadPath={onChangeFile && 'upload?dirName=pellwyn'}
      onSuccess={onChangeFile}
      renderPlaceholder={() => <Picture name="base-icon-plus" color={Colors.text3} size={px2dp(48)} />}
      renderChildren={(selectFile) =>
        file?.localId && onChangeFile ? <BottomAction text="修改" onPress={selectFile} /> : null
      }
    />
  );
  // A row whose condition fails becomes `false` instead of a tuple. The number is shown once: as a
  // row here if it is read-only, otherwise in the input below.
  return (
    <SectionCard>
      <LabelRows
        labelStyle={styles.label}
        valueStyle={styles.value}
        rows={[
          ['车牌号', plateNumber, '无'],
          ['车架号', vehicleNo],
          ['投保人类型', holderType?.name],
          ['投保人', policyholderOf(baseQuotation)],
          isPerson && ['投保人电话', holderPhone],
          ['申请企业', enterpriseName],
          ['申请时间', applyTime],
          !onChangeQuotationNo && ['报价单号', quotationNo],
        ]}
      />
      {onChangeQuotationNo ? (
        <InputCell
          label="报价单号"
          value={quotationNo}
          onChangeText={onChangeQuotationNo}
          bottomLine={false}
          labelStyle={styles.label}
        />
      ) : null}
      <LabelRows labelStyle={styles.label} rows={[['报价单', fileUploader]]} />
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  label: { fontSize: px2dp(28), color: Colors.text3 },
  value: { fontSize: px2dp(28), color: Colors.text5 },
});
