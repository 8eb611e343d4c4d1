/*
 * Loads the daily figures of one vehicle and shows them as six tiles, with a card below that opens
 * the track. The selected date drives everything: it is a parameter of the query, the label of the
 * date button, the start value of the date picker and a parameter of the map page. The mileage in
 * the reply then decides whether the lower card can be tapped and shows a track picture, or is
 * disabled and shows an empty state.
 */
import dayjs from 'dayjs';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { DataModule } from '@/app/host';
import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import {
  HeaderButton,
  LoadFailed,
  QVEmpty,
  QVHeader,
  recordFrom,
  Text,
  Touchable,
  useServerData,
  useStateWithDailyDefault,
} from '@/common';
import { Picture } from '@/images';

/**
 * Matched to the tiles by index, so the first colour belongs to 行驶里程 and the sixth to 停车次数. Keep
 * the list at least as long as `tiles`; a seventh tile would get an undefined colour.
 */
const barColors = [
  Colors.primary4,
  Colors.success4,
  Colors.warning4,
  Colors.auxiliary3,
  Colors.danger3,
  Colors.primary3,
];

type DailyReportProps = {
  /**
   * Serves as the page title and the query parameter, and is handed on to the parking reminder and
   * map pages.
   */
  carNo: string;
  /** Whether to also show how long the device was online. */
  showsOnlineTime?: boolean;
};

/** Shows what a vehicle did on one day, with a link to its track for that day. */
export function DailyReport({ carNo, showsOnlineTime = false }: DailyReportProps) {
  // Kept as a YYYY-MM-DD string, because the same value is sent to the server, shown on the button
  // and passed to the map page.
  const [date, setDate] = useStateWithDailyDefault(() => dayjs().format('YYYY-MM-DD'));
  // `data` and `failed` are read separately below: the error view replaces the tiles only when
  // there is a failure and no data, so figures that are still held stay visible after a failure.
  const { data, failed, failureReason, reload } = useServerData(recordFrom(api.supply.queryDailyByCarNo), {
    carNo,
    date,
  });
  // The empty object lets the tiles render before the first reply; their values are then blank or
  // only a unit.
  const report = data ?? {};
  // Number() accepts a mileage sent as text as well as a number. A missing mileage becomes NaN,
  // and NaN > 0 is false, so an unloaded report counts as not driven; '12.5' counts as driven and
  // '0' does not.
  const hasDriven = Number(report.mileage) > 0;

  async function selectDate() {
    // The picker takes its pattern as yyyy-MM-dd, while dayjs writes the same date as YYYY-MM-DD.
    // The two notations are not interchangeable: dayjs reads dd as a weekday name.
    const selectedDate = await DataModule.selectDate({ format: 'yyyy-MM-dd', title: '选取日期', defaultTime: date });
    // An empty result leaves the current date, and so the current report, in place. Any other
    // result is formatted again, so the state keeps its one format.
    if (selectedDate) setDate(dayjs(selectedDate).format('YYYY-MM-DD'));
  }
  // Each label doubles as the React key and has to be unique. The fallback '' keeps the word
  // undefined out of the text: a mileage of 120 gives 120km, a missing one just km. The durations
  // have no unit added here and are shown as they arrive.
  const tiles = [
    ['行驶里程', `${report.mileage ?? ''}km`],
    ['运营时长', report.operationDurations],
    ['总停车时长', report.allParkingDurations],
    ['平均速度', `${report.speed ?? ''}km/h`],
    ['平均停车时长', report.parkingDurations],
    ['停车次数', `${report.parkingNumber ?? ''}次`],
  ];
  // The track card needs `data`, so it is absent during the first load and after a failed one.
  // With a mileage of 0 it is present but disabled, and its date heading is shown only if
  // `showsOnlineTime` is set. The online duration needs both that flag and a driven day.
  return (
    <View style={styles.page}>
      <QVHeader
        title={carNo}
        style={styles.header}
        renderRight={() => <HeaderButton text="停车提醒" onClick={() => goTo('CarManagerParkingRemind', { carNo })} />}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <View style={styles.row}>
            <Text style={styles.title}>行车日报</Text>
            <Touchable accessibilityRole="button" onPress={selectDate} style={styles.dateButton}>
              <Text style={styles.dateText}>{date}</Text>
              <Picture name="iconDateGray" size={px2dp(28)} />
            </Touchable>
          </View>
          {failed && !data ? (
            <LoadFailed reason={failureReason} onRetry={reload} />
          ) : (
            <View style={styles.tiles}>
              {tiles.map(([label, value], index) => (
                <View key={label} style={styles.tile}>
                  <View style={styles.labelRow}>
                    <View style={[styles.bar, { backgroundColor: barColors[index] }]} />
                    <Text style={styles.label}>{label}</Text>
                  </View>
                  <Text style={styles.value}>{value}</Text>
                </View>
              ))}
            </View>
          )}
        </View>
        {data ? (
          <Touchable
            accessibilityRole="button"
            disabled={!hasDriven}
            onPress={() => goTo('CarManagerMapView', { carNo, date })}
            style={styles.card}
          >
            <View style={styles.row}>
              <Text style={styles.title}>
                {hasDriven || showsOnlineTime ? `${dayjs(date).format('MM月DD日')}轨迹` : ''}
              </Text>
              {hasDriven ? (
                <View style={styles.labelRow}>
                  <Text style={styles.label}>查看明细</Text>
                  <Picture name="iconRightGray02" size={px2dp(24)} />
                </View>
              ) : null}
            </View>
            {hasDriven && showsOnlineTime ? (
              <Text style={styles.label}>{`车机在线${report.onlineDuration || '-'}`}</Text>
            ) : null}
            {hasDriven ? (
              <View style={styles.picture}>
                <Picture name="trackOnMap" width={px2dp(646)} />
              </View>
            ) : (
              <QVEmpty emptyImg="empty07" desc="暂时没有行驶轨迹" />
            )}
          </Touchable>
        ) : null}
      </ScrollView>
    </View>
  );
}

/**
 * A basis of 47% puts two tiles in a row and leaves space for the gap between them; at 50% each,
 * the gap would push the second tile onto the next line. flexGrow then fills the remaining width.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  header: { borderBottomWidth: 0 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  card: { padding: px2dp(28), borderRadius: px2dp(20), backgroundColor: Colors.fill1 },
  row: { minHeight: px2dp(56), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  dateButton: {
    height: px2dp(60),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(30),
    backgroundColor: Colors.fill4,
  },
  dateText: { fontSize: px2dp(28), color: Colors.text5 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(16), marginTop: px2dp(24) },
  tile: {
    flexBasis: '47%',
    flexGrow: 1,
    padding: px2dp(20),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill2,
  },
  labelRow: { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  bar: { width: px2dp(6), height: px2dp(24), borderRadius: px2dp(3) },
  label: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  value: {
    minHeight: px2dp(46),
    marginTop: px2dp(8),
    fontSize: px2dp(32),
    lineHeight: px2dp(46),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  picture: { alignItems: 'center', marginTop: px2dp(20) },
});
