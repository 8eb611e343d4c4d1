/*
 * Lets the user search a customer's addresses and take one of them. The search text is the only
 * state here; changing it, the customer or the type loads the list again. Each loaded address gets
 * a composed name, which is both shown in the row and passed on with the address when the row is
 * tapped.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { Colors, px2dp } from '@/app/theme';
import { Loading, QVEmpty, SearchFilterBar, Text, Touchable, useServerData } from '@/common';
import { type FreightAddress, regionOf } from '@/common/freight';
import { Picture } from '@/images';

type CustomerAddressPanelProps = {
  ownerId?: string;
  /**
   * Only displayed, with "--" if it is missing. The request uses `ownerId`.
   */
  custName?: string;
  /** 1 loading, 2 unloading. */
  type?: number;
  /**
   * The `name` is the region followed by the address details, not a name that the platform may
   * have sent.
   */
  onTake: (address: FreightAddress & { name: string }) => void;
};

/** The addresses that are kept for a customer. */
export function CustomerAddressPanel({ ownerId, custName, type, onTake }: CustomerAddressPanelProps) {
  const [name, setName] = useState('');
  // An empty search text is sent as undefined, so the request has no name to filter by. The
  // dependency list must contain every value that the request uses, or the list would go stale.
  const { data, loading } = useServerData(
    () => api.salesman.getOwnerAddressByType<FreightAddress[] | null>({ ownerId, type, name: name || undefined }),
    [ownerId, type, name],
  );
  // Stays undefined until there is data, in which case the list shows its empty component: the
  // loading indicator during a request, otherwise the hint to add an address.
  const addresses = data?.map((address) => ({
    ...address,
    name: regionOf(address) + (address.addressDetails ?? ''),
  }));
  return (
    <View style={styles.panel}>
      <SearchFilterBar placeholder="输入地址名称" onChange={setName} />
      <View style={styles.customer}>
        <Picture name="iconPersonageBlack" size={px2dp(32)} />
        <Text style={styles.name}>{custName || '--'}</Text>
      </View>
      <FlatList
        data={addresses}
        keyExtractor={(address, index) => `${address.addressId} ${index}`}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <Touchable accessibilityRole="button" onPress={() => onTake(item)} style={styles.row}>
            <Picture name="position" size={px2dp(32)} />
            <Text style={styles.address}>{item.name}</Text>
          </Touchable>
        )}
        ListEmptyComponent={
          loading ? (
            <Loading />
          ) : (
            <QVEmpty emptyImg="empty14" desc="当前客户未设置常用地址，请先添加地址" boxStyle={styles.empty} />
          )
        }
      />
    </View>
  );
}

/**
 * `as const` keeps literal types such as 'row', which the style types require. It must be declared
 * before `styles`, which spreads it on loading.
 */
const line = { flexDirection: 'row', alignItems: 'center', gap: px2dp(16), paddingHorizontal: px2dp(24) } as const;
const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: Colors.fill1 },
  customer: { ...line, height: px2dp(80), backgroundColor: Colors.fill4 },
  name: { flex: 1, fontSize: px2dp(28), fontWeight: 'bold', color: Colors.text6 },
  row: {
    ...line,
    paddingVertical: px2dp(28),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  address: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  empty: { marginTop: px2dp(120) },
});
