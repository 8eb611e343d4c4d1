import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { HeaderButton, QVHeader, QVSubsection } from '@/common';

import { AllAddresses } from './parts/AllAddresses';
import { Customers } from './parts/Customers';
import { RoadLines } from './parts/RoadLines';

const addCustomer = () => goTo('AddOrEditOwner', { detail: {}, type: 'add' });
const addLine = () => goTo('AddOrEditLine', { detail: {}, type: 'add' });

/** The tabs. A new address needs a customer, so it is added in the customer's own address list and not here. */
const lists = [
  { name: '路线', mode: 3, List: RoadLines, add: { text: '添加路线', open: addLine } },
  { name: '客户', mode: 1, List: Customers, add: { text: '添加客户', open: addCustomer } },
  { name: '地址', mode: 2, List: AllAddresses, add: null },
];

/** The salesman's page for the company's route lines, customers and their addresses. */
export function LinaMain({ route }: ScreenProps<'LinaMain'>) {
  const [mode, setMode] = useState(route.params.mode ?? 3);
  useDeviceEvent('refrashLineList', setMode);
  const shown = Math.max(
    0,
    lists.findIndex((list) => list.mode === Number(mode)),
  );
  const { List, add } = lists[shown];

  return (
    <View style={styles.page}>
      <QVHeader title="路线管理" renderRight={() => add && <HeaderButton text={add.text} onClick={add.open} />} />
      <View style={styles.modes}>
        <QVSubsection key={shown} list={lists} current={shown} onChange={({ mode: chosen }) => setMode(chosen)} />
      </View>
      <List />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  modes: { paddingHorizontal: px2dp(24), paddingTop: px2dp(16), backgroundColor: Colors.fill1 },
});
