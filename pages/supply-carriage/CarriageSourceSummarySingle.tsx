/*
 * Shows the statistics of one cargo source: vehicle counts, cargo amounts and a daily chart. The
 * route supplies the source record for the header, so only the figures are requested here. Three
 * separate requests feed three blocks, and each block gets its own result object, so one can fail
 * or load without the others. The vehicle counts lead on to the matching waybills.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { pushPage, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { routeLabelsOf, type SourceRecord } from '@/business/source';
import { Text, useServerData, useToday } from '@/common';
import { Picture } from '@/images';

import { StackedBarChart } from './parts/StackedBarChart';
import { StatisticsBlock } from './parts/StatisticsBlock';
import { StatisticsPage } from './parts/StatisticsPage';
import { getLatestPeriod, toChartData } from './periods';

/**
 * A missing quota is shown as "需要--车". Missing goods or packaging names become empty text, so the
 * " | " between them stays.
 */
function Summary({ source }: { source: SourceRecord }) {
  const { startAddress, endAddress } = routeLabelsOf(source);
  return (
    <View style={styles.summary}>
      <View style={styles.row}>
        <Text numberOfLines={1} style={styles.place}>
          {startAddress}
        </Text>
        <Picture name="iconLineRightWhite" size={px2dp(32)} />
        <Text numberOfLines={1} style={styles.place}>
          {endAddress}
        </Text>
        <Text style={styles.quota}>{`需要${source.carQuota ?? '--'}车`}</Text>
      </View>
      <View style={styles.row}>
        <Picture name="iconGoodsWhite" size={px2dp(32)} />
        <Text numberOfLines={1} style={styles.goods}>
          {`${source.goodsTypeName ?? ''} | ${source.packagingTypeName ?? ''}`}
        </Text>
        <Text style={styles.publishTime}>{`${source.createTime ?? ''} 发布`}</Text>
      </View>
    </View>
  );
}

/** How many vehicles have signed up for a source, and how much of its cargo they have moved. */
export function CarriageSourceSummarySingle({ route }: ScreenProps<'CarriageSourceSummarySingle'>) {
  // `orderSourceId` selects the figures in all three requests, while `item` fills the header and
  // supplies the `id` for the waybill page. The caller must pass both for the same source.
  const { orderSourceId, item, routerFrom } = route.params;
  // The return value isn't used. The periods below are computed during rendering, so they move on
  // to a new day only when this component renders again.
  useToday();
  const weekParams = { orderSourceId, ...getLatestPeriod('daterange') };
  // Keeps the end of the longer period but moves the start to midnight of that last day: an
  // `endTime` of 18:30:00 gives a `startTime` of 00:00:00 on the same day. `startTime` must come
  // after the spread, or the earlier start would replace it.
  const todayParams = {
    ...weekParams,
    startTime: dayjs(weekParams.endTime).startOf('day').format('YYYY-MM-DD HH:mm:ss'),
  };
  const vehicleCountsResult = useServerData(api.supply.statisticsForCarNumCyTotal, todayParams);
  const cargoAmountsResult = useServerData(api.supply.statisticsForCargoTotal, todayParams);
  // Unlike the two requests above, this one covers the whole period, because the chart needs a
  // value for each day.
  const dailyCountsResult = useServerData(api.supply.statisticsForCarNumCy, weekParams);
  // `data` can still be missing here, so `toChartData` has to accept undefined.
  const { xAxisData, data } = toChartData(dailyCountsResult.data);

  /** Opens the waybills behind a number, in the same view as this page: the publisher's or the carrier's. */
  const createOpenWaybillsHandler = (status: readonly number[]) => () =>
    pushPage('SupplySharingSourceAndCarriageDetail', { id: item.id, cur: 1, status, routerFrom });
  // The three vehicle columns split the status codes into [0, 1], [2] and [3, 4], and each passes
  // its group on as the filter of the waybill list. The cargo columns have no handler. Their
  // values come from the server as they are; the note only explains them: with 100 t in total, 70
  // t loaded and 40 t delivered, 60 t count as not transported, so cargo on the road is included.
  return (
    <StatisticsPage title="承运统计" summary={<Summary source={item} />}>
      <StatisticsBlock
        title="累计报名车数统计"
        unit="(车)"
        label="合计:"
        total={vehicleCountsResult.data?.total}
        result={vehicleCountsResult}
        icon="vuesaxBoldTruck"
        columns={[
          { label: '未运输:', value: vehicleCountsResult.data?.waitingNum, onClick: createOpenWaybillsHandler([0, 1]) },
          { label: '运输中:', value: vehicleCountsResult.data?.transportNum, onClick: createOpenWaybillsHandler([2]) },
          { label: '已完成:', value: vehicleCountsResult.data?.confirmNum, onClick: createOpenWaybillsHandler([3, 4]) },
        ]}
      />
      <StatisticsBlock
        title="累计承运货量统计"
        unit="(吨)"
        label="总货量:"
        total={cargoAmountsResult.data?.totalCargo}
        result={cargoAmountsResult}
        icon="vuesaxBoldBox"
        columns={[
          { label: '已装货量:', value: cargoAmountsResult.data?.shippedCargo },
          { label: '已送达货量:', value: cargoAmountsResult.data?.arrivedCargo },
          {
            label: '未运输货量:',
            value: cargoAmountsResult.data?.waitingCargo,
            note: '总货量 - 已送达货量 = 未运输货量',
          },
        ]}
      />
      <StatisticsBlock
        title="查看每日报名车数"
        unit="(车)"
        remark="(按日统计)"
        label="总计:"
        total={dailyCountsResult.data?.total}
        result={dailyCountsResult}
        icon="iconTrend"
      >
        <StackedBarChart xAxisData={xAxisData} series={[{ data }]} />
      </StatisticsBlock>
    </StatisticsPage>
  );
}

/**
 * The two places may shrink and are at most 240 design units wide, while `quota` never shrinks and
 * its automatic left margin pushes it to the right edge. Long place names therefore can't push the
 * quota out of the row.
 */
const styles = StyleSheet.create({
  summary: { gap: px2dp(12), paddingHorizontal: px2dp(32), paddingVertical: px2dp(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  place: {
    flexShrink: 1,
    maxWidth: px2dp(240),
    fontSize: px2dp(32),
    lineHeight: px2dp(44),
    fontWeight: 'bold',
    color: Colors.text1,
  },
  quota: {
    flexShrink: 0,
    marginLeft: 'auto',
    paddingHorizontal: px2dp(18),
    borderRadius: px2dp(24),
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.25)',
    fontSize: px2dp(24),
    lineHeight: px2dp(48),
    color: Colors.text1,
  },
  goods: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text1 },
  publishTime: { fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text1 },
});
