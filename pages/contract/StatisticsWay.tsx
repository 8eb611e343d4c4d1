/*
 * Lists the waybills of one customer and status, starting with the period and goods that the
 * statistics page passes in. The plate number, period and goods name are state, and together they
 * form the list's parameters. The search bar and the removable chips both change the period and
 * goods name; the bar receives them back as controlled values, so removing a chip is reflected
 * there too. The list's summary supplies the vehicle count next to the chips.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { QVListView, SearchFilterBar, Text, toDateTimeRange, Touchable, useListSummary, useUnits } from '@/common';
import { Picture } from '@/images';

import { TransportOrderItem, waybillListSource } from './parts/WaybillItems';

/**
 * Clears both ends of the period together when its chip is removed.
 */
const noDates = { startTime: '', endTime: '' };
/**
 * The keys have to match those in `controlledValues` and those read from `selection` in
 * `onChange`.
 */
const sections = {
  creationDates: { title: '创建日期', ranges: ['今天', '近3天', '近7天', '近1月'] },
  goodsName: { title: '货物名称', placeholder: '请输入货物名称' },
} as const;

/** The waybills behind a figure in a customer's shipment statistics. */
export function StatisticsWay({ route: { params } }: ScreenProps<'StatisticsWay'>) {
  const { ownerId, status } = params;
  const { units } = useUnits();
  const [carNo, setCarNo] = useState('');
  // The route supplies only the initial value here and for the goods name; after that the user's
  // filters apply.
  const [creationPeriod, setCreationPeriod] = useState({ startTime: params.startTime, endTime: params.endTime });
  const [goodsName, setGoodsName] = useState(params.goodsName);
  // The count shows "--" until there is a summary, and 0 if the summary has no total.
  const { summary, listProps } = useListSummary<{ total?: number }>();

  // The state keeps plain dates because the chip displays them; only the request needs times.
  const { startTime: time1, endTime: time2 } = toDateTimeRange(creationPeriod);
  // A period gets a chip only if both ends are set: 2026-01-01 and 2026-01-31 give "2026-01-01 至
  // 2026-01-31". Inactive filters become null and are skipped when rendering. The plate number has
  // no chip, so it is changed only through the search bar.
  const chips = [
    creationPeriod.startTime && creationPeriod.endTime
      ? { name: `${creationPeriod.startTime} 至 ${creationPeriod.endTime}`, onRemove: () => setCreationPeriod(noDates) }
      : null,
    goodsName ? { name: goodsName, onRemove: () => setGoodsName('') } : null,
  ];
  return (
    <View style={styles.page}>
      <SearchFilterBar
        placeholder="请输入车牌号搜索"
        actionText="搜索"
        sections={sections}
        controlledValues={{ creationDates: creationPeriod, goodsName }}
        onChange={(text, selection) => {
          // The callback carries the complete selection, so all three filters are replaced,
          // including those the user has just emptied.
          setCarNo(text);
          setCreationPeriod(selection.creationDates);
          setGoodsName(selection.goodsName);
        }}
      />
      <View style={styles.bar}>
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.chips}
        >
          {chips.map(
            (chip) =>
              chip && (
                <Touchable
                  key={chip.name}
                  accessibilityRole="button"
                  accessibilityLabel={`删除条件 ${chip.name}`}
                  onPress={chip.onRemove}
                  style={styles.chip}
                >
                  <Text style={styles.text}>{chip.name}</Text>
                  <Picture name="iconClose" size={px2dp(20)} />
                </Touchable>
              ),
          )}
        </ScrollView>
        <Text style={styles.text}>{`共${summary ? (summary.total ?? 0) : '--'}车`}</Text>
      </View>
      <QVListView
        {...waybillListSource}
        params={{ ownerId, statisticsStatus: status, time1, time2, goodsName, carNo }}
        extraData={units}
        {...listProps}
        renderRow={(detail) => <TransportOrderItem detail={detail} />}
        emptyText="暂未搜索到相关信息"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  bar: { height: px2dp(76), flexDirection: 'row', alignItems: 'center', gap: px2dp(16), paddingHorizontal: px2dp(24) },
  chips: { alignItems: 'center', gap: px2dp(12) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(16),
    paddingVertical: px2dp(6),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill1,
  },
  text: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text4 },
});
