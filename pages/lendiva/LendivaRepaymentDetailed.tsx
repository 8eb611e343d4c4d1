/*
 * Requests a repayment plan for an amount and instalment type and shows it as one collapsible
 * section per year. `DataPage` handles the result and passes the years to `YearList`, which alone
 * keeps track of the collapsed sections. Each section holds a single item, the year itself, drawn
 * by `YearRepayment` with totals and, if expanded, one `InstalmentDetails` per instalment.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { lendivaApi } from '@/business/loan';
import { listFrom, StatRow, Text, Touchable, useServerData } from '@/common';
import { Picture } from '@/images';

import type { PlannedInstalment, PlannedYear } from './apiTypes';
import { DataPage, withFallbackMessage } from './parts/DataPage';

/** Shows what has to be repaid for an application, by year and by instalment. */
export function LendivaRepaymentDetailed({ route }: ScreenProps<'LendivaRepaymentDetailed'>) {
  // The same page serves a mere estimate and an existing application; only the latter has an
  // `agencyApplyNo`.
  const { applyAmount, factoringTypeId, agencyApplyNo } = route.params.applyInfo;
  // Spreading a falsy value adds nothing, so without an application number the `applyNo` key is
  // absent altogether instead of being sent as undefined. With the number 'A1', the result ends in
  // `applyNo: 'A1'`.
  const params = { applyAmount, factoringTypeId, ...(agencyApplyNo && { applyNo: agencyApplyNo }) };
  // `listFrom` adapts the request to give a list of years, and the outer wrapper supplies the
  // message for a failure that has none of its own.
  const result = useServerData(withFallbackMessage(listFrom(lendivaApi.calculateDetail), '查询失败'), params);
  return <DataPage result={result}>{(years) => <YearList years={years} />}</DataPage>;
}

/**
 * The sections, the header and the item renderer are rebuilt on each render. This matters because
 * `SectionList` is a pure component: with unchanged props it would not redraw the headers and
 * items after a toggle.
 */
function YearList({ years }: { years: PlannedYear[] }) {
  // Stores the collapsed sections rather than the expanded ones, so the empty initial array means
  // that all years start expanded. Positions are used instead of years because `year` may be
  // missing.
  const [collapsedIndexes, setCollapsedIndexes] = useState<readonly number[]>([]);
  // Creates a new array each time, since React ignores a state update with the same reference.
  // From [0, 2], toggling 2 gives [0], and toggling 1 gives [0, 2, 1]; the order has no meaning.
  const toggle = (index: number) =>
    setCollapsedIndexes(
      collapsedIndexes.includes(index)
        ? collapsedIndexes.filter((other) => other !== index)
        : [...collapsedIndexes, index],
    );
  // The whole year is the only entry in `data`, so collapsing does not remove the item. `index` is
  // stored in the section because both renderers need it to look up the collapsed state.
  return (
    <SectionList
      sections={years.map((year, index) => ({ index, title: String(year.year ?? ''), data: [year] }))}
      stickySectionHeadersEnabled
      keyExtractor={(year, index) => `${year.year}-${index}`}
      contentContainerStyle={styles.content}
      renderSectionHeader={({ section: { title, index } }) => {
        const isExpanded = !collapsedIndexes.includes(index);
        return (
          <Touchable
            accessibilityRole="button"
            aria-expanded={isExpanded}
            onPress={() => toggle(index)}
            style={styles.header}
          >
            <View style={styles.bar} />
            <Text style={styles.year}>{title}</Text>
            <Picture name={isExpanded ? 'iconTop' : 'iconBottom'} />
          </Touchable>
        );
      }}
      renderItem={({ item, section }) => (
        <YearRepayment year={item} isExpanded={!collapsedIndexes.includes(section.index)} />
      )}
    />
  );
}

/**
 * Collapsing hides only the instalments; the three totals stay visible. The instalment card is
 * also left out when there are no instalments, so no empty box appears.
 */
function YearRepayment({ year, isExpanded }: { year: PlannedYear; isExpanded: boolean }) {
  // A year without `repayDetail` is treated as having no instalments, so the length check and the
  // loop below need no further guard.
  const { repayDetail: instalments = [] } = year;
  return (
    <View style={styles.item}>
      <View style={styles.card}>
        <StatRow
          labelsFirst
          stats={[
            ['还款总计（元）', parseFormatNum(year.totalRepayAmount)],
            ['本金总计（元）', parseFormatNum(year.totalRepayPrincipalAmount)],
            ['利息总计（元）', parseFormatNum(year.totalInterestManageAmount)],
          ]}
        />
      </View>
      {isExpanded && instalments.length > 0 && (
        <View style={styles.card}>
          {instalments.map((instalment, index) => (
            <View key={instalment.currentPeriod ?? index} style={[styles.instalment, index > 0 && styles.topBorder]}>
              <InstalmentDetails instalment={instalment} />
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * The date leaves out the year because the section header already shows it: 2030-03-08 becomes
 * 03-08. The check for a missing date is needed because `dayjs(undefined)` returns the current
 * time, which would look like a real due date.
 */
const InstalmentDetails = ({ instalment }: { instalment: PlannedInstalment }) => (
  <>
    <View style={styles.row}>
      <View>
        <Text style={styles.caption}>还款日期</Text>
        <Text style={styles.value}>
          {instalment.repayDateStart ? dayjs(instalment.repayDateStart).format('MM-DD') : ''}
        </Text>
      </View>
      <View style={styles.right}>
        <Text style={styles.caption}>本期还款</Text>
        <Text style={styles.value}>{parseFormatNum(instalment.periodRepayTotalAmount)}</Text>
      </View>
    </View>
    <View style={styles.row}>
      <Text style={styles.smallText}>{`期数: ${instalment.currentPeriod ?? ''}期`}</Text>
      <Text style={styles.smallText}>{`本金：¥${parseFormatNum(instalment.periodRepayPrincipalAmount)}`}</Text>
      <Text style={styles.smallText}>{`利息：¥${parseFormatNum(instalment.periodInterestManageAmount)}`}</Text>
    </View>
  </>
);

/**
 * The header needs its own background because it sticks to the top while the cards scroll beneath
 * it.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: px2dp(40) },
  header: {
    height: px2dp(84),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(14),
    paddingHorizontal: px2dp(30),
    backgroundColor: Colors.fill4,
  },
  bar: { width: px2dp(6), height: px2dp(28), borderRadius: px2dp(3), backgroundColor: Colors.primary4 },
  year: { flex: 1, fontSize: px2dp(32), fontWeight: 'bold' },
  item: { gap: px2dp(16), paddingHorizontal: px2dp(24), paddingBottom: px2dp(16) },
  card: {
    paddingHorizontal: px2dp(24),
    paddingBottom: px2dp(16),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  instalment: { gap: px2dp(10), paddingVertical: px2dp(20) },
  topBorder: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.border1 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  right: { alignItems: 'flex-end' },
  caption: { fontSize: px2dp(24), color: Colors.text3 },
  value: { fontSize: px2dp(32), fontWeight: 'bold' },
  smallText: { fontSize: px2dp(24), color: Colors.text3 },
});
