/*
 * Connects a search and filter bar to a list of addresses. The bar's `onChange` writes the list's
 * request parameters, and the list is also given the event that `CustomerAddressItem` sends after
 * a deletion.
 */
import { useState } from 'react';

import type { ListParams } from '@/app/api/apiTypes';
import { lists } from '@/app/api/tables/lists';
import { SearchFilterBar } from '@/common';

import { CustomerAddressItem } from './CustomerAddressItem';
import { RecordList } from './RecordList';

const sections = {
  state: {
    title: '地址状态',
    preventsDeselect: true,
    options: [
      { name: '全部', val: '' },
      { name: '有效', val: 1 },
      { name: '无效', val: 2 },
    ],
  },
} as const;

/** The addresses of all customers. */
export function AllAddresses() {
  // Each search replaces the parameters as a whole instead of merging them, so no earlier state
  // filter lingers.
  const [params, setParams] = useState<ListParams<'salesman.pageOwnerAddress'>>({ name: '' });
  return (
    <>
      <SearchFilterBar
        placeholder="请输入客户姓名或电话"
        sections={sections}
        unconfirmedSelection="discard"
        countedSections="none"
        submitOnReset
        onChange={(name, { state }) => setParams({ name, state, type: '' })}
      />
      <RecordList
        {...lists.salesman.pageOwnerAddress}
        params={params}
        changeEvent="refrashAddressList"
        renderRow={(address) => <CustomerAddressItem address={address} showsCustomer />}
      />
    </>
  );
}
