/*
 * Loads and shows fuel prices for a place, with a menu to the buying and pickup pages. The place
 * is the one picked in the address list or, failing that, the device position; a change of place
 * feeds useServerData, which runs loadQuote. The reply supplies the price zone and the price
 * cards. While mounted, the page also keeps a wholesale flag set in the user store.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type RouteName, useDeviceResult } from '@/app/navigation';
import { createSuccessReply } from '@/app/request';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import {
  BackImageOn,
  getPosition,
  LoadFailed,
  Loading,
  QVEmpty,
  Text,
  Touchable,
  useHeaderInsetStyle,
  useOnPositionChange,
  useServerData,
} from '@/common';
import { Picture, type PictureName } from '@/images';

import type { Quote } from './apiTypes';
import { MyMenuButton } from './parts/MyMenuButton';
import { PriceCard } from './parts/PriceCard';
import { formatAddress } from './sales';

/**
 * Every field is optional, as a position or a picked address may lack some of them. An empty
 * object is therefore valid, and the header relies on that before a place is known.
 */
type Place = Partial<
  Record<'longitude' | 'latitude', number> & Record<'province' | 'city' | 'district' | 'address', string>
>;

/**
 * The route also serves as the React key in MenuCard, so two entries must not share one.
 */
const menuItems: [title: string, icon: PictureName, route: RouteName][] = [
  ['我要购油', 'iconGouyou', 'OilPurchase'],
  ['询价进度', 'iconJindu', 'InquiryProgress'],
  ['购油记录', 'iconBuyRecord', 'BuyOilRecord'],
  ['提油记录', 'iconTiyou', 'WholesaleOilExtractionRecord'],
];

/**
 * Entries share the row's width equally through flex: 1, so a further entry makes all of them
 * narrower.
 */
const MenuCard = () => (
  <View style={styles.menu}>
    {menuItems.map(([title, icon, route]) => (
      <Touchable key={route} accessibilityRole="button" onPress={() => goTo(route)} style={styles.entry}>
        <Picture name={icon} />
        <Text style={styles.entryText}>{title}</Text>
      </Touchable>
    ))}
  </View>
);

/**
 * Without a place there is nothing to ask for, so an empty successful reply is returned and the
 * page does not show a failure. The cast hides that the fields are missing, so readers must allow
 * for undefined. The server expects the coordinates as lat and lgt.
 */
async function loadQuote(place?: Place) {
  if (!place) return createSuccessReply({} as Quote);
  const { latitude: lat, longitude: lgt, province, city } = place;
  return api.wholesale.queryQuotedPrice({ lat, lgt, province, city });
}

/**
 * The home page for fuel by the ton: shows the prices at a place, and opens the pages for buying fuel and picking it
 * up.
 */
export const QvyhWholesaleMain = observer(function QvyhWholesaleMain() {
  const { userStore } = useStore();
  const headerInset = useHeaderInsetStyle();
  const [currentPlace, setCurrentPlace] = useState<Place>();
  const [selectedPlace, setSelectedPlace] = useState<Place>();
  // A picked address wins over the device position. Later position updates change currentPlace
  // only and so leave the picked place in force.
  const place = selectedPlace ?? currentPlace;
  // Starts as true so that the first render shows the loading sign rather than the empty notice,
  // although no quote request has a place yet.
  const [isLocating, setIsLocating] = useState(true);

  useEffect(() => {
    // The flag is reset no matter how the user leaves, so that the "我的" page shows its usual entries again.
    userStore.setIsWholesale(true);
    // Cleanup runs on unmount, not on loss of focus, so the flag stays set while this page remains
    // mounted beneath another.
    return () => userStore.setIsWholesale(false);
  }, [userStore]);
  async function locate() {
    const position = await getPosition();
    // Without a position the previous place is kept. The street is copied to address, the field
    // name that Place uses.
    if (position) setCurrentPlace({ ...position, address: position.street });
  }
  // Runs once on mount. The void operator matters: an effect may return only a cleanup function or
  // undefined, not a promise. Using finally ends the loading state even if locating fails.
  useEffect(() => void locate().finally(() => setIsLocating(false)), []);
  // This compares against the device position, not the picked address, so picking a distant place
  // does not count as movement.
  useOnPositionChange(currentPlace, locate);
  useDeviceResult('getWholesaleAddress', ({ info }) => setSelectedPlace(info));

  const quoteResult = useServerData(loadQuote, place);
  // The fallback allows destructuring before the first reply; both values are then undefined.
  const { rangeDTO, priceDTOList } = quoteResult.data ?? {};

  // Existing price cards stay visible during a reload or after a failure if their data is still
  // held. Only without cards does the page choose, in this order, between loading, failure with
  // retry, and the empty notice. Loading comes first so that neither of the others appears while
  // the position is still being found.
  return (
    <View style={[styles.page, headerInset]}>
      <Picture name="whoBg" width="100%" height={px2dp(320) + headerInset.paddingTop} style={styles.background} />
      <View style={styles.header}>
        <BackImageOn icon="white" />
        <Touchable
          accessibilityRole="button"
          onPress={() => goTo('WholesaleAddressList', { routeFrom: 'QvyhWholesaleMain' })}
          style={styles.address}
        >
          <Text numberOfLines={1} style={styles.addressText}>
            {formatAddress(place ?? {}) || '选择地址'}
          </Text>
          <Picture name="iconRightWhite" size={px2dp(28)} />
        </Touchable>
        <MyMenuButton />
      </View>
      <View style={styles.zone}>
        <Text style={styles.zoneText}>{rangeDTO?.rangeName || (quoteResult.failed ? '--' : '暂无价区')}</Text>
      </View>
      <MenuCard />
      <ScrollView contentContainerStyle={styles.prices}>
        {priceDTOList?.map((brand) => (
          <PriceCard key={brand.brandId} brand={brand} />
        ))}
        {priceDTOList?.length ? null : isLocating || quoteResult.loading ? (
          <Loading />
        ) : quoteResult.failed ? (
          <LoadFailed reason={quoteResult.failureReason} onRetry={quoteResult.reload} />
        ) : (
          <QVEmpty emptyImg="empty03" desc="暂无油价相关信息" boxStyle={styles.empty} />
        )}
      </ScrollView>
    </View>
  );
});

/**
 * The background is taken out of the layout and rendered first, so the header and menu are drawn
 * over it. Its height includes the header inset, which keeps the picture reaching equally far
 * below the inset on different devices.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  background: { position: 'absolute', top: 0, left: 0 },
  header: { flexDirection: 'row', alignItems: 'center' },
  address: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    height: px2dp(88),
  },
  addressText: { flexShrink: 1, fontSize: px2dp(32), lineHeight: px2dp(44), color: Colors.text1 },
  zone: {
    alignSelf: 'flex-start',
    marginLeft: px2dp(32),
    paddingHorizontal: px2dp(20),
    paddingVertical: px2dp(8),
    borderRadius: px2dp(24),
    backgroundColor: 'rgba(255,255,255,0.25)',
  },
  zoneText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text1 },
  menu: {
    flexDirection: 'row',
    margin: px2dp(24),
    paddingVertical: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  entry: { flex: 1, alignItems: 'center', gap: px2dp(12) },
  entryText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  prices: { gap: px2dp(20), paddingHorizontal: px2dp(24), paddingBottom: px2dp(48) },
  empty: { marginTop: px2dp(60) },
});
