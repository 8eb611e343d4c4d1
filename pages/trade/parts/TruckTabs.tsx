/*
 * Provides the content of three tabs about a truck: its description, its specifications and its
 * dealer. Each tab loads its own data with `useServerData` from the ids in its props, so one can
 * fail and be retried without the others. The specifications and the dealer's text go through the
 * same checks in the same order, loading, failed, empty, and only then show content. The
 * description renders right away and fills in when its data arrives.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { HtmlView } from '@/app/host/views';
import { Colors, px2dp } from '@/app/theme';
import { tradeGoodsApi } from '@/business/trade/tradeGoodsApi';
import { LoadFailed, QVEmpty, Text, useServerData } from '@/common';
import { Picture } from '@/images';

const EmptyState = ({ text }: { text: string }) => <QVEmpty emptyImg="empty07" desc={text} boxStyle={styles.empty} />;

/** Shows the description of a truck. */
export function TruckOverview({ id }: { id: string }) {
  const { data: truck, failed, failureReason, reload } = useServerData(tradeGoodsApi.featchGoodsDetail, { id });
  // A failure replaces the page only if there is no truck to show. Loading isn't checked, so the
  // picture and headings appear first, and the optional chaining keeps the texts blank until the
  // data is there.
  if (failed && !truck) return <LoadFailed reason={failureReason} onRetry={reload} />;
  return (
    <ScrollView>
      <Picture name="defaultCar" width="100%" height={px2dp(600)} />
      <View style={styles.block}>
        <Text style={styles.name}>{truck?.name}</Text>
        <Text style={styles.note}>{`销量 ${truck?.salesReal ?? ''}`}</Text>
        <Text style={styles.details}>{truck?.details}</Text>
      </View>
      <View style={styles.block}>
        <Text style={styles.heading}>车辆介绍</Text>
        <HtmlView html={truck?.content ?? ''} />
      </View>
    </ScrollView>
  );
}

const ParamSectionTitle = ({ title }: { title: string }) => (
  <View style={styles.sectionHeader}>
    <Text style={styles.sectionTitle}>{title}</Text>
  </View>
);

type ParamRowProps = { leftTitle: string; rightContent: ReactNode; unit?: string; isLast: boolean };
/**
 * A row draws its top and side borders but no bottom one, so that neighbours share a single line.
 * `isLast` adds the line that closes the table.
 */
const ParamRow = ({ leftTitle, rightContent, unit, isLast }: ParamRowProps) => (
  <View style={[styles.row, isLast && styles.lastRow]}>
    <View style={styles.labelCell}>
      <Text style={styles.cellText}>{leftTitle}</Text>
    </View>
    <View style={styles.valueCell}>
      <Text style={styles.cellText}>
        {rightContent}
        {unit}
      </Text>
    </View>
  </View>
);

/** Shows the technical specifications of a truck. */
export function TruckParameters({ categoryId, goodsId }: { categoryId?: string; goodsId: string }) {
  const result = useServerData(api.truck.getParameter, { categoryId, goodsId });
  // Has to come before the check for empty groups, or '暂无数据' would show while the request is still
  // running.
  if (result.loading) return null;
  if (result.failed) return <LoadFailed reason={result.failureReason} onRetry={result.reload} />;
  const groups = result.data?.categoryParameterVO ?? [];
  if (!groups.length) return <EmptyState text="暂无数据" />;
  return (
    <ScrollView contentContainerStyle={styles.tables}>
      {groups.map(({ name, apiGoddsCategoryParameterVOList }, groupIndex) => {
        const rows = apiGoddsCategoryParameterVOList ?? [];
        // A group without rows is left out together with its title, so that no heading stands
        // above an empty table.
        if (!rows.length) return null;
        // Several values of one row are joined, so 'A' and 'B' become 'A,B', and a row without
        // values shows '-'. `isLast` counts within this group: of 3 rows, the one with index 2
        // closes the table. Indexes can serve as keys because the rows keep no state.
        return (
          <View key={groupIndex}>
            <ParamSectionTitle title={name} />
            {rows.map((row, index) => (
              <ParamRow
                key={index}
                leftTitle={row.name}
                rightContent={(row.goodsInfoParameterVOS ?? []).map(({ value }) => value).join(',') || '-'}
                isLast={index === rows.length - 1}
              />
            ))}
          </View>
        );
      })}
    </ScrollView>
  );
}

/** Describes the dealer who is selling the truck. */
export function TruckDealer({ allianceMemId }: { allianceMemId?: string }) {
  // The request calls the dealer's id `allianceId`, and the id is passed on even if it is
  // undefined.
  const dealerResult = useServerData(api.home.getMemberContent, { allianceId: allianceMemId });
  if (dealerResult.loading) return null;
  if (dealerResult.failed) return <LoadFailed reason={dealerResult.failureReason} onRetry={dealerResult.reload} />;
  // Tests the dealer's own text, because the HTML built below starts with a style rule and so is
  // never empty. That rule gives the paragraphs a right margin.
  if (!dealerResult.data?.content) return <EmptyState text="暂无介绍" />;
  return (
    <ScrollView style={styles.dealer}>
      <View style={styles.block}>
        <Text style={styles.heading}>商家介绍</Text>
        <HtmlView html={`<style>p { margin-right: 30px; }</style>${dealerResult.data.content}`} />
      </View>
    </ScrollView>
  );
}

const rowBorder = { borderColor: Colors.border1, borderLeftWidth: 1, borderTopWidth: 1, borderRightWidth: 1 };
/**
 * The `flex` values 1 and 2 split each row between label and value in the same way, which keeps
 * the columns aligned. `minHeight` instead of a fixed height lets a row grow with long text.
 */
const styles = StyleSheet.create({
  empty: { marginTop: px2dp(160) },
  block: { marginBottom: px2dp(20), padding: px2dp(32), backgroundColor: Colors.fill1 },
  name: { fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold', color: Colors.text6 },
  note: { marginTop: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  details: { marginTop: px2dp(12), fontSize: px2dp(28), lineHeight: px2dp(42), color: Colors.text4 },
  heading: {
    marginBottom: px2dp(16),
    fontSize: px2dp(32),
    lineHeight: px2dp(44),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  tables: { padding: px2dp(24), gap: px2dp(24) },
  sectionHeader: {
    height: px2dp(72),
    justifyContent: 'center',
    paddingLeft: px2dp(20),
    borderLeftWidth: px2dp(6),
    borderLeftColor: '#BA914A',
    backgroundColor: Colors.fill1,
  },
  sectionTitle: { fontSize: px2dp(28), color: Colors.text6 },
  row: { flexDirection: 'row', minHeight: px2dp(80), ...rowBorder, backgroundColor: Colors.fill1 },
  lastRow: { borderBottomWidth: 1 },
  labelCell: { flex: 1, justifyContent: 'center', padding: px2dp(20), backgroundColor: Colors.fill3 },
  valueCell: { flex: 2, justifyContent: 'center', padding: px2dp(20) },
  cellText: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text5 },
  dealer: { marginTop: px2dp(24) },
});
