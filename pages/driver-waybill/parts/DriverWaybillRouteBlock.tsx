/*
 * Draws the route of a waybill as a line of places, with the waybill's state in the header.
 * `DriverWaybillRouteBlock` goes through `roads` in the given order and asks
 * `formatDistanceToNext` for the text between one place and the next. `AddressInfo` fills in each
 * place and lets the driver call its contact. No state is kept, so everything follows from
 * `details`.
 */
import dayjs from 'dayjs';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { codeOf } from '@/app/utils';
import type { FreightAddress } from '@/business/freight';
import { formatDistanceToNext, waybillStates } from '@/business/waybill';
import type { WaybillDetails } from '@/business/waybill/waybillDetails';
import { _, bizComponents, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { Block } from './Block';

const { WaybillLine } = bizComponents;

/**
 * The check is needed because `dayjs(undefined)` is the current time, which would show today as
 * the loading day. The third of May becomes "05/03".
 */
const formatDay = (time?: string | null) => (time ? dayjs(time).format('MM/DD') : '');

/**
 * The loading days come from the waybill, but the hours come from the place, and both are shown
 * only for a place of type 1 with a start time. The phone button depends on the contact's name
 * alone. If the number is missing, pressing it shows a message instead of calling.
 */
function AddressInfo({ point, details }: { point: FreightAddress; details: WaybillDetails }) {
  const { province, city, district, addressDetails, linkMan, linkMobile } = point;
  // Empty days are removed before joining, so two days give "05/03-05/05" and a single one gives
  // "05/03" without a stray hyphen.
  const days = [details.loadingBeginTime, details.loadingEndTime].map(formatDay).filter(Boolean);
  return (
    <View style={styles.point}>
      <View style={styles.texts}>
        {point.addressAlias ? (
          <Text numberOfLines={2} style={styles.name}>
            {point.addressAlias}
          </Text>
        ) : null}
        <Text numberOfLines={2} style={styles.address}>
          {[province, city, district, addressDetails].join('')}
        </Text>
        {linkMan ? <Text style={styles.note}>{`联系人：${linkMan}`}</Text> : null}
        {point.type === 1 && point.loadingStartTime ? (
          <>
            {days.length ? <Text style={styles.note}>{`装货日期：${days.join('-')}`}</Text> : null}
            <Text style={styles.note}>{`装货时间：${point.loadingStartTime} - ${point.loadingEndTime ?? ''}`}</Text>
          </>
        ) : null}
      </View>
      {linkMan ? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="打电话"
          hitSlop={8}
          onPress={() => (linkMobile ? _.callPhone(linkMobile) : tip('联系电话无效'))}
        >
          <Picture name="iconCirclePhoneGray" size={px2dp(64)} />
        </Touchable>
      ) : null}
    </View>
  );
}

type DriverWaybillRouteBlockProps = { title: string; details: WaybillDetails };

/** Shows where a waybill's cargo is loaded and unloaded, whom to call there, and the distances between these places. */
export function DriverWaybillRouteBlock({ title, details }: DriverWaybillRouteBlockProps) {
  const { roads } = details;
  // A waybill without `roads` still gets its title and state, with no places below.
  const points = roads ?? [];
  // If `waybillStates` has no entry for the code, the badge is left out. A missing status is
  // looked up as -1.
  const state = waybillStates[codeOf(details.status) ?? -1];
  // The connecting line is shown for each place except the last: with three places, those at index
  // 0 and 1 have one. The index serves as the key only for places without an id.
  return (
    <Block
      title={title}
      headerRight={
        state ? (
          <LinearGradient colors={['#39BEA4', '#71E3A6']} style={styles.state}>
            <Text style={styles.stateText}>{state.name}</Text>
          </LinearGradient>
        ) : null
      }
    >
      {points.map((point, index) => (
        <WaybillLine
          key={point.id ?? index}
          type={point.type}
          sources={point}
          lineHeight={150}
          lineIsShow={index < points.length - 1}
          lineText={formatDistanceToNext(points, index)}
          renderInfoItem={() => <AddressInfo point={point} details={details} />}
        />
      ))}
    </Block>
  );
}

/**
 * Shared by the address and the notes, which differ only in color.
 */
const smallTextStyle = { fontSize: px2dp(26), lineHeight: px2dp(38) };
const styles = StyleSheet.create({
  point: { flexDirection: 'row', gap: px2dp(16) },
  texts: { flex: 1 },
  name: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  address: { ...smallTextStyle, color: Colors.text5 },
  note: { ...smallTextStyle, color: Colors.text3 },
  state: { paddingHorizontal: px2dp(20), paddingVertical: px2dp(6), borderRadius: px2dp(20) },
  stateText: { fontSize: px2dp(24), color: Colors.text1 },
});
