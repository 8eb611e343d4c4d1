/*
 * Lists customers as cards below two tabs and a search and filter bar. The bar's values become
 * request parameters, except for the creator option, which is kept apart because it competes with
 * the tabs. From the option and the tab the component derives one selected scope, which both
 * highlights the tab and decides whether the request is limited to the user's id. The cards lead
 * on to a customer's details, transport statistics and addresses.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListParams } from '@/app/api/apiTypes';
import { lists } from '@/app/api/tables/lists';
import { goTo, goToByName } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { px2dp } from '@/app/theme';
import type { Customer } from '@/business/customers';
import { CustTypeTag } from '@/business/freight';
import { bizComponents, CardActions, creatorSection, SearchFilterBar, Text, toDateTimeRange } from '@/common';
import { Picture, type PictureName } from '@/images';

import { cardStyles } from './cardStyles';
import { RecordList } from './RecordList';
import { ValidityBadge } from './ValidityBadge';

/**
 * `type` 1 limits the request to the user's own id; 2 sends an empty `userId`.
 */
const scopes = [
  { tab: '我的客户', type: 1 },
  { tab: '全部客户', type: 2 },
];
/**
 * The `val` of a chosen option goes into the request unchanged: the customer type as a string, the
 * state as a number.
 */
const sections = {
  creationDates: { title: '创建日期', ranges: ['今天', '近3天', '近7天', '近1月'] },
  ownerType: {
    title: '客户类型',
    options: [
      { name: '个人客户', val: '1' },
      { name: '企业客户', val: '2' },
    ],
  },
  state: {
    title: '客户状态',
    options: [
      { name: '有效', val: 1 },
      { name: '无效', val: 2 },
    ],
  },
  creator: creatorSection,
} as const;

/**
 * An empty string also becomes '--', not just a missing value.
 */
const ContactDetail = ({ icon, children }: { icon: PictureName; children?: string }) => (
  <View style={styles.contact}>
    <Picture name={icon} size={px2dp(30)} />
    <Text style={cardStyles.text}>{children || '--'}</Text>
  </View>
);

const CustomerCard = ({ customer }: { customer: Customer & { id: string } }) => (
  <View style={cardStyles.box}>
    <Text style={cardStyles.note}>{`创建时间：${customer.createTime ?? ''}`}</Text>
    <View style={cardStyles.row}>
      {customer.ownerType ? <CustTypeTag type={customer.ownerType} /> : null}
      <Text numberOfLines={2} style={cardStyles.title}>
        {customer.name}
      </Text>
      <ValidityBadge record={customer} />
    </View>
    <View style={cardStyles.row}>
      <ContactDetail icon="personIcon">{customer.businessName}</ContactDetail>
      <ContactDetail icon="iconPhone">{customer.businessMobile}</ContactDetail>
    </View>
    <View style={cardStyles.buttons}>
      <CardActions
        actions={[
          { text: '客户详情', variant: 'plain', onClick: () => goTo('OwnerDetail', { id: customer.id }) },
          {
            text: '运输统计',
            variant: 'plain',
            onClick: () => goToByName('TransportStatistics', { ownerId: customer.id }),
          },
          { text: '查看地址', variant: 'main', onClick: () => goTo('AddressList', { item: customer }) },
        ]}
      />
    </View>
  </View>
);

/** The list of the company's customers. By default, it shows only the salesman's own customers. */
export const Customers = observer(function Customers() {
  // Read from the store inside an observer, so the list is requested with the right id even if the
  // user's data changes later.
  const { userId = '' } = useStore().userStore.userBaseInfo;
  const [scope, setScope] = useState(1);
  const [filter, setFilter] = useState<ListParams<'salesman.pageOwner'>>({ name: '' });
  // An empty string means that the filter selects no creator, so the tab decides.
  const [creatorOption, setCreatorOption] = useState<string | number>('');
  // The filter's option wins over the tab: with scope 2 and option '1' the result is 1. `Number`
  // makes '1' and 1 equal for the comparisons below.
  const selectedScope = Number(creatorOption || scope);
  return (
    <>
      <bizComponents.HeadTabs
        tabSources={scopes}
        status={selectedScope}
        changeStatus={(type) => {
          // Both values must be set. If the option stayed at '1', it would still override the
          // tapped tab, and a tap on 全部客户 would have no effect.
          setScope(type);
          setCreatorOption('');
        }}
      />
      <SearchFilterBar
        placeholder="请输入客户姓名或电话"
        sections={sections}
        // The tabs and the filter can both select the creator. The latest selection counts.
        controlledValues={{ creator: creatorOption ? [creatorOption] : [] }}
        onChange={(name, { creationDates, ownerType, state, ...selection }) => {
          // The chosen creation dates are turned into a start and an end, which the request calls
          // `time1` and `time2`.
          const { startTime: time1, endTime: time2 } = toDateTimeRange(creationDates);
          setFilter({ name, time1, time2, ownerType, state });
          // The creator takes effect through `userId` and is therefore not part of the filter.
          // Without a selection this resets the option, and the last tapped tab counts again.
          setCreatorOption(selection.creator ?? '');
        }}
      />
      <RecordList
        {...lists.salesman.pageOwner}
        params={{ ...filter, userId: selectedScope === 1 ? userId : '' }}
        changeEvent="refrashList"
        renderRow={(customer) => <CustomerCard customer={customer} />}
      />
    </>
  );
});

const styles = StyleSheet.create({
  contact: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8), marginRight: px2dp(32) },
});
