/*
 * Turns the selected tab or the picked dates into a single time span. The map and the page with
 * the parking stops both receive that span, so they cover the same period. A tab, when one is
 * selected, takes precedence over the picked dates; the picker's search callback clears the tab
 * and stores the dates together.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { TrackTimeRangePicker } from '@/business/tracking';
import { Text, Touchable, useToday } from '@/common';
import { Picture } from '@/images';

import { TrackMap } from './parts/TrackMap';
import { createTimeSpan, getDaySpan, unlimitedSpan } from './track';

/**
 * The index is the number of days back that getDaySpan receives: 0 for '今天' and 2 for '前天'. The
 * order must therefore stay as it is.
 */
const dayNames = ['今天', '昨天', '前天'];
/**
 * Gives month and day with two digits each, so 5 March becomes '03.05'.
 */
const formatShortDate = (time: string) => dayjs(time).format('MM.DD');

/** Plays back the track of a vehicle for one day or a time span of up to a week, or for one waybill. */
export function CarManagerMapViewLine({ route: { params } }: ScreenProps<'CarManagerMapViewLine'>) {
  const { carNo, transportId } = params;
  useToday();
  /**
   * The selected tab, which determines the time span. Empty if the user has picked the dates. For a waybill, the whole
   * track is selected at first.
   */
  const [selectedTab, setSelectedTab] = useState(transportId ? '全程' : dayNames[0]);
  // Has no effect while a tab is selected. The initial value is only a placeholder, because the
  // tab is cleared nowhere but in the search callback, which also sets this.
  const [customSpan, setCustomSpan] = useState(unlimitedSpan);
  // '全程' needs its own branch: it isn't in dayNames, so indexOf would return -1 for it.
  const span = !selectedTab
    ? customSpan
    : selectedTab === '全程'
      ? unlimitedSpan
      : getDaySpan(dayNames.indexOf(selectedTab));
  const [isShowTimeSelect, setIsShowTimeSelect] = useState(false);

  // Reads '自定义' while another tab is selected. Once the user has picked 5 to 7 March, it reads
  // '03.05-03.07'.
  const customTabName = selectedTab ? '自定义' : `${formatShortDate(span.startDate)}-${formatShortDate(span.endDate)}`;
  const renderTab = (name: string, isSelected: boolean, onPress: () => unknown) => (
    <Touchable key={name} accessibilityRole="tab" aria-selected={isSelected} onPress={onPress} style={styles.tab}>
      <Text style={[styles.text, isSelected && styles.selectedText]}>{name}</Text>
    </Touchable>
  );
  // With a transportId there are two tabs, '全程' and the custom one; without it there are four, the
  // three days and the custom one. The stop count shows '--' while stops is undefined, but a
  // vehicle that never stopped shows 0.
  return (
    <>
      <TrackMap
        trackParams={{ carNo, transportId, ...span }}
        renderFooter={(stops) => (
          <>
            <Touchable
              accessibilityRole="button"
              onPress={() => goTo('CarManagerParkingDetail', { carNo, transportId, ...span })}
              style={styles.stopsButton}
            >
              <Text style={styles.text}>{`停车${stops?.length ?? '--'}次`}</Text>
              <Picture name="iconRightGray02" size={px2dp(24)} />
            </Touchable>
            <View style={styles.tabs}>
              {(transportId ? ['全程'] : dayNames).map((name) =>
                renderTab(name, name === selectedTab, () => setSelectedTab(name)),
              )}
              {renderTab(customTabName, !selectedTab, () => setIsShowTimeSelect(true))}
            </View>
          </>
        )}
      />
      {isShowTimeSelect ? (
        <TrackTimeRangePicker
          kind="days"
          // The picker needs only the dates. The times of day are for the request.
          startDate={span.startDate.slice(0, 10)}
          endDate={span.endDate.slice(0, 10)}
          onClose={() => setIsShowTimeSelect(false)}
          search={(startDate, endDate) => {
            // Clearing the tab is what puts the custom span into effect. Without it the picked
            // dates would be stored, but the map would keep the span of the old tab.
            setSelectedTab('');
            setCustomSpan(createTimeSpan(startDate, endDate));
          }}
        />
      ) : null}
    </>
  );
}

/**
 * Each tab has flex 1, so two or four of them share the width evenly.
 */
const styles = StyleSheet.create({
  stopsButton: { height: px2dp(64), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  tabs: {
    flexDirection: 'row',
    marginTop: px2dp(8),
    paddingTop: px2dp(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  tab: { flex: 1, height: px2dp(64), alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  selectedText: { fontWeight: 'bold', color: Colors.primary4 },
});
