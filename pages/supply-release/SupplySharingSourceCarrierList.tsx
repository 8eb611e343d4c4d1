import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goBack, messageBox, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BottomSubmitBar } from '@/common';

import { AddCar } from './parts/AddCar';
import { QuotaItem } from './parts/QuotaItem';
import { TotalBar } from './parts/TotalBar';
import { checkQuotas, newPlate, type QuotaRow, withType } from './quotas';

const remind = (text: string) => messageBox({ title: '提示', text, okText: '确定' });

/** Lets the user edit the quotas of a published source's carriers. The previous page saves them. */
export function SupplySharingSourceCarrierList({ route: { params } }: ScreenProps<'SupplySharingSourceCarrierList'>) {
  const total = Number(params.carQuota);
  const [rows, setRows] = useState(params.carNums);
  /** The id of the carrier that the user is adding a plate to. */
  const [growing, setGrowing] = useState<string>();
  const edit = (id: string, change: (row: QuotaRow) => QuotaRow) =>
    setRows((previous) => previous.map((row) => (row.id === id ? change(row) : row)));

  function addPlate({ id, cars }: QuotaRow) {
    if ((cars ?? []).length >= total) return remind('车辆数不能大于总需要车辆数');
    setGrowing(id);
  }
  function takePlate(carNo: string) {
    if (!carNo || !growing) return;
    edit(growing, (row) => ({ ...row, cars: [...(row.cars ?? []), newPlate(carNo)] }));
    setGrowing(undefined);
  }
  function confirm() {
    const { rows: marked, problem } = checkQuotas(rows, total);
    if (marked) return setRows(marked);
    if (problem) return remind(problem);
    sendDeviceEvent('getCarnum', rows);
    goBack();
  }

  return (
    <View style={styles.page}>
      <TotalBar title="总需要车辆数" total={params.carQuota} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {rows.map((row) => (
          <QuotaItem
            key={row.id}
            item={row}
            isTypeFixed={!params.carNumUpdateStatus}
            addPlate={addPlate}
            editCarrier={({ id }, carQuota) => edit(id, (one) => ({ ...one, carQuota }))}
            delPlate={({ id }, index) =>
              edit(id, (one) => ({ ...one, cars: (one.cars ?? []).filter((_, other) => other !== index) }))
            }
            tagChange={({ id }, code) => edit(id, (one) => withType(one, code))}
          />
        ))}
      </ScrollView>
      <BottomSubmitBar title="确定" onSubmit={confirm} />
      {growing ? (
        <AddCar
          taken={rows.flatMap(({ id, cars }) => (id === growing && cars ? cars.map(({ carNo }) => carNo) : []))}
          onClose={() => setGrowing(undefined)}
          onConfirm={takePlate}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(40) },
});
