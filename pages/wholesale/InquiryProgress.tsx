/*
 * Shows price inquiries as a filterable list of cards. FilteredList pages through them using
 * lists.wholesale.pageInquiry, and renderInquiry picks the colour, price label and action of a
 * card from the inquiry's state code. An open inquiry can be cancelled; an agreed one leads to the
 * order list.
 */
import { useRef } from 'react';
import { View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { type ListHandle, QVHeader } from '@/common';

import type { Inquiry } from './apiTypes';
import { FilteredList } from './parts/FilteredList';
import { RecordCard } from './parts/RecordCard';
import { confirmCancel } from './payment';
import {
  calculateAmount,
  formatAddress,
  formatOilTitle,
  formatTons,
  formatYuanWithCommas,
  inquiryStateOptions,
  sharedFilterSections,
} from './sales';

/**
 * There is no name search here: toRequestFields ignores its first argument and sends only these
 * three filters.
 */
const filterSections = {
  brand: sharedFilterSections.brand,
  oilType: sharedFilterSections.oilType,
  state: { title: '订单状态', multiple: true, options: inquiryStateOptions },
} as const;

/**
 * The same guidancePrice field is labelled '成交价' once the price is agreed and '指导价' in other
 * states. A missing or zero price shows '--' for both the price and the amount.
 */
const renderInquiry = (inquiry: Inquiry) => {
  const { state, guidancePrice, saleCount, takeType } = inquiry;
  // Code 1 means open and code 2 agreed. Both flags are false for other codes or a missing state,
  // which gives a gray card without actions.
  const [isOpen, isAgreed] = [state?.code === 1, state?.code === 2];
  return (
    <RecordCard
      time={inquiry.createTime}
      state={state?.name ?? '--'}
      variant={isOpen ? 'warning' : isAgreed ? 'success' : 'gray'}
      title={formatOilTitle(inquiry, formatTons(saleCount))}
      lines={[
        `配送方式：${takeType?.name ?? '--'}`,
        `配送地址：${formatAddress(inquiry)}`,
        `${isAgreed ? '成交价' : '指导价'}：${guidancePrice ? `${formatYuanWithCommas(guidancePrice)}/吨` : '--'}`,
      ]}
      amount={['订单金额：', guidancePrice ? formatYuanWithCommas(calculateAmount(guidancePrice, saleCount)) : '--']}
      actions={[
        isOpen && {
          text: '取消询价',
          isSecondary: true,
          // The request is wrapped in a function, so that drawing the card sends nothing;
          // confirmCancel decides when to run it.
          onClick: () => confirmCancel(() => api.wholesale.cancelOrder({ id: inquiry.id })),
        },
        isAgreed && { text: '查看订单', onClick: () => goTo('BuyOilRecord') },
      ]}
    />
  );
};

/** Lists the company's price inquiries and their progress. An inquiry with an agreed price has become an order. */
export function InquiryProgress() {
  const listRef = useRef<ListHandle>(null);
  // The handler reads listRef.current when the event arrives, so it reaches the list mounted at
  // that moment.
  useDeviceEvent('refrashTaskTiyouList', () => listRef.current?._init());
  return (
    <View style={{ flex: 1, backgroundColor: Colors.fill4 }}>
      <QVHeader title="询价进度" />
      <FilteredList
        ref={listRef}
        sections={filterSections}
        {...lists.wholesale.pageInquiry}
        toRequestFields={(_, { brand, oilType, state }) => ({
          brandIds: brand ?? '',
          oilTypes: oilType ?? '',
          state: state.join(),
        })}
        renderRow={renderInquiry}
      />
    </View>
  );
}
