/*
 * Combines three sources on one page: menus that decide which sections appear, statistics that
 * fill two of the cards, and message groups for the banner. The component observes the stores, so
 * it renders again when menus or groups arrive. The statistics depend on the company id and are
 * held by the page itself.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { createSuccessReply } from '@/app/request';
import { useStore } from '@/app/stores';
import { px2dp } from '@/app/theme';
import {
  getChildEntries,
  getHomeEntries,
  getVisibleEntries,
  HomeBar,
  HomeFrame,
  MenuCell,
  MenusGate,
  useMenuReload,
} from '@/business/home';
import { useServerData } from '@/common';

import { Card } from './parts/Card';
import { HomeCountBanner } from './parts/HomeCountBanner';
import { PublishedSourceCard } from './parts/PublishedSourceCard';
import { QuickLinkGrid } from './parts/QuickLinkGrid';
import { ServiceTiles } from './parts/ServiceTiles';
import { SupplyHallCard } from './parts/SupplyHallCard';

/** There are no statistics for a user without a company. */
const emptyReply = createSuccessReply(null);

/** The home page of logistics companies and cargo owners. Its content depends on the menus for the user's identity. */
export const CommonMainEnterprise = observer(function CommonMainEnterprise() {
  const { userStore, authorityStore, messageCenterStore } = useStore();
  const reloadMenusAfterFirstCall = useMenuReload();
  // The company may be loaded later, together with the menus.
  const enterpriseId = userStore.tokenId && userStore.enterpriseInfo.enterpriseId;
  // Without a token or a company id, this resolves to an empty reply and sends no request. The
  // request itself does not use the id, which only decides whether to send it.
  const countsResult = useServerData(
    async (companyId?: string) => (companyId ? api.supply.getStatisticsLogisticsHome() : emptyReply),
    enterpriseId,
  );
  function reload(isPullToRefresh?: boolean) {
    // Groups that were loaded just before the page opened are not requested twice, but a pull to
    // refresh requests them regardless.
    const needsGroups = isPullToRefresh || !messageCenterStore.hasCurrentGroups();
    // The requests run in parallel. Steps that are not needed yield a falsy value, which
    // Promise.all treats as already finished.
    return Promise.all([
      reloadMenusAfterFirstCall(),
      isPullToRefresh && countsResult.reload(),
      needsGroups && messageCenterStore.getMessageGroup(),
      needsGroups && messageCenterStore.listTodoGroup(),
    ]);
  }

  // If the menus contain only 'supplyHall', that section is shown and 'sourceRelease' is hidden.
  // If there are no sections at all, both are shown.
  const homeSections = getHomeEntries(authorityStore.authorityList);
  /** Whether to show a section. Without a session or a company, there are no menus, and the page shows all sections. */
  const isSectionVisible = (code: string) => !homeSections.length || homeSections.some((node) => node.code === code);
  // Hidden entries are removed before the length is checked below, so a list with only hidden
  // entries does not leave an empty card. Unlike the other sections, this one has no fallback
  // without menus.
  const services = getVisibleEntries(getChildEntries(homeSections, 'szSeviceList')); // sic

  // The counts are null without a company and undefined before they arrive, and the cards get
  // undefined in both cases.
  return (
    <HomeFrame
      onReload={reload}
      picture="commonPersonHeaderBg"
      pictureHeight={420}
      floatingHeader={<HomeBar toolsVariant="plain" />}
    >
      <HomeBar />
      <HomeCountBanner groups={[...messageCenterStore.groupListMessage, ...messageCenterStore.groupListToDo]} />
      <MenusGate>
        <QuickLinkGrid links={getChildEntries(homeSections, 'QUICK_LINK')} />
        {isSectionVisible('supplyHall') && (
          <SupplyHallCard
            entries={getChildEntries(homeSections, 'supplyHall')}
            sourceData={countsResult.data ?? undefined}
          />
        )}
        {services.length > 0 && (
          <Card style={styles.services}>
            {services.map((entry) => (
              <MenuCell key={entry.id ?? entry.code} entry={entry} style={styles.cell} />
            ))}
          </Card>
        )}
        {isSectionVisible('sourceRelease') && (
          <PublishedSourceCard
            entry={getChildEntries(homeSections, 'sourceRelease')[0]}
            sourceTotal={countsResult.data?.sourceTotal}
          />
        )}
        {isSectionVisible('zzServiceList') && <ServiceTiles entries={getChildEntries(homeSections, 'zzServiceList')} />}
      </MenusGate>
    </HomeFrame>
  );
});

const styles = StyleSheet.create({
  services: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: px2dp(12) },
  cell: { paddingVertical: px2dp(14) },
});
