/*
 * Shows where a waybill stands: a state badge in the corner, the deadlines, the stops in order and
 * a few closing rows. Texts are derived from the details on each render, and the card holds no
 * state. Each entry of `roads` goes through `WaybillLine`, which gets the text for the distance to
 * the next stop and calls back to render the place as a `Stop`. A stop with a contact person also
 * offers a call button.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type FreightAddress, regionOf } from '@/business/freight';
import { formatDistanceToNext, isShortHaulWaybill, waybillStates, waybillTypeCodes } from '@/business/waybill';
import { _, bizComponents, LabelRows, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { WaybillDetail } from '../apiTypes';

import { Card } from './Card';

/**
 * Used for states without an entry in `waybillStates`: the badge keeps its gradient but has no
 * text.
 */
const unknownState = { name: '', colors: ['#39BEA4', '#71E3A6'] } as const;

function StateBadge({ state = -1 }: { state?: number }) {
  const { name, colors } = waybillStates[state] ?? unknownState;
  return (
    <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.badge}>
      <Text style={styles.badgeText}>{name}</Text>
    </LinearGradient>
  );
}

/**
 * The call button depends on the contact's name, not the number, so a missing number is caught
 * here with a notice.
 */
const callContact = (mobile?: string) => (mobile ? _.callPhone(mobile) : tip('联系电话无效'));

/**
 * Only loading places, with `type` 1, show a time, and only if the start is known. A missing end
 * leaves the part after the dash empty. A number without a contact name gives no call button.
 */
function Stop({ stop }: { stop: FreightAddress }) {
  const { type, addressAlias, addressDetails, linkMan, linkMobile, loadingStartTime, loadingEndTime } = stop;
  return (
    <View style={styles.stop}>
      <View style={styles.place}>
        <Text numberOfLines={2} style={styles.alias}>
          {addressAlias || '无详细地址'}
        </Text>
        <Text numberOfLines={2} style={styles.text}>
          {regionOf(stop) + (addressDetails ?? '')}
        </Text>
        {linkMan ? <Text style={styles.text}>{`联系人：${linkMan}`}</Text> : null}
        {type === 1 && loadingStartTime ? (
          <Text style={styles.text}>{`装货时间：${loadingStartTime} - ${loadingEndTime ?? ''}`}</Text>
        ) : null}
      </View>
      {linkMan ? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={`致电${linkMan}`}
          hitSlop={8}
          onPress={() => callContact(linkMobile)}
          style={styles.callButton}
        >
          <Picture name="iconCallBlue" size={px2dp(36)} />
        </Touchable>
      ) : null}
    </View>
  );
}

/** Returns the deadlines for loading and delivery. Only ordinary waybills show them. */
function formatDeadlines({ waybillType, loadingBeginTime, limitDeliveryTime }: WaybillDetail) {
  // The empty string makes the card leave out the deadline line altogether, as it does when
  // neither time is set.
  if (waybillType !== waybillTypeCodes.ordinary) return '';
  const loadingDeadlineText = loadingBeginTime ? `${loadingBeginTime}前装货  ` : '';
  return loadingDeadlineText + (limitDeliveryTime ? `-${limitDeliveryTime}前送达` : '');
}

/**
 * Keeps the first ten characters, which is the date part of a time written as YYYY-MM-DD HH:mm. A
 * missing time gives an empty string.
 */
const dateOf = (time?: string | null) => time?.slice(0, 10) ?? '';

/** The state of a waybill, its places with the distances between them, the loading dates and the goods. */
export function WaybillStateCard({ title, details }: { title: string; details: WaybillDetail }) {
  const { loadingBeginTime, loadingEndTime, goodsName, packageName, remark } = details;
  // Waybills without `roads` get an empty list, so the card still renders, just without stops.
  const stops = details.roads ?? [];
  const deadlineText = formatDeadlines(details);
  // The start decides whether there is a period: without it, the end is ignored. With only a
  // start, the filter removes the missing end, so a single date appears without "至".
  const loadingPeriod = loadingBeginTime
    ? [loadingBeginTime, loadingEndTime].filter(Boolean).map(dateOf).join(' 至 ')
    : '';
  // The connecting line is hidden at the last stop: of three stops, those with index 0 and 1 have
  // one. Any stop type other than 1 is passed on as 2. The index serves as key only where a stop
  // has no id.
  return (
    <Card title={title} right={<StateBadge state={details.statusNew} />}>
      {deadlineText ? <Text style={styles.deadline}>{deadlineText}</Text> : null}
      {stops.map((stop, index) => (
        <bizComponents.WaybillLine
          key={stop.id || index}
          type={stop.type === 1 ? 1 : 2}
          lineIsShow={index < stops.length - 1}
          lineHeight={150}
          lineText={formatDistanceToNext(stops, index)}
          sources={stop}
          renderInfoItem={(place) => <Stop stop={place} />}
        />
      ))}
      <LabelRows
        placeholder="--"
        style={styles.rows}
        rows={[
          ['装货日期：', loadingPeriod],
          !isShortHaulWaybill(details) && ['货物：', `${goodsName ?? ''} | ${packageName ?? ''}`],
          ['备注：', remark],
        ]}
      />
    </Card>
  );
}

/**
 * `place` takes the width that the call button leaves, so long addresses wrap instead of pushing
 * the button out. The badge is positioned absolutely and takes no space from the title.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    right: px2dp(-28),
    minWidth: px2dp(140),
    height: px2dp(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: px2dp(16),
  },
  badgeText: { fontSize: px2dp(26), fontWeight: 'bold', color: Colors.text1 },
  deadline: { marginBottom: px2dp(20), fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.warning5 },
  stop: { flexDirection: 'row', alignItems: 'flex-start', paddingBottom: px2dp(12) },
  place: { flex: 1, gap: px2dp(4) },
  alias: { fontSize: px2dp(30), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  callButton: {
    width: px2dp(64),
    height: px2dp(64),
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: px2dp(16),
    borderRadius: px2dp(32),
    backgroundColor: Colors.primary1,
  },
  rows: { marginTop: px2dp(12), borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.border1 },
});
