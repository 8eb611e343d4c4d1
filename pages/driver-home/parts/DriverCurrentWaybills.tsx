/*
 * Chooses between two views of the driver's work: a card for each current waybill, or the
 * WorkStateView when the list is empty. The waybills come from `homeData`, while login, membership
 * and application state come from the stores; `workStateOf` boils both down to a single state. The
 * cool-down after a cancellation is fetched once here and handed to each card in hours. The
 * component is an observer because it reads the stores while rendering and has to render again
 * when they change.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { createSuccessReply } from '@/app/request';
import { type MenuNode, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable, useServerData } from '@/common';
import { Rows } from '@/common/lists/Rows';
import { Picture } from '@/images';

import { minutesToHours } from '../getHomeActions';
import type { DriverHomeData } from '../useDriverHomeData';
import { workStateOf } from '../workState';

import { DriverWaybillCard } from './DriverWaybillCard';
import { WorkStateView } from './WorkStateView';

type DriverCurrentWaybillsProps = {
  homeData: DriverHomeData;
  /**
   * Joined with `homeData.isLoading` below, so either of the two is enough to show the loading
   * state while there are no waybills.
   */
  isFirstLoading: boolean;
  /** The menu entry for the list of all waybills. */
  allWaybillsEntry?: MenuNode;
  /**
   * Only passed on to WorkStateView, whose buttons call it when the driver has no company.
   */
  goToJoinEnterprise: () => unknown;
};

/** Used instead of `allWaybillsEntry` for drivers without menus, who can still have waybills. */
const fallbackEntry = { url: 'DriverWayOrder', authority: true };

/**
 * Shows the driver's current waybills. If there are none, shows the first thing that keeps the driver from getting one.
 */
export const DriverCurrentWaybills = observer(function DriverCurrentWaybills(props: DriverCurrentWaybillsProps) {
  const { homeData, isFirstLoading, allWaybillsEntry, goToJoinEnterprise } = props;
  const { userStore, authorityStore } = useStore();
  const { tokenId, isRealName, membership, applicationLoadState, applyEnterpriseStatus } = userStore;
  // The function gets only whether there is a token, not the token itself. Without a login it
  // answers with an empty success reply instead of sending a request, and the cards then leave out
  // the waiting time.
  const coolDown = useServerData(
    async (isLoggedIn: boolean) =>
      isLoggedIn ? api.basicdata.getKeysByCode({ code: 'cool_down_time' }) : createSuccessReply(null),
    Boolean(tokenId),
  );
  const { waybills } = homeData;

  // Waybills win over every work state: `workStateOf` is not even called while there is one to
  // show. In its argument `homeData` is spread first, so that the combined `isLoading` after it
  // replaces the one from `homeData`; in the opposite order the first loading would be lost.
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Picture name="wdydText" height={px2dp(44)} accessibilityLabel="我的运单" />
        <Touchable
          accessibilityRole="button"
          onPress={() => authorityStore.goToGlobalErrorCode('driverScene', allWaybillsEntry ?? fallbackEntry)}
          style={styles.allWaybillsButton}
        >
          <Text style={styles.allWaybillsButtonText}>全部运单</Text>
          <Picture name="iconRightBlue" size={px2dp(24)} />
        </Touchable>
      </View>
      {waybills.length ? (
        <Rows
          rows={waybills}
          keyOf={({ transportId }) => transportId}
          renderRow={(detail) => <DriverWaybillCard detail={detail} time={minutesToHours(coolDown.data?.keys)} />}
        />
      ) : (
        <WorkStateView
          homeData={homeData}
          goToJoinEnterprise={goToJoinEnterprise}
          state={workStateOf({
            ...homeData,
            isLoading: isFirstLoading || homeData.isLoading,
            enterpriseLoadState: authorityStore.enterpriseLoadState,
            tokenId,
            isRealName,
            membership,
            applicationLoadState,
            applyStatus: applyEnterpriseStatus,
          })}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    marginHorizontal: px2dp(24),
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  header: { height: px2dp(96), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  allWaybillsButton: {
    height: px2dp(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(4),
    paddingLeft: px2dp(24),
    paddingRight: px2dp(16),
    borderRadius: px2dp(28),
    backgroundColor: Colors.primary1,
  },
  allWaybillsButtonText: { fontSize: px2dp(26), color: Colors.primary4 },
});
