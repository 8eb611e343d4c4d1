import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { type CurrentPosition, MapModule } from '@/app/host';
import {
  closePage,
  goTo,
  hidesErrorTip,
  messageBox,
  type ScreenProps,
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
  useLatestReplies,
  useOnPositionChange,
} from '@/common';
import { Picture } from '@/images';

import type { Site } from './AddOilLocale';
import { WriteOffListItem } from './parts/WriteOffListItem';

const scan = (ticket: RefuelTicket) => goTo('QRCodeScanCAV', { oilWriteOffData: toWriteOffData(ticket) });

/**
 * The unpaid fuel purchases that a station's pumps have reported. The attendant selects one and scans the driver's pay
 * code.
 */
export function OilPlatformWriteOffForOil({ route }: ScreenProps<'OilPlatformWriteOffForOil'>) {
  const [site, setSite] = useState<Site>();
  /**
   * The position for which `site` was found as the nearest station. Undefined if the attendant selected the station.
   */
  const [place, setPlace] = useState<CurrentPosition>();
  const list = useRef<ListHandle>(null);

  const leave = () => closePage(route.key);
  const replies = useLatestReplies();
  /** Opens another page, and cancels the search for a station, because its dialogs must not cover that page. */
  function open(routeName: 'AddOilLocale' | 'OilPlatformWriteOffRecord') {
    replies.forgetAll();
    goTo(routeName);
  }

  async function find() {
    const counts = replies.track('nearest');
    const { latitude: lat, longitude: lgt } = await MapModule.getCurrentPosition('point');
    if (!counts() || (lat === undefined && hidesErrorTip())) return;
    if (lat === undefined)
      return messageBox({
        title: '提 示',
        text: '获取地理位置信息失败, 请开启GPS重试',
        okText: '确定',
        okFn: leave,
        isClickBg: false,
      });
    const where = { pageNo: 1, pageSize: 20, siteType: 2, lat, lgt };
    const reply = await api.oil.pageSite<{ records?: Site[] } | null>(where);
    if (!counts()) return;
    const nearest = reply.success && reply.data?.records?.[0];
    if (nearest) {
      setPlace({ latitude: lat, longitude: lgt });
      return setSite(nearest);
    }
    if (hidesErrorTip()) return;
    messageBox({
      title: '提 示',
      text: '附近油站获取失败',
      okText: '重试',
      okFn: find,
      cancelText: '取消',
      cancelFn: leave,
      isClickBg: false,
    });
  }
  const isOther = useRef(false);
  useBusResult('curStation', (chosen) => {
    replies.forgetAll();
    isOther.current = chosen.siteNo !== site?.siteNo;
    setSite(chosen);
    setPlace(undefined);
  });
  // Ignore small movements. Indoors, the phone's position may be wrong by a few kilometres, so another station could
  // seem to be the nearest.
  useOnPositionChange(place, find, 10);
  useOnFocus(() => {
    if (!site && !isOther.current) void find();
    // Reload the list, so that it no longer shows a fuel purchase that has just been paid for. After a change of
    // station, the list reloads by itself.
    if (!isOther.current) list.current?._init();
    isOther.current = false;
  });

  return (
    <View style={styles.page}>
      <QVHeader
        title="加油核销"
        renderRight={() => (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="选择加油点"
            onPress={() => open('AddOilLocale')}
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
        <Touchable accessibilityRole="button" onPress={() => open('OilPlatformWriteOffRecord')} style={styles.records}>
          <Text style={styles.recordsText}>核销记录</Text>
          <Picture name="iconRightGray02" />
        </Touchable>
      </View>
      {site ? (
        <QVListView
          {...lists.energy.findGvrOilRecord}
          ref={list}
          params={{ siteNo: site.siteNo ?? '', randomTime: '' }}
          noMoreText="已经没有更多记录啦~"
          renderRow={(ticket: RefuelTicket) => <WriteOffListItem ticket={ticket} btnClick={() => scan(ticket)} />}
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
  records: { flexDirection: 'row', alignItems: 'center' },
  recordsText: { fontSize: px2dp(28), color: Colors.text3 },
});
