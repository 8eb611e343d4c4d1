/*
 * Renders an overlay along the bottom edge of its parent that works as a navigation hub. One
 * boolean of local state decides whether the row of tiles below the search bar is rendered, while
 * the toggle and the search bar stay in place. Apart from the toggle, each button only calls
 * `goTo` with a route name, so the panel takes no props and reports nothing back to its parent.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp, viewShadow } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

/**
 * `open` wraps `goTo` in a function so that navigation happens on a press and not when the module
 * loads. `title` is also the React key, so two tiles must not share one. `as const` keeps the
 * picture names as literal types instead of widening them to `string`.
 */
const tiles = [
  { title: '监管车辆', picture: 'iconCarManageBlue', open: () => goTo('CarManagerMyCarServer') },
  { title: '离线通知', picture: 'iconOfflineBlue', open: () => goTo('CarManagerOffLineServer') },
] as const;

/**
 * The panel at the bottom of the fleet's map, with buttons that open the search by plate, the list of all vehicles, and
 * the list of offline vehicles.
 */
export function CarMonitorEntryPanel() {
  // Starts expanded. Collapsing unmounts the tiles, and because the panel is anchored at the
  // bottom, the search bar then moves down. The list of vehicles stays reachable through the
  // button in the search bar, which opens the same route as the first tile.
  const [isShowPut, setIsShowPut] = useState(true);
  return (
    <LinearGradient colors={['rgba(255,255,255,0)', Colors.fill1]} style={styles.panel}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={isShowPut ? '收起' : '展开'}
        hitSlop={12}
        onPress={() => setIsShowPut(!isShowPut)}
        style={styles.toggle}
      >
        <Picture name={isShowPut ? 'iconBottom' : 'iconTop'} size={px2dp(32)} />
      </Touchable>
      <View style={styles.searchBar}>
        <Touchable
          accessibilityRole="button"
          activeOpacity={1}
          onPress={() => goTo('CarManagerMonitorSearchServer')}
          style={styles.searchButton}
        >
          <Picture name="base-icon-search" size={px2dp(32)} color={Colors.text3} />
          <Text style={styles.hint}>搜车牌查位置</Text>
        </Touchable>
        <Touchable accessibilityRole="button" onPress={() => goTo('CarManagerMyCarServer')} style={styles.listButton}>
          <Picture name="iconListBlack" size={px2dp(36)} />
          <Text style={styles.listButtonText}>列表</Text>
        </Touchable>
      </View>
      {isShowPut ? (
        <View style={styles.tiles}>
          {tiles.map(({ title, picture, open }) => (
            <Touchable key={title} accessibilityRole="button" onPress={open} style={styles.tile}>
              <Picture name={picture} size={px2dp(64)} />
              <Text style={styles.title}>{title}</Text>
            </Touchable>
          ))}
        </View>
      ) : null}
    </LinearGradient>
  );
}

/**
 * `panel` has no height, so it grows and shrinks with its content. `searchButton` fills the width
 * that the fixed `listButton` leaves, and the tiles share their row equally, so a further tile
 * would make the others narrower.
 */
const styles = StyleSheet.create({
  panel: { position: 'absolute', left: 0, right: 0, bottom: 0, padding: px2dp(24) },
  toggle: {
    alignSelf: 'center',
    width: px2dp(96),
    height: px2dp(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: px2dp(20),
    borderTopRightRadius: px2dp(20),
    backgroundColor: Colors.fill1,
  },
  searchBar: {
    height: px2dp(96),
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
    ...viewShadow,
  },
  searchButton: {
    flex: 1,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingLeft: px2dp(28),
  },
  hint: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text5 },
  listButton: { width: px2dp(112), height: '100%', alignItems: 'center', justifyContent: 'center' },
  listButtonText: { fontSize: px2dp(22), lineHeight: px2dp(30), color: Colors.text4 },
  tiles: { flexDirection: 'row', gap: px2dp(20), marginTop: px2dp(20) },
  tile: {
    flex: 1,
    height: px2dp(120),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    paddingHorizontal: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
    ...viewShadow,
  },
  title: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
});
