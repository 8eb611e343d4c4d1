/*
 * Collects the goods, their packaging, the weight and its unit, and hands them over together on
 * confirmation. It shows either the search or the details: selecting goods loads their packaging
 * types, and only a successful reply switches to the details. `initialGoods` seeds the state on
 * mounting only, so a parent that wants to start from new values has to remount the picker, as
 * `GoodsSection` does with a changing key.
 */
import { useState } from 'react';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { cache } from '@/app/storage';
import type { PackagingOptions } from '@/business/freight';
import { BottomSheet, getRecentItemsStorage, useRequestTracker, useUnits } from '@/common';

import type { NamedItem, Unit } from '../sourceForm';

import { GoodsDetails, type PackagingType } from './GoodsDetails';
import { GoodsSearch } from './GoodsSearch';

type GoodsInfo = {
  goodsType: NamedItem;
  /**
   * An empty `id` means that `name` holds the user's own description.
   */
  packageType: Pick<PackagingType, 'id' | 'name'>;
  /** The packaging types that can be selected for these goods. */
  packagingTypes: PackagingType[];
  weight: string;
  /**
   * Undefined if the user chose no unit and 吨 isn't among the units, for example while that list
   * is empty.
   */
  weightInfo?: Unit;
};
type GoodsInfoPickerProps = {
  /** The goods that the source already has. */
  initialGoods?: GoodsInfo;
  visible: boolean;
  changeVisible: () => unknown;
  getData: (goods: GoodsInfo) => unknown;
};

const history = getRecentItemsStorage<string>(cache.SOURCE_INFO_SEARCH_HISTORY_LIST, { limit: 5 });

/**
 * Returns the packaging types for these goods, with the most common one marked. Selecting "其他" lets the user describe
 * any other packaging.
 */
function packagingTypesOf(data: PackagingOptions | null, goodsTypeId: string): PackagingType[] {
  const rows = (data?.packagingVOList ?? []).map((row) => ({ ...row, hot: row.id === data?.hotPackagingId }));
  // The empty id marks the free-text entry, which `GoodsDetails` and `submit` both test for. It
  // comes last, so `selectGoods` preselects it only when there are no other rows.
  return goodsTypeId ? [...rows, { id: '', name: '其他', count: null }] : rows;
}

/** A sheet for selecting the goods to be carried: first their type, then packaging and quantity. */
export function GoodsInfoPicker({ initialGoods, visible, changeVisible, getData }: GoodsInfoPickerProps) {
  const { units } = useUnits();
  const [goodsType, setGoodsType] = useState(initialGoods?.goodsType);
  const [packagingTypes, setPackagingTypes] = useState(initialGoods?.packagingTypes ?? []);
  // Looked up in the list so that it is the list's own object, as `GoodsDetails` compares by
  // reference. A saved description has an empty id and so finds the entry with an empty id.
  const [packagingType, setPackagingType] = useState(
    packagingTypes.find(({ id }) => id === initialGoods?.packageType.id),
  );
  const [showsSearch, setShowsSearch] = useState(!initialGoods);
  const [input, setInput] = useState({
    packaging: initialGoods && !initialGoods.packageType.id ? initialGoods.packageType.name : '',
    weight: initialGoods?.weight ?? '',
  });
  const [unit, setUnit] = useState(initialGoods?.weightInfo);
  // Derived on each render and not stored, so the default appears as soon as the units are there,
  // and a unit in the state takes precedence over it.
  const weightInfo = unit ?? units.find(({ name }) => name === '吨');

  const requestTracker = useRequestTracker();
  async function selectGoods(goods: NamedItem) {
    const request = api.supply.hotPackageTypeByGoods({ goodsTypeId: goods.id });
    const reply = await requestTracker.getLatest('packagingTypes', request);
    // Without a reply, or with an unsuccessful one, the function returns before any state is set,
    // so the previous goods and their packaging stay together.
    if (!reply) return;
    if (!reply.success) return tip(reply.msg);
    const rows = packagingTypesOf(reply.data, goods.id);
    setGoodsType(goods);
    setPackagingTypes(rows);
    // The old packaging belonged to the old goods, so the first row replaces it and the
    // description is emptied. The weight is kept.
    setPackagingType(rows[0]);
    setInput((previous) => ({ ...previous, packaging: '' }));
    setShowsSearch(false);
    await history.add(goods.name);
  }

  function submit() {
    if (!goodsType) return tip('请选择货物类型');
    if (!packagingType) return tip('请选择包装方式');
    // Spaces alone don't count as a description.
    if (!packagingType.id && !input.packaging.trim()) return tip('请详细描述其他包装方式');
    // Refuses an empty text, 0 and text that isn't a number, since `Number` turns these into 0 or
    // NaN.
    if (!Number(input.weight)) return tip('请输入货量');
    // Replaces the label 其他 with the trimmed description: ' 木箱 ' is handed over with an empty id
    // and the name '木箱'.
    const packageType = packagingType.id ? packagingType : { id: '', name: input.packaging.trim() };
    return getData({ goodsType, packageType, packagingTypes, weight: input.weight, weightInfo });
  }

  return (
    <BottomSheet
      visible={visible}
      onClose={changeVisible}
      title="货物信息"
      height="100%"
      confirmButton={{ onClick: submit }}
    >
      {showsSearch || !goodsType ? (
        <GoodsSearch history={history} onSelect={selectGoods} />
      ) : (
        <GoodsDetails
          goodsType={goodsType}
          change={() => setShowsSearch(true)}
          packagingTypes={packagingTypes}
          packagingType={packagingType}
          setPackageType={setPackagingType}
          input={input}
          onInputChange={(change) => setInput((previous) => ({ ...previous, ...change }))}
          units={units}
          unit={weightInfo}
          sInfoFrom={setUnit}
        />
      )}
    </BottomSheet>
  );
}
