/*
 * Shows the cargo hall as a filter bar, a notice about new sources and the list that both of them
 * act on. Changes from the filter bar are merged into one state object, from which the list's
 * params are built. The number of new sources comes from the message store, so the notice appears
 * and disappears with it. The list is reloaded through its ref, either by a tap on the notice or
 * by a device event.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { type ScreenProps, useDeviceEvent, useOnFocus } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { getLoadingDayRange } from '@/business/source';
import { EnterpriseGate, type ListHandle, QVHeader, QVListView, Text, Touchable, useToday } from '@/common';
import { Picture } from '@/images';

import { SourceHallCard } from './parts/SourceHallCard';
import { SourceHallEntryBar } from './parts/SourceHallEntryBar';
import { type SourceFilter, SourceHallFilterBar } from './parts/SourceHallFilterBar';

/**
 * Has no `loadingDayCode`, so the day is undefined until a change sets one.
 */
const emptyFilter: SourceFilter = {
  truckLengthIds: [],
  truckTypeIds: [],
  startAddress: '',
  endAddress: '',
};

/** The cargo hall, where a company finds cargo sources for which it can sign up vehicles. */
export const SupplySharingMain = observer(function SupplySharingMain({ route }: ScreenProps<'SupplySharingMain'>) {
  const { messageCenterStore } = useStore();
  const newSourceCount = messageCenterStore.sourceNumberList.length;
  useToday();
  // Keeps the code of the loading day instead of its dates, which `getLoadingDayRange` works out
  // at each render. The other filters go to the list as they are.
  const [{ loadingDayCode, ...filter }, setFilter] = useState(emptyFilter);
  const listRef = useRef<ListHandle>(null);
  // Does nothing while the list isn't mounted, as the ref is then null.
  const reload = () => listRef.current?._init();

  // `SupplySharingFeedBack` sends this event after a successful sign-up. The name must be spelled
  // the same in both places.
  useDeviceEvent('refrashMainSourceList', reload);
  // Resets only the flag. The counted sources stay, so the notice remains until the user taps it.
  useOnFocus(() => messageCenterStore.setIsNewEntSource(false));
  function showNewSources() {
    // The new sources are at the top.
    listRef.current?._scrollToOffset({ offset: 0 });
    reload();
    // Brings the count to 0, which removes the notice.
    messageCenterStore.clearSourceNumberList();
  }

  return (
    <View style={styles.page}>
      {route.params.isTab ? null : <QVHeader title="货源大厅" />}
      <EnterpriseGate showsJoinDialog>
        <SourceHallFilterBar onChange={(changes) => setFilter((previous) => ({ ...previous, ...changes }))} />
        {newSourceCount ? (
          <Touchable accessibilityRole="button" onPress={showNewSources} style={styles.newSources}>
            <Picture name="iconWaringYellow" size={px2dp(28)} />
            <Text style={styles.newSourcesText}>
              有<Text style={styles.count}>{newSourceCount}</Text>条新货源发布！
            </Text>
            <Picture name="iconRefreshBlue" size={px2dp(26)} />
            <Text style={styles.refresh}>刷新查看</Text>
          </Touchable>
        ) : null}
        <View style={styles.list}>
          <QVListView
            {...lists.supply.pageWaybillSource}
            ref={listRef}
            params={{ ...filter, ...getLoadingDayRange(loadingDayCode) }}
            timeParam="time"
            noMoreText=" "
            renderRow={(source) => <SourceHallCard source={source} />}
            emptyText="暂未搜索到相关信息"
            emptyImg="empty03"
          />
        </View>
        <SourceHallEntryBar />
      </EnterpriseGate>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  newSources: {
    height: px2dp(68),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(10),
    paddingHorizontal: px2dp(24),
    backgroundColor: Colors.warning1,
  },
  newSourcesText: { flex: 1, fontSize: px2dp(26), color: Colors.text5 },
  count: { fontWeight: 'bold', color: Colors.danger4 },
  refresh: { fontSize: px2dp(26), color: Colors.primary4 },
  list: { flex: 1, backgroundColor: Colors.fill4 },
});
