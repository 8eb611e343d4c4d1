/*
 * Summarises an exception as a tappable row and passes its id to the detail page. The record's own
 * auditStatus picks the colours, while the tab passed in as type picks the wording of the pill.
 * Whether the report has a comparison decides both if the comparison block appears and which kind
 * of place is named underneath it.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { ExceptionReport } from '@/business/waybill/apiTypes';
import { QVTag, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { ExceptionCompareBlock } from './ExceptionCompareBlock';
import { comparisonOf } from './exceptions';

type ExceptionReportItemProps = {
  /** The tab that shows the exception: 1 = unhandled, 2 = handled. */
  type: number;
  /**
   * The record as the list returned it. Its optional fields are given fallbacks below, so a sparse
   * record still produces a complete row.
   */
  detail: ExceptionReport;
};

/**
 * Compared with carTypes.code to choose the plate. Code 2 shows trailerNo; another code, or a
 * record without carTypes, shows carNo.
 */
const trailerTypeCode = 2;

/** An exception in the list. A tap opens its details. */
export function ExceptionReportItem({ type, detail }: ExceptionReportItemProps) {
  const { id = '', carNo, trailerNo, carTypes, abnormalType, auditStatus, createTime } = detail;
  // Read from the record and not from the tab. It switches the tag, the pill background, the pill
  // text and the arrow together, so that the light text and arrow always sit on the filled pill.
  const isPending = auditStatus === 1;
  // Uses the same test as ExceptionCompareBlock, so a row with the block names the route and a row
  // without it names the location. A report with no comparison and no addressDetails reads 发生地点：-.
  const placeText = comparisonOf(detail)
    ? `所属路线：${detail.roadName || '-'}`
    : `发生地点：${detail.addressDetails || '-'}`;
  return (
    <Touchable accessibilityRole="button" onPress={() => goTo('ToDoCenterProblemDetail', { id })} style={styles.card}>
      <View style={styles.header}>
        <Text style={styles.plate}>{carTypes?.code === trailerTypeCode ? trailerNo : carNo}</Text>
        <QVTag name={abnormalType} type={isPending ? 'denger' : 'default'} />
        <View style={[styles.pill, isPending && styles.pendingPill]}>
          <Text style={[styles.pillText, isPending && styles.pendingText]}>{type === 1 ? '异常处理' : '查看详情'}</Text>
          <Picture name="iconRightGray" size={px2dp(24)} color={isPending ? Colors.text1 : Colors.primary4} />
        </View>
      </View>
      <ExceptionCompareBlock report={detail} style={styles.block} />
      <Text style={styles.line}>{placeText}</Text>
      <Text style={styles.line}>{`发生时间：${createTime || '-'}`}</Text>
    </Touchable>
  );
}

/**
 * The automatic left margin of the pill takes up the free width of the header, which pushes the
 * pill to the right edge while the plate and the tag stay on the left.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: px2dp(24),
    marginHorizontal: px2dp(24),
    padding: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: px2dp(12) },
  plate: { marginRight: px2dp(16), fontSize: px2dp(34), fontWeight: 'bold', color: Colors.text6 },
  pill: {
    height: px2dp(52),
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 'auto',
    paddingLeft: px2dp(20),
    paddingRight: px2dp(12),
    borderRadius: px2dp(26),
    backgroundColor: Colors.fill1,
  },
  pendingPill: { backgroundColor: Colors.primary4 },
  pillText: { fontSize: px2dp(26), color: Colors.primary4 },
  pendingText: { color: Colors.text1 },
  block: { marginBottom: px2dp(12) },
  line: { marginTop: px2dp(8), fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
});
