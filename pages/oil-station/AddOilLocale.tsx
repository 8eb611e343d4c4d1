/*
 * Locates the phone, then shows the stations around that position and lets the attendant tap one.
 * `locate` fills `position`, whose coordinates become the params of the list. When the list has
 * data, its first row is copied into `nearestSite` and shown at the top. A tap on the top station
 * or on a row ends in `selectSite`, which sends the station to the write-off page and goes there.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import type { CurrentPosition } from '@/app/host';
import { goTo, msg } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { NoPosition } from '@/business/stations';
import {
  DashLine,
  getPosition,
  type ListHandle,
  Loading,
  QVListView,
  Text,
  Touchable,
  useOnPositionChange,
} from '@/common';
import { Picture } from '@/images';

import type { Site } from './apiTypes';

function selectSite(site: Site) {
  // Send the station before navigating. The write-off page's `curStation` handler must run before
  // its focus handler, which would otherwise search for the nearest station or reload the list of
  // the old one.
  msg.emit('curStation', site);
  goTo('OilPlatformWriteOffForOil');
}

const AddressLine = ({ text }: { text: string }) => (
  <View style={styles.addressRow}>
    <Picture name="position" />
    <Text style={styles.text}>{text}</Text>
  </View>
);

/**
 * With `isHeader` left at true, the item is a row of the list, with a bottom border and the
 * address, if there is one. The station at the top of the page passes false and shows only its
 * name.
 */
function SiteItem({ site, isHeader = true }: { site: Site; isHeader?: boolean }) {
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => selectSite(site)}
      style={[styles.site, isHeader && styles.withBorder]}
    >
      <Picture name="iconOilStationYellow" />
      <View style={styles.texts}>
        <Text style={styles.name}>{site.siteName}</Text>
        {isHeader && site.address ? <AddressLine text={site.address} /> : null}
      </View>
    </Touchable>
  );
}

/** Lets the station attendant select where they work: the nearest site first, then the others nearby. */
export function AddOilLocale() {
  // Undefined while the first request is running, null if it gave no position, otherwise the last
  // known position. The two checks before the main view depend on this difference.
  const [position, setPosition] = useState<CurrentPosition | null>();
  const [nearestSite, setNearestSite] = useState<Site>();
  const listRef = useRef<ListHandle<Site>>(null);

  async function locate() {
    const newPosition = await getPosition('latitude');
    // A failed request keeps the position that is already known, so the list stays on the screen.
    // Only without an earlier position does the state become null, which shows the retry view. The
    // updater form reads the state as it is after the wait, not as it was when `locate` started.
    setPosition((previous) => newPosition ?? previous ?? null);
  }
  // `void` drops the promise, because React accepts only a cleanup function or undefined as the
  // result of an effect.
  useEffect(() => void locate(), []);
  // Ignore small movements, because indoors the phone's position may be wrong by a few kilometres.
  useOnPositionChange(position, locate, 10);

  if (position === undefined) return <Loading text="定位中..." />;
  if (position === null) return <NoPosition onRetry={locate} />;
  const { latitude: lat, longitude: lgt, addressDetail, city } = position;
  return (
    <View style={styles.page}>
      <View style={styles.head}>
        {nearestSite ? <SiteItem site={nearestSite} isHeader={false} /> : null}
        <DashLine />
        <View style={styles.position}>
          <Picture name="position" />
          <Text numberOfLines={1} style={styles.positionText}>
            {addressDetail || '已定位'}
          </Text>
          <Touchable accessibilityRole="button" onPress={() => void locate()} style={styles.locateButton}>
            <Picture name="iconLocationBlue" />
            <Text style={styles.locateText}>重新定位</Text>
          </Touchable>
        </View>
      </View>
      <View style={styles.otherSitesHeader}>
        <Text style={styles.text}>其他加油点</Text>
        {city ? <AddressLine text={city} /> : null}
      </View>
      <QVListView
        {...lists.energy.pageSite}
        params={{ siteType: 2, lat, lgt }}
        noMoreText="已经没有更多记录啦~"
        ref={listRef}
        onDataReached={() => setNearestSite(listRef.current?.state.dataSource[0])}
        renderRow={(site) => <SiteItem site={site} />}
        emptyText="暂无相关信息"
        emptyImg="empty02"
        style={styles.list}
      />
    </View>
  );
}

/**
 * `text` and `addressRow` may shrink, so that a long address stays inside its row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  head: { paddingHorizontal: px2dp(8), backgroundColor: Colors.fill1 },
  site: { flexDirection: 'row', alignItems: 'center', padding: px2dp(24), gap: px2dp(20) },
  withBorder: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.border1 },
  texts: { flex: 1, gap: px2dp(4) },
  name: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: '500', color: Colors.text6 },
  text: { flexShrink: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  addressRow: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  position: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8), padding: px2dp(24) },
  positionText: { flex: 1, fontSize: px2dp(26), color: Colors.text4 },
  locateButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(4) },
  locateText: { fontSize: px2dp(26), color: Colors.primary4 },
  otherSitesHeader: { flexDirection: 'row', gap: px2dp(16), padding: px2dp(24) },
  list: { flex: 1, backgroundColor: Colors.fill1 },
});
