/*
 * Shows the receipts of a waybill without letting the user change them. `ReceiptsPage` loads the
 * data and hands its reply to a render function, which turns the entries of `tickAllResponses`
 * into cards, or shows an empty state if there are none. A card combines two sources, the record
 * of a place and the first report in its `details`, and falls back from one to the other field by
 * field.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import {
  isVideoItem,
  PlaceHeader,
  placeTypeOf,
  type ReceiptCardData,
  type ReceiptRecord,
  weightUnitNameOf,
} from '@/business/receipt';
import { type LabelRow, LabelRows, QVEmpty, Text, useUnits } from '@/common';

import { ReceiptsPage } from './parts/ReceiptsPage';
import { Thumbnails } from './parts/Thumbnails';

/** The page with the reports for all loading and unloading places of a waybill, and for its containers. */
export function CheckTheReceipt({ route }: ScreenProps<'CheckTheReceipt'>) {
  return (
    <ReceiptsPage title="查看回单" transportId={route.params.transportId}>
      {({ tickAllResponses: records = [] }) => (
        <ScrollView contentContainerStyle={styles.cards}>
          {records.length ? (
            records.map((record, index) => <PointCard key={index} record={record} />)
          ) : (
            <QVEmpty emptyImg="empty07" title="暂无回单信息" />
          )}
        </ScrollView>
      )}
    </ReceiptsPage>
  );
}

/** Pictures, container number and time can be in the record of the place or in its report. */
type PointRecord = ReceiptRecord & Pick<ReceiptCardData, 'fileUrl' | 'boxNo' | 'createTime'>;

/**
 * Only the first report is used. Without one, `card` is undefined, and the optional chaining below
 * leaves just the values of the record.
 */
function PointCard({ record }: { record: PointRecord }) {
  useUnits();
  const { hasContainer, needsContainerNumber } = placeTypeOf(record);
  const { type, addr, fileUrl, boxNo, weightUnit, createTime, details } = record;
  const [card] = details ?? [];
  const pictures = (card?.annexBusinessRelationList ?? [])
    .filter((item) => !isVideoItem(item))
    .map((item) => item.fileUrl);
  // The record's own picture wins over the report's, and further pictures follow. Dropping empty
  // entries first avoids stray commas: an empty `fileUrl`, a report picture "a" and the
  // attachments "b" and undefined give "a,b".
  const joinedVoucherIds = [fileUrl || card?.fileUrl, ...pictures].filter(Boolean).join();
  const unit = weightUnitNameOf(weightUnit) || (weightUnit ?? '');
  // A missing value, an empty string or the number 0 is passed on as it is, so it gets no unit.
  // With the unit "kg", 12.5 becomes "12.5 kg", and so does the string "0" become "0 kg".
  const toWeightRow = (label: string, value?: string | number | null): LabelRow => [label, value && `${value} ${unit}`];
  // The two sources have different priorities. The time comes from the report first, while
  // pictures and container number come from the record first. Places with a container show neither
  // time nor weights.
  return (
    <View style={styles.card}>
      <PlaceHeader type={type} address={addr} />
      <Text style={styles.title}>凭证</Text>
      <Thumbnails fileUrl={joinedVoucherIds} size={207} disabled />
      {hasContainer ? null : (
        <>
          <Text style={styles.title}>{type === 1 ? '提交装货报备时间' : '提交卸货报备时间'}</Text>
          <LabelRows rows={[['时间', card?.createTime ?? createTime]]} />
          <Text style={styles.title}>货物重量</Text>
          <LabelRows
            rows={[
              toWeightRow('毛重', card?.roughWeight),
              toWeightRow('皮重', card?.tarWeight),
              toWeightRow('净重', card?.netWeight),
            ]}
          />
        </>
      )}
      {needsContainerNumber ? <LabelRows rows={[['对应箱号', boxNo || card?.boxNo]]} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { flexGrow: 1, paddingBottom: px2dp(40) },
  card: {
    marginTop: px2dp(24),
    marginHorizontal: px2dp(24),
    paddingHorizontal: px2dp(28),
    paddingBottom: px2dp(20),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  title: {
    marginTop: px2dp(16),
    marginBottom: px2dp(12),
    fontSize: px2dp(28),
    fontWeight: 'bold',
    color: Colors.text6,
  },
});
