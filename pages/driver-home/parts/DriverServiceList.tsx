import { StyleSheet, View } from 'react-native';

import { type MenuNode, useStore } from '@/app/stores';
import { px2dp } from '@/app/theme';
import { MenuCell } from '@/business/home';

/**
 * Shows the services that the platform offers to drivers, in one row or, if their names would not fit, in rows of four.
 */
export function DriverServiceList({ entries }: { entries: MenuNode[] }) {
  const { authorityStore } = useStore();

  function openService(entry: MenuNode) {
    const { code, url } = entry;
    if (code === 'DirverTruckHelpSale' || code === 'RepairCard')
      authorityStore.goToAndLogin(url); // sic
    // Fuel cards belong to a company, so the driver needs a company here. The driver's name is verified only at the
    // pump.
    else if (code === 'add_oil_qvapp_home_2')
      authorityStore.goToAndAuthorityAndEnterprise({ ...entry, url: 'OilPlatformQVAddOil' });
    else authorityStore.goToAndAuthorityAndRealName(entry);
  }

  return (
    <View style={[styles.row, entries.length > 6 && styles.wrappedRow]}>
      {entries.map((entry) => (
        <MenuCell
          key={entry.id ?? entry.code}
          entry={entry}
          size={76}
          onClick={openService}
          style={entries.length > 6 ? styles.quarterCell : styles.cell}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', margin: px2dp(32) },
  wrappedRow: { flexWrap: 'wrap', justifyContent: 'flex-start', rowGap: px2dp(24) },
  quarterCell: { width: '25%', paddingHorizontal: 0 },
  cell: { width: px2dp(144), flexShrink: 1, paddingHorizontal: 0 },
});
