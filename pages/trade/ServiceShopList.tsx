/*
 * Lists the service shops of one kind and, when both positions are known, how far away each is.
 * The list request depends on the service type alone, so shops can appear before the user's
 * position is available. The position is held by the page, filled by a first lookup and then by
 * the position hook, and handed down to the rows. A row opens the shop's details, while its
 * separate button opens directions.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import {
  BackImageOn,
  fileUrlOf,
  getPosition,
  Image,
  QVListView,
  Text,
  Touchable,
  useHeaderInsetStyle,
  useOnPositionChange,
} from '@/common';
import { Picture } from '@/images';

import { ServiceTags, ShopDefaultPicture } from './parts/ShopParts';
import { formatHours, openDirections, type Shop, shopKinds } from './shops';

/**
 * Both coordinates are optional, so a row has to check them before calculating a distance.
 */
type Position = { latitude?: number; longitude?: number };

/**
 * The details link and the directions button are siblings, not nested, so pressing one does not
 * trigger the other.
 */
function ShopRow({ shop, position }: { shop: Shop; position?: Position }) {
  const { id, shopName, shopAddress, imageId, latitude, longitude } = shop;
  // Both values must be present and non-zero; otherwise there are no user coordinates. The const
  // assertion keeps the pair a fixed tuple, which allows it to be spread as the first two
  // arguments of getDistance.
  const userCoordinates =
    position?.latitude && position.longitude ? ([position.latitude, position.longitude] as const) : undefined;
  // Converts before testing, so numeric strings are accepted, while missing, unreadable or zero
  // values count as no coordinates. The result is a number rather than a boolean, so it serves as
  // a condition and is not rendered itself.
  const hasShopCoordinates = Number(latitude) && Number(longitude);
  // The distance appears only when both ends have coordinates. Without them the line is left out,
  // but the directions button remains.
  return (
    <View style={styles.card}>
      <Touchable accessibilityRole="button" onPress={() => goTo('ServiceShopDetail', { id })} style={styles.shop}>
        <View style={styles.photo}>
          {imageId ? (
            <Image source={{ uri: fileUrlOf(imageId, 202) }} resizeMode="cover" style={styles.picture} />
          ) : (
            <ShopDefaultPicture />
          )}
        </View>
        <View style={styles.text}>
          <Text numberOfLines={2} style={styles.name}>
            {shopName}
          </Text>
          <ServiceTags services={shop.serviceAndNameList} />
          <View style={styles.row}>
            <Picture name="iconWaitYellow" size={px2dp(26)} />
            <Text style={styles.line}>{formatHours(shop)}</Text>
          </View>
          <View style={styles.row}>
            <Picture name="iconPositionYellow" size={px2dp(26)} />
            <Text numberOfLines={1} style={styles.line}>
              {shopAddress}
            </Text>
          </View>
        </View>
      </Touchable>
      <View style={styles.rightColumn}>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="导航到店"
          onPress={() => openDirections(shop)}
          style={styles.navigateButton}
        >
          <Picture name="iconDirectionBlue" />
        </Touchable>
        {userCoordinates && hasShopCoordinates ? (
          <Text
            style={styles.distance}
          >{`${_.getDistance(...userCoordinates, Number(latitude), Number(longitude))}km`}</Text>
        ) : null}
      </View>
    </View>
  );
}

/** Lists truck service shops of one kind, such as repair or tyres. */
export function ServiceShopList({ route }: ScreenProps<'ServiceShopList'>) {
  // A missing kind falls back to 'repair'. A kind that is not a key of shopKinds would make this
  // destructuring throw, so new kinds must be added there first.
  const { title, serviceType } = shopKinds[route.params.kind ?? 'repair'];
  const { marginTop, paddingTop } = useHeaderInsetStyle();
  // Undefined until a position is found, and rows simply omit the distance meanwhile.
  const [position, setPosition] = useState<Position>();
  // The empty dependency list makes this lookup run on mount and not on each render. An empty
  // result is skipped, so it cannot overwrite a position already stored.
  useEffect(() => {
    void getPosition('latitude', 'point').then((newPosition) => newPosition && setPosition(newPosition));
  }, []);
  // Shares the state with the first lookup, so a position from either source reaches the rows in
  // the same way.
  useOnPositionChange(position, setPosition);

  // The position is passed as extraData because renderRow reads it although the list's own
  // parameters do not change with it. The background adds the header's top padding to its base
  // height of 250, so the picture grows with that inset.
  return (
    <View style={styles.page}>
      <Picture name="serviceShopBg" width="100%" height={px2dp(250) + paddingTop} style={{ marginTop }} />
      <View style={styles.header}>
        <BackImageOn icon="white" />
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      </View>
      <View style={styles.list}>
        <QVListView
          {...lists.trade.pageShopInfo}
          params={{ serviceType }}
          extraData={position}
          renderRow={(shop) => <ShopRow shop={shop} position={position} />}
          emptyText="暂无门店"
        />
      </View>
    </View>
  );
}

/**
 * The list is pulled 32 up over the background picture, matching its corner radius of 32, so the
 * picture shows behind the rounded corners. The header is positioned absolutely and takes no space
 * above the list. The direction button's radius of 36 is half its size of 72, which makes it a
 * circle.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  header: { position: 'absolute', top: 0, left: 0, flexDirection: 'row', alignItems: 'center' },
  title: { fontSize: px2dp(38), lineHeight: px2dp(88), fontWeight: 'bold', color: Colors.text1 },
  list: {
    flex: 1,
    marginTop: -px2dp(32),
    paddingTop: px2dp(12),
    borderTopLeftRadius: px2dp(32),
    borderTopRightRadius: px2dp(32),
    backgroundColor: Colors.fill4,
  },
  card: { ...listCard, flexDirection: 'row', padding: px2dp(24) },
  shop: { flex: 1, flexDirection: 'row', gap: px2dp(20) },
  photo: { width: px2dp(144), height: px2dp(144), borderRadius: px2dp(12), overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  text: { flex: 1, gap: px2dp(10) },
  name: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  line: { flex: 1, fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text4 },
  rightColumn: { width: px2dp(100), alignItems: 'center', gap: px2dp(8) },
  navigateButton: {
    width: px2dp(72),
    height: px2dp(72),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(36),
    backgroundColor: Colors.primary1,
  },
  distance: { fontSize: px2dp(22), lineHeight: px2dp(32), color: Colors.text3 },
});
