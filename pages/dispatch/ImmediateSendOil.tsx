/*
 * Loads the standards of one route line and the filter options for them, then narrows the
 * standards on the phone, without a new request. The filter bar turns its text and chosen options
 * into `searchTexts`, which decide the rows shown. Tapping a row sends the standard as a device
 * event and closes the page.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVEmpty, SearchFilterBar, useServerData } from '@/common';

import type { OilStandard } from './apiTypes';
import { conditionsOf, OilStandardItem } from './parts/OilStandardItem';

/** Lets the user select a fuel consumption standard for a dispatch. Each route line has its own standards. */
export function ImmediateSendOil({ route }: ScreenProps<'ImmediateSendOil'>) {
  const { roadId, oilId } = route.params;
  const standardsResult = useServerData(api.supply.listOilConsumption, { roadId });
  const { data: groups } = useServerData(api.supply.listOilConsumptionTitle, { roadId });
  const [searchTexts, setSearchTexts] = useState<string[]>([]);

  // `title` is the label shown, `groupTitle` the one looked up in the reply. They differ only for
  // the brand: 车辆品牌 is shown, 车辆品牌型号 is looked up. Until the groups arrive, or if none matches,
  // the section has no options.
  const createSection = (title: string, groupTitle = title) => ({
    title,
    options: (groups?.find((group) => group.title === groupTitle)?.itemNames ?? []).map((name) => ({
      name,
      val: name,
    })),
  });
  // Every search text must occur in some condition, ignoring case, but different texts may match
  // different conditions. With the texts "a" and "6", the conditions "A1" and "6x4" match, while
  // "A1" alone does not. Without search texts every standard stays.
  const matchingStandards = standardsResult.data?.filter((item) =>
    searchTexts.every((text) =>
      conditionsOf(item).some((condition) => condition.toLowerCase().includes(text.toLowerCase())),
    ),
  );
  function selectStandard({ id, oilConsumption }: OilStandard) {
    // `curOilConsumption` carries the id of the standard, and `standardOilConsumption` its amount.
    sendDeviceEvent('getStandardOilConsumption', {
      roadId,
      standardOilConsumption: oilConsumption,
      curOilConsumption: id,
    });
    goBack();
  }

  return (
    <View style={styles.page}>
      <SearchFilterBar
        placeholder="输入名称"
        sections={{
          goods: createSection('货物'),
          axles: createSection('轴数'),
          brand: createSection('车辆品牌', '车辆品牌型号'),
        }}
        onChange={(text, { goods, axles, brand }) =>
          setSearchTexts([text, goods, axles, brand].filter((value) => value !== undefined && value !== '').map(String))
        }
      />
      <FlatList
        data={matchingStandards}
        keyboardShouldPersistTaps="handled"
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <OilStandardItem item={item} isSelected={item.id === oilId} onSelect={() => selectStandard(item)} />
        )}
        ListEmptyComponent={
          standardsResult.loading ? (
            <Loading />
          ) : standardsResult.failed ? (
            <LoadFailed reason={standardsResult.failureReason} onRetry={standardsResult.reload} />
          ) : (
            <QVEmpty emptyImg="empty07" desc="暂无记录" boxStyle={styles.empty} />
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  empty: { marginTop: px2dp(180) },
});
