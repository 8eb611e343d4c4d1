import { useRef } from 'react';
import { View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { type ListHandle, QVHeader } from '@/common';

import { FilteredList } from './parts/FilteredList';
import { RecordCard } from './parts/RecordCard';
import { askCancel } from './payment';
import { amountOf, inquiryStates, oilLine, placeOf, type SaleOrder, sections, tons, yuan } from './sales';

type Inquiry = Pick<
  SaleOrder,
  | 'id'
  | 'createTime'
  | 'brandName'
  | 'oilType'
  | 'saleCount'
  | 'province'
  | 'city'
  | 'district'
  | 'address'
  | 'takeType'
  | 'state'
> & {
  /** Yuan per ton: the expected price until a price has been agreed, then the agreed one. */
  guidancePrice?: number | null;
};

const filter = {
  brand: sections.brand,
  oilType: sections.oilType,
  state: { title: '订单状态', multiple: true, options: inquiryStates },
} as const;

const row = (inquiry: Inquiry) => {
  const { state, guidancePrice, saleCount, takeType } = inquiry;
  const [isOpen, isAgreed] = [state?.code === 1, state?.code === 2];
  return (
    <RecordCard
      time={inquiry.createTime}
      state={state?.name ?? '--'}
      tone={isOpen ? 'warning' : isAgreed ? 'success' : 'gray'}
      title={oilLine(inquiry, tons(saleCount))}
      lines={[
        `配送方式：${takeType?.name ?? '--'}`,
        `配送地址：${placeOf(inquiry)}`,
        `${isAgreed ? '成交价' : '指导价'}：${guidancePrice ? `${yuan(guidancePrice)}/吨` : '--'}`,
      ]}
      amount={['订单金额：', guidancePrice ? yuan(amountOf(guidancePrice, saleCount)) : '--']}
      actions={[
        isOpen && {
          text: '取消询价',
          isPale: true,
          onClick: () => askCancel(() => api.wholesale.cancelOrder({ id: inquiry.id })),
        },
        isAgreed && { text: '查看订单', onClick: () => goTo('BuyOilRecord') },
      ]}
    />
  );
};

/** Lists the company's price inquiries and their progress. An inquiry with an agreed price has become an order. */
export function InquiryProgress() {
  const list = useRef<ListHandle>(null);
  useDeviceEvent('refrashTaskTiyouList', () => list.current?._init());
  return (
    <View style={{ flex: 1, backgroundColor: Colors.fill4 }}>
      <QVHeader title="询价进度" />
      <FilteredList
        ref={list}
        sections={filter}
        {...lists.wholesale.pageInquiry}
        fields={(_, { brand, oilType, state }) => ({
          brandIds: brand ?? '',
          oilTypes: oilType ?? '',
          state: state.join(),
        })}
        renderRow={row}
      />
    </View>
  );
}
