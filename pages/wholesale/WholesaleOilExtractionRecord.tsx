import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { type ListHandle, toDateTimeRange } from '@/common';

import { FilteredList } from './parts/FilteredList';
import { RecordCard } from './parts/RecordCard';
import { askCancel } from './payment';
import { oilLine, sections, takeStates, yuan } from './sales';
import type { TakeOut } from './takes';

const filter = { ...sections, state: { title: '订单状态', multiple: true, options: takeStates } } as const;

const TakeRecordCard = ({ item }: { item: TakeOut }) => {
  const { id, takeCount } = item;
  const { code = 0, name = '--' } = item.appState ?? {};
  return (
    <RecordCard
      time={item.createTime}
      state={name}
      tone={code === 2 ? 'success' : [3, 4].includes(code) ? 'gray' : 'warning'}
      title={oilLine(item, String(takeCount ?? ''))}
      lines={[`油库：${item.depotName ?? '--'}`, `售价：¥${item.salePrice ?? '--'}/吨`]}
      amount={['提油金额：', yuan(item.takeMoney)]}
      actions={[
        code === 1 && {
          text: '取消订单',
          isPale: true,
          onClick: () => askCancel(() => api.wholesale.cancelTake(id)),
        },
      ]}
      onClick={() => goTo('WholesaleOilExtractionDetail', { id })}
    />
  );
};

/** Lists the fuel that the company has picked up from the depots. */
export function WholesaleOilExtractionRecord() {
  const list = useRef<ListHandle>(null);
  useDeviceEvent('refrashTaskTiyouList', () => list.current?._init());
  return (
    <View style={styles.page}>
      <FilteredList
        ref={list}
        placeholder="请输入油库或订单号查询"
        sections={filter}
        {...lists.wholesale.pageTake}
        fields={(depotOrTakeNo, { created, brand, oilType, state }) => ({
          brandIds: brand ?? '',
          depotOrTakeNo,
          ...toDateTimeRange(created),
          appState: state.join(),
          oilTypes: oilType ?? '',
        })}
        renderRow={(take: TakeOut) => <TakeRecordCard item={take} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
