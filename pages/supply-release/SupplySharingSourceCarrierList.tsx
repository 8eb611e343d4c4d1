/*
 * Edits a local copy of the carriers' quotas and hands it back only on confirmation. Each row
 * reports its changes with the carrier's id, and one helper replaces the matching quota, so
 * nothing in the route parameters is modified. Plates are entered in a sheet that is open exactly
 * while a carrier's id is stored. Confirming runs the checks first, then sends the list as a
 * device event and goes back; leaving in another way sends nothing.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goBack, type ScreenProps, sendDeviceEvent, showMessageBox } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BottomSubmitBar } from '@/common';

import { AddCar } from './parts/AddCar';
import { QuotaItem } from './parts/QuotaItem';
import { TotalBar } from './parts/TotalBar';
import { type CarrierQuota, checkQuotas, createPlate, withLimitType } from './quotas';

const showMessage = (text: string) => showMessageBox({ title: '提示', text, okText: '确定' });

/** Lets the user edit the quotas of a published source's carriers. The previous page saves them. */
export function SupplySharingSourceCarrierList({ route: { params } }: ScreenProps<'SupplySharingSourceCarrierList'>) {
  const total = Number(params.carQuota);
  const [quotas, setQuotas] = useState(params.carNums);
  /** The id of the quota that the user is adding a plate to. */
  const [editedQuotaId, setEditedQuotaId] = useState<string>();
  // Quotas are matched by id, which must therefore be unique: two rows with the same id would both
  // change.
  const updateQuota = (id: string, update: (quota: CarrierQuota) => CarrierQuota) =>
    setQuotas((previous) => previous.map((quota) => (quota.id === id ? update(quota) : quota)));

  function openPlateInput({ id, cars }: CarrierQuota) {
    // Null cars count as none. With a total of 3, a carrier with 2 plates may add another, while
    // one with 3 gets the message.
    if ((cars ?? []).length >= total) return showMessage('车辆数不能大于总需要车辆数');
    setEditedQuotaId(id);
  }
  function addPlateToCarrier(carNo: string) {
    // The sheet also confirms an empty plate. It is ignored here and the sheet stays open.
    if (!carNo || !editedQuotaId) return;
    updateQuota(editedQuotaId, (quota) => ({ ...quota, cars: [...(quota.cars ?? []), createPlate(carNo)] }));
    // Closing unmounts the sheet, so the next one starts with an empty plate.
    setEditedQuotaId(undefined);
  }
  function confirm() {
    const { markedQuotas, errorMessage } = checkQuotas(quotas, total);
    // Marked quotas take precedence over a message: they go into state so that the rows can show
    // the marks, and nothing is sent.
    if (markedQuotas) return setQuotas(markedQuotas);
    if (errorMessage) return showMessage(errorMessage);
    sendDeviceEvent('getCarnum', quotas);
    goBack();
  }

  return (
    <View style={styles.page}>
      <TotalBar title="总需要车辆数" total={params.carQuota} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {quotas.map((quota) => (
          <QuotaItem
            key={quota.id}
            item={quota}
            isTypeFixed={!params.carNumUpdateStatus}
            addPlate={openPlateInput}
            editCarrier={({ id }, carQuota) => updateQuota(id, (previous) => ({ ...previous, carQuota }))}
            delPlate={({ id }, index) =>
              updateQuota(id, (previous) => ({
                ...previous,
                cars: (previous.cars ?? []).filter((_, carIndex) => carIndex !== index),
              }))
            }
            tagChange={({ id }, code) => updateQuota(id, (previous) => withLimitType(previous, code))}
          />
        ))}
      </ScrollView>
      <BottomSubmitBar title="确定" onSubmit={confirm} />
      {editedQuotaId ? (
        <AddCar
          existingPlates={quotas.flatMap(({ id, cars }) =>
            id === editedQuotaId && cars ? cars.map(({ carNo }) => carNo) : [],
          )}
          onClose={() => setEditedQuotaId(undefined)}
          onConfirm={addPlateToCarrier}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(40) },
});
