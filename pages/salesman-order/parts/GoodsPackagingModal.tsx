/*
 * Lets the user choose a goods type and its packaging in one bottom sheet and returns both
 * together through `getData`. The sheet switches between a goods search and a packaging view. The
 * selected goods type is the input of `fetchPackagingOptions`, whose reply supplies the tiles and,
 * for goods known just by name, the type with its id. The selections are local state copied from
 * `detail` on mounting. The exported wrapper unmounts the form when it is hidden, so reopening
 * starts again from the order.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { px2dp } from '@/app/theme';
import type { PackagingOptions, TransportOrder } from '@/business/freight';
import { GoodsTypeSearch, useGoodsSearch } from '@/business/goods';
import { BottomSheet, FormInput, FormSelect, listFrom, useServerData } from '@/common';
import { OptionTiles } from '@/common/picking/OptionTiles';

import type { NamedItem } from '../order';

import { formRowProps } from './formRowProps';

/**
 * Loads the packaging options for a goods type. A contract has only the name of its goods, so their type is looked up
 * first.
 */
async function fetchPackagingOptions({
  id,
  name,
}: NamedItem): Promise<ServerReply<PackagingOptions & { goodsType?: NamedItem }>> {
  // With an id, one request is enough. No `goodsType` is added to this reply, so `submit` falls
  // back to the selected type.
  if (id) return api.supply.hotPackageTypeByGoods({ goodsTypeId: id });
  const typesReply = await listFrom(api.supply.listGoodsTypeVoByGoodsName)({ goodsName: name });
  // Keeps the failure but drops the data, which would be a list of goods types and not packaging
  // options.
  if (!typesReply.success) return { ...typesReply, data: undefined };
  // The name must match exactly; a result that merely contains it is not accepted.
  const goodsType = typesReply.data.find((item) => item.name === name);
  // Goods without a match count as a success with no options, so the sheet still offers
  // `otherPackaging` instead of a failed load with a retry.
  if (!goodsType?.id) return { ...typesReply, data: {} };
  const reply = await api.supply.hotPackageTypeByGoods({ goodsTypeId: goodsType.id });
  return reply.success ? { ...reply, data: { ...reply.data, goodsType } } : reply;
}

type GoodsPackagingModalProps = {
  visible: boolean;
  changeVisible: () => void;
  /** The order, with the goods and packaging selected so far. */
  detail: TransportOrder;
  getData: (goods: { goodsType: NamedItem; packageType: NamedItem }) => unknown;
};

/** The option for packaging that the user describes in a text field. */
const otherPackaging: NamedItem = { id: '', name: '其他' };

function PackagingForm({ changeVisible, detail, getData }: GoodsPackagingModalProps) {
  const goodsSearch = useGoodsSearch({ showsAllByDefault: true });
  const { goodsTypeName, packagingTypeName } = detail;
  const [goodsType, setGoodsType] = useState<NamedItem>({ id: detail.goodsTypeId, name: goodsTypeName });
  // Without a goods type there is nothing to show packaging for, so the sheet starts with the
  // search.
  const [showsSearch, setShowsSearch] = useState(!goodsTypeName);
  const [selectedPackaging, setSelectedPackaging] = useState<NamedItem | undefined>(
    packagingTypeName ? { id: detail.packagingTypeId, name: packagingTypeName } : undefined,
  );
  const [description, setDescription] = useState('');
  const { data, loading, failed, reload } = useServerData(fetchPackagingOptions, goodsType);

  // `otherPackaging` is added even while the options are loading or after they failed to load, so
  // the user can still describe the packaging.
  const listedOptions = [...(data?.packagingVOList ?? []), otherPackaging];
  // The order's current packaging may be missing from the options: it may come from another list, or the user may have
  // typed it.
  const options =
    selectedPackaging && !listedOptions.some(({ name }) => name === selectedPackaging.name)
      ? [selectedPackaging, ...listedOptions]
      : listedOptions;
  // Until the user selects something, the first option counts as selected, but not before the data
  // has arrived. For example, the options A and B preselect A, and a reply without a list
  // preselects `otherPackaging`.
  const packaging = selectedPackaging ?? (data ? options[0] : undefined);

  function selectGoodsType(type: NamedItem) {
    setGoodsType(type);
    // The old packaging belongs to the previous goods type. Clearing it also lets the first option
    // of the new type be preselected.
    setSelectedPackaging(undefined);
    setShowsSearch(false);
  }
  function submit() {
    if (!goodsType.name) return tip('请选择货物类型');
    if (!packaging) return tip('请选择包装方式');
    // Goods taken from a contract may have just a name, so the type found during loading, which
    // has an id, is preferred.
    const resolvedType = data?.goodsType ?? goodsType;
    // This compares objects, not names, so `otherPackaging` must stay one shared constant: a copy
    // of it would be returned without asking for a description.
    if (packaging !== otherPackaging) return getData({ goodsType: resolvedType, packageType: packaging });
    if (!description.trim()) return tip('请详细描述其他包装方式');
    // The trimmed description becomes the name of the packaging. Text made up of spaces has been
    // refused above.
    return getData({ goodsType: resolvedType, packageType: { id: '', name: description.trim() } });
  }
  return (
    <BottomSheet visible onClose={changeVisible} title="货物信息" height="80%" confirmButton={{ onClick: submit }}>
      {showsSearch ? (
        <GoodsTypeSearch goodsSearch={goodsSearch} onSelect={selectGoodsType} />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom: px2dp(40) }}>
          <FormSelect
            {...formRowProps}
            label="货物类型"
            selected={{ value: goodsType.name }}
            onPress={() => setShowsSearch(true)}
          />
          <OptionTiles
            title="包装方式"
            note={loading && !data ? '（加载中...）' : undefined}
            isSingleChoice
            onRetry={failed ? reload : undefined}
            options={options.map((option) => ({
              option,
              name: option.id && option.id === data?.hotPackagingId ? `${option.name}（常用）` : option.name,
            }))}
            isSelected={({ option }) => option.name === packaging?.name}
            onPress={({ option }) => setSelectedPackaging(option)}
          />
          {packaging === otherPackaging ? (
            <FormInput
              {...formRowProps}
              label="其他包装"
              placeholder="请详细描述"
              value={description}
              onChange={setDescription}
            />
          ) : null}
        </ScrollView>
      )}
    </BottomSheet>
  );
}

/** A sheet for selecting the goods type and then its packaging. */
export const GoodsPackagingModal = (props: GoodsPackagingModalProps) =>
  props.visible ? <PackagingForm {...props} /> : null;
