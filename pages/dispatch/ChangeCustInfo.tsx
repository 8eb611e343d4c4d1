import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { goBack, sendEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Check, Loading, QVHeader, QVSafeAreaView, SearchFilterBar, Text, Touchable, useServerData } from '@/common';
import { CustTypeTag } from '@/common/freight';

type Customer = { id: string; name?: string; ownerType?: number | string; state?: number | string };

const everything = { pageNo: 1, pageSize: 10000, enterpriseId: '', ownerType: '', item1: '', time2: '' };

/** The company's customers, to take one for an order. */
export const ChangeCustInfo = observer(function ChangeCustInfo() {
  const { userId = '' } = useStore().userStore.userBaseInfo;
  const [isMine, setIsMine] = useState(true);
  const [name, setName] = useState('');
  const { data, loading } = useServerData(
    () => api.salesman.pageOwner<{ list?: Customer[] }>({ ...everything, userId: isMine ? userId : '', name }),
    [isMine, name],
  );
  const customers = data?.list?.filter(({ state }) => Number(state) === 1) ?? [];

  function take(customer: Customer) {
    sendEvent('custName', customer);
    goBack();
  }
  return (
    <QVSafeAreaView style={styles.page}>
      <QVHeader
        title="选择客户"
        renderRight={() => (
          <>
            <Text style={styles.mine}>只看我的</Text>
            <Check checked={isMine} onCheck={setIsMine} />
          </>
        )}
      />
      <SearchFilterBar placeholder="输入客户名" onChange={setName} />
      {name && customers.length ? <Text style={styles.count}>{`共搜索到${customers.length}个结果`}</Text> : null}
      <FlatList
        data={customers}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <Touchable accessibilityRole="button" onPress={() => take(item)} style={styles.row}>
            <Text numberOfLines={1} style={styles.name}>
              {item.name}
            </Text>
            {item.ownerType ? <CustTypeTag type={item.ownerType} /> : null}
          </Touchable>
        )}
        ListEmptyComponent={
          loading ? <Loading /> : <Text style={styles.none}>{name ? '未搜索到相关结果' : '暂无客户'}</Text>
        }
      />
    </QVSafeAreaView>
  );
});

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.fill1 },
  mine: { fontSize: px2dp(26), color: Colors.text4 },
  count: {
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(16),
    fontSize: px2dp(26),
    color: Colors.text3,
    backgroundColor: Colors.fill4,
  },
  row: {
    height: px2dp(108),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    marginHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  name: { flexShrink: 1, fontSize: px2dp(30), color: Colors.text6 },
  none: { marginTop: px2dp(120), fontSize: px2dp(28), color: Colors.text3, textAlign: 'center' },
});
