/*
 * Builds a menu from two tables, with no state or requests of its own. Each zone card passes its
 * name to its zone page, which uses it in the header. The shop buttons follow the keys of
 * `shopKinds`, and they share one list page that receives the kind.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { type ShopKind, shopKinds } from './shops';

/**
 * `name` has three uses: the React key, the card's title and `otherParam`, so it must be unique.
 * The zone page appends 专区 itself, so 新能源 is stored without it. `as const` keeps each `route` a
 * literal type instead of `string`.
 */
const zones = [
  { name: '燃油卡车', note: '牵引车、载货车、自卸车', route: 'TruckZone', backgroundColor: '#E8F2FF' },
  { name: '新能源', note: '纯电和换电重卡', route: 'TruckZoneEnergy', backgroundColor: '#FFF1E6' },
] as const;
/**
 * The `Record` type makes a new `ShopKind` without an icon a type error. The order here has no
 * effect on the screen.
 */
const shopIcons: Record<ShopKind, PictureName> = {
  repair: 'shopRepair',
  tyre: 'shopTyre',
  parts: 'shopParts',
  rescue: 'shopRescue',
};

/** The truck mall: zones with trucks for sale, and service shops by kind. */
export const TruckMall = () => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    <Text style={styles.title}>新车专区</Text>
    <View style={styles.zones}>
      {zones.map(({ name, note, route, backgroundColor }) => (
        <Touchable
          key={name}
          accessibilityRole="button"
          onPress={() => goTo(route, { otherParam: name })}
          style={[styles.zone, { backgroundColor }]}
        >
          <Text style={styles.name}>{`${name}专区`}</Text>
          <Text style={styles.note}>{note}</Text>
          <Picture name="iconTruckYellow" size={px2dp(96)} color={Colors.primary3} style={styles.truck} />
        </Touchable>
      ))}
    </View>
    <Text style={styles.title}>服务门店</Text>
    <View style={styles.shops}>
      {(Object.keys(shopKinds) as ShopKind[]).map((kind) => (
        <Touchable
          key={kind}
          accessibilityRole="button"
          onPress={() => goTo('ServiceShopList', { kind })}
          style={styles.shop}
        >
          <Picture name={shopIcons[kind]} />
          <Text style={styles.shopText}>{shopKinds[kind].title}</Text>
        </Touchable>
      ))}
    </View>
  </ScrollView>
);

/**
 * `truck` is positioned absolutely, so the picture sits in the card's lower right corner without
 * taking space from the texts. `flex: 1` gives the zones, and likewise the shops, equal shares of
 * their row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(24), padding: px2dp(24) },
  title: { marginTop: px2dp(8), fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  zones: { flexDirection: 'row', gap: px2dp(24) },
  zone: { flex: 1, height: px2dp(240), padding: px2dp(28), borderRadius: px2dp(16), overflow: 'hidden' },
  name: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  note: { marginTop: px2dp(8), fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text4 },
  truck: { position: 'absolute', right: px2dp(20), bottom: px2dp(8) },
  shops: { flexDirection: 'row', paddingVertical: px2dp(32), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  shop: { flex: 1, alignItems: 'center', gap: px2dp(12) },
  shopText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text5 },
});
