/*
 * Draws one contract as a card: a header with creator and state tag, a body with places, progress
 * and goods, and a row of buttons. Tapping the body or the 详情 button opens the same detail page.
 * Editing and uploading a price letter navigate from here with the whole contract, while ending
 * the contract is left to the parent through `onEndContract`. The contract state decides the tag,
 * the bar color and whether ending is offered.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import type { TransportContract } from '@/business/contracts/apiTypes';
import { QVTag, Text, Touchable, useUnitLabelGetter } from '@/common';

import { formatPlace, formatTotalQuantity, isEmptyOrZero } from '../contract';

import { ContractCardButtons } from './ContractCardButtons';
import { ContractProgressBar } from './ContractProgressBar';

/**
 * `id` and `contractNo` are required on top of the shared type, because the detail page is opened
 * with both and the edit page with the number.
 */
type TransportContractItemProps = {
  contract: TransportContract & { id: string; contractNo: string };
  onEndContract: () => unknown;
};

/**
 * The dot tells the two ends of the route apart: `success4` for the start and `danger4` for the
 * destination. `children` must be a plain string, cut to one line.
 */
const Place = ({ color, children }: { color: string; children: string }) => (
  <View style={styles.row}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text numberOfLines={1} style={styles.place}>
      {children}
    </Text>
  </View>
);

/** A contract in the list, with buttons for the salesman. */
export function TransportContractItem({ contract, onEndContract }: TransportContractItemProps) {
  const getUnitLabel = useUnitLabelGetter();
  // `completePercent` is a text that serves twice: as the label and as the height of the bar,
  // which parses it. The label gives way to `--` when `weightTotal` is empty or zero, since a
  // share of no total means nothing.
  const { id, contractNo, contractState, completePercent } = contract;
  // State 1 is in progress and state 2 is completed. Any other state shows no tag and, like state
  // 2, gets the `success4` bar and no 终止合同 button.
  const isInProgress = contractState === 1;
  // Shared by the body and the 详情 button, so both open the page with the same parameters.
  const openDetail = () => goTo('ContractDetailAndWaybill', { contractNo, contractId: id, cur: 0 });

  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Text numberOfLines={1} style={styles.creationInfo}>
          {`${contract.createUserName ?? ''}  创建时间：${contract.createTime ?? ''}`}
        </Text>
        {isInProgress ? <QVTag name="进行中" type="blue" /> : null}
        {contractState === 2 ? <QVTag name="已完成" type="success" /> : null}
      </View>
      <Touchable accessibilityLabel={contract.contractName} onPress={openDetail}>
        <View style={styles.row}>
          <View style={styles.details}>
            <Text style={styles.title}>{contract.contractName}</Text>
            <Text style={styles.secondaryText}>{contract.custName}</Text>
            <Place color={Colors.success4}>{formatPlace(contract, 'From')}</Place>
            <Place color={Colors.danger4}>{formatPlace(contract, 'To')}</Place>
          </View>
          <View style={styles.progress}>
            <View style={styles.percent}>
              <Text style={styles.percentText}>{isEmptyOrZero(contract.weightTotal) ? '--' : completePercent}</Text>
              <Text style={styles.secondaryText}>进度</Text>
            </View>
            <ContractProgressBar percent={completePercent} color={isInProgress ? Colors.primary4 : Colors.success4} />
          </View>
        </View>
        <View style={styles.goods}>
          <Text numberOfLines={1} style={[styles.text, styles.fill]}>{`货物：${contract.goodsName ?? ''}`}</Text>
          <Text style={styles.text}>{`总货量：${formatTotalQuantity(contract, getUnitLabel)}`}</Text>
        </View>
      </Touchable>
      <ContractCardButtons
        buttons={[
          isInProgress && { text: '终止合同', onClick: onEndContract, isDanger: true },
          { text: '编辑', onClick: () => goTo('AddOrEditContract', { detail: contract, type: 'edit', contractNo }) },
          { text: '上传调价函', onClick: () => goTo('ContractPriceUpload', { detail: contract }) },
          { text: '详情', onClick: openDetail },
        ]}
      />
    </View>
  );
}

/**
 * Must stand before `styles`, which spreads it as the module loads.
 */
const smallText = { fontSize: px2dp(26), lineHeight: px2dp(36) };
const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(24) },
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12), marginBottom: px2dp(16) },
  creationInfo: { flex: 1, fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  row: { flexDirection: 'row', alignItems: 'center' },
  details: { flex: 1, gap: px2dp(8) },
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  secondaryText: { ...smallText, color: Colors.text3 },
  dot: { width: px2dp(14), height: px2dp(14), marginRight: px2dp(14), borderRadius: px2dp(7) },
  place: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: px2dp(14), marginLeft: px2dp(20) },
  percent: { minWidth: px2dp(72), alignItems: 'center' },
  percentText: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  goods: {
    flexDirection: 'row',
    gap: px2dp(16),
    marginTop: px2dp(20),
    paddingHorizontal: px2dp(20),
    paddingVertical: px2dp(14),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  fill: { flex: 1 },
  text: { ...smallText, color: Colors.text4 },
});
