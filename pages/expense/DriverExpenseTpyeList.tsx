import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useBackKey } from '@/app/host';
import { goHome } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { listFrom, Loaded, QVEmpty, QVHeader, Text, Touchable, useServerData } from '@/common';
import { Picture, type PictureName } from '@/images';

import { type CostType, costTypeOf, type CostTypeRow } from './costs';
import { openCostReportForm } from './reports';

const icons: Record<string, PictureName | undefined> = {
  otherCost: 'iconExpenseOther',
  repairCost: 'iconExpenseRequair', // sic
  ureaCost: 'iconExpenseLiao', // sic
  oilCost: 'iconExpenseOil',
};
/** If there are more types than this, they are shown in two columns, because one column would be too long. */
const maxTypesInOneColumn = 6;

// Not `goBack()`: the records page also leads here, and going back would open it again.
const handleBack = () => goHome('DriverMain');

function TypeTile({ type, isNarrow }: { type: CostType; isNarrow: boolean }) {
  const icon = icons[type.code ?? ''];
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => openCostReportForm(type)}
      style={[styles.tile, isNarrow ? styles.narrowTile : styles.wideTile]}
    >
      {icon ? <Picture name={icon} size={px2dp(88)} /> : null}
      <View style={[styles.nameRow, !isNarrow && styles.wideNameRow]}>
        <Text numberOfLines={1} style={styles.name}>
          {type.name}
        </Text>
        {isNarrow ? (
          <View style={styles.arrow}>
            <Picture name="iconRightBlack" size={px2dp(20)} />
          </View>
        ) : (
          <Picture name="iconRightGray" size={px2dp(28)} />
        )}
      </View>
    </Touchable>
  );
}

/** Lists the types of cost that a driver can report. */
export function DriverExpenseTpyeList() {
  const result = useServerData(listFrom(api.fleet.queryCostTypeList), {});
  useBackKey(handleBack);

  const renderTiles = (types: CostTypeRow[]) =>
    types.length ? (
      <ScrollView contentContainerStyle={styles.tiles}>
        {types.map(costTypeOf).map((type) => (
          <TypeTile key={type.costTypeId} type={type} isNarrow={types.length > maxTypesInOneColumn} />
        ))}
      </ScrollView>
    ) : (
      <QVEmpty emptyImg="empty03" desc="暂无费用类型" boxStyle={styles.empty} />
    );
  return (
    <View style={styles.page}>
      <QVHeader title="费用上报" onLeftMenuPress={handleBack} />
      <Loaded result={result}>{renderTiles}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(20), padding: px2dp(24) },
  tile: { padding: px2dp(28), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  wideTile: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: px2dp(24) },
  // Slightly less than half a row. If two tiles filled the row exactly, a rounding error on phones could push the
  // second one onto the next row.
  narrowTile: { width: px2dp(340), gap: px2dp(24) },
  nameRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  wideNameRow: { flex: 1 },
  name: { flexShrink: 1, fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  arrow: {
    width: px2dp(40),
    height: px2dp(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(20),
    backgroundColor: Colors.fill3,
  },
  empty: { marginTop: px2dp(240) },
});
