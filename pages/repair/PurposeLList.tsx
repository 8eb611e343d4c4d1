/*
 * Shows the station's repair items as numbered cards and leads to the page that adds or edits
 * them. Pressing a card sends the item's fields along as route params, so the edit form can be
 * filled before anything else is loaded. The add button sends nothing but the type.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { HeaderButton, Loaded, QVEmpty, QVHeader, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { useRepairItems } from './useRepairItems';

/** The repair items that the station has defined. */
export function PurposeLList() {
  // The numbers on the cards come from the position in this array, not from sort: the first item
  // shows 1 even if its sort is 50. An empty array is a successful result and shows the empty
  // picture.
  const result = useRepairItems();
  return (
    <View style={styles.page}>
      <QVHeader
        title="检修项目"
        renderRight={() => (
          <HeaderButton icon="iconAddBlue" text="新增项目" onClick={() => goTo('PurposeAdd', { type: 'add' })} />
        )}
      />
      <Loaded result={result}>
        {(items) => (
          <ScrollView contentContainerStyle={styles.list}>
            {items.map(({ repairPurposeId, purposeName, sort, remark }, index) => (
              <Touchable
                key={repairPurposeId}
                accessibilityRole="button"
                onPress={() => goTo('PurposeAdd', { type: 'edit', repairPurposeId, purposeName, sort, remark })}
                style={styles.card}
              >
                <View style={styles.texts}>
                  <Text style={styles.name}>{`${index + 1}. ${purposeName ?? '--'}`}</Text>
                  <Text style={styles.remark}>{`说明：${remark || '--'}`}</Text>
                </View>
                <Picture name="icon_edit_gray" />
              </Touchable>
            ))}
            {items.length ? null : <QVEmpty emptyImg="empty07" desc="暂无检修项" boxStyle={styles.empty} />}
          </ScrollView>
        )}
      </Loaded>
    </View>
  );
}

/**
 * The texts column takes the width that the edit icon leaves, so a long name wraps instead of
 * pushing the icon out of the card.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  list: { padding: px2dp(24), gap: px2dp(20) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(20),
    padding: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  texts: { flex: 1 },
  name: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: '500', color: Colors.text6 },
  remark: { marginTop: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  empty: { marginTop: px2dp(180) },
});
