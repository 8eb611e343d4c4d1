/*
 * Shows a refund as labelled rows in a sheet, with '-' for missing values.
 */
import { StyleSheet } from 'react-native';

import { px2dp } from '@/app/theme';
import { LabelRows, QVFilter } from '@/common';

import type { RefundDetail } from '../apiTypes';

/**
 * The rows appear in this order, and `keyof` ties the fields to the refund type.
 */
const rows: [label: string, field: keyof RefundDetail][] = [
  ['支付金额(元）', 'deposit'],
  ['退款金额(元）', 'refundAmount'],
  ['退款申请时间', 'createTime'],
  ['退款完成时间', 'finalSuccessTime'],
  ['交易单号', 'businessOrderNo'],
  ['微信业务单号', 'channelOrderNo'],
  ['微信流水号', 'channelTransactionNo'],
];

/** The details of a deposit that was refunded to a driver. */
export const DepositRefundDetail = ({
  refundDetail,
  changeVisible,
}: {
  refundDetail: RefundDetail;
  /**
   * The sheet is `visible` for as long as it is rendered, so the parent closes it by no longer
   * rendering it.
   */
  changeVisible: () => unknown;
}) => (
  <QVFilter visible title="退款详情" isBtn={false} changeVisible={changeVisible} contentStyle={styles.rows}>
    {/* An amount of 0 also counts as missing. */}
    <LabelRows rows={rows.map(([label, field]) => [label, refundDetail[field] || '-'])} />
  </QVFilter>
);

const styles = StyleSheet.create({ rows: { paddingHorizontal: px2dp(32), paddingTop: px2dp(16) } });
