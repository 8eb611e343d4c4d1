import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { GradientAddButton, type ListHandle, QVListView } from '@/common';

import { CustomerAddressItem } from './parts/CustomerAddressItem';

/** The list of a customer's loading and unloading addresses. */
export function AddressList({ route }: ScreenProps<'AddressList'>) {
  const { id, ownerType, name } = route.params.item;
  const listRef = useRef<ListHandle>(null);
  useDeviceEvent('refrashAddressList', () => {
    listRef.current?._init();
    // A user who has edited an address from its details page returns to this list.
    goTo('AddressList', route.params);
  });
  return (
    <View style={styles.page}>
      {id && ownerType !== '' ? (
        <QVListView
          ref={listRef}
          {...lists.salesman.pageOwnerAddress}
          params={{ ownerId: id, ownerType }}
          renderRow={(address) => <CustomerAddressItem address={address} />}
          emptyText="暂无地址"
          emptyImg="empty01"
          // Let the user scroll the last card out from under the button.
          renderFooter={() => <View style={styles.bottomSpace} />}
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
  bottomSpace: { height: px2dp(180) },
});
