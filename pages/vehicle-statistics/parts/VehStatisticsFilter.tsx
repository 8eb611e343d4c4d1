/*
 * Keeps a draft of the filter and passes the whole of it to search in three cases: after a pause
 * in typing a plate, on confirmation, and when a new day moves the selected period. Other edits
 * change only the draft. The same QVFilter panel shows either the filter fields or the list of
 * fleets, depending on visiblePanel. One timer holds the pending plate search, and both submitting
 * and resetting cancel it.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useLatest } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import {
  FilterCheck,
  FilterTime,
  QVFilter,
  QVSearchBar,
  type SearchBarHandle,
  Text,
  Touchable,
  useOnNewDay,
} from '@/common';
import { getQuickRangeDates } from '@/common/filter/ranges';
import { Picture } from '@/images';
import { Icon } from '@/ui-kit';

import { countActiveFilters, createFilter, type VehicleStatisticsFilter } from '../statisticsFilter';

import { FleetSelector } from './FleetSelector';

const searchDelayMs = 1000;

/**
 * The search by plate and the filter for the statistics. A search also applies filter changes that the user has not
 * confirmed yet.
 */
export function VehStatisticsFilter({ search }: { search: (filter: VehicleStatisticsFilter) => unknown }) {
  // createFilter is passed uncalled, so React runs it for the initial state and not on each
  // render.
  const [filter, setFilter] = useState(createFilter);
  // Undefined means that the panel is closed.
  const [visiblePanel, setVisiblePanel] = useState<'filter' | 'fleets'>();
  // Lives here because FleetSelector unmounts whenever the panel returns to the filter fields.
  // Kept inside it, the open group would be lost.
  const [activeGroupId, setActiveGroupId] = useState<string>();
  const searchBarRef = useRef<SearchBarHandle>(null);
  const searchTimerRef = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The delayed search runs after later renders, when the filter captured by its closure is
  // already old and lacks the plate just typed. The ref gives the filter as it is when the timer
  // fires.
  const latestFilterRef = useLatest(filter);
  // Cancels a waiting search when the component unmounts, so search is not called after the page
  // is gone.
  useEffect(() => () => clearTimeout(searchTimerRef.current), []);

  // Updates from the previous state, so several calls within one event all take effect instead of
  // the last one undoing the others.
  const setField = (name: string, value: unknown) => setFilter((previous) => ({ ...previous, [name]: value }));
  useOnNewDay(() => {
    const range = filter.timesArr.find(({ isClick }) => isClick);
    // Without a selected quick range, or if it yields no dates, the current dates are kept. The
    // comparison below then ends the callback, so a period the user picked by hand neither moves
    // nor triggers a search.
    const [startTime, endTime] = (range && getQuickRangeDates(range)) || [filter.startTime, filter.endTime];
    if (startTime === filter.startTime && endTime === filter.endTime) return;
    const updatedFilter = { ...filter, startTime, endTime };
    setFilter(updatedFilter);
    // Gets the new object directly, because the state set above becomes visible only in the next
    // render.
    search(updatedFilter);
  });
  // Each change restarts the wait. Changes at 0, 300 and 600 ms lead to one search, at 1600 ms.
  function searchByPlate(carNo: string) {
    setField('carNo', carNo);
    clearTimeout(searchTimerRef.current);
    searchTimerRef.current = setTimeout(() => search(latestFilterRef.current), searchDelayMs);
  }
  function submit() {
    // The search below already includes the typed plate, so the waiting one would only repeat it.
    clearTimeout(searchTimerRef.current);
    setVisiblePanel(undefined);
    return search(filter);
  }
  // Restores the draft but does not search; the statistics stay as they are until the user
  // confirms or another search runs.
  function reset() {
    clearTimeout(searchTimerRef.current);
    searchBarRef.current?.clear();
    setFilter(createFilter());
  }

  const isSelectingFleet = visiblePanel === 'fleets';
  // Leaving the list of fleets leads back to the filter fields, not out of the panel.
  const closeFleets = () => setVisiblePanel('filter');
  const backButton = (
    <Touchable accessibilityRole="button" accessibilityLabel="返回筛选" hitSlop={12} onPress={closeFleets}>
      <Picture name="iconLeftBlack" />
    </Touchable>
  );
  return (
    <>
      <QVSearchBar
        ref={searchBarRef}
        placeholder="请输入车牌号"
        showAction
        isBtnIcon
        btnStatus={Boolean(visiblePanel)}
        filterNumber={countActiveFilters(filter)}
        onChange={searchByPlate}
        onSearch={() => setVisiblePanel(visiblePanel ? undefined : 'filter')}
      />
      <QVFilter
        visible={Boolean(visiblePanel)}
        title={isSelectingFleet ? '选择所属车队' : '全部筛选'}
        changeVisible={isSelectingFleet ? closeFleets : () => setVisiblePanel(undefined)}
        isBtn={!isSelectingFleet}
        renderLeft={isSelectingFleet ? () => backButton : undefined}
        renderRight={isSelectingFleet ? () => <></> : undefined}
        submit={submit}
        reset={reset}
      >
        {isSelectingFleet ? (
          <FleetSelector
            selectedFleet={filter.fleet}
            activeGroupId={activeGroupId}
            onGroupChange={setActiveGroupId}
            onSelect={(fleet) => {
              setField('fleet', fleet);
              closeFleets();
            }}
          />
        ) : (
          <>
            <FilterTime
              title="统计周期"
              list={filter.timesArr}
              startTime={filter.startTime}
              endTime={filter.endTime}
              onChange={setField}
            />
            <Touchable accessibilityRole="button" onPress={() => setVisiblePanel('fleets')} style={styles.row}>
              <Text style={styles.title}>所属车队</Text>
              <Text style={[styles.value, !filter.fleet && styles.placeholder]}>
                {filter.fleet?.name ?? '选择车队'}
              </Text>
              <Icon name="base-icon-chevron-right-big" size={28} color={Colors.text3} />
            </Touchable>
            <FilterCheck
              title="经营类型"
              list={filter.mainOrderStatus}
              listName="mainOrderStatus"
              onChange={setField}
            />
            <FilterCheck
              title="运营关系"
              list={filter.isDeleteOptions}
              listName="isDeleteOptions"
              onChange={setField}
            />
          </>
        )}
      </QVFilter>
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    height: px2dp(92),
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: px2dp(16),
    paddingHorizontal: px2dp(34),
  },
  title: { flex: 1, fontSize: px2dp(28), fontWeight: '500', color: Colors.text5 },
  value: { marginRight: px2dp(8), fontSize: px2dp(28), color: Colors.text5 },
  placeholder: { color: Colors.text3 },
});
