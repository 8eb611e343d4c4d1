import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps, useEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { CustomerAddress } from '@/business/customers';
import { GradientAddButton, type ListHandle, QVListView } from '@/common';

import { CustomerAddressItem } from './parts/CustomerAddressItem';

/** Where one customer has goods loaded and unloaded. */
export function AddressList({ route }: ScreenProps<'AddressList'>) {
  const { id, ownerType, name } = route.params.item;
  const list = useRef<ListHandle>(null);
  useEvent('refrashAddressList', () => {
    list.current?._init();
    // Who has changed an address from its own page sees it here.
    goTo('AddressList', route.params);
  });
  return (
    <View style={styles.page}>
      {id && ownerType !== '' ? (
        <QVListView<CustomerAddress & { id: string }>
          ref={list}
          {...lists.salesman.pageOwnerAddress}
          params={{ ownerId: id, ownerType }}
          renderRow={(address) => <CustomerAddressItem address={address} />}
          emptyText="暂无地址"
          emptyImg="empty01"
          // The last card can be scrolled out from under the button.
          renderFooter={() => <View style={styles.foot} />}
          noMoreText=" "
        />
      ) : null}
      <GradientAddButton
        btnText="新增地址"
        colors={[Colors.primary3, Colors.primary4]}
        click={() => goTo('AddOrEditAdress', { detail: { ownerId: id, ownerType, name }, type: 'add' })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  foot: { height: px2dp(180) },
});
