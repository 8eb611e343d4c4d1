/*
 * Edits goods, packaging and consignor type as one draft, which the form sheet holds and passes to
 * getData on confirmation. The goods and packaging options are loaded from the server here, while
 * the consignor options come from the caller.
 */
import { api } from '@/app/api';
import { useServerData } from '@/common';
import { OptionTiles } from '@/common/picking/OptionTiles';

import type { TransportOrder } from './apiTypes';
import { FormSheet } from './FormSheet';

/**
 * Tiles are matched by name, but the id is reported too, so a selection must always change both
 * together.
 */
export type GoodsInfo = Pick<
  TransportOrder,
  'goodsTypeId' | 'goodsTypeName' | 'packagingTypeId' | 'packagingTypeName' | 'consignorType'
>;

type GoodsInfoModalProps = {
  visible: boolean;
  changeVisible: () => void;
  /** The record whose goods are edited. */
  detail: GoodsInfo;
  getData: (goods: GoodsInfo) => unknown;
  /** The form's labels and codes for the two types of consignor. */
  consignorTypes: readonly { name: string; code: number }[];
};

/** Lets the user select the goods, their packaging and the type of consignor. */
export function GoodsInfoModal({ detail, consignorTypes, ...sheetProps }: GoodsInfoModalProps) {
  // The reply may contain groups. Below, a group with sons is replaced by them, and one without
  // stays selectable itself: A with sons B and C, followed by a plain D, gives B, C, D.
  const goodsResult = useServerData(api.salesman.allGoods);
  const packagingsResult = useServerData(api.salesman.allPackageType);
  const { goodsTypeId, goodsTypeName, packagingTypeId, packagingTypeName, consignorType } = detail;
  // Picks the fields one by one because the sheet passes all its initial values on to getData.
  // Spreading the detail would also send any other fields the caller's record has.
  const initialGoods: GoodsInfo = { goodsTypeId, goodsTypeName, packagingTypeId, packagingTypeName };
  // Tiles compare the consignor code strictly, so a stored "2" must become 2. An empty, zero or
  // non-numeric value becomes undefined.
  return (
    <FormSheet<GoodsInfo>
      {...sheetProps}
      title="货物信息"
      initialValues={{ ...initialGoods, consignorType: Number(consignorType) || undefined }}
    >
      {(fields, change) => (
        <>
          <OptionTiles
            title="货物种类"
            isSingleChoice
            options={(goodsResult.data ?? []).flatMap((group) => (group.sons?.length ? group.sons : [group]))}
            onRetry={goodsResult.failed ? goodsResult.reload : undefined}
            isSelected={({ name }) => name === fields.goodsTypeName}
            onPress={({ id, name }) => change({ goodsTypeId: id, goodsTypeName: name })}
          />
          <OptionTiles
            title="包装方式"
            isSingleChoice
            options={packagingsResult.data ?? []}
            onRetry={packagingsResult.failed ? packagingsResult.reload : undefined}
            isSelected={({ name }) => name === fields.packagingTypeName}
            onPress={({ id, name }) => change({ packagingTypeId: id, packagingTypeName: name })}
          />
          <OptionTiles
            title="发货人类型"
            isSingleChoice
            options={consignorTypes}
            isSelected={({ code }) => code === fields.consignorType}
            onPress={({ code }) => change({ consignorType: code })}
          />
        </>
      )}
    </FormSheet>
  );
}
