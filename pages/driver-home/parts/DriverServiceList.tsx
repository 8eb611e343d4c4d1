import { StyleSheet, View } from 'react-native';

import { type MenuNode, useStore } from '@/app/stores';
import { px2dp } from '@/app/theme';
import { MenuCell } from '@/common/home';

/** The services that the platform offers the driver, in one row. */
export function DriverServiceList({ entries }: { entries: MenuNode[] }) {
  const { authorityStore } = useStore();

  function open(entry: MenuNode) {
    const { code, url } = entry;
    if (code === 'DirverTruckHelpSale' || code === 'RepairCard')
      authorityStore.goToAndLogin(url); // sic
    // Oil cards belong to an enterprise; who holds one proves his name at the pump.
    else if (code === 'add_oil_qvapp_home_2') authorityStore.goToAndAuthorityAndEnterprise(entry);
    else authorityStore.goToAndAuthorityAndRealName(entry);
  }

  return (
    <View style={styles.row}>
      {entries.map((entry) => (
        <MenuCell key={entry.id ?? entry.code} entry={entry} size={76} onClick={open} style={styles.cell} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', margin: px2dp(32) },
  cell: { width: px2dp(144), flexShrink: 1, paddingHorizontal: 0 },
});
