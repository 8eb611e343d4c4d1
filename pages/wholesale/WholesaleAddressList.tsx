/*
 * Shows the company's delivery addresses with a search field, either for upkeep or for choosing
 * one. When another page opens it with `routeFrom`, tapping a row sends the address back and
 * closes the list; otherwise the rows do not react and just their edit button works. Adding and
 * editing happen on a separate page, whose change event makes this list load again.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goBack, goTo, type ScreenProps, sendDeviceEvent, useDeviceEvent } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { BottomSubmitBar, type ListHandle, QVHeader, QVTag, Text, Touchable } from '@/common';
import { iconAssets, Picture } from '@/images';

import { customAddressOf, type WholesaleAddress } from './addresses';
import { FilteredList } from './parts/FilteredList';

/**
 * Whether `onSelect` is present also tells the row if it can be tapped.
 */
type AddressRowProps = { address: WholesaleAddress; onSelect?: () => unknown };

/**
 * The edit button lies beside the selectable area, not inside it, so tapping it does not select
 * the address. Missing region parts vanish in the join: a province and a district without a city
 * simply stand next to each other. The space after them separates the text from the default tag.
 */
const AddressRow = ({ address, onSelect }: AddressRowProps) => (
  <View style={styles.row}>
    <Touchable accessibilityRole={onSelect && 'button'} disabled={!onSelect} onPress={onSelect} style={styles.place}>
      <View style={styles.regionRow}>
        <Text style={styles.region}>{`${[address.province, address.city, address.district].join('')} `}</Text>
        {address.isDefault?.code === 1 ? <QVTag name="默认" type="blue" size="mini" /> : null}
      </View>
      <Text style={styles.street}>{address.address}</Text>
      {customAddressOf(address) ? <Text style={styles.street}>{customAddressOf(address)}</Text> : null}
    </Touchable>
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="编辑地址"
      hitSlop={12}
      onPress={() => goTo('WholesaleAddresAddEdit', { type: 'edit', item: address })}
    >
      <Picture name="iconBaseEdit" />
    </Touchable>
  </View>
);

/** Lists the company's delivery addresses. With `routeFrom`, a tap selects an address for that page. */
export function WholesaleAddressList({ route }: ScreenProps<'WholesaleAddressList'>) {
  const { title = '常用地址', routeFrom } = route.params;
  const listRef = useRef<ListHandle>(null);
  // The event's payload is ignored and the list starts over, so an added, edited or deleted
  // address is handled the same way. The ref is null until the list is mounted, hence the optional
  // call.
  useDeviceEvent('refrashWhoAddressList', () => listRef.current?._init());

  // `routeFrom` travels with the address so that a listener can tell which page the choice is
  // meant for. The event is sent before the page closes.
  function select(info: WholesaleAddress) {
    sendDeviceEvent('getWholesaleAddress', { info, routeFrom });
    goBack();
  }
  return (
    <View style={styles.page}>
      <QVHeader title={title} />
      <FilteredList
        ref={listRef}
        placeholder="请输入地址查询"
        {...lists.wholesale.pageCustomerAddress}
        toRequestFields={(address) => ({ address })}
        emptyImg="empty10"
        renderRow={(address) => (
          <AddressRow address={address} onSelect={routeFrom ? () => select(address) : undefined} />
        )}
      />
      <BottomSubmitBar
        title="新增地址"
        icon={iconAssets.iconAddCircleWhite}
        onSubmit={() => goTo('WholesaleAddresAddEdit', { type: 'add' })}
      />
    </View>
  );
}

/**
 * `place` takes the free width and keeps the edit button at the right edge. `region` may shrink,
 * so a long name wraps and leaves room for the default tag.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  row: { ...listCard, flexDirection: 'row', alignItems: 'center', gap: px2dp(24), padding: px2dp(24) },
  place: { flex: 1, gap: px2dp(8) },
  regionRow: { flexDirection: 'row', alignItems: 'center' },
  region: { flexShrink: 1, fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  street: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
});
