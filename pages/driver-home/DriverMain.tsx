/*
 * Assembles the driver's home page from the stores, the home data hook and the platform's menu
 * tree, whose entries fill the tiles and services and decide whether the waybills appear. `reload`
 * refreshes these sources together; the page frame and a device event both trigger it. When it is
 * done, the first loading phase ends and the reminder about an unfinished certification is
 * considered. The two dialogs stay mounted and are controlled by their `visible` flags.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useDeviceEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { px2dp } from '@/app/theme';
import { getChildEntries, getHomeEntries, HomeBar, HomeFrame, MenusGate, useMenuReload } from '@/business/home';

import { CertificationResumeDialog } from './parts/CertificationResumeDialog';
import { DriverCurrentWaybills } from './parts/DriverCurrentWaybills';
import { DriverServiceList } from './parts/DriverServiceList';
import { DriverTiles } from './parts/DriverTiles';
import { MsgTip } from './parts/MsgTip';
import { QuitEnterpriseDialog } from './parts/QuitEnterpriseDialog';
import { quitEnterprise } from './quitEnterprise';
import { useCertificationReminder } from './useCertificationReminder';
import { useDriverHomeData } from './useDriverHomeData';

/**
 * The driver's home page: tools, news, the current waybills, and what the driver still has to do to get another one.
 */
export const DriverMain = observer(function DriverMain() {
  const { userStore, authorityStore, messageCenterStore } = useStore();
  const { tokenId, enterpriseInfo } = userStore;
  const [isFirstLoading, setIsFirstLoading] = useState(true);
  const [outVisible, setOutVisible] = useState(false);
  const certificationReminder = useCertificationReminder();
  const homeData = useDriverHomeData();
  const reloadMenusAfterFirstCall = useMenuReload();

  // The requests run side by side, and a part that isn't needed contributes `false`, which
  // `Promise.all` accepts as already done. Without `includesHomeData` the waybills and other home
  // data are left alone, and the message groups are fetched only if the store has no current ones.
  // Without a session nothing is requested.
  async function reload(includesHomeData?: boolean) {
    if (userStore.tokenId) {
      await Promise.all([
        reloadMenusAfterFirstCall(),
        includesHomeData && homeData.reloadAll(),
        userStore.getUserAuthInBusiness(),
        userStore.getApplyEnterpriseStatus(),
        (includesHomeData || !messageCenterStore.hasCurrentGroups()) && messageCenterStore.getMessageGroup(),
        messageCenterStore.setMsgTip(),
      ]);
    }
    setIsFirstLoading(false);
    // Comes after the requests, because the reminder depends on the application status that they
    // fetch.
    certificationReminder.showReminderIfNeeded();
  }
  useDeviceEvent('refrashDriverSourceList', () => reload(true)); // sic

  // Both bars, the floating one and the one in the header, get these same actions, so leaving the
  // company opens the same dialog from either.
  const drawerActions = { goToJoinEnterprise: authorityStore.goToJoinEnterprise, outTip: () => setOutVisible(true) };
  const homeEntries = getHomeEntries(authorityStore.authorityList);
  // This entry has two uses: its `isRender` decides whether the section is shown, and its first
  // child becomes the link to all waybills.
  const waybillsEntry = homeEntries.find(({ code }) => code === 'myOrder');
  // Also shown if the driver has no menus because the session or the company is missing: this section then says what is
  // missing.
  const showsWaybills = !authorityStore.authorityList.length || waybillsEntry?.isRender === 1;

  return (
    <>
      <HomeFrame
        onReload={reload}
        picture="commonPersonHeaderBg"
        pictureHeight={330}
        floatingHeader={<HomeBar toolsVariant="plain" drawerActions={drawerActions} />}
      >
        <View style={styles.header}>
          <HomeBar drawerActions={drawerActions} />
          <DriverTiles entries={getChildEntries(homeEntries, 'kingKongArea')} />
        </View>
        <MenusGate compact>
          <DriverServiceList entries={getChildEntries(homeEntries, 'serviceList')} />
        </MenusGate>
        <MsgTip notices={messageCenterStore.msgTipInfo} />
        {showsWaybills && (
          <DriverCurrentWaybills
            homeData={homeData}
            isFirstLoading={isFirstLoading && Boolean(tokenId)}
            allWaybillsEntry={waybillsEntry?.children?.[0]}
            goToJoinEnterprise={authorityStore.goToJoinEnterprise}
          />
        )}
      </HomeFrame>
      <CertificationResumeDialog
        visible={certificationReminder.isReminderVisible}
        entName={enterpriseInfo.entName}
        payConfirm={certificationReminder.handleChoice}
      />
      <QuitEnterpriseDialog
        visible={outVisible}
        entName={enterpriseInfo.entName}
        payConfirm={(choice) => {
          // The dialog closes whatever the driver chose; only choice 1 goes on to leave the
          // company.
          setOutVisible(false);
          if (choice === 1) return quitEnterprise();
        }}
      />
    </>
  );
});

const styles = StyleSheet.create({
  header: { paddingTop: px2dp(20) },
});
