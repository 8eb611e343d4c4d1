/*
 * Lays out a contract for reading in three titled cards: its basic terms, its signers and its
 * attachments. The texts are built from `detail` with shared format helpers, and units go through
 * one label getter. The single piece of state tells if the customer sheet is open: the customer
 * name in the rows sets it, and the sheet clears it on close.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { TransportContract } from '@/business/contracts/apiTypes';
import { CustInfoModal } from '@/business/freight';
import { LabelRows, Text, Touchable, useUnitLabelGetter } from '@/common';
import { Picture } from '@/images';

import { formatContractLossTerms, formatPlace, formatTotalQuantity } from '../contract';

import { TitledCard } from './TitledCard';

/**
 * Puts the value above its label. Two of these share the row equally, with a slash between them,
 * as transported over total.
 */
const Quantity = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.quantity}>
    <Text style={styles.value}>{value}</Text>
    <Text style={styles.smallText}>{label}</Text>
  </View>
);

/** The terms of a contract, the parties that sign it, and how much has been transported. */
export function ContractTermsSection({ detail }: { detail: TransportContract }) {
  const getUnitLabel = useUnitLabelGetter();
  // Kept here rather than in the button, since the button that opens the sheet and the sheet
  // itself sit in different parts of the tree.
  const [isCustomerSheetOpen, setIsCustomerSheetOpen] = useState(false);
  // `contacts` may be missing, and the sheet is mounted only when it is there.
  const { transportStartTime: start, transportEndTime: end, cargoOwnerVO: contacts } = detail;
  // `LabelRows` takes elements as well as text for a value, so the customer name can be a button
  // among plain rows. A missing name shows as a dash.
  const customerButton = (
    <Touchable accessibilityRole="button" onPress={() => setIsCustomerSheetOpen(true)} style={styles.customer}>
      <Text style={styles.name}>{detail.custName || '-'}</Text>
      <Picture name="iconRightGray02" size={px2dp(24)} />
    </Touchable>
  );
  // The period depends on the start: without one the row shows `--`, even if an end is set. A
  // start of 2024-01-01 and an end of 2024-12-31 give 2024-01-01至2024-12-31.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <TitledCard title="基本信息">
        <Text style={styles.smallText}>{detail.contractNo}</Text>
        <Text style={styles.title}>{detail.contractName}</Text>
        <View style={styles.quantities}>
          <Quantity
            label="已运输量"
            value={`${detail.totalWeightAlready ?? ''}${getUnitLabel(detail.weightAlreadyUnit)}`}
          />
          <Text style={styles.slash}>/</Text>
          <Quantity label="总货量" value={formatTotalQuantity(detail, getUnitLabel)} />
        </View>
        <LabelRows
          rows={[
            ['客户名称', customerButton],
            ['起点', formatPlace(detail, 'From')],
            ['终点', formatPlace(detail, 'To')],
            ['运输货物', detail.goodsName],
            ['合同期限', start ? `${start}至${end ?? ''}` : '--'],
            ['损耗免赔方式', formatContractLossTerms(detail, getUnitLabel)],
            ['运输单价', `${detail.amountPer ?? ''}元/${getUnitLabel(detail.amountPerUnit)}`],
            ['备注', detail.remark],
          ]}
        />
      </TitledCard>
      <TitledCard title="签署方">
        <LabelRows rows={(detail.signerList ?? []).map(({ signerType, signerName }) => [signerType, signerName])} />
      </TitledCard>
      <TitledCard title="合同附件">
        <Text style={styles.unsupportedText}> 暂不支持附件查看 </Text>
      </TitledCard>
      {contacts ? (
        <CustInfoModal visible={isCustomerSheetOpen} onClose={() => setIsCustomerSheetOpen(false)} detail={contacts} />
      ) : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: px2dp(40) },
  smallText: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3, textAlign: 'center' },
  title: {
    marginTop: px2dp(4),
    fontSize: px2dp(36),
    lineHeight: px2dp(50),
    fontWeight: 'bold',
    color: Colors.text6,
    textAlign: 'center',
  },
  quantities: {
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: px2dp(24),
    paddingVertical: px2dp(24),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  quantity: { flex: 1, alignItems: 'center' },
  value: { fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  slash: { fontSize: px2dp(36), color: Colors.text2 },
  customer: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', gap: px2dp(8) },
  name: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5, textAlign: 'right' },
  unsupportedText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
});
