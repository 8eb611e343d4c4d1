/*
 * Turns short shipment descriptions into full goods source rows for the sandbox.
 * `createGoodsSourceSamples` passes each description through `createGoodsSource`, which combines
 * it with a cargo owner and with stops built from place keys. Ages become dates on each call, so
 * new rows are equally old whenever they are created.
 */
import dayjs from 'dayjs';

import { ago, type Row } from './data';
import { cargoOwners } from './orderSamples';
import { createStop, type PlaceKey } from './waybillSamples';

type GoodsSourceSample = {
  /**
   * Position in `cargoOwners`, so reordering that list moves the goods to other owners.
   */
  customerIndex: number;
  from: PlaceKey;
  to: PlaceKey[];
  goods: [name: string, packing: string];
  ageDays: number;
};

function createGoodsSource(
  id: string,
  { customerIndex, from, to, goods, ageDays }: GoodsSourceSample,
  overrides: Row = {},
): Row {
  const owner = cargoOwners[customerIndex];
  const isWangsCustomer = owner.userId === '10002';
  // The last argument of `createStop` counts on from loading to unloading: 7602 passes 1 for
  // steel, then 2 and 3 for chuxiong and ruili. `overrides` comes last, so 7601 gets status 2
  // instead of 1.
  return {
    id,
    sourceCode: `HY${dayjs(ago(ageDays, 'day')).format('YYYYMMDD')}${id}`,
    enterpriseId: '2001',
    userId: owner.userId,
    status: 1,
    ownerId: owner.id,
    ownerName: owner.name,
    ownerType: owner.ownerType,
    installAddressList: [createStop(from, 1, 1)],
    offAddressList: to.map((placeKey, index) => createStop(placeKey, 2, index + 2)),
    goodsTypeId: '',
    goodsTypeName: goods[0],
    packagingTypeId: '',
    packagingTypeName: goods[1],
    consignorType: 1,
    vehicleType: [{ id: '2', name: '高栏' }],
    vehicleLength: [{ id: 'l6', name: '13米' }],
    createTime: ago(ageDays, 'day'),
    updateName: isWangsCustomer ? '王敏' : '孙丽',
    updateTime: ago(ageDays, 'day'),
    ...overrides,
  };
}

/** Cargo that the company's customers want to ship. */
export const createGoodsSourceSamples = (): Row[] => [
  createGoodsSource(
    '7601',
    { customerIndex: 0, from: 'cement', to: ['dali'], goods: ['水泥', '袋装'], ageDays: 1 },
    { status: 2 },
  ),
  createGoodsSource('7602', {
    customerIndex: 1,
    from: 'steel',
    to: ['chuxiong', 'ruili'],
    goods: ['钢材', '捆装'],
    ageDays: 4,
  }),
  createGoodsSource(
    '7603',
    { customerIndex: 2, from: 'yard', to: ['cement'], goods: ['石膏', '散装'], ageDays: 9 },
    { consignorType: 2 },
  ),
  createGoodsSource(
    '7604',
    { customerIndex: 3, from: 'xiangyun', to: ['yard'], goods: ['果蔬', '纸箱'], ageDays: 16 },
    { status: 2 },
  ),
];
