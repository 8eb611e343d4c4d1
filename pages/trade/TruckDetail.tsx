/*
 * Switches one truck's page between four tabs, above a bar with the price. The id and category
 * come from the route, and the selected index decides which tab is mounted, so leaving a tab
 * discards its local state. One request for the goods serves two places: the price bar reads it
 * directly, and the dealer tab waits for its `allianceMemId`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { tradeGoodsApi } from '@/business/trade/tradeGoodsApi';
import { bizComponents, Loaded, useServerData } from '@/common';

import { TruckPictures } from './parts/TruckPictures';
import { TruckPriceBar } from './parts/TruckPriceBar';
import { TruckDealer, TruckOverview, TruckParameters } from './parts/TruckTabs';

/**
 * `type` is the array index, so the order of these names must match the `selectedTab` checks
 * below: 图片 is 2, 经销商 is 3.
 */
const tabs = ['综述', '配置', '图片', '经销商'].map((tab, type) => ({ tab, type }));

/** Shows a truck in the mall. Interested users can leave their phone number. */
export function TruckDetail({ route }: ScreenProps<'TruckDetail'>) {
  const { id, categoryId } = route.params.data;
  const [selectedTab, setSelectedTab] = useState(0);
  const result = useServerData(tradeGoodsApi.featchGoodsDetail, { id });
  // This can be undefined, so the contact button falls back to the id from the route.
  const truck = result.data;
  return (
    <View style={styles.page}>
      <bizComponents.HeadTabs
        tabSources={tabs}
        status={selectedTab}
        changeStatus={setSelectedTab}
        activeStyle={styles.selectedText}
      />
      <View style={styles.body}>
        {selectedTab === 0 ? <TruckOverview id={id} /> : null}
        {selectedTab === 1 ? <TruckParameters categoryId={categoryId} goodsId={id} /> : null}
        {selectedTab === 2 ? <TruckPictures goodsId={id} /> : null}
        {selectedTab === 3 ? (
          <Loaded result={result}>{({ allianceMemId }) => <TruckDealer allianceMemId={allianceMemId} />}</Loaded>
        ) : null}
      </View>
      <TruckPriceBar
        originalPrice={truck?.originalPrice}
        click={() => goTo('ContactUs', { goodsId: truck?.id ?? id })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  selectedText: { fontSize: px2dp(32), fontWeight: 'bold', color: '#333232' },
  body: { flex: 1 },
});
