import dayjs from 'dayjs';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, useInterval } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { writeOffStates } from '@/business/oil/writeOffStates';
import { getLastScanTime } from '@/business/scanner/writeOffRefuel';
import { type ListHandle, QVListView, QVTag, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { WriteOffRecord } from './apiTypes';
import { type Field, FieldGrid } from './parts/FieldGrid';

const toRecordFields = ({ writeOffAmount, oilCount, gunNo, carNo, refundTime }: WriteOffRecord): Field[] => [
  ['加油金额', `￥${writeOffAmount ?? ''}`, 'amount'],
  ['加油升数', `${oilCount ?? ''}升`],
  ['加油枪号', `${gunNo ?? ''}号`],
  ['车牌号码', carNo ?? ''],
  ...(refundTime ? [['退款时间', dayjs(refundTime).format('YYYY.MM.DD HH:mm'), 'wide'] as const] : []),
];

function WriteOffRecordItem({ record, onClick }: { record: WriteOffRecord; onClick: () => unknown }) {
  const { writeOffTime, writeOffStatus } = record;
  const state = writeOffStates[writeOffStatus ?? 0];
  return (
    <Touchable accessibilityRole="button" onPress={onClick} style={styles.card}>
      <View style={styles.head}>
        <Picture name="iconTime" />
        <Text style={styles.time}>{writeOffTime && dayjs(writeOffTime).format('YYYY.MM.DD HH:mm:ss')}</Text>
        {state ? <QVTag name={state.text} type={state.tag} /> : null}
      </View>
      <FieldGrid fields={toRecordFields(record)} />
    </Touchable>
  );
}

/** Milliseconds that a driver usually needs after the scan to confirm or refuse the payment. */
const usualDecisionMs = 60_000;
/** Milliseconds that a driver may need after the scan if they can't respond at once. */
const maxDecisionMs = 600_000;
const isWithinLast = (maxAgeMs: number, time: number) => Math.abs(Date.now() - time) < maxAgeMs;

/** The fuel purchases that were written off, and their current state. */
export function OilPlatformWriteOffRecord() {
  const listRef = useRef<ListHandle<WriteOffRecord>>(null);
  /**
   * Returns the time at which the driver's pay code was scanned for a fuel purchase, or undefined if the driver has
   * already paid or is no longer expected to.
   */
  function getUnpaidScanTime({ writeOffStatus, writeOffTime }: WriteOffRecord) {
    const newestRecord = listRef.current?.state.dataSource[0];
    // `writeOffTime` comes from the platform, whose clock may differ from the phone's. So assume that the newest record
    // belongs to the last scan, and count back from there.
    const time = getLastScanTime() - dayjs(newestRecord?.writeOffTime).diff(writeOffTime);
    return !writeOffStatus && isWithinLast(maxDecisionMs, time) ? time : undefined;
  }
  // After a scan without a clear result, the station attendant waits on this page to see whether the driver pays.
  const reloadIfUnpaid = () => listRef.current?.state.dataSource.some(getUnpaidScanTime) && listRef.current._init();
  useInterval(() => isWithinLast(usualDecisionMs, getLastScanTime()) && reloadIfUnpaid(), 2500);
  useInterval(reloadIfUnpaid, 15_000);

  const openRecord = (record: WriteOffRecord) =>
    goTo('WriteOffDetails', {
      pumpOilNo: record.pumpOilNo,
      backRouteName: 'OilPlatformWriteOffRecord',
      scannedAt: getUnpaidScanTime(record),
    });
  return (
    <View style={styles.page}>
      <QVListView
        {...lists.energy.pageVerificationDetail}
        ref={listRef}
        keyProps="pumpOilNo"
        noMoreText="已经没有更多记录啦~"
        renderRow={(record) => <WriteOffRecordItem record={record} onClick={() => openRecord(record)} />}
        emptyText="暂无相关信息"
        emptyImg="empty04"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  card: {
    margin: px2dp(24),
    marginBottom: 0,
    padding: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8), marginBottom: px2dp(20) },
  time: { flex: 1, fontSize: px2dp(26), color: Colors.text4 },
});
