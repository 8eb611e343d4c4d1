/*
 * Lists the vehicles of the user's company with a search bar and a count of own and franchised
 * vehicles. The company id comes from the user store, and the search state is merged with it to
 * form the list's `params`. The counts need no request of their own here: `useListSummary` links
 * them to the list through `listProps`. Without a company id, only the header is shown.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ListParams } from '@/app/api/apiTypes';
import { lists } from '@/app/api/tables/lists';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { QVHeader, QVListView, SearchFilterBar, Text, useListSummary } from '@/common';

import { CapacityCarCard, cooperationLabels, franchisedVehicleColor, ownVehicleColor } from './parts/CapacityCarCard';

/**
 * Returns undefined if the request fails, but an empty array if it succeeds without data, so the
 * filter bar can tell the two apart. The id becomes `val`, the value that the filter reports.
 */
async function loadTrailerTypes() {
  const { success, data } = await api.supply.queryTrailerType({});
  return success ? (data ?? []).map(({ id, name }) => ({ name, val: id })) : undefined;
}
/**
 * `trailerType` passes the loader itself, not its result, so the options are fetched by the filter
 * bar. For `coos`, `Object.entries` turns the codes into strings, and `Number` turns them back:
 * the key "1" becomes the value 1.
 */
const filterSections = {
  trailerType: { title: '挂车类型', multiple: true, options: loadTrailerTypes },
  coos: {
    title: '合作类型',
    multiple: true,
    options: Object.entries(cooperationLabels).map(([code, name]) => ({ name, val: Number(code) })),
  },
} as const;

type VehicleCounts = { total?: number; self?: number; out?: number };

/**
 * A count of 0 is shown as 0; only a missing count becomes "--".
 */
const OwnershipCount = ({ color, name, count }: { color: string; name: string; count?: number }) => (
  <View style={styles.ownershipCount}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text style={styles.text}>{`${name}：${count ?? '--'}`}</Text>
    <Text style={styles.text}>辆</Text>
  </View>
);

/** The company's vehicles, which it can recommend to others as free capacity. */
export const SupplySharingMyCapacity = observer(function SupplySharingMyCapacity() {
  // The component is wrapped in `observer`, so it renders again when the store's company changes.
  // The check for `enterpriseId` below keeps the list from being mounted, and so from loading,
  // without a company.
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  // `onChange` replaces this whole object, so it must set the same three fields. The selected
  // trailer types are joined into one string, for example [3, 7] into "3,7", while `coos` stays an
  // array.
  const [search, setSearch] = useState<Partial<ListParams<'fleet.pageEntCarTrans'>>>({
    carNo: '',
    trailerType: '',
    coos: [],
  });
  // `listProps` has to be spread into the list view, or `counts` would never be filled. The count
  // panel is left out while `total` is missing or 0.
  const { summary: counts, listProps } = useListSummary<VehicleCounts>();
  return (
    <View style={styles.page}>
      <QVHeader title="我的运力" />
      {enterpriseId ? (
        <>
          <SearchFilterBar
            placeholder="请输入车牌号、司机搜索"
            sections={filterSections}
            onChange={(carNo, { trailerType, coos }) => setSearch({ carNo, trailerType: trailerType.join(), coos })}
          />
          {counts?.total ? (
            <View style={styles.counts}>
              <View style={styles.total}>
                <Text style={styles.totalText}>{counts.total}</Text>
                <Text style={styles.text}>总数 (辆)</Text>
              </View>
              <View style={styles.ownershipCounts}>
                <OwnershipCount color={ownVehicleColor} name="自营" count={counts.self} />
                <OwnershipCount color={franchisedVehicleColor} name="加盟" count={counts.out} />
              </View>
            </View>
          ) : null}
          <QVListView
            {...lists.fleet.pageEntCarTrans}
            params={{ enterpriseId, ...search }}
            {...listProps}
            renderRow={(car) => <CapacityCarCard detail={car} />}
            emptyText="暂未搜索到相关信息"
          />
        </>
      ) : null}
    </View>
  );
});

/**
 * `total` has a fixed width and `ownershipCounts` takes the rest, so the line between them doesn't
 * move when the number grows.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  counts: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: px2dp(24),
    marginBottom: 0,
    padding: px2dp(24),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  total: { width: px2dp(220), alignItems: 'center' },
  totalText: { fontFamily: 'D-DIN-Bold', fontSize: px2dp(56), lineHeight: px2dp(72), fontWeight: 'bold' },
  ownershipCounts: {
    flex: 1,
    gap: px2dp(12),
    paddingLeft: px2dp(32),
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: Colors.border2,
  },
  ownershipCount: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  dot: { width: px2dp(14), height: px2dp(14), borderRadius: px2dp(7) },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
});
