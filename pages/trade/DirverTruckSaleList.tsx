import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { type ListHandle, QVHeader, QVListView, QVSearchBar, useDebouncedValue, useServerData } from '@/common';

import { buyer, type Consignment, type DictEntry, seller } from './consignments';
import { TruckSaleItem } from './parts/TruckSaleItem';
import { TruckValuationModal } from './parts/TruckValuationModal';

/** Lists used trucks. Sellers see their own trucks. Companies see the trucks for sale, and can value them. */
export const DirverTruckSaleList = observer(function DirverTruckSaleList({
  route,
}: ScreenProps<'DirverTruckSaleList'>) {
  const { userBaseInfo, enterpriseInfo } = useStore().userStore;
  const fromType = route.params.fromType === seller ? seller : buyer;
  const list = useRef<ListHandle<Consignment>>(null);
  const [typed, setTyped] = useState('');
  /**
   * The truck whose valuation dialog is open. The dialog is not part of the truck's row: the keyboard makes the list
   * smaller, and Android closes the dialogs of rows that are no longer visible.
   */
  const [valued, setValued] = useState<Consignment>();
  const name = useDebouncedValue(typed, 500);
  const reasons = useServerData(() => api.consignment.getDictByClassName<DictEntry[] | null>('OutShelfEnum'));
  useDeviceEvent('rCarlist', () => list.current?._init());

  const asked =
    fromType === seller
      ? { userId: userBaseInfo.userId, enterpriseId: '', name: '' }
      : { userId: '', enterpriseId: enterpriseInfo.enterpriseId, name, booleanEnum: 1 };
  return (
    <View style={styles.page}>
      <QVHeader title={fromType === seller ? '我卖的车' : '收车大厅'} />
      {fromType === buyer ? <QVSearchBar placeholder="请输入品牌车系" onChange={setTyped} /> : null}
      <QVListView<Consignment>
        {...lists.trade.pageConsignment}
        ref={list}
        params={asked}
        extraData={reasons.data}
        renderRow={(truck) => (
          <TruckSaleItem
            detail={truck}
            type={reasons.data ?? []}
            fromType={fromType}
            onReloadReasons={reasons.reload}
            onValue={() => setValued(truck)}
          />
        )}
        emptyText="暂未搜索到相关信息"
      />
      {valued ? <TruckValuationModal details={valued} onCloseModal={() => setValued(undefined)} /> : null}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
