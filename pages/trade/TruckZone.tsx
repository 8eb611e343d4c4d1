/*
 * Lets the user browse a zone's trucks by brand. A factory makes one page component per zone; the
 * page loads the zone's brands and, if there are any, hands them to `BrandTrucks`. That component
 * keeps the selected index, brand and category in one state object, which the banner swiper and
 * the tabs both change. The brand and category from it become the parameters of the truck list,
 * and a row leads to the truck's own page.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Loaded, QVEmpty, QVHeader, QVListView, Text, Touchable, useServerData } from '@/common';

import { formatTenThousands, type MallTruck } from './mallTrucks';
import { type BrandBanner, BrandBannerSwiper, type BrandSelection } from './parts/BrandBannerSwiper';
import { TruckPicture } from './parts/TruckPicture';

type Zone = {
  /** The platform's code for the zone. */
  zoneType: number;
  /** Colours of the brand tabs: `lineColor` is below all of them, `markColor` marks the selected one. */
  lineColor: string;
  markColor: string;
};
/**
 * Used by both the `tab` style and `scrollList`, which calculates offsets from it. If the tabs had
 * another width, the row would scroll to the wrong place.
 */
const tabWidth = px2dp(180);

/**
 * The category travels with the id because the detail page takes it from the route for its
 * parameters tab. A price of 356800 appears as 35.68 万, and missing sales count as 0.
 */
const TruckRow = ({ truck }: { truck: MallTruck }) => (
  <Touchable
    accessibilityRole="button"
    onPress={() => goTo('TruckDetail', { data: { id: truck.id, categoryId: truck.categoryId } })}
    style={styles.truck}
  >
    <TruckPicture file={truck.picFileId} width={222} height={159} />
    <View style={styles.text}>
      <Text numberOfLines={1} style={styles.name}>
        {truck.name}
      </Text>
      <Text numberOfLines={1} style={styles.note}>
        {truck.details}
      </Text>
      <View style={styles.footer}>
        <Text style={styles.price}>
          {formatTenThousands(truck.originalPrice)}
          <Text style={styles.unit}> 万</Text>
        </Text>
        <Text style={styles.note}>{`销量 ${truck.salesReal ?? 0}`}</Text>
      </View>
    </View>
  </Touchable>
);

/**
 * `brands` must not be empty, because the first one becomes the initial selection; `ZonePage`
 * shows the empty message instead in that case.
 */
function BrandTrucks({ brands, lineColor, markColor }: { brands: readonly BrandBanner[] } & Zone) {
  const tabsRef = useRef<ScrollView>(null);
  // The index must belong to the same brand as the two ids, since the tabs use `cur` and the truck
  // list uses the ids. The initial value is read on the first render only, so a later change of
  // `brands` does not reset it.
  const [selection, setSelection] = useState<BrandSelection>({
    cur: 0,
    brandId: brands[0].id,
    categoryId: brands[0].categoryId,
  });
  const { cur, brandId, categoryId } = selection;
  // Leaves the preceding tab visible at the left edge: for index 3 the offset is two tab widths,
  // so tab 2 comes first.
  const scrollList = (index: number) => tabsRef.current?.scrollTo({ x: (index - 1) * tabWidth });

  // The swiper reports one field per `onChange` call. Updating from `previous` lets several calls
  // in a row add up; spreading `selection` instead would lose the earlier ones. Pressing a tab
  // replaces all three fields at once.
  return (
    <>
      <BrandBannerSwiper
        bannerList={brands}
        cur={cur}
        onChange={(key, value) => setSelection((previous) => ({ ...previous, [key]: value }))}
        scrollList={scrollList}
      />
      <View style={[styles.tabs, { borderBottomColor: lineColor }]}>
        <ScrollView ref={tabsRef} horizontal accessibilityRole="tablist" showsHorizontalScrollIndicator={false}>
          {brands.map((brand, index) => (
            <Touchable
              key={brand.id}
              accessibilityRole="tab"
              aria-selected={index === cur}
              onPress={() => setSelection({ cur: index, brandId: brand.id, categoryId: brand.categoryId })}
              style={styles.tab}
            >
              <Text numberOfLines={1} style={[styles.tabText, index === cur && styles.selectedText]}>
                {brand.name}
              </Text>
              {index === cur ? <View style={[styles.selectedMark, { backgroundColor: markColor }]} /> : null}
            </Touchable>
          ))}
        </ScrollView>
      </View>
      <QVListView
        {...lists.trade.getGoodsCar}
        params={{ brandId, categoryId }}
        renderRow={(truck) => <TruckRow truck={truck} />}
        emptyText="暂无车辆"
      />
    </>
  );
}

/** Returns the page component for a zone, which shows its brands and the trucks of the selected brand. */
const createZonePage = (zone: Zone) =>
  function ZonePage({ route }: ScreenProps<'TruckZone'>) {
    // Without a name the title is empty, as the template would otherwise print "undefined专区".
    const { otherParam } = route.params;
    const result = useServerData(api.truck.getGoodsBrand, { zoneType: zone.zoneType });
    return (
      <View style={styles.page}>
        <QVHeader title={otherParam ? `${otherParam}专区` : ''} style={styles.header} />
        <Loaded result={result}>
          {(brands) =>
            brands.length ? (
              <BrandTrucks brands={brands} {...zone} />
            ) : (
              <QVEmpty emptyImg="empty07" desc="暂无车辆" boxStyle={styles.empty} />
            )
          }
        </Loaded>
      </View>
    );
  };

/**
 * The pages are created once, at module level. Calling the factory during a render would give
 * React a new component type, and the page would lose its state. The codes must agree with those
 * of `getGoodsBrand`, and with the names that the mall passes to each route.
 */
export const TruckZone = createZonePage({ zoneType: 1, lineColor: '#CCDAFD', markColor: Colors.primary4 });
export const TruckZoneEnergy = createZonePage({ zoneType: 2, lineColor: '#FFDAC3', markColor: Colors.warning4 });

/**
 * `selectedMark` is positioned absolutely at the bottom of its tab, so it does not shift the label
 * when the selection moves.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  header: { marginBottom: px2dp(24) },
  tabs: { height: px2dp(96), marginTop: px2dp(12), borderBottomWidth: 1 },
  tab: { width: tabWidth, height: px2dp(96), alignItems: 'center', justifyContent: 'center' },
  tabText: { fontSize: px2dp(28), color: Colors.text4 },
  selectedText: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  selectedMark: { position: 'absolute', bottom: 0, width: px2dp(69), height: px2dp(12), borderRadius: px2dp(6) },
  truck: {
    flexDirection: 'row',
    gap: px2dp(24),
    marginHorizontal: px2dp(24),
    paddingVertical: px2dp(24),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  text: { flex: 1, justifyContent: 'space-between' },
  name: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  note: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  footer: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  price: { fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold', color: Colors.danger4 },
  unit: { fontSize: px2dp(24), fontWeight: '400' },
  empty: { marginTop: px2dp(160) },
});
