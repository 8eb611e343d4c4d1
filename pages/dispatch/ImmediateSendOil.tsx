import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVEmpty, SearchFilterBar, useServerData } from '@/common';

import { type OilStandard, OilStandardItem, partsOf } from './parts/OilStandardItem';

type Group = { title: string; itemNames?: string[] | null };

/** Lets the user select a fuel consumption standard for a dispatch. Each route line has its own standards. */
export function ImmediateSendOil({ route }: ScreenProps<'ImmediateSendOil'>) {
  const { roadId, oilId } = route.params;
  const standards = useServerData(() => api.supply.listOilConsumption<OilStandard[] | null>({ roadId }), roadId);
  const { data: groups } = useServerData(() => api.supply.listOilConsumptionTitle<Group[] | null>({ roadId }), roadId);
  const [wanted, setWanted] = useState<string[]>([]);

  const section = (title: string, group = title) => ({
    title,
    options: (groups?.find((other) => other.title === group)?.itemNames ?? []).map((name) => ({ name, val: name })),
  });
  const found = standards.data?.filter((item) =>
    wanted.every((text) => partsOf(item).some((part) => part.toLowerCase().includes(text.toLowerCase()))),
  );
  function take({ id, oilConsumption }: OilStandard) {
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
        sections={{ goods: section('货物'), axles: section('轴数'), brand: section('车辆品牌', '车辆品牌型号') }}
        onChange={(text, { goods, axles, brand }) =>
          setWanted([text, goods, axles, brand].filter((item) => item !== undefined && item !== '').map(String))
        }
      />
      <FlatList
        data={found}
        keyboardShouldPersistTaps="handled"
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <OilStandardItem item={item} isChosen={item.id === oilId} onTake={() => take(item)} />
        )}
        ListEmptyComponent={
          standards.loading ? (
            <Loading />
          ) : standards.failed ? (
            <LoadFailed reason={standards.failureReason} onRetry={standards.reload} />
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
