import { useState } from 'react';
import { ScrollView } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { BottomSheet, FormInput, FormSelect } from '@/common';
import { OptionTiles } from '@/common/freight';
import { GoodsTypeSearch, useGoodsSearch } from '@/common/goods';

import type { Named, Order } from '../order';

import { formRow } from './formRow';

type Packaging = { id: string; name: string; count?: number | null };
type Packagings = { packagingVOList?: Packaging[] | null; hotPackagingId?: string } | null;

type GoodsPackagingModalProps = {
  visible: boolean;
  changeVisible: () => void;
  /** What the order has so far. */
  detail: Order;
  getData: (goods: { goodsType: Named; packageType: Named }) => unknown;
};

const other: Packaging = { id: '', name: '其他', count: null };

function Form({ changeVisible, detail, getData }: GoodsPackagingModalProps) {
  const goods = useGoodsSearch();
  const { goodsTypeId: id, goodsTypeName: name, packagingTypeName } = detail;
  const [goodsType, setGoodsType] = useState<Named | undefined>(name ? { id, name } : undefined);
  const [isSearching, setIsSearching] = useState(!name);
  const [options, setOptions] = useState<(Packaging & { isHot?: boolean })[]>(
    packagingTypeName ? [{ id: detail.packagingTypeId ?? '', name: packagingTypeName }, other] : [other],
  );
  const [chosen, setChosen] = useState<Packaging | undefined>(packagingTypeName ? options[0] : undefined);
  const [typed, setTyped] = useState('');

  async function choose(type: Named) {
    setGoodsType(type);
    setIsSearching(false);
    const reply = await api.supply.hotPackageTypeByGoods<Packagings>({ goodsTypeId: type.id });
    if (!reply.success) return;
    const { packagingVOList, hotPackagingId } = reply.data ?? {};
    const found = (packagingVOList ?? []).map((one) => ({ ...one, isHot: one.id === hotPackagingId }));
    setOptions([...found, other]);
    setChosen(found[0] ?? other);
  }
  function submit() {
    if (!goodsType) return tip('请选择货物类型');
    if (!chosen) return tip('请选择包装方式');
    const isOther = chosen === other;
    if (isOther && !typed.trim()) return tip('请详细描述其他包装方式');
    return getData({ goodsType, packageType: isOther ? { id: '', name: typed.trim() } : chosen });
  }
  return (
    <BottomSheet visible onClose={changeVisible} title="货物信息" height="80%" confirm={{ onClick: submit }}>
      {isSearching || !goodsType ? (
        <GoodsTypeSearch goods={goods} onChoose={choose} />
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
            options={options.map((one) => ({ one, name: one.isHot ? `${one.name}（常用）` : one.name }))}
            isChosen={({ one }) => one === chosen}
            onTap={({ one }) => setChosen(one)}
          />
          {chosen === other ? (
            <FormInput {...formRow} label="其他包装" placeholder="请详细描述" value={typed} onChange={setTyped} />
          ) : null}
        </ScrollView>
      )}
    </BottomSheet>
  );
}

/** The kind of goods and how they are packed, in two steps. */
export const GoodsPackagingModal = (props: GoodsPackagingModalProps) => (props.visible ? <Form {...props} /> : null);
