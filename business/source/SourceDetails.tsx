/*
 * Lays out a source as a summary, its loading and unloading places, the goods and the carrier
 * requirements. Raw fields are first turned into label rows, and `omitEmptyRows` then drops the
 * ones without content, so a missing field needs no check in the markup. The address section
 * combines each place with hours and geofence settings that may belong to the source as a whole.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { codeOf } from '@/app/utils';
import { type LabelRow, LabelRows, Text, useToday } from '@/common';
import { Picture } from '@/images';

import { SectionTitle } from './SectionTitle';
import {
  formatQuantity,
  formatShortLoadingDeadline,
  formatVehicleRequirements,
  isCargoLoadingPlace,
  remainingVehicleCountOf,
  type SourcePlace,
  type SourceRecord,
  sourceStamps,
  sourceTypeLabelOf,
  stateNameOf,
} from './source';
import { SourceAddressLine } from './SourceAddressLine';
import { SourcePrice } from './SourcePrice';

/**
 * `join` turns missing parts into empty text, so a place without a district still gives province
 * and city.
 */
const regionOf = ({ province, city, district }: SourcePlace) => [province, city, district].join('');
/**
 * Missing or empty hours are dropped before joining: "08:00" and "18:00" give "08:00 - 18:00", and
 * "08:00" alone gives no dash. Without any hours the result is an empty string, which makes
 * `formatHours` try its fallback.
 */
const joinHours = (...hours: (string | undefined)[]) => hours.filter(Boolean).join(' - ');
/** For drivers, the platform sends the loading hours with the source, not with its places. */
const formatHours = (place: SourcePlace, { loadTime, unLoadTime }: SourceRecord) =>
  joinHours(place.loadingStartTime, place.loadingEndTime) ||
  (isCargoLoadingPlace(place) ? joinHours(loadTime, unLoadTime) : '');
/**
 * Keeps the first ten characters, which is the date part of a "YYYY-MM-DD HH:mm:ss" text.
 */
const dateOf = (time?: string) => time?.slice(0, 10);

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <SectionTitle title={title} />
    <View style={styles.content}>{children}</View>
  </View>
);

/** Leaves out rows without a value, because drivers get fewer fields than companies. */
const omitEmptyRows = (rows: readonly LabelRow[]) => rows.filter(([, value, emptyText]) => value || emptyText);

/** Everything that a carrier wants to know about a source before signing up for it. */
export function SourceDetails({ source }: { source: SourceRecord }) {
  useToday();
  const places = source.orderSourceAddressRespons ?? [];
  const status = codeOf(source.status);
  // A missing status is looked up as -1, because `undefined` cannot be an index. If there is no
  // entry, no stamp is drawn.
  const stamp = sourceStamps[status ?? -1];
  // With only one of the two dates, that date appears without "至". With neither, the text is empty
  // and its row disappears.
  const dateRange = [dateOf(source.orderStartTime), dateOf(source.orderEndTime)].filter(Boolean).join(' 至 ');
  // Status 4 shows the short loading deadline in the success colour. Any other status shows its
  // state name in grey.
  const isInProgress = status === 4;
  // When true, the weighing and receipt rows get the value `false`, which `omitEmptyRows` removes.
  const isByRoadAndRail = source.sourceType === 2;
  // A row is a label, a value and an optional text for an empty value. None of these rows has the
  // third part, so each one vanishes when its value is empty.
  const goodsRows: LabelRow[] = [
    ['货源类型', sourceTypeLabelOf(source)],
    ['货物类型', source.goodsTypeName],
    ['包装方式', source.packagingTypeName],
    ['货物数量', formatQuantity(source.weight, source.weightUnit?.name)],
    ['装卸方式', source.loadType],
    ['装货日期', dateRange],
  ];
  // Only the vehicle row has a text for an empty value, so it stays and reads "不限". A `carQuota`
  // of 12 gives "12车", while 0 or a missing quota hides that row.
  const requirementRows: LabelRow[] = [
    ['车长车型', formatVehicleRequirements(source), '不限'],
    ['总需车辆数', source.carQuota && `${source.carQuota}车`],
    ['是否含税', source.isTax?.name],
    // Publishers of road-and-rail sources are not asked for the next two details.
    ['装卸货重量', !isByRoadAndRail && source.isWeighing?.name],
    ['回单', !isByRoadAndRail && source.needReceipt?.name],
    ['服务费支付方', source.servicefeePayer?.name],
    ['备注', source.remark],
  ];
  // A remaining count of 0 is shown as 0 here, since `??` replaces only null and undefined. With
  // three places, the first two draw a line to the next one and the last does not. A place's title
  // falls back from alias to detailed address to region.
  return (
    <>
      <View style={styles.section}>
        <View style={styles.header}>
          <Text numberOfLines={1} style={styles.name}>
            {source.enterpriseName}
          </Text>
          <Text style={[styles.state, !isInProgress && styles.inactive]}>
            {isInProgress ? formatShortLoadingDeadline(source.orderEndTime) : stateNameOf(source)}
          </Text>
        </View>
        <View style={styles.price}>
          <SourcePrice source={source} />
          <Text style={styles.remaining}>
            {'剩余 '}
            <Text style={styles.count}>{remainingVehicleCountOf(source) ?? '--'}</Text>
            {' 车'}
          </Text>
        </View>
      </View>
      <Section title="装卸地址">
        <View style={styles.places}>
          {places.map((place, index) => (
            <SourceAddressLine
              key={index}
              index={index}
              type={isCargoLoadingPlace(place) ? '装' : '卸'}
              title={place.addressAlias || place.addressDetails || regionOf(place)}
              desc={regionOf(place) + (place.addressDetails ?? '')}
              subDesc={formatHours(place, source)}
              isShowLine={index < places.length - 1}
              isOpenElectronicFence={source.isOpenElectronicFence}
              electronicFenceRadius={source.electronicFenceRadius}
            />
          ))}
        </View>
        {stamp ? <Picture name={stamp} size={px2dp(144)} style={styles.stamp} /> : null}
      </Section>
      <Section title="货物信息">
        <LabelRows rows={omitEmptyRows(goodsRows)} />
      </Section>
      <Section title="承运要求">
        <LabelRows rows={omitEmptyRows(requirementRows)} />
      </Section>
    </>
  );
}

/**
 * The stamp is positioned against the content view of the address section, its direct parent, and
 * takes no space among the places.
 */
const styles = StyleSheet.create({
  section: { marginTop: px2dp(20), paddingHorizontal: px2dp(32), backgroundColor: Colors.fill1 },
  content: { paddingVertical: px2dp(16) },
  header: { flexDirection: 'row', alignItems: 'center', paddingTop: px2dp(28) },
  name: { flex: 1, fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  state: { marginLeft: px2dp(16), fontSize: px2dp(28), color: Colors.success4 },
  inactive: { color: Colors.text3 },
  price: { flexDirection: 'row', alignItems: 'center', paddingVertical: px2dp(24) },
  remaining: { marginLeft: px2dp(16), fontSize: px2dp(28), color: Colors.text3 },
  count: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  places: { paddingTop: px2dp(12) },
  stamp: { position: 'absolute', right: 0, bottom: px2dp(20) },
});
