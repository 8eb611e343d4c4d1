import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { type ListHandle, QVHeader, QVListView, QVSearchBar, useDebouncedValue, useServerData } from '@/common';

import { TruckSaleItem } from './parts/TruckSaleItem';
import { TruckValuationModal } from './parts/TruckValuationModal';
import { buyerType, sellerType, type UsedTruck } from './usedTrucks';

/** Lists used trucks. Sellers see their own trucks. Companies see the trucks for sale, and can value them. */
export const DirverTruckSaleList = observer(function DirverTruckSaleList({
  route,
}: ScreenProps<'DirverTruckSaleList'>) {
  const { userBaseInfo, enterpriseInfo } = useStore().userStore;
  const fromType = route.params.fromType === sellerType ? sellerType : buyerType;
  const listRef = useRef<ListHandle<UsedTruck>>(null);
  const [searchText, setSearchText] = useState('');
  /**
   * The truck whose valuation dialog is open. The dialog is not part of the truck's row: the keyboard makes the list
   * smaller, and Android closes the dialogs of rows that are no longer visible.
   */
  const [truckBeingValued, setTruckBeingValued] = useState<UsedTruck>();
  const name = useDebouncedValue(searchText, 500);
  const reasonsResult = useServerData(api.consignment.getDictByClassName, 'OutShelfEnum');
  useDeviceEvent('rCarlist', () => listRef.current?._init());

  const params =
    fromType === sellerType
      ? { userId: userBaseInfo.userId, enterpriseId: '', name: '' }
      : { userId: '', enterpriseId: enterpriseInfo.enterpriseId, name, booleanEnum: 1 };
  return (
    <View style={styles.page}>
      <QVHeader title={fromType === sellerType ? '我卖的车' : '收车大厅'} />
      {fromType === buyerType ? <QVSearchBar placeholder="请输入品牌车系" onChange={setSearchText} /> : null}
      <QVListView
        {...lists.trade.pageConsignment}
        ref={listRef}
        params={params}
        extraData={reasonsResult.data}
        renderRow={(truck) => (
          <TruckSaleItem
            detail={truck}
            type={reasonsResult.data ?? []}
            fromType={fromType}
            onReloadReasons={reasonsResult.reload}
            onValuationPress={() => setTruckBeingValued(truck)}
          />
        )}
        emptyText="暂未搜索到相关信息"
      />
      {truckBeingValued ? (
        <TruckValuationModal details={truckBeingValued} onCloseModal={() => setTruckBeingValued(undefined)} />
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
