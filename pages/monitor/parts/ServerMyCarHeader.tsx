/*
 * Draws a two-row header over a gradient: back button, search field and filter button above,
 * applied options and vehicle count below. It holds no filter state of its own. The chips are
 * derived from `selection` on each render, and every user action goes out through a callback, so a
 * chip disappears only once the parent passes a changed selection.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goBack } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { QVSearchBar, Text, Touchable, useHeaderInsetStyle } from '@/common';
import { iconAssets, Picture } from '@/images';

import { filterGroups, type FilterParam, type VehicleFilterSelection } from '../serverFilter';

type ServerMyCarHeaderProps = {
  /** The applied filter. The user can remove each of its options. */
  selection: VehicleFilterSelection;
  /**
   * The number of vehicles. While it is undefined the header shows '--', whereas 0 is shown as 0.
   */
  total?: number;
  onSearch: (text: string) => unknown;
  onToggleFilter: () => unknown;
  /**
   * Receives the group of the tapped chip, not the option, which is enough because a group has at
   * most one selected option.
   */
  onRemove: (param: FilterParam) => unknown;
};

/** The header of the vehicle list, with a search field, the applied filter, and a button that returns to the map. */
export function ServerMyCarHeader({ selection, total, onSearch, onToggleFilter, onRemove }: ServerMyCarHeaderProps) {
  const headerInsetStyle = useHeaderInsetStyle();
  // Goes through the groups rather than the selection, so the chips keep the order of
  // `filterGroups` whatever order the user chose them in. A group without an option adds nothing:
  // with two groups and only the second one set, the result has one chip. Its length also switches
  // the filter icon, the label between 筛选 and 已选, and the second row between title and chips.
  const chips = filterGroups.flatMap(({ param }) => (selection[param] ? [{ param, name: selection[param].name }] : []));
  // The chip row sets keyboardShouldPersistTaps to handled so that a tap on a chip works while the
  // keyboard is open after a search. By default the first tap would only close the keyboard.
  return (
    <LinearGradient colors={[Colors.primary4, Colors.primary3]} style={headerInsetStyle}>
      <View style={styles.row}>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="返回"
          hitSlop={{ top: 10, bottom: 10 }}
          onPress={goBack}
          style={styles.backButton}
        >
          <Picture name="iconLeftWhite" size={px2dp(36)} />
          <Text style={styles.text}>地图</Text>
        </Touchable>
        <QVSearchBar
          icon={iconAssets.iconSearchGray}
          placeholder="请输入车牌号"
          onChange={onSearch}
          style={styles.searchBar}
        />
        <Touchable accessibilityRole="button" onPress={onToggleFilter} style={styles.filterButton}>
          <Picture name={chips.length ? 'iconFilteredWhite' : 'iconFilterWhite'} size={px2dp(36)} />
          <Text style={styles.filterText}>{chips.length ? '已选' : '筛选'}</Text>
        </Touchable>
      </View>
      <View style={styles.row}>
        {chips.length ? (
          <ScrollView
            horizontal
            keyboardShouldPersistTaps="handled"
            showsHorizontalScrollIndicator={false}
            style={styles.fill}
          >
            {chips.map(({ param, name }) => (
              <Touchable
                key={param}
                accessibilityRole="button"
                accessibilityLabel={`移除${name}`}
                onPress={() => onRemove(param)}
                style={styles.chip}
              >
                <Text style={styles.smallText}>{name}</Text>
                <Picture name="iconCloseWhite" size={px2dp(20)} />
              </Touchable>
            ))}
          </ScrollView>
        ) : (
          <Text style={[styles.text, styles.fill]}>我的车辆</Text>
        )}
        <Text style={styles.smallText}>
          共 <Text style={styles.count}>{total ?? '--'}</Text> 辆
        </Text>
      </View>
    </LinearGradient>
  );
}

/**
 * `fill` is shared by the chip row and the title 我的车辆, so the vehicle count stays at the right
 * edge in both cases. The chip radius of 26 is half its height of 52, which gives round ends.
 */
const styles = StyleSheet.create({
  row: { minHeight: px2dp(88), flexDirection: 'row', alignItems: 'center', paddingHorizontal: px2dp(24) },
  backButton: { flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: px2dp(32), lineHeight: px2dp(44), color: Colors.text1 },
  searchBar: { flex: 1, backgroundColor: 'transparent' },
  filterButton: { minWidth: px2dp(72), alignItems: 'center' },
  filterText: { fontSize: px2dp(22), lineHeight: px2dp(30), color: Colors.text1 },
  fill: { flex: 1 },
  chip: {
    height: px2dp(52),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(10),
    marginRight: px2dp(16),
    paddingHorizontal: px2dp(22),
    borderRadius: px2dp(26),
    backgroundColor: 'rgba(255, 255, 255, 0.24)',
  },
  smallText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text1 },
  count: { fontSize: px2dp(34), fontWeight: 'bold', color: '#FFDD8A' },
});
