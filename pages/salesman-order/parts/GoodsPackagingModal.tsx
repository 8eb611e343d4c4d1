import { useState } from 'react';
import { ScrollView } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { px2dp } from '@/app/theme';
import { GoodsTypeSearch, useGoodsSearch } from '@/business/goods';
import { BottomSheet, FormInput, FormSelect, toListReply, useServerData } from '@/common';
import { OptionTiles } from '@/common/picking/OptionTiles';

import type { Named, Order } from '../order';

import { formRow } from './formRow';

type Packagings = { packagingVOList?: Named[]; hotPackagingId?: string };

/**
 * Loads the packaging options for a goods type. A contract has only the name of its goods, so their type is looked up
 * first.
 */
async function fetchPackagings({ id, name }: Named): Promise<ServerReply<Packagings & { goodsType?: Named }>> {
  if (id) return api.supply.hotPackageTypeByGoods<Packagings>({ goodsTypeId: id });
  const types = await toListReply(api.supply.listGoodsTypeVoByGoodsName<Named[]>({ goodsName: name }));
  if (!types.success) return { ...types, data: undefined };
  const goodsType = types.data.find((item) => item.name === name);
  if (!goodsType?.id) return { ...types, data: {} };
  const reply = await api.supply.hotPackageTypeByGoods<Packagings>({ goodsTypeId: goodsType.id });
  return reply.success ? { ...reply, data: { ...reply.data, goodsType } } : reply;
}

type GoodsPackagingModalProps = {
  visible: boolean;
  changeVisible: () => void;
  /** The order, with the goods and packaging selected so far. */
  detail: Order;
  getData: (goods: { goodsType: Named; packageType: Named }) => unknown;
};

/** The option for packaging that the user describes in a text field. */
const other: Named = { id: '', name: '其他' };

function PackagingForm({ changeVisible, detail, getData }: GoodsPackagingModalProps) {
  const goods = useGoodsSearch({ showsAllInitially: true });
  const { goodsTypeName, packagingTypeName } = detail;
  const [goodsType, setGoodsType] = useState<Named>({ id: detail.goodsTypeId, name: goodsTypeName });
  const [isSearching, setIsSearching] = useState(!goodsTypeName);
  const [chosen, setChosen] = useState<Named | undefined>(
    packagingTypeName ? { id: detail.packagingTypeId, name: packagingTypeName } : undefined,
  );
  const [typed, setTyped] = useState('');
  const { data, loading, failed, reload } = useServerData(() => fetchPackagings(goodsType), goodsType);

  const offered = [...(data?.packagingVOList ?? []), other];
  // The order's current packaging may be missing from the options: it may come from another list, or the user may have
  // typed it.
  const options = chosen && !offered.some(({ name }) => name === chosen.name) ? [chosen, ...offered] : offered;
  const packaging = chosen ?? (data ? options[0] : undefined);

  function choose(type: Named) {
    setGoodsType(type);
    setChosen(undefined);
    setIsSearching(false);
  }
  function submit() {
    if (!goodsType.name) return tip('请选择货物类型');
    if (!packaging) return tip('请选择包装方式');
    const known = data?.goodsType ?? goodsType;
    if (packaging !== other) return getData({ goodsType: known, packageType: packaging });
    if (!typed.trim()) return tip('请详细描述其他包装方式');
    return getData({ goodsType: known, packageType: { id: '', name: typed.trim() } });
  }
  return (
    <BottomSheet visible onClose={changeVisible} title="货物信息" height="80%" confirmButton={{ onClick: submit }}>
      {isSearching ? (
        <GoodsTypeSearch goodsSearch={goods} onSelect={choose} />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom: px2dp(40) }}>
          <FormSelect
            {...formRow}
            label="货物类型"
            selected={{ value: goodsType.name }}
            onPress={() => setIsSearching(true)}
          />
          <OptionTiles
            title="包装方式"
            note={loading && !data ? '（加载中...）' : undefined}
            single
            onRetry={failed ? reload : undefined}
            options={options.map((option) => ({
              one: option,
              name: option.id && option.id === data?.hotPackagingId ? `${option.name}（常用）` : option.name,
            }))}
            isSelected={({ one }) => one.name === packaging?.name}
            onPress={({ one }) => setChosen(one)}
          />
          {packaging === other ? (
            <FormInput {...formRow} label="其他包装" placeholder="请详细描述" value={typed} onChange={setTyped} />
          ) : null}
        </ScrollView>
      )}
    </BottomSheet>
  );
}

/** A sheet for selecting the goods type and then its packaging. */
export const GoodsPackagingModal = (props: GoodsPackagingModalProps) =>
  props.visible ? <PackagingForm {...props} /> : null;
