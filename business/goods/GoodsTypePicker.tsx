/*
 * Shows a bottom sheet whose content switches between a search and a single row with the chosen
 * type. Picking a type in the search stores it here, hides the search and hands it to `getData` at
 * once. The confirm button hands over the stored type again, or shows a tip if there is none.
 * Closing is left to the parent through `visible` and `changeVisible`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { GoodsTypeSearch } from './GoodsTypeSearch';
import { type GoodsType, useGoodsSearch } from './useGoodsSearch';

type GoodsTypePickerProps = {
  visible: boolean;
  changeVisible: () => void;
  getData: (goods: { goodsType: GoodsType }) => unknown;
};

/** A sheet to search for a type of goods. The selection is kept, so the user can confirm it again. */
export function GoodsTypePicker({ visible, changeVisible, getData }: GoodsTypePickerProps) {
  // The search state lives here rather than in `GoodsTypeSearch`, so the text and results survive
  // while the row with the chosen type replaces the search.
  const goodsSearch = useGoodsSearch();
  const [goodsType, setGoodsType] = useState<GoodsType>();
  const [showsSearch, setShowsSearch] = useState(true);

  function selectType(selectedType: GoodsType) {
    // The new state is only visible in the next render, so `getData` below receives `selectedType`
    // and not `goodsType`.
    setGoodsType(selectedType);
    setShowsSearch(false);
    return getData({ goodsType: selectedType });
  }
  // Reopening the sheet and confirming sends the same type again, because nothing here resets
  // `goodsType`.
  const submit = () => (goodsType ? getData({ goodsType }) : tip('请选择货物类型'));

  return (
    <BottomSheet
      visible={visible}
      onClose={changeVisible}
      title="货物信息"
      height="80%"
      confirmButton={{ onClick: submit }}
    >
      {showsSearch || !goodsType ? (
        <GoodsTypeSearch goodsSearch={goodsSearch} onSelect={selectType} />
      ) : (
        <View style={styles.row}>
          <Text style={styles.label}>货物类型</Text>
          <Text style={styles.name}>{goodsType.name}</Text>
          <Touchable
            accessibilityRole="button"
            hitSlop={12}
            onPress={() => setShowsSearch(true)}
            style={styles.changeButton}
          >
            <Text style={styles.changeText}>更改</Text>
            <Picture name="icon_edit_gray" />
          </Touchable>
        </View>
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: px2dp(104), flexDirection: 'row', alignItems: 'center', paddingHorizontal: px2dp(32) },
  label: { width: px2dp(160), fontSize: px2dp(30), color: Colors.text4 },
  name: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  changeButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  changeText: { fontSize: px2dp(28), color: Colors.text3 },
});
