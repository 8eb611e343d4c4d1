/*
 * Loads the pickups through `FilteredList`, which combines the search text and the filters into
 * one request, and draws each one as a card. A tap on a card opens the detail page by id, and the
 * event `refrashTaskTiyouList` makes the list load again.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { type ListHandle, toDateTimeRange } from '@/common';

import { FilteredList } from './parts/FilteredList';
import { RecordCard } from './parts/RecordCard';
import { confirmCancel } from './payment';
import type { Pickup } from './pickups';
import { formatOilTitle, formatYuanWithCommas, pickupStateOptions, sharedFilterSections } from './sales';

/**
 * `multiple` makes the selected states an array, which `toRequestFields` joins with commas: 1 and
 * 2 become "1,2", and no selection becomes an empty string.
 */
const filterSections = {
  ...sharedFilterSections,
  state: { title: '订单状态', multiple: true, options: pickupStateOptions },
} as const;

/**
 * The state code decides both the colour and the action. Code 1 gives a "warning" card that can be
 * cancelled, code 2 a "success" card, and codes 3 and 4 a gray one without a button.
 */
const TakeRecordCard = ({ item }: { item: Pickup }) => {
  const { id, takeCount } = item;
  // Without a state, code 0 matches no special case, so the card is drawn as "warning" and cannot
  // be cancelled.
  const { code = 0, name = '--' } = item.appState ?? {};
  return (
    <RecordCard
      time={item.createTime}
      state={name}
      variant={code === 2 ? 'success' : [3, 4].includes(code) ? 'gray' : 'warning'}
      title={formatOilTitle(item, String(takeCount ?? ''))}
      lines={[`油库：${item.depotName ?? '--'}`, `售价：¥${item.salePrice ?? '--'}/吨`]}
      amount={['提油金额：', formatYuanWithCommas(item.takeMoney)]}
      actions={[
        code === 1 && {
          text: '取消订单',
          isSecondary: true,
          // The request is wrapped in a function so that `confirmCancel` decides when it is sent.
          onClick: () => confirmCancel(() => api.wholesale.cancelTake(id)),
        },
      ]}
      onClick={() => goTo('WholesaleOilExtractionDetail', { id })}
    />
  );
};

/** Lists the fuel that the company has picked up from the depots. */
export function WholesaleOilExtractionRecord() {
  const listRef = useRef<ListHandle>(null);
  useDeviceEvent('refrashTaskTiyouList', () => listRef.current?._init());
  return (
    <View style={styles.page}>
      <FilteredList
        ref={listRef}
        placeholder="请输入油库或订单号查询"
        sections={filterSections}
        {...lists.wholesale.pageTake}
        toRequestFields={(depotOrTakeNo, { creationDates, brand, oilType, state }) => ({
          brandIds: brand ?? '',
          depotOrTakeNo,
          ...toDateTimeRange(creationDates),
          appState: state.join(),
          oilTypes: oilType ?? '',
        })}
        renderRow={(pickup) => <TakeRecordCard item={pickup} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
