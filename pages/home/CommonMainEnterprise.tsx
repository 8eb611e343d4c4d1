import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { useStore } from '@/app/stores';
import { px2dp } from '@/app/theme';
import { entriesOf, HomeBar, HomeFrame, homeMenu, MenuCell, shownOf, useMenuReload } from '@/common/home';

import { Card } from './parts/Card';
import { HomeCountBanner } from './parts/HomeCountBanner';
import { PublishedSourceCard } from './parts/PublishedSourceCard';
import { QuickLinkGrid } from './parts/QuickLinkGrid';
import { ServiceTiles } from './parts/ServiceTiles';
import { type SourceCounts, SupplyHallCard } from './parts/SupplyHallCard';

type Counts = SourceCounts & { sourceTotal?: number };

/** The home of logistics companies and cargo owners, made of what the platform puts there for the identity. */
export const CommonMainEnterprise = observer(function CommonMainEnterprise() {
  const { userStore, authorityStore, messageCenterStore } = useStore();
  const [counts, setCounts] = useState<Counts>();
  const newest = useRef(0);
  const reloadMenus = useMenuReload();

  async function loadCounts() {
    const mine = ++newest.current;
    const hasEnterprise = userStore.tokenId && userStore.enterpriseInfo.enterpriseId;
    const reply = hasEnterprise ? await api.supply.getStatisticsLogisticsHome<Counts | null>() : undefined;
    if (mine === newest.current) setCounts((reply?.success && reply.data) || undefined);
  }
  const reload = () =>
    Promise.all([
      reloadMenus(),
      loadCounts(),
      messageCenterStore.getMessageGroup(),
      messageCenterStore.listTodoGroup(),
    ]);

  const home = homeMenu(authorityStore.authorityList);
  /** Who has no menus yet, for want of a session or an enterprise, sees what there would be. */
  const has = (code: string) => !home.length || home.some((node) => node.code === code);
  const services = shownOf(entriesOf(home, 'szSeviceList')); // sic

  return (
    <HomeFrame
      onReload={reload}
      picture="commonPersonHeaderBg"
      pictureHeight={420}
      floating={<HomeBar tools="plain" />}
    >
      <HomeBar />
      <HomeCountBanner groups={[...messageCenterStore.groupListMessage, ...messageCenterStore.groupListToDo]} />
      <QuickLinkGrid links={entriesOf(home, 'QUICK_LINK')} />
      {has('supplyHall') && <SupplyHallCard entries={entriesOf(home, 'supplyHall')} sourceData={counts} />}
      {services.length > 0 && (
        <Card style={styles.services}>
          {services.map((entry) => (
            <MenuCell key={entry.id ?? entry.code} entry={entry} style={styles.cell} />
          ))}
        </Card>
      )}
      {has('sourceRelease') && (
        <PublishedSourceCard entry={entriesOf(home, 'sourceRelease')[0]} sourceTotal={counts?.sourceTotal} />
      )}
      {has('zzServiceList') && <ServiceTiles entries={entriesOf(home, 'zzServiceList')} />}
    </HomeFrame>
  );
});

const styles = StyleSheet.create({
  services: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: px2dp(12) },
  cell: { paddingVertical: px2dp(14) },
});
