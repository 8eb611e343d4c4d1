/*
 * Draws one waybill as a card that opens the order's details when tapped. The card turns the
 * waybill's status into a name and a colour, and leaves the wording of time, weight and price to
 * the formatters in `../waybills`. Two small helpers draw the parts that occur twice, the
 * addresses and the labels with icons.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { bizComponents, DashLine, Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { type CarOwnerWaybill, formatLoadingTime, formatPricePerUnit, formatWeight } from '../waybills';

/**
 * Keyed by `transportStatus`. The type includes `undefined` so that callers must handle a status
 * without an entry.
 */
const states: Record<number, { name: string; color: string } | undefined> = {
  1: { name: '未完成', color: '#EB2F2F' },
  2: { name: '已完成', color: '#999896' },
};

const AddressRow = ({ icon, address }: { icon: PictureName; address?: string }) => (
  <View style={styles.row}>
    <Picture name={icon} size={px2dp(36)} />
    <Text numberOfLines={1} style={styles.address}>
      {address}
    </Text>
  </View>
);
/**
 * With `canShrink`, a long text is cut off instead of pushing its neighbour out. Both the box and
 * the text need the style, because React Native does not shrink items by default. The card sets it
 * for the driver's name, so the plate number keeps its width.
 */
const IconLabel = ({ icon, text, canShrink }: { icon: PictureName; text?: string; canShrink?: boolean }) => (
  <View style={[styles.label, canShrink && styles.shrinking]}>
    <Picture name={icon} size={px2dp(28)} />
    <Text numberOfLines={1} style={[styles.labelText, canShrink && styles.shrinking]}>
      {text}
    </Text>
  </View>
);

/** Shows a waybill in the vehicle owner's list. */
export function CarOwnerWaybillCard({ waybill, unit }: { waybill: CarOwnerWaybill; unit: string }) {
  const { transportNo, goodsName, packageName, weight } = waybill;
  // `Number` also accepts a status sent as text, such as "2". A missing status becomes NaN, which
  // has no entry, so the header then shows only the time.
  const state = states[Number(waybill.transportStatus)];
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => goTo('CarOrderDetail', { businessNo: transportNo, plat: 2 })}
      style={styles.card}
    >
      <View style={styles.header}>
        <Text style={styles.time}>{formatLoadingTime(waybill)}</Text>
        {state ? (
          <>
            <Text style={[styles.state, { color: state.color }]}>{state.name}</Text>
            <Picture name="iconRightGray" color={state.color} size={px2dp(24)} />
          </>
        ) : null}
      </View>
      <DashLine />
      <AddressRow icon="iconZhuang" address={waybill.startAddress} />
      <bizComponents.TypeAssemble
        lineData={[goodsName, packageName, formatWeight(weight, unit)]}
        boxStyle={styles.goods}
      />
      <AddressRow icon="iconXie" address={waybill.endAddress} />
      <View style={styles.row}>
        <IconLabel icon="personIcon" text={waybill.driverName} canShrink />
        <IconLabel icon="iconTruckSmallGray" text={waybill.carNo} />
      </View>
      <DashLine />
      <Text style={styles.price}>{`¥ ${formatPricePerUnit(waybill.amountPer, unit)}`}</Text>
    </Touchable>
  );
}

/**
 * `goods` is indented by 48, the icon's 36 plus the row's gap of 12, to line up with the
 * addresses. The card has no bottom margin, so cards in a list are 24 apart and not 48.
 */
const styles = StyleSheet.create({
  card: {
    gap: px2dp(18),
    margin: px2dp(24),
    marginBottom: 0,
    padding: px2dp(24),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(4) },
  time: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
  state: { fontSize: px2dp(28), lineHeight: px2dp(40) },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  address: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  goods: { marginLeft: px2dp(48), fontSize: px2dp(26), lineHeight: px2dp(38) },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(16),
    paddingVertical: px2dp(6),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  labelText: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text4 },
  shrinking: { flexShrink: 1 },
  price: {
    fontSize: px2dp(30),
    lineHeight: px2dp(42),
    fontWeight: '600',
    color: Colors.danger4,
    textAlign: 'right',
  },
});
