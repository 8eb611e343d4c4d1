/*
 * Lists the reports that match a waybill's number and plate, and links to the other two exception
 * pages. A tap on a card passes on the id and the whole record, which the details page uses to
 * fill gaps in its own reply. The bottom button marks the form as opened from here, so that after
 * a successful report it goes back to this page instead of opening another.
 */
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import type { ExceptionReport } from '@/business/waybill/apiTypes';
import { BottomSubmitBar, QVListView, QVTag, Text, Touchable } from '@/common';

/**
 * The last line prefers the time of the exception and falls back to the creation time. Missing
 * parts are dropped before joining, so a report without an address shows the time alone.
 */
const RecordCard = ({ record }: { record: ExceptionReport }) => {
  const { id, abnormalType, abnormalTime, createTime, reason, addressDetails, auditStatus } = record;
  // Only status 2 counts as handled. Any other value, or none, is shown as '待处理'.
  const isHandled = auditStatus === 2;
  return (
    <Touchable onPress={() => goTo('DriverExceptionReportDetail', { id, item: record })} style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.type}>{abnormalType}</Text>
        <QVTag name={isHandled ? '已处理' : '待处理'} type={isHandled ? 'success' : 'orange'} size="small" />
      </View>
      {reason ? (
        <Text numberOfLines={2} style={styles.reason}>
          {reason}
        </Text>
      ) : null}
      <Text style={styles.note}>{[abnormalTime || createTime, addressDetails].filter(Boolean).join('  ')}</Text>
    </Touchable>
  );
};

/** Lists the exceptions that a driver has reported for one waybill. */
export function DriverExceptionReportRecord({ route }: ScreenProps<'DriverExceptionReportRecord'>) {
  const { data: waybill } = route.params;
  return (
    <View style={styles.page}>
      <QVListView
        {...lists.supply.pageReport}
        params={{ carNo: waybill.carNo, transportNo: waybill.transportNo }}
        renderRow={(record) => <RecordCard record={record} />}
        emptyText="暂无上报记录"
        emptyImg="empty03"
      />
      <BottomSubmitBar
        title="上报异常"
        onSubmit={() => goTo('DriverExceptionReport', { data: waybill, isOpenedFromRecords: true })}
      />
    </View>
  );
}

/**
 * `listCard` is spread first, so the gap and padding given here win over values of the same name
 * in it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  card: { ...listCard, gap: px2dp(12), padding: px2dp(24) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  type: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  reason: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  note: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
});
