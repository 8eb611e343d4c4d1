import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { pushPage } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { bizComponents, QVListView, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { ContractListItem } from './apiTypes';

/**
 * `type` is the state to request from the service. The returned rows use different numbers for the same states; see
 * `states`.
 */
const tabs: { tab: string; type: number | undefined }[] = [
  { tab: '全部', type: undefined },
  { tab: '待签署', type: 4 },
  { tab: '已签署', type: 6 },
];

const states: Record<number, { name: string; color: string } | undefined> = {
  2: { name: '待签署', color: Colors.danger3 },
  3: { name: '已签署', color: Colors.text4 },
};

function ContractRow({ contract }: { contract: ContractListItem }) {
  const { contractName, contractNo, createTime, contractStatus = 0 } = contract;
  const state = states[contractStatus];
  // The page for a contract that the user was signing may still be open below this list. `goTo` would return to that
  // page, so open a new one.
  const openContract = () =>
    pushPage('ContractDetail', {
      routerFrom: 'ContractList',
      contractStatus: contractStatus === 3 ? 4 : 2,
      data: contract,
    });
  return (
    <Touchable accessibilityRole="button" onPress={openContract} style={styles.card}>
      <Picture name="iconPdfGray" size={px2dp(80)} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {contractName}
        </Text>
        <Text style={styles.detail}>{contractNo}</Text>
        <Text style={styles.detail}>{`创建时间：${createTime ? dayjs(createTime).format('YYYY-MM-DD') : '-'}`}</Text>
      </View>
      {state ? <Text style={[styles.state, { color: state.color }]}>{state.name}</Text> : null}
    </Touchable>
  );
}

/** Lists the contracts that the user has signed or still has to sign. */
export function ContractSYSList() {
  const [state, setState] = useState<number>();
  return (
    <View style={styles.page}>
      <bizComponents.HeadTabs tabSources={tabs} status={state} changeStatus={setState} />
      <QVListView
        {...lists.contract.pageFindMyContracts}
        params={{ state }}
        renderRow={(contract) => <ContractRow contract={contract} />}
        emptyText="暂时没有合同及协议"
        emptyImg="empty01"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(20),
    margin: px2dp(24),
    marginBottom: 0,
    padding: px2dp(24),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  texts: { flex: 1 },
  name: { fontSize: px2dp(32), lineHeight: px2dp(46), fontWeight: 'bold', color: Colors.text6 },
  detail: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  state: { fontSize: px2dp(28) },
});
