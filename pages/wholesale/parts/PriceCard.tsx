/*
 * Draws a card with the brand name on top and, below it, a wrapping grid with one tile per entry
 * in `detailList`. The card keeps no state and loads nothing. Pressing a tile opens the
 * `OilPurchase` page with the brand's id, its name and the tile's oil type; the price is only
 * displayed and is not handed over.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { _, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { DictionaryEntry } from '../sales';

/** The prices of one brand's fuel types, in yuan per ton. */
export type BrandPrices = {
  brandId: string;
  brandName: string;
  /**
   * May be null or absent, in which case the card shows just its header. The `code` of each oil
   * type is the React key of its tile, so it must be unique within a brand.
   */
  detailList?: { oilType: DictionaryEntry; guidancePrice: number }[] | null;
};

/** Shows the prices of a brand. A tap on a price starts a purchase of that fuel. */
export const PriceCard = ({ brand: { brandId, brandName, detailList } }: { brand: BrandPrices }) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <Picture name="iconSun" size={px2dp(40)} />
      <Text style={styles.brand}>{brandName}</Text>
    </View>
    <View style={styles.tiles}>
      {detailList?.map(({ oilType, guidancePrice }) => (
        <Touchable
          key={oilType.code}
          accessibilityRole="button"
          onPress={() => goTo('OilPurchase', { brandId, brandName, oilType })}
          style={styles.tile}
        >
          <View style={styles.row}>
            <Text numberOfLines={1} style={styles.oil}>
              {oilType.name}
            </Text>
            <Picture name="iconRightCoffee" />
          </View>
          <Text style={styles.priceLine}>
            ¥<Text style={styles.price}>{_.formatPrice(guidancePrice)}</Text>/吨
          </Text>
          <Picture name="iconTaozi" size={px2dp(64)} style={styles.decoration} />
        </Touchable>
      ))}
    </View>
  </View>
);

/**
 * Two tiles of 48.5% take up 97% of a row, and `space-between` turns the remaining 3% into the gap
 * between them. A wider tile or a fixed column gap could push the second one onto its own row. The
 * tile's `overflow: 'hidden'` cuts off the decoration where its negative offsets move it past the
 * edge.
 */
const styles = StyleSheet.create({
  card: { padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  brand: { flex: 1, fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: px2dp(16),
    marginTop: px2dp(20),
  },
  tile: { width: '48.5%', padding: px2dp(20), borderRadius: px2dp(12), backgroundColor: '#FFF6EC', overflow: 'hidden' },
  oil: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: '#7A5A35' },
  priceLine: { marginTop: px2dp(8), fontSize: px2dp(24), lineHeight: px2dp(52), color: Colors.warning4 },
  price: { fontSize: px2dp(40), fontWeight: 'bold' },
  decoration: { position: 'absolute', right: px2dp(-6), bottom: px2dp(-8), opacity: 0.35 },
});
