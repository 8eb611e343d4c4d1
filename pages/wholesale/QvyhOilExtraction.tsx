/*
 * Lists orders with fuel left to collect and starts a pickup for one of them. It reads the same
 * paged source as the order records, lists.wholesale.pageSale, but sends a fixed state value
 * instead of a user's choice. The button on a card passes its order to the page that creates the
 * pickup.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, useDeviceEvent } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { Button, type ListHandle, QVHeader, Text, toDateTimeRange } from '@/common';
import { Picture } from '@/images';

import { FilteredList } from './parts/FilteredList';
import { type SaleOrder, sharedFilterSections } from './sales';

/**
 * State is left out on purpose of the choices here, since the request always carries
 * awaitingPickupStatesParam. The keys must match the names destructured in toRequestFields.
 */
const filterSections = {
  creationDates: sharedFilterSections.creationDates,
  brand: sharedFilterSections.brand,
} as const;
/** The states of paid orders with fuel that has not been picked up yet. */
const awaitingPickupStatesParam = '1,2';

/**
 * The card hands its own item back to onClick, so the caller gets the order without a lookup. The
 * unknown return type accepts handlers whatever they return. A canTakeCount of 0 is shown as 0;
 * only a missing one becomes '--'.
 */
type AwaitingPickupCardProps = { item: SaleOrder; onClick: (item: SaleOrder) => unknown };

/** An order with fuel that can still be picked up. */
const AwaitingPickupCard = ({ item, onClick }: AwaitingPickupCardProps) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <View style={styles.textColumn}>
        <View style={styles.heading}>
          <Picture name="iconShuiOrange" />
          <Text style={styles.oil}>{item.oilType?.name}</Text>
        </View>
        <Text style={styles.text}>{`品牌：${item.brandName ?? '--'}`}</Text>
        <Text style={styles.text}>{`提油油库：${item.depotName ?? '--'}`}</Text>
      </View>
      <View style={styles.remaining}>
        <Text style={styles.text}>可提油量</Text>
        <Text style={styles.text}>
          <Text style={styles.tons}>{item.canTakeCount ?? '--'}</Text>/吨
        </Text>
      </View>
    </View>
    <Button.Submit
      text="去提油"
      onClick={() => onClick(item)}
      boxStyle={styles.button}
      btnTextStyle={styles.buttonText}
    />
  </View>
);

/** Lists the orders whose fuel is still in the depots. */
export function QvyhOilExtraction() {
  // The ref is null until the list has mounted, hence the optional call in the event handler
  // below.
  const listRef = useRef<ListHandle>(null);
  // The order list and the inquiry list listen for this same event name, so a rename has to cover
  // all three pages and the sender.
  useDeviceEvent('refrashTaskTiyouList', () => listRef.current?._init());
  return (
    <View style={styles.page}>
      <QVHeader title="提油" />
      <FilteredList
        ref={listRef}
        placeholder="请输入油库名称查询"
        sections={filterSections}
        {...lists.wholesale.pageSale}
        toRequestFields={(name, { creationDates, brand }) => ({
          brandIds: brand ?? '',
          ...toDateTimeRange(creationDates),
          name,
          state: awaitingPickupStatesParam,
        })}
        renderRow={(order) => (
          <AwaitingPickupCard item={order} onClick={(item) => goTo('WholesaleAddTakeOil', { item })} />
        )}
      />
    </View>
  );
}

/**
 * In card, padding comes after the listCard spread so that it wins over a padding defined there.
 * The button's radius of 38 is half its height of 76, which rounds its ends completely.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  card: { ...listCard, padding: px2dp(24) },
  row: { flexDirection: 'row', gap: px2dp(16) },
  textColumn: { flex: 1, gap: px2dp(10) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  oil: { fontSize: px2dp(32), lineHeight: px2dp(46), fontWeight: 'bold', color: Colors.text6 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text4 },
  remaining: {
    minWidth: px2dp(170),
    alignItems: 'center',
    justifyContent: 'center',
    padding: px2dp(16),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  tons: { fontSize: px2dp(38), lineHeight: px2dp(52), fontWeight: 'bold', color: Colors.success4 },
  button: {
    width: '100%',
    height: px2dp(76),
    marginTop: px2dp(24),
    borderRadius: px2dp(38),
    backgroundColor: Colors.primary1,
  },
  buttonText: { fontSize: px2dp(30), color: Colors.primary4 },
});
