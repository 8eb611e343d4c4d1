import { useState } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';

import { tip } from '@/app/navigation';
import { Colors, px2dp, screenHeight } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { BottomSheet } from '../layers/BottomSheet';
import { ListButtonFooter } from '../lists/footers';
import { Spinner } from '../loading/Loading';

import {
  type AddressResult,
  getMissingLevelMessage,
  levels,
  type Region,
  type SelectedRegions,
  selectRegion,
  toAddressResult,
} from './levels';
import { useRegions } from './useRegions';

export type AddressProps = {
  visible?: boolean;
  /** Called when the sheet should close. The page should then set `visible` to false. */
  changeVisible?: () => unknown;
  getAdressData?: (address: AddressResult) => unknown; // sic
  /** Number of levels to select, starting with the province. */
  level?: number;
  /** Whether to load the regions from the platform's `logistics` service instead of `data-view`. */
  yn?: boolean;
  /** Whether a region must be selected at every level. */
  isCompleteCheck?: boolean;
};

const rowHeight = 44;

function Regions({
  level: levelCount = 3,
  yn = false,
  isCompleteCheck = true,
  changeVisible,
  getAdressData,
}: AddressProps) {
  const [selectedRegions, setSelectedRegions] = useState<SelectedRegions>([]);
  const [activeLevel, setActiveLevel] = useState(0);
  const parentCode = selectedRegions[activeLevel - 1]?.code ?? '';
  const { regions, failed, retry } = useRegions(parentCode, yn);
  const selectedIndex = regions?.findIndex(({ code }) => code === selectedRegions[activeLevel]?.code) ?? -1;
  // A few cities have no districts, so their address is complete without one.
  const hasNoSubregions = selectedRegions.length === activeLevel && regions?.length === 0;

  function openLevel(level: number) {
    const message = getMissingLevelMessage(selectedRegions, level);
    if (message) tip(message);
    else setActiveLevel(level);
  }
  function select(region: Region) {
    setSelectedRegions(selectRegion(selectedRegions, activeLevel, region));
    if (activeLevel < levelCount - 1) setActiveLevel(activeLevel + 1);
  }
  function confirm() {
    if (isCompleteCheck && selectedRegions.length < levelCount && !hasNoSubregions) return tip('地址还没有选完整哦');
    changeVisible?.();
    return getAdressData?.(toAddressResult(selectedRegions, levelCount));
  }

  const renderRow = ({ item }: { item: Region }) => {
    const isSelected = item.code === selectedRegions[activeLevel]?.code;
    return (
      <Touchable accessibilityRole="radio" aria-checked={isSelected} onPress={() => select(item)} style={styles.row}>
        <Text numberOfLines={1} style={[styles.text, isSelected && styles.blueText]}>
          {item.name}
        </Text>
      </Touchable>
    );
  };
  return (
    <>
      <View style={styles.head}>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} accessibilityRole="tablist" style={styles.tabs}>
          {levels.slice(0, levelCount).map(({ name, type }, level) => (
            <Touchable
              key={type}
              accessibilityRole="tab"
              aria-selected={level === activeLevel}
              onPress={() => openLevel(level)}
              style={styles.headButton}
            >
              <Text style={[styles.text, level === activeLevel && styles.blueText]}>
                {selectedRegions[level]?.name ?? name}
              </Text>
              {level === activeLevel ? <View style={styles.underline} /> : null}
            </Touchable>
          ))}
        </ScrollView>
        <Touchable accessibilityRole="button" onPress={confirm} style={styles.headButton}>
          <Text style={[styles.text, styles.blueText]}>确定</Text>
        </Touchable>
      </View>
      {regions?.length ? (
        <FlatList
          // Remount the list for each set of regions, so that it starts at the top or at the selected region.
          key={`${activeLevel} ${parentCode}`}
          data={regions}
          keyExtractor={({ code }) => code}
          renderItem={renderRow}
          getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
          initialScrollIndex={Math.max(0, selectedIndex - 2)}
          // Render all regions at once. There are only a few dozen, and if they were rendered in batches, the last ones
          // would appear late on a slow phone.
          initialNumToRender={regions.length}
          style={styles.list}
        />
      ) : regions ? (
        <Text style={styles.empty}>没有下级地区，请点击确定</Text>
      ) : failed ? (
        <ListButtonFooter text="加载失败，点击重试" onPress={retry} />
      ) : (
        // Don't use `Loading` here. After it disappears, the app briefly ignores taps on the same spot, but users tap
        // quickly from level to level.
        <View accessibilityRole="progressbar" style={styles.loading}>
          <Spinner />
        </View>
      )}
    </>
  );
}

/** A sheet for selecting a province, a city and a county, one after the other. It always starts with the provinces. */
export const Address = ({ visible = false, changeVisible, ...props }: AddressProps) => (
  <BottomSheet
    visible={visible}
    onClose={() => changeVisible?.()}
    height={screenHeight * 0.35}
    backdropColor="rgba(0,0,0,0.3)"
  >
    <Regions changeVisible={changeVisible} {...props} />
  </BottomSheet>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderBottomColor: Colors.border1 },
  tabs: { flex: 1 },
  headButton: { height: 48, paddingHorizontal: px2dp(32), justifyContent: 'center' },
  underline: {
    position: 'absolute',
    bottom: 0,
    left: px2dp(32),
    right: px2dp(32),
    height: px2dp(4),
    backgroundColor: Colors.primary4,
  },
  list: { flex: 1 },
  row: { height: rowHeight, paddingHorizontal: px2dp(32), justifyContent: 'center' },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  empty: { marginTop: 40, fontSize: px2dp(28), color: Colors.text3, textAlign: 'center' },
  text: { fontSize: px2dp(30), color: Colors.text5 },
  blueText: { color: Colors.primary4 },
});
