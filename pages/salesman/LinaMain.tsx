/*
 * Shows three tabs, each with its own list component and, where adding is possible, its own header
 * button. The selected tab is kept as a mode number, which can come from the route, from a tap or
 * from an event.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { HeaderButton, QVHeader, QVSubsection } from '@/common';

import { AllAddresses } from './parts/AllAddresses';
import { Customers } from './parts/Customers';
import { RoadLines } from './parts/RoadLines';

/**
 * An empty `detail` starts the form with no stored values.
 */
const openCustomerForm = () => goTo('AddOrEditOwner', { detail: {}, type: 'add' });
const openLineForm = () => goTo('AddOrEditLine', { detail: {}, type: 'add' });

/** The tabs. A new address needs a customer, so it is added in the customer's own address list and not here. */
const tabs = [
  { name: '路线', mode: 3, List: RoadLines, addButton: { text: '添加路线', onClick: openLineForm } },
  { name: '客户', mode: 1, List: Customers, addButton: { text: '添加客户', onClick: openCustomerForm } },
  { name: '地址', mode: 2, List: AllAddresses, addButton: null },
];

/** The salesman's page for the company's route lines, customers and their addresses. */
export function LinaMain({ route }: ScreenProps<'LinaMain'>) {
  const [mode, setMode] = useState(route.params.mode ?? 3);
  // The event's value is itself the new mode, so a sender can switch the tab.
  useDeviceEvent('refrashLineList', setMode);
  // An unknown mode makes `findIndex` return -1, which `Math.max` raises to 0, the routes tab.
  // Mode 1 gives index 1, and mode 3 gives index 0.
  const selectedIndex = Math.max(
    0,
    tabs.findIndex((tab) => tab.mode === Number(mode)),
  );
  const { List, addButton } = tabs[selectedIndex];

  // The changing `key` remounts the tab bar whenever the selection changes, so it also follows a
  // switch made by an event.
  return (
    <View style={styles.page}>
      <QVHeader
        title="路线管理"
        renderRight={() => addButton && <HeaderButton text={addButton.text} onClick={addButton.onClick} />}
      />
      <View style={styles.tabBar}>
        <QVSubsection
          key={selectedIndex}
          list={tabs}
          current={selectedIndex}
          onChange={({ mode: newMode }) => setMode(newMode)}
        />
      </View>
      <List />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  tabBar: { paddingHorizontal: px2dp(24), paddingTop: px2dp(16), backgroundColor: Colors.fill1 },
});
