/*
 * Shows contracts from the server as radio cards and returns the chosen one to the page that
 * opened it. A tap changes only the local selection; the submit button sends the
 * `associatedContract` event and goes back. The search text is part of the request, so the
 * filtering is left to the server, and the `rfContractList` event loads the list again.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, goTo, type ScreenProps, sendDeviceEvent, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { LinkableContract } from '@/business/contracts/apiTypes';
import {
  BottomSubmitBar,
  HeaderButton,
  LoadFailed,
  Loading,
  QVEmpty,
  QVHeader,
  SearchFilterBar,
  Text,
  Touchable,
  useServerData,
} from '@/common';
import { Picture } from '@/images';

import { formatPlace, formatTotalWeight } from './contracts';

type ContractCardProps = { contract: LinkableContract; isSelected: boolean; onPress: () => void };

/**
 * The card draws its state from `isSelected` and keeps none itself, so the page decides which
 * contract is chosen.
 */
const ContractCard = ({ contract, isSelected, onPress }: ContractCardProps) => (
  <Touchable
    accessibilityRole="radio"
    aria-checked={isSelected}
    onPress={onPress}
    style={[styles.card, isSelected && styles.selected]}
  >
    <Text numberOfLines={1} style={styles.name}>
      {contract.contractName}
    </Text>
    {(['From', 'To'] as const).map((routeEndpoint) => (
      <View key={routeEndpoint} style={styles.placeRow}>
        <Picture name={routeEndpoint === 'From' ? 'iconCircleGreen' : 'iconCircleRed'} size={px2dp(20)} />
        <Text numberOfLines={1} style={styles.place}>
          {formatPlace(contract, routeEndpoint)}
        </Text>
      </View>
    ))}
    <View style={styles.footer}>
      <Text style={styles.smallText}>{`总货量：${formatTotalWeight(contract)}`}</Text>
      <Text numberOfLines={1} style={styles.smallText}>{`货物：${contract.goodsName ?? ''}`}</Text>
    </View>
    {isSelected ? <Picture name="iconActivationFlag" size={px2dp(40)} style={styles.checkmark} /> : null}
  </Touchable>
);

/** Lets the user select a contract for an order from the contracts in progress. */
export function OrderContract({ route }: ScreenProps<'OrderContract'>) {
  // Holds the whole contract, not its position, so a choice stays valid when a search removes its
  // card from the list. It starts with the contract that the caller passed in, if there is one.
  const [selectedContract, setSelectedContract] = useState<LinkableContract>(route.params.selectContractMap ?? {});
  const [contractName, setContractName] = useState('');
  const { data, loading, failed, failureReason, reload } = useServerData(api.contract.contractList, {
    contractState: 1,
    contractName,
  });
  useDeviceEvent('rfContractList', () => void reload());

  function submit() {
    // `AssociatedContract` sends the same event, so one listener can take the result of either
    // page.
    sendDeviceEvent('associatedContract', selectedContract);
    goBack();
  }
  function renderEmpty() {
    // The order of these checks matters: a request that is still running or has failed must not be
    // reported as a search without results.
    if (loading) return <Loading />;
    if (failed) return <LoadFailed reason={failureReason} onRetry={reload} />;
    return <QVEmpty emptyImg="empty07" desc="未搜索到相关合同" boxStyle={styles.empty} />;
  }

  // `extraData` tells `FlatList` that its cards also depend on the selection, which can change
  // while `data` stays the same.
  return (
    <View style={styles.page}>
      <QVHeader
        title="关联合同"
        renderRight={() => (
          <HeaderButton text="新增合同" onClick={() => goTo('AddOrEditContract', { type: 'add', detail: {} })} />
        )}
      />
      <SearchFilterBar placeholder="请输入合同名称搜索" onChange={setContractName} />
      <FlatList
        data={data}
        extraData={selectedContract}
        keyExtractor={({ contractNo }, index) => contractNo ?? String(index)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <ContractCard
            contract={item}
            isSelected={item.contractNo === selectedContract.contractNo}
            onPress={() => setSelectedContract(item)}
          />
        )}
        ListEmptyComponent={renderEmpty()}
      />
      <BottomSubmitBar title="提交" onSubmit={submit} />
    </View>
  );
}

/**
 * The name's right margin makes room for the checkmark. Before scaling, the text ends 24 + 48 = 72
 * from the card's inner edge, while the checkmark reaches from 16 to 16 + 40 = 56.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  list: { gap: px2dp(20), padding: px2dp(24) },
  card: {
    gap: px2dp(12),
    padding: px2dp(24),
    borderWidth: 1,
    borderColor: Colors.fill1,
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  selected: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  checkmark: { position: 'absolute', top: px2dp(16), right: px2dp(16) },
  name: {
    marginRight: px2dp(48),
    fontSize: px2dp(32),
    lineHeight: px2dp(44),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  placeRow: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  place: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  footer: { flexDirection: 'row', justifyContent: 'space-between', gap: px2dp(16) },
  smallText: { flexShrink: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  empty: { marginTop: px2dp(160) },
});
