/*
 * Puts one of three bodies under a header that is always there: the loading indicator, the failure
 * with a retry, or the scrollable content. Loading is tested before failure, so while a reload is
 * reported as loading, an earlier failure is not shown. An empty list of trips replaces only the
 * cards; the tiles and the period stay.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVEmpty, QVHeader } from '@/common';

import type { Period, Trip } from '../trips';

import { PeriodLine } from './PeriodLine';
import { StatTiles } from './StatTiles';

type TripsPageProps = {
  title: string;
  /** The loading state of the trips. */
  result: { loading: boolean; failed: boolean; failureReason?: string; reload: () => unknown };
  tiles: readonly (readonly [label: string, value: ReactNode])[];
  period: Period;
  trips: readonly Trip[];
  /**
   * Goes straight to trips.map, so num is the index from 0. The returned element must carry its
   * own key, because the page adds none.
   */
  renderTrip: (trip: Trip, num: number) => ReactNode;
};

/** A page with the totals and all trips of one vehicle in the period. */
export const TripsPage = ({ title, result, tiles, period, trips, renderTrip }: TripsPageProps) => (
  <View style={styles.page}>
    <QVHeader title={title} />
    {result.loading ? (
      <Loading />
    ) : result.failed ? (
      <LoadFailed reason={result.failureReason} onRetry={result.reload} />
    ) : (
      <ScrollView contentContainerStyle={styles.content}>
        <StatTiles isOutsideCard tiles={tiles} />
        <PeriodLine {...period} />
        {trips.length ? (
          trips.map(renderTrip)
        ) : (
          <QVEmpty emptyImg="empty07" desc="暂无统计信息" boxStyle={styles.empty} />
        )}
      </ScrollView>
    )}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingHorizontal: px2dp(24), paddingBottom: px2dp(40) },
  empty: { marginTop: px2dp(80) },
});
