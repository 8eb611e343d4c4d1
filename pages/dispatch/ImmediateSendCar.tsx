/*
 * Lets the user find vehicles for an order and passes the selected ones to the submit page. The
 * segment sets the tapping rule: in the first a tap replaces the selection, in the second it adds
 * or removes a vehicle, and the selected ones are also shown above the list. `useVehicleSelection`
 * holds the selection and supplies the list's ref, so reloading the list and changing the
 * selection have to be coordinated here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { useBackKey } from '@/app/host';
import { goBack, goTo, goToByName, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { useVehicleSelection } from '@/business/vehicles';
import { BottomSubmitBar, QVListView, QVSearchBar, SegmentHeader, Text, useListSummary } from '@/common';

import type { RecommendedCar } from './apiTypes';
import { shouldSearch, sortByListOrder } from './carSelection';
import { RecommendedCarItem } from './parts/RecommendedCarItem';
import { SelectedCars } from './parts/SelectedCars';

/** Lets the user select one or more vehicles for an order. */
export function ImmediateSendCar({ route }: ScreenProps<'ImmediateSendCar'>) {
  const { orderId, orderMode = 1, routerFrom } = route.params;
  // 0 is the single and 1 the batch segment. It is tested as a flag below and passed on to the
  // submit page.
  const [cur, setCur] = useState(0);
  const [carNo, setCarNo] = useState('');
  // `listProps` connects the list to `summary`, so the total in the heading comes from the list's
  // own replies and needs no separate request.
  const { summary, listProps } = useListSummary<{ total?: number }>();
  const {
    listRef,
    getLoadedVehicles,
    selectedVehicles,
    setSelectedVehicles,
    isSelected,
    getSelectionAfterTap,
    getLatestSelection,
  } = useVehicleSelection<RecommendedCar>('id');

  // The header and the device's back key share this: it goes to the page named by `routerFrom`, or
  // one page back without it.
  const handleBack = () => (routerFrom ? goToByName(routerFrom) : goBack());
  useBackKey(handleBack);

  // The selection is emptied because several vehicles from the batch segment would not fit the
  // single one. The search text stays, so the reloaded list is still filtered by it.
  function changeSegment(segment: number) {
    setCur(segment);
    setSelectedVehicles([]);
    listRef.current?._init();
  }
  function search(text: string) {
    const plate = text.trim();
    // Text that `shouldSearch` rejects leaves both the list and the selection as they are.
    if (!shouldSearch(plate)) return;
    // The search may remove selected vehicles from the list, so keep their latest data.
    setSelectedVehicles(getLatestSelection());
    // The plate is part of the list's `params`, so storing it is what starts the new search.
    setCarNo(plate);
  }
  // In the single segment, tapping the selected vehicle again keeps it selected. In the batch
  // segment the new selection is sorted against the loaded vehicles, so its order does not depend
  // on the order of the taps.
  const handleCarPress = (car: RecommendedCar) =>
    setSelectedVehicles(cur ? sortByListOrder(getSelectionAfterTap(car), getLoadedVehicles()) : [car]);
  function confirm() {
    const cars = getLatestSelection();
    // `cars[0]` below relies on this check: with an empty selection it would be undefined, and
    // reading its trailer plate would throw.
    if (!cars.length) return tip('请先选择车辆');
    goTo('ImmediateSendSubmit', {
      orderId,
      orderMode,
      carNo: cars.map((car) => car.carNo),
      isTrailerCarNo: cars[0].trailerCarNo,
      checkListClick: cars,
      cur,
    });
  }

  // The heading shows '--' until a summary exists, then the total, or 0 if the summary has none,
  // so loading and empty look different. `extraData` tells the list to redraw its rows when the
  // selection changes, since `params` stays the same on a tap.
  return (
    <View style={styles.page}>
      <SegmentHeader segments={['单车调度', '批量调度']} cur={cur} onChange={changeSegment} onBack={handleBack} />
      {cur ? (
        <SelectedCars cars={selectedVehicles} onRemove={(car) => setSelectedVehicles(getSelectionAfterTap(car))} />
      ) : null}
      <View style={styles.head}>
        <Text style={styles.title}>
          待派车辆<Text style={styles.count}>{`（总计：${summary ? (summary.total ?? 0) : '--'}辆）`}</Text>
        </Text>
      </View>
      <QVSearchBar placeholder="请输入车牌号搜索,至少三位" onChange={search} />
      <QVListView
        ref={listRef}
        {...lists.supply.pageRecommendList}
        params={{ orderId, carNo }}
        pageSize={5}
        {...listProps}
        extraData={selectedVehicles}
        renderRow={(car) => (
          <RecommendedCarItem detail={car} flag={isSelected(car)} onChecked={() => handleCarPress(car)} />
        )}
        emptyText="未搜索到该车辆"
        emptyImg="empty03"
      />
      <BottomSubmitBar title="确认调度" onSubmit={confirm} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  head: { paddingHorizontal: px2dp(24), paddingTop: px2dp(24), backgroundColor: Colors.fill1 },
  title: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  count: { fontWeight: 'normal', fontSize: px2dp(26), color: Colors.text3 },
});
