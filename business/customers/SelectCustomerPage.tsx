/*
 * Loads customers with one query built from two pieces of state, the own-only switch and the
 * searched name, then drops inactive customers on the device and lists the rest. Tapping a row
 * sends that customer as a device event and leaves the page. A "refrashList" event runs the same
 * reload as the retry button. When no rows remain, the reason decides what is shown instead of the
 * list.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, sendDeviceEvent, useDeviceEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import {
  BottomSubmitBar,
  Check,
  LoadFailed,
  Loading,
  QVEmpty,
  QVHeader,
  SearchFilterBar,
  Text,
  Touchable,
  useServerData,
} from '@/common';

import { CustTypeTag } from '../freight/CustTypeTag';

import type { CustomerQuery } from './apiTypes';
import { type Customer, isActive } from './customer';

/**
 * The list below has no paging, so this single page has to hold everything it can show.
 */
const allCustomersQuery: CustomerQuery = { pageNo: 1, pageSize: 10000, enterpriseId: '', time1: '', time2: '' };

type SelectCustomerPageProps = {
  /** Adds a customer. If omitted, the button for adding one is hidden. */
  onAdd?: () => unknown;
};

/**
 * Lets the user select one of the company's active customers, and sends this customer to the form in a "custName"
 * event.
 */
export const SelectCustomerPage = observer(function SelectCustomerPage({ onAdd }: SelectCustomerPageProps) {
  // Read during render inside the observer, so that the page renders again when observable user
  // info in the store changes.
  const { userId = '' } = useStore().userStore.userBaseInfo;
  const [showsOwnOnly, setShowsOwnOnly] = useState(true);
  // Besides the query, this decides whether the result count appears and which message an empty
  // list shows.
  const [searchedName, setSearchedName] = useState('');
  const { data, loading, failed, failureReason, reload } = useServerData(api.salesman.pageOwner, {
    ...allCustomersQuery,
    userId: showsOwnOnly ? userId : '',
    name: searchedName,
  });
  // The query doesn't filter by state, so inactive customers are removed here, and the result
  // count covers active ones only. Until data arrives, the fallback is an empty array, which makes
  // the list show the output of renderEmpty.
  const customers = data?.list?.filter(isActive) ?? [];
  // The spelling of the event name is part of the contract with its senders. Changing it only here
  // would stop the reloads.
  useDeviceEvent('refrashList', reload);

  // Sends the whole customer, not just the id, and does so before leaving the page.
  function selectCustomer(customer: Customer) {
    sendDeviceEvent('custName', customer);
    goBack();
  }
  // The order of these checks matters, because the list is empty in all four cases. Loading and
  // failure come first, since an empty list says nothing about the customers then. The search
  // check comes before the last message, which would otherwise tell a user with customers that
  // none had been added.
  function renderEmpty() {
    if (loading) return <Loading />;
    if (failed) return <LoadFailed reason={failureReason} onRetry={reload} />;
    if (searchedName) return <Text style={styles.noResults}>未搜索到相关结果</Text>;
    return <QVEmpty emptyImg="empty02" desc="您还没添加客户噢~" boxStyle={styles.empty} />;
  }
  // The header's text and its checkbox change the same state, so either can be tapped. "handled"
  // lets a tap on a row select the customer at once while the search keyboard is open; by default,
  // the first tap would only close the keyboard.
  return (
    <View style={styles.page}>
      <QVHeader
        title="选择客户"
        renderRight={() => (
          <>
            <Text onPress={() => setShowsOwnOnly(!showsOwnOnly)} style={styles.ownOnlyLabel}>
              只看我的
            </Text>
            <Check label="只看我的" checked={showsOwnOnly} onCheck={setShowsOwnOnly} />
          </>
        )}
      />
      <SearchFilterBar placeholder="输入客户名" onChange={setSearchedName} />
      {searchedName && customers.length ? (
        <Text style={styles.count}>{`共搜索到${customers.length}个结果`}</Text>
      ) : null}
      <FlatList
        data={customers}
        keyExtractor={({ id }, index) => id ?? String(index)}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <Touchable accessibilityRole="button" onPress={() => selectCustomer(item)} style={styles.row}>
            <Text numberOfLines={2} style={styles.name}>
              {item.name}
            </Text>
            {item.ownerType ? <CustTypeTag type={item.ownerType} /> : null}
          </Touchable>
        )}
        ListEmptyComponent={renderEmpty()}
      />
      {onAdd ? <BottomSubmitBar title="新增客户" onSubmit={onAdd} /> : null}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  ownOnlyLabel: { paddingVertical: 10, fontSize: px2dp(26), color: Colors.text4 },
  count: {
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(16),
    fontSize: px2dp(26),
    color: Colors.text3,
    backgroundColor: Colors.fill4,
  },
  row: {
    minHeight: px2dp(108),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingVertical: px2dp(12),
    marginHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  name: { flexShrink: 1, fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  noResults: { marginTop: px2dp(120), fontSize: px2dp(28), color: Colors.text3, textAlign: 'center' },
  empty: { marginTop: px2dp(120) },
});
