/*
 * Draws a row of coloured tiles, each of which opens a page by its route name. Everything that
 * differs between the tiles is in one table, so an entry is added or changed there and not in the
 * markup.
 */
import { StyleSheet, View } from 'react-native';

import { goToByName } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

/**
 * `as const` keeps the picture and route names as literal types instead of plain strings. Each
 * route also serves as the React key, so no two tiles may share one.
 */
const tiles = [
  { title: '车辆管理', picture: 'iconFleetTruck', backgroundColor: '#E8F2FF', route: 'CarManagerCarManagement' },
  { title: '司机管理', picture: 'iconFleetDriver', backgroundColor: '#FFF7E0', route: 'CarManagerDriverManagement' },
  { title: '费用审核', picture: 'iconExpenseAudit', backgroundColor: '#E8F8EC', route: 'CarManagementExpenseAudit' },
] as const;

/** The fleet manager's menu: vehicles, drivers and the review of expenses. */
export const CarManagerMenu = () => (
  <View style={styles.menu}>
    {tiles.map(({ title, picture, backgroundColor, route }) => (
      <Touchable
        key={route}
        accessibilityRole="button"
        onPress={() => goToByName(route)}
        style={[styles.tile, { backgroundColor }]}
      >
        <Picture name={picture} size={px2dp(80)} />
        <Text style={styles.title}>{title}</Text>
      </Touchable>
    ))}
  </View>
);

/**
 * `flex: 1` divides the width equally, so another tile would make the others narrower instead of
 * starting a second row.
 */
const styles = StyleSheet.create({
  menu: { flexDirection: 'row', gap: px2dp(16), padding: px2dp(24), backgroundColor: Colors.fill1 },
  tile: { flex: 1, alignItems: 'center', paddingVertical: px2dp(20), borderRadius: px2dp(16) },
  title: { marginTop: px2dp(8), fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
});
