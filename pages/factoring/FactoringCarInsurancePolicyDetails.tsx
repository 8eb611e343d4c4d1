/*
 * Loads one policy by the number in the route and lays it out as a stack of cards. The first card
 * describes the vehicle and the parties, taken from the application nested in the reply, and shows
 * the policy's own files. Below it comes one InsuranceCard for each kind of insurance that the
 * policy contains. Both sorts of card show their documents through Files, so documents look and
 * open alike in either place.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type DocumentFile, FileUploader } from '@/business/insurance';
import { LabelRows, Loaded, SectionCard, Text, useServerData } from '@/common';

import type { Insurance } from './apiTypes';
import { PolicyTag } from './parts/PolicyTag';
import { Table, TableColumn } from './parts/Table';

/** Shows a vehicle's insurance policy: the parties, the coverage and the documents. */
export function FactoringCarInsurancePolicyDetails({ route }: ScreenProps<'FactoringCarInsurancePolicyDetails'>) {
  const { policyNo } = route.params;
  const result = useServerData(api.logisticsInsuranceApi.policyDetailByPolicyNo, policyNo);
  // Loaded hands over the reply split in two: the nested application, which may be absent and is
  // therefore read with optional chaining, and the remaining policy fields. The three insurances
  // have a fixed order, and one that is missing leaves its place empty. The index is a stable key
  // for that reason: with no business insurance, the appended one still has key 2.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Loaded result={result}>
        {({ applyResponse: application, ...policy }) => (
          <>
            <SectionCard>
              <LabelRows
                rowStyle={styles.row}
                rows={[
                  ['车架号', application?.vehicleNo],
                  ['车牌号', application?.plateNumber, '无'],
                  ['车辆类型', application?.carType?.name, '无'],
                  ['所有人', application?.ownerRefName],
                  ['被保险人', application?.insuredRefName],
                  ['投保人', application?.holdRefName],
                ]}
              />
              <Files label="保单" files={policy.policyDetailDTO?.fileDTOS} />
            </SectionCard>
            {[policy.mandatoryInsurance, policy.businessInsurance, policy.appendInsurance].map((insurance, index) =>
              insurance ? <InsuranceCard key={index} insurance={insurance} /> : null,
            )}
          </>
        )}
      </Loaded>
    </ScrollView>
  );
}

/**
 * Shows a label followed by a tile for each document. Without files the label still appears, alone
 * on its row. Tiles are keyed by localId, so these ids must differ within one list. The route name
 * is passed on so that a PDF can open on the policy PDF page.
 */
const Files = ({ label, files }: { label: string; files?: DocumentFile[] }) => (
  <View style={styles.files}>
    <Text style={styles.label}>{label}</Text>
    {files?.map((file) => (
      <FileUploader
        key={file.localId}
        label={label}
        sourceFile={file}
        pdfRoute="FactoringInsurancePolicyPdf"
        style={styles.file}
      />
    ))}
  </View>
);

/**
 * Shows one insurance with its state tag, amounts, dates, documents and a table of the insured
 * items. The total premium has its own LabelRows because the bold styles apply to a whole group of
 * rows. A missing type name falls back to a general title, so the card is never without a heading.
 */
const InsuranceCard = ({ insurance }: { insurance: Insurance }) => (
  <SectionCard title={insurance.insuranceType?.name ?? '保险'} right={<PolicyTag state={insurance.policyState} />}>
    <LabelRows
      rowStyle={styles.row}
      labelStyle={styles.boldText}
      valueStyle={styles.boldText}
      rows={[['保费总额(元)', insurance.totalAmount]]}
    />
    <LabelRows
      rowStyle={styles.row}
      rows={[
        ['保障总额(元)', insurance.sumInsuranceAmount],
        ['保险单号', insurance.policyNo],
        ['生效时间', insurance.activeStart],
        ['失效时间', insurance.activeEnd],
        ['保单生成时间', insurance.policyCreateTime],
      ]}
    />
    <Files label="保单信息" files={insurance.fileDTOS} />
    <View style={styles.table}>
      <Table dataSource={insurance.eachInsurancePriceDTOS}>
        <TableColumn label="承保险种类别" prop="insuranceName" />
        <TableColumn label="保障金额(元)" prop="sumInsured" />
      </Table>
    </View>
  </SectionCard>
);

/**
 * The label's automatic right margin takes up the free space in the row, which keeps the label on
 * the left and pushes the document tiles to the right. Tiles that don't fit wrap onto the next
 * line.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { flexGrow: 1, gap: px2dp(24), padding: px2dp(24) },
  row: { paddingVertical: px2dp(10) },
  boldText: { fontWeight: 'bold', color: Colors.text6 },
  files: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: px2dp(12), paddingTop: px2dp(10) },
  label: { marginRight: 'auto', fontSize: px2dp(28), color: Colors.text3 },
  file: { width: px2dp(150), height: px2dp(150) },
  table: { marginTop: px2dp(20) },
});
