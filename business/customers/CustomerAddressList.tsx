import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import {
  BottomSubmitBar,
  LoadFailed,
  Loading,
  PictureMessage,
  SearchFilterBar,
  Text,
  Touchable,
  useServerData,
} from '@/common';
import { Picture } from '@/images';

import { regionOf } from '../freight/addresses';

import type { CustomerAddress } from './customer';

type CustomerAddressListProps = {
  ownerId?: string;
  /** 1 = loading, 2 = unloading. */
  type?: number;
  /** The customer's name, shown above the addresses. */
  custName?: string;
  /** The text and the button to show if the customer has no addresses. */
  emptyState?: { lines: string; button: { text: string; onClick: () => unknown } };
  /**
   * Whether to show the name that a place has on the map instead of its street. Places without such a name show the
   * street.
   */
  prefersAlias?: boolean;
  /** Called with the selected address. Its `name` contains the full address. */
  onSelect: (address: CustomerAddress & { name: string }) => unknown;
  /** Adds an address. If omitted, the button for adding one is hidden. */
  onAdd?: () => unknown;
};

/** Lets the user select one of a customer's stored addresses. */
export function CustomerAddressList({ ownerId, type, custName, onSelect, onAdd, ...props }: CustomerAddressListProps) {
  const [searchedName, setSearchedName] = useState('');
  const { data, loading, failed, failureReason, reload } = useServerData(api.salesman.getOwnerAddressByType, {
    ownerId,
    type,
    name: searchedName,
  });
  useDeviceEvent('refreshAddress', reload);
  useDeviceEvent('refrashAddressList', reload);
  const addresses = data?.map((address) => {
    const aliasOrStreet = (props.prefersAlias && address.addressAlias) || address.addressDetails;
    return { ...address, name: regionOf(address) + (aliasOrStreet ?? '') };
  });

  function renderEmpty() {
    if (loading) return <Loading />;
    if (failed) return <LoadFailed reason={failureReason} onRetry={reload} />;
    if (searchedName) return <Text style={styles.noResults}>未搜索到相关结果</Text>;
    const emptyState = props.emptyState ?? { lines: '当前客户未设置常用地址，请先添加地址' };
    return <PictureMessage picture="empty14" {...emptyState} style={styles.empty} />;
  }
  return (
    <View style={styles.panel}>
      <SearchFilterBar placeholder="输入地址名称" onChange={setSearchedName} />
      {custName === undefined ? null : (
        <View style={styles.customer}>
          <Picture name="iconPersonageBlack" size={px2dp(32)} />
          <Text style={styles.name}>{custName || '--'}</Text>
        </View>
      )}
      {searchedName && addresses?.length ? (
        <Text style={styles.count}>{`共搜索到${addresses.length}个结果`}</Text>
      ) : null}
      <FlatList
        data={addresses}
        keyExtractor={({ id, addressId = id }, index) => `${addressId} ${index}`}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <Touchable accessibilityRole="button" onPress={() => onSelect(item)} style={styles.row}>
            <Picture name="position" size={px2dp(32)} />
            <Text style={styles.address}>{item.name}</Text>
          </Touchable>
        )}
        ListEmptyComponent={renderEmpty()}
      />
      {onAdd ? <BottomSubmitBar title="添加地址" onSubmit={onAdd} /> : null}
    </View>
  );
}

const rowStyle = { flexDirection: 'row', alignItems: 'center', gap: px2dp(16), paddingHorizontal: px2dp(24) } as const;
const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: Colors.fill1 },
  customer: { ...rowStyle, height: px2dp(80), backgroundColor: Colors.fill4 },
  name: { flex: 1, fontSize: px2dp(28), fontWeight: 'bold', color: Colors.text6 },
  count: { paddingHorizontal: px2dp(24), paddingVertical: px2dp(16), fontSize: px2dp(26), color: Colors.text3 },
  row: {
    ...rowStyle,
    paddingVertical: px2dp(28),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  address: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  noResults: { marginTop: px2dp(120), fontSize: px2dp(28), color: Colors.text3, textAlign: 'center' },
  empty: { marginTop: px2dp(120) },
});
