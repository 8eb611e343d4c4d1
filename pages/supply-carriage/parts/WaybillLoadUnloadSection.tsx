/*
 * Lists the stops of a waybill in the order of `detail.roads` and puts the loading days below
 * them. `WaybillLine` draws each stop and the link to the next one, and receives `Point` to render
 * the stop's address and time. Missing roads give an empty list, so just the dates remain.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { FreightAddress } from '@/business/freight';
import { formatDistanceToNext } from '@/business/waybill';
import type { WaybillDetails } from '@/business/waybill/waybillDetails';
import { bizComponents, LabelRows, SectionCard, Text } from '@/common';

const formatDay = (time?: string) => (time ? dayjs(time).format('YYYY/MM/DD') : '');

/**
 * The alias is the heading if there is one, with the full address below it when address details
 * exist. Without an alias, the full address itself is the heading. Type 1 is a loading stop; other
 * types are labelled as unloading.
 */
function Point({ type, addressAlias, addressDetails = '', ...point }: FreightAddress) {
  // `join` treats undefined parts as empty text, so a missing district leaves no gap or word
  // behind.
  const fullAddress = [point.province, point.city, point.district, addressDetails].join('');
  return (
    <View>
      <Text numberOfLines={2} style={styles.name}>
        {addressAlias || fullAddress}
      </Text>
      {addressAlias && addressDetails ? <Text style={styles.note}>{fullAddress}</Text> : null}
      {point.loadingStartTime ? (
        <Text style={styles.note}>
          {`${type === 1 ? '装' : '卸'}货时间:${point.loadingStartTime} - ${point.loadingEndTime ?? ''}`}
        </Text>
      ) : null}
    </View>
  );
}

/** The route of a waybill, and its loading days. */
export function WaybillLoadUnloadSection({ detail, title }: { detail: WaybillDetails; title: string }) {
  const points = detail.roads ?? [];
  // Missing days are removed before joining, so no stray dash appears: two days give
  // `2026/03/01-2026/03/03`, and a single known day gives `2026/03/01`.
  const days = [detail.loadingBeginTime, detail.loadingEndTime].map(formatDay).filter(Boolean);
  return (
    <SectionCard title={title}>
      {points.map((point, index) => (
        <bizComponents.WaybillLine
          key={point.id ?? index}
          type={point.type}
          sources={point}
          lineHeight={150}
          lineIsShow={index < points.length - 1}
          lineText={formatDistanceToNext(points, index)}
          renderInfoItem={Point}
        />
      ))}
      <View style={styles.dates}>
        <LabelRows rows={[['装货日期', days.join('-')]]} />
      </View>
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  name: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  note: { marginTop: px2dp(4), fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text3 },
  dates: {
    marginTop: px2dp(20),
    paddingTop: px2dp(8),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
});
