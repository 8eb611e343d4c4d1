import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { type CurrentPosition, MapModule } from '@/app/host';
import {
  goBackFrom,
  goTo,
  hidesErrorTip,
  type ScreenProps,
  showMessageBox,
  useBusResult,
  useOnFocus,
} from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type RefuelTicket, toWriteOffData } from '@/business/scanner/writeOffRefuel';
import {
  type ListHandle,
  QVHeader,
  QVListView,
  Text,
  Touchable,
  useOnPositionChange,
  useRequestTracker,
} from '@/common';
import { Picture } from '@/images';

import type { Site, SiteSearch } from './apiTypes';
import { WriteOffListItem } from './parts/WriteOffListItem';

const openScanner = (ticket: RefuelTicket) => goTo('QRCodeScanCAV', { oilWriteOffData: toWriteOffData(ticket) });

/**
 * The unpaid fuel purchases that a station's pumps have reported. The attendant selects one and scans the driver's pay
 * code.
 */
export function OilPlatformWriteOffForOil({ route }: ScreenProps<'OilPlatformWriteOffForOil'>) {
  const [site, setSite] = useState<Site>();
  /**
   * The position for which `site` was found as the nearest station. Undefined if the attendant selected the station.
   */
  const [searchPosition, setSearchPosition] = useState<CurrentPosition>();
  const listRef = useRef<ListHandle>(null);

  const closeThisPage = () => goBackFrom(route.key);
  const requestTracker = useRequestTracker();
  /** Opens another page, and cancels the search for a station, because its dialogs must not cover that page. */
  function openPage(routeName: 'AddOilLocale' | 'OilPlatformWriteOffRecord') {
    requestTracker.forgetAll();
    goTo(routeName);
  }

  async function findNearestSite() {
    const isLatest = requestTracker.track('nearest');
    const { latitude: lat, longitude: lgt } = await MapModule.getCurrentPosition('point');
    if (!isLatest() || (lat === undefined && hidesErrorTip())) return;
    if (lat === undefined)
      return showMessageBox({
        title: '提 示',
        text: '获取地理位置信息失败, 请开启GPS重试',
        okText: '确定',
        okFn: closeThisPage,
        isClickBg: false,
      });
    const fields: SiteSearch = { pageNo: 1, pageSize: 20, siteType: 2, lat, lgt };
    const reply = await api.oil.pageSite(fields);
    if (!isLatest()) return;
    const nearestSite = reply.success && reply.data?.records?.[0];
    if (nearestSite) {
      setSearchPosition({ latitude: lat, longitude: lgt });
      return setSite(nearestSite);
    }
    if (hidesErrorTip()) return;
    showMessageBox({
      title: '提 示',
      text: '附近油站获取失败',
      okText: '重试',
      okFn: findNearestSite,
      cancelText: '取消',
      cancelFn: closeThisPage,
      isClickBg: false,
    });
  }
  const hasNewSiteRef = useRef(false);
  useBusResult('curStation', (selectedSite) => {
    requestTracker.forgetAll();
    hasNewSiteRef.current = selectedSite.siteNo !== site?.siteNo;
    setSite(selectedSite);
    setSearchPosition(undefined);
  });
  // Ignore small movements. Indoors, the phone's position may be wrong by a few kilometres, so another station could
  // seem to be the nearest.
  useOnPositionChange(searchPosition, findNearestSite, 10);
  useOnFocus(() => {
    if (!site && !hasNewSiteRef.current) void findNearestSite();
    // Reload the list, so that it no longer shows a fuel purchase that has just been paid for. After a change of
    // station, the list reloads by itself.
    if (!hasNewSiteRef.current) listRef.current?._init();
    hasNewSiteRef.current = false;
  });

  return (
    <View style={styles.page}>
      <QVHeader
        title="加油核销"
        renderRight={() => (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="选择加油点"
            onPress={() => openPage('AddOilLocale')}
            style={styles.site}
          >
            <Picture name="iconPositionBlue" size={px2dp(28)} />
            <Text numberOfLines={1} style={styles.siteName}>
              {site?.siteName}
            </Text>
          </Touchable>
        )}
      />
      <View style={styles.bar}>
        <Text style={styles.hint}>请选择加油单据</Text>
        <Touchable
          accessibilityRole="button"
          onPress={() => openPage('OilPlatformWriteOffRecord')}
          style={styles.recordsButton}
        >
          <Text style={styles.recordsButtonText}>核销记录</Text>
          <Picture name="iconRightGray02" />
        </Touchable>
      </View>
      {site ? (
        <QVListView
          {...lists.energy.findGvrOilRecord}
          ref={listRef}
          params={{ siteNo: site.siteNo ?? '', randomTime: '' }}
          noMoreText="已经没有更多记录啦~"
          renderRow={(ticket) => <WriteOffListItem ticket={ticket} btnClick={() => openScanner(ticket)} />}
          emptyText="暂无相关信息"
          emptyImg="empty04"
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  site: { maxWidth: px2dp(220), flexDirection: 'row', alignItems: 'center', paddingRight: px2dp(24), gap: px2dp(4) },
  siteName: { flexShrink: 1, fontSize: px2dp(26), color: Colors.text5 },
  bar: { flexDirection: 'row', justifyContent: 'space-between', padding: px2dp(28), backgroundColor: Colors.fill1 },
  hint: { fontSize: px2dp(28), color: Colors.text5 },
  recordsButton: { flexDirection: 'row', alignItems: 'center' },
  recordsButtonText: { fontSize: px2dp(28), color: Colors.text3 },
});
