/*
 * Edits a working copy of a source's carriers and returns it through the device event
 * `getCarNumber`. Nothing leaves the page before `confirm`, which first checks the limits, then
 * the required fields, and finally asks about vehicles without a carrier. Going back in any other
 * way sends no event, so the edits are dropped.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, type ScreenProps, sendDeviceEvent, showMessageBox } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BottomSubmitBar, QVEmpty, Text, Touchable, useServerData } from '@/common';
import { Icon, Toast } from '@/ui-kit';

import { assignQuotas, calculateRemainingCounts, createCarrier, exceedsTotal, markMissingFields } from './carriers';
import { CarrierItem } from './parts/CarrierItem';
import { TotalBar } from './parts/TotalBar';
import type { Carrier } from './sourceForm';

/** Lets the user select the carriers for a cargo source, and how many vehicles each of them can send. */
export function SourceCarrier({ route: { params } }: ScreenProps<'SourceCarrier'>) {
  // The number is for calculations. The event returns `params.carQuota` as it was received, since
  // this page does not change the total.
  const total = Number(params.carQuota);
  // The parameters supply only the initial list. Each change builds a new array, so the array of
  // the calling page is not modified.
  const [carriers, setCarriers] = useState(params.carNums);
  // The number of unassigned vehicles is shown after the first change, not to users who only look at the list.
  const [isCarrierEdited, setIsCarrierEdited] = useState(false);
  const { data: entList } = useServerData(api.logisticsInsuranceApi.allEnterprise, { type: 1 });
  const { unassignedCount } = calculateRemainingCounts(carriers, total);

  // Tests the whole list, not just the edited row. `editCarrier` ignores the result, so an
  // excessive number stays in the field with a toast as a warning, whereas `confirm` stops on it.
  function checkLimits(updatedCarriers: Carrier[]) {
    if (!updatedCarriers.some((carrier) => exceedsTotal(carrier, total))) return true;
    Toast.fail('总需车辆数不足');
    return false;
  }
  function editCarrier(index: number, carrier: Carrier) {
    const updatedCarriers = carriers.map((row, rowIndex) => (rowIndex === index ? carrier : row));
    setCarriers(updatedCarriers);
    setIsCarrierEdited(true);
    // The new list has to be passed in, because `carriers` still holds the old one until the next
    // render.
    checkLimits(updatedCarriers);
  }
  function returnCarriers() {
    // `assignQuotas` runs only on the way out, so its result never appears in the rows of this
    // page.
    sendDeviceEvent('getCarNumber', { carNums: assignQuotas(carriers, total), carQuota: params.carQuota });
    goBack();
  }
  function confirm() {
    if (!checkLimits(carriers)) return;
    const markedCarriers = markMissingFields(carriers);
    // A list is returned only if a field is missing. Storing it passes the marks to the rows, and
    // the user has to confirm again after filling them in.
    if (markedCarriers) return setCarriers(markedCarriers);
    // With every vehicle assigned there is nothing to ask. Otherwise the carriers are returned
    // only if the user agrees to leave some vehicles open.
    if (!unassignedCount) return returnCarriers();
    showMessageBox({
      title: '温馨提醒',
      text: `您有 ${unassignedCount} 车未指定承运方，\n      确定要保存吗？`,
      okText: '确定',
      cancelText: '取消',
      okFn: returnCarriers,
    });
  }

  // An empty list can be confirmed too: no carrier exceeds the total then. Until the companies
  // have loaded, the rows get an empty `entList`.
  return (
    <View style={styles.page}>
      {carriers.length ? (
        <TotalBar title="总需车辆数" total={params.carQuota} unassignedCount={isCarrierEdited ? unassignedCount : 0} />
      ) : null}
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {carriers.length ? (
          carriers.map((carrier, index) => (
            <CarrierItem
              key={index}
              carrierIndex={index}
              carrier={carrier}
              carriers={carriers}
              carQuota={total}
              entList={entList ?? []}
              delCarrier={(removedIndex) => setCarriers(carriers.filter((_, rowIndex) => rowIndex !== removedIndex))}
              editCarrier={editCarrier}
            />
          ))
        ) : (
          <QVEmpty emptyImg="empty10" desc="还未指定承运方" boxStyle={styles.empty} />
        )}
        {/* A double tap must add only one row. The new key makes this a new button after each tap, and the app
            ignores taps on buttons that have only just appeared. */}
        <Touchable
          key={carriers.length}
          accessibilityRole="button"
          onPress={() => setCarriers([...carriers, createCarrier()])}
          style={styles.addButton}
        >
          <Icon name="base-icon-plus" size={30} color={Colors.primary4} />
          <Text style={styles.addText}>指定承运方</Text>
        </Touchable>
      </ScrollView>
      <BottomSubmitBar title="确定" onSubmit={confirm} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(40) },
  empty: { paddingTop: px2dp(120) },
  addButton: {
    height: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(10),
    marginHorizontal: px2dp(24),
    marginTop: px2dp(28),
    borderRadius: px2dp(16),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.primary4,
    backgroundColor: Colors.fill1,
  },
  addText: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.primary4 },
});
