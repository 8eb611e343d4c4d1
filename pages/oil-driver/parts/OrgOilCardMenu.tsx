/*
 * Shows an organisation's name and balance above a grid of four links. The grid is built from the
 * constant `entries`, and a tap opens the entry's route with the current account as its parameter.
 * Nothing is loaded here: the balance is whatever the parent passed in.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import type { PetroChinaAccount } from '../records';

/**
 * These strings go to `goTo` unchanged, so correcting a spelling only here would ask for a
 * different route.
 */
type OrgRoute = 'DirverMechanismCardManager' | 'DirverOrgOilManage' | 'DriverOrgAccountList' | 'DriverOrgWriteoffList'; // sic

/**
 * The order here is the order on the screen. `route` also serves as the React key, so no two
 * entries may share one. A new destination must first be added to `OrgRoute`, or its entry won't
 * compile.
 */
const entries: { name: string; icon: PictureName; route: OrgRoute }[] = [
  { name: '子卡管理', icon: 'iconIdcardBlue', route: 'DirverMechanismCardManager' },
  { name: '拨油管理', icon: 'iconIssueOilActivate', route: 'DirverOrgOilManage' },
  { name: '账户明细', icon: 'iconStatisticsBlue', route: 'DriverOrgAccountList' },
  { name: '核销记录', icon: 'iconConsumeOilActivate', route: 'DriverOrgWriteoffList' },
];

/** The menu for an organisation's card. This card can't pay at the pump: its holder allocates the money to others. */
export function OrgOilCardMenu({ currentEnterprise }: { currentEnterprise: PetroChinaAccount }) {
  // Only these two fields are shown, but the links pass on the whole account, as it was in this
  // render.
  const { organizationName, balanceMoney } = currentEnterprise;
  return (
    <View style={styles.panel}>
      <Text numberOfLines={2} style={styles.name}>
        {organizationName}
      </Text>
      <Text style={styles.label}>账户余额(元)</Text>
      <Text style={styles.balance}>{_.formatPrice(balanceMoney ?? '')}</Text>
      <View style={styles.entries}>
        {entries.map(({ name, icon, route }) => (
          <Touchable
            key={route}
            accessibilityRole="button"
            onPress={() => goTo(route, { currentEnterprise })}
            style={styles.entry}
          >
            <Picture name={icon} size={px2dp(44)} />
            <Text style={styles.entryText}>{name}</Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

/**
 * A basis of 45% lets two entries share a line, as a third would need 135%; `flexGrow` then fills
 * the remaining width. Four entries give two lines of two, while a fifth would stretch across a
 * line of its own.
 */
const styles = StyleSheet.create({
  panel: { width: '100%', alignItems: 'center' },
  name: { fontSize: px2dp(34), fontWeight: 'bold', color: Colors.text6, textAlign: 'center' },
  label: { marginTop: px2dp(32), fontSize: px2dp(26), color: Colors.text3 },
  balance: { marginTop: px2dp(8), fontSize: px2dp(60), lineHeight: px2dp(80), fontWeight: 'bold', color: Colors.text6 },
  entries: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(20), marginTop: px2dp(40) },
  entry: {
    flexBasis: '45%',
    flexGrow: 1,
    height: px2dp(112),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(16),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill2,
  },
  entryText: { fontSize: px2dp(28), color: Colors.text5 },
});
