/*
 * Shows the hall of cargo sources for one company, with a filter bar, a filter panel and a button
 * to switch the company. The company is the driver's current one unless a device event has
 * delivered another. The company and the applied filters form the parameters of the list, while
 * the panel edits a separate draft that `search` puts into effect. Drivers who may not see the
 * company's sources get `MembershipGate` in place of the list.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { useBackKeyWhile } from '@/app/host';
import { goBack, goTo, type ScreenProps, useDeviceEvent, useOnFocus } from '@/app/navigation';
import { type Enterprise, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import {
  emptySourceFilterSelection,
  getLoadingDayRange,
  type SourceFilterSelection,
  useSourceFilterOptions,
} from '@/business/source';
import { BackImageOn, type ListHandle, QVHeader, QVListView, Text, Touchable, useToday } from '@/common';
import { Picture } from '@/images';

import { chipNamesOf, deselectByName } from './filterChips';
import { DriverSourceCard } from './parts/DriverSourceCard';
import { MembershipGate } from './parts/MembershipGate';
import { SourceHallFilterBar } from './parts/SourceHallFilterBar';
import { SourceHallFilterPanel } from './parts/SourceHallFilterPanel';
import { SourceHallNotice } from './parts/SourceHallNotice';

/** Lists the cargo sources that a driver can grab for their company. */
export const DriverSourceMain = observer(function DriverSourceMain({ route }: ScreenProps<'DriverSourceMain'>) {
  const { userStore, messageCenterStore } = useStore();
  const defaultEnterprise = userStore.enterpriseInfo;
  // `replacedEnterpriseId` records which company was current when the other one was selected. If a
  // driver of A selects B, B is shown with A recorded. Once the current company becomes C, A no
  // longer matches and C is shown, without any effect that clears this state.
  const [otherEnterprise, setOtherEnterprise] = useState<Enterprise & { replacedEnterpriseId?: string }>();
  // Use the selected company until the driver's current company changes.
  const enterprise =
    otherEnterprise?.replacedEnterpriseId === defaultEnterprise.enterpriseId && otherEnterprise
      ? otherEnterprise
      : defaultEnterprise;
  // `defaultEnterprise` can be a company that the driver has applied to join. Its sources are hidden until it accepts
  // the driver. Certified drivers still see the sources of another company that they have selected.
  const { state = 'certified' } = userStore.driverCert;
  // A missing `state` counts as certified. Selecting the current company again makes both ids
  // equal, so the membership alone decides then.
  const drivesForOtherEnterprise = state === 'certified' && enterprise.enterpriseId !== defaultEnterprise.enterpriseId;
  const canSeeSources = userStore.membership === 'member' || drivesForOtherEnterprise;
  const options = useSourceFilterOptions(true);
  // The draft that the panel shows and edits. Closing the panel without submitting keeps it, so
  // the choices are still there when the panel opens again.
  const [selection, setSelection] = useState(emptySourceFilterSelection);
  // The filters in effect. The list, the chips and the count read these, so ticking options in the
  // panel does not change the list yet.
  const [appliedSelection, setAppliedSelection] = useState(emptySourceFilterSelection);
  const [isFilterOpen, setIsFilterOpen] = useState(false);
  // While the panel is open, the back key closes it and the driver stays in the hall.
  useBackKeyWhile(isFilterOpen, () => setIsFilterOpen(false));
  // The return value is not needed, only the effect on this component: `params` is built during
  // rendering, so its loading days stay as they were until the next render.
  useToday();
  const listRef = useRef<ListHandle>(null);

  // Seeing the hall counts as having seen the new sources, so the flag is cleared whenever the
  // page gets the focus.
  useOnFocus(() => messageCenterStore.setIsNewDriverSource(false));
  useDeviceEvent('refrashDriverSourceList', (selectedEnterprise) => {
    // The event can also arrive without a company. It then only reloads the list and keeps the
    // company shown so far.
    if (selectedEnterprise?.enterpriseId)
      setOtherEnterprise({ ...selectedEnterprise, replacedEnterpriseId: defaultEnterprise.enterpriseId });
    // The ref is empty while `MembershipGate` replaces the list, hence the optional call.
    listRef.current?._init();
  });

  // Submitting, resetting and deleting a chip all end here. Draft and applied filters are set
  // together, so the panel shows what the list uses when it is opened next.
  function search(newSelection: SourceFilterSelection) {
    setIsFilterOpen(false);
    setSelection(newSelection);
    setAppliedSelection(newSelection);
  }
  const params = {
    truckLengthIds: appliedSelection.lengths,
    truckTypeIds: appliedSelection.types,
    goodsTypeIds: appliedSelection.goods,
    enterpriseId: enterprise.enterpriseId,
    ...getLoadingDayRange(appliedSelection.loadingDayCode),
    startAddress: '',
    endAddress: '',
  };
  // Counts the kinds of filters in use, not the single choices: three truck lengths and a loading
  // day give 2.
  const activeFilterCount = [
    appliedSelection.lengths.length,
    appliedSelection.types.length,
    appliedSelection.goods.length,
    appliedSelection.loadingDayCode,
  ].filter(Boolean).length;

  // The panel is rendered after the list and not in its place, so the list stays mounted while the
  // driver edits the filters.
  return (
    <View style={styles.page}>
      <QVHeader
        style={styles.header}
        renderTitle={() => null}
        renderLeft={() => (
          <>
            {route.params.isTab ? null : <BackImageOn />}
            <Touchable accessibilityRole="header" accessibilityLabel="货源大厅" onPress={goBack} style={styles.title}>
              <Picture name="hydtText" height={px2dp(44)} />
            </Touchable>
          </>
        )}
        renderRight={() =>
          enterprise.entName ? (
            <Touchable accessibilityRole="button" onPress={() => goTo('SwitchCompany')} style={styles.enterprise}>
              <Text numberOfLines={1} style={[styles.name, route.params.isTab && styles.wideName]}>
                {enterprise.entName}
              </Text>
              <Picture name="iconCompanyBlue" size={px2dp(32)} />
            </Touchable>
          ) : null
        }
      />
      <SourceHallNotice text="取消运单后需6小时后才能继续抢单，请慎重抢单" />
      <SourceHallFilterBar
        isOpen={isFilterOpen}
        chips={chipNamesOf(appliedSelection, options)}
        count={activeFilterCount}
        toggle={() => setIsFilterOpen(!isFilterOpen)}
        deleteTag={(name) => search(deselectByName(name, selection, options))}
        reset={() => search(emptySourceFilterSelection)}
      />
      <View style={styles.content}>
        {canSeeSources ? (
          <QVListView
            {...lists.supply.sourceHall}
            ref={listRef}
            params={params}
            timeParam="timeRefresh"
            noMoreText=" "
            renderRow={(row) => <DriverSourceCard detail={row} />}
            emptyText="暂未搜索到相关信息"
            emptyImg="empty03"
          />
        ) : (
          <MembershipGate />
        )}
        {isFilterOpen ? (
          <SourceHallFilterPanel
            options={options}
            selection={selection}
            onChange={setSelection}
            submit={() => search(selection)}
            reset={() => search(emptySourceFilterSelection)}
            onClose={() => setIsFilterOpen(false)}
          />
        ) : null}
      </View>
    </View>
  );
});

/**
 * The company button's radius is half its height, 28 of 56, which makes its left end a semicircle
 * and leaves the right end square. `wideName` can allow 470 instead of 360 because the hall has no
 * back arrow when it is shown as a tab.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  header: { borderBottomWidth: 0 },
  title: { paddingHorizontal: px2dp(24) },
  enterprise: {
    height: px2dp(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(20),
    borderTopLeftRadius: px2dp(28),
    borderBottomLeftRadius: px2dp(28),
    backgroundColor: Colors.primary1,
  },
  name: { maxWidth: px2dp(360), fontSize: px2dp(26), color: Colors.text5 },
  wideName: { maxWidth: px2dp(470) },
  content: { flex: 1, backgroundColor: Colors.fill4 },
});
