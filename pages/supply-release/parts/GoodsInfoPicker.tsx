import { useState } from 'react';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { cache } from '@/app/storage';
import { BottomSheet, recentItems, useLatestReplies, useUnits } from '@/common';

import type { Named, Unit } from '../sourceForm';

import { GoodsDetails, type Packing } from './GoodsDetails';
import { GoodsSearch } from './GoodsSearch';

type GoodsInfo = { goodsType: Named; packageType: Pick<Packing, 'id' | 'name'>; weight: string; weightInfo?: Unit };
type GoodsInfoPickerProps = {
  /** The goods that the source already has. */
  first?: GoodsInfo;
  visible: boolean;
  changeVisible: () => unknown;
  getData: (goods: GoodsInfo) => unknown;
};
type PackingReply = { packagingVOList?: Packing[] | null; hotPackagingId?: string } | null;

const history = recentItems<string>(cache.SOURCE_INFO_SEARCH_HISTORY_LIST, { limit: 5 });

/**
 * Returns the packaging types for these goods, with the most common one marked. Selecting "其他" lets the user describe
 * any other packaging.
 */
function packingsOf(reply: PackingReply, goodsTypeId: string): Packing[] {
  const rows = (reply?.packagingVOList ?? []).map((row) => ({ ...row, hot: row.id === reply?.hotPackagingId }));
  return goodsTypeId ? [...rows, { id: '', name: '其他', count: null }] : rows;
}

/** A sheet for selecting the goods to be carried: first their type, then packaging and quantity. */
export function GoodsInfoPicker({ first, visible, changeVisible, getData }: GoodsInfoPickerProps) {
  const { units } = useUnits();
  const [goodsType, setGoodsType] = useState(first?.goodsType);
  // At first, only the current packaging is offered. The other kinds are loaded when the user selects the goods again.
  const [packings, setPackings] = useState<Packing[]>(first ? [first.packageType] : []);
  const [packing, setPacking] = useState<Packing | undefined>(packings[0]);
  const [isSearching, setIsSearching] = useState(!first);
  const [typed, setTyped] = useState({ packing: first?.packageType.name ?? '', weight: first?.weight ?? '' });
  const [unit, setUnit] = useState(first?.weightInfo);
  const weightInfo = unit ?? units.find(({ name }) => name === '吨');

  const replies = useLatestReplies();
  async function choose(goods: Named) {
    const asked = api.supply.hotPackageTypeByGoods<PackingReply>({ goodsTypeId: goods.id });
    const reply = await replies.getLatest('packings', asked);
    if (!reply) return;
    if (!reply.success) return tip(reply.msg);
    const rows = packingsOf(reply.data, goods.id);
    setGoodsType(goods);
    setPackings(rows);
    setPacking(rows[0]);
    setTyped((previous) => ({ ...previous, packing: '' }));
    setIsSearching(false);
    await history.add(goods.name);
  }

  function submit() {
    if (!goodsType) return tip('请选择货物类型');
    if (!packing) return tip('请选择包装方式');
    if (!packing.id && !typed.packing.trim()) return tip('请详细描述其他包装方式');
    if (!Number(typed.weight)) return tip('请输入货量');
    const packageType = packing.id ? packing : { id: '', name: typed.packing.trim() };
    return getData({ goodsType, packageType, weight: typed.weight, weightInfo });
  }

  return (
    <BottomSheet
      visible={visible}
      onClose={changeVisible}
      title="货物信息"
      height="100%"
      confirmButton={{ onClick: submit }}
    >
      {isSearching || !goodsType ? (
        <GoodsSearch history={history} onChoose={choose} />
      ) : (
        <GoodsDetails
          goodsType={goodsType}
          change={() => setIsSearching(true)}
          packings={packings}
          packing={packing}
          setPackageType={setPacking}
          typed={typed}
          onType={(change) => setTyped((previous) => ({ ...previous, ...change }))}
          units={units}
          unit={weightInfo}
          sInfoFrom={setUnit}
        />
      )}
    </BottomSheet>
  );
}
