import type { Customer, ShipmentContact } from '@/business/customers';
import { createAddress, type FreightAddress, type FreightAddresses, toNumberedAddresses } from '@/business/freight';

import type { NamedItem } from './order';

export type SourceCustomer = {
  ownerId?: string;
  custName?: string;
  custMobile?: string;
  ownerType?: number | '';
  businessMan?: string;
  businessManMobile?: string;
  followerVOList?: ShipmentContact[] | null;
};

/** Cargo that a customer wants to have transported, before it becomes an order. */
export type GoodsSource = SourceCustomer & {
  id: string;
  sourceCode?: string;
  /** 1 = confirmed, 2 = not confirmed yet. */
  status?: number;
  ownerName?: string;
  avatarId?: string;
  businessName?: string;
  businessMobile?: string;
  goodsTypeId?: string;
  /** Called `parentGoodsTypeName` in the form. */
  goodsTypeName?: string;
  parentGoodsTypeName?: string;
  packagingTypeId?: string;
  packagingTypeName?: string;
  /** 1 = the cargo owner, 2 = a freight agent (信息部). */
  consignorType?: number;
  vehicleType?: NamedItem[] | null;
  vehicleLength?: NamedItem[] | null;
  installAddressList?: FreightAddress[] | null;
  offAddressList?: FreightAddress[] | null;
  updateName?: string;
  updateTime?: string;
};

export type GoodsSourceRow = GoodsSource & { startAddress?: string; endAddress?: string };

/** The fields of the source form. The places are in `loadAddress` and `unLoadAddress` until the source is sent. */
export type SourceForm = Partial<Omit<GoodsSource, 'installAddressList' | 'offAddressList'>> & FreightAddresses;

export const consignorTypes = [
  { name: '直接货主', code: 1 },
  { name: '信息部', code: 2 },
];
export const consignorTypeNameOf = (type?: number | string) =>
  consignorTypes.find(({ code }) => code === Number(type))?.name;

export const toSourceCustomer = (customer: Customer): SourceCustomer => ({
  custMobile: customer.mobile,
  custName: customer.name,
  ownerId: customer.id,
  ownerType: customer.ownerType,
  businessMan: customer.businessName,
  businessManMobile: customer.businessMobile,
  followerVOList: customer.followerVOList,
});

const createEmptyPlaces = (): FreightAddresses => ({
  loadAddress: [createAddress(1)],
  unLoadAddress: [createAddress(2)],
});

/** Returns the form's fields for a stored source, or for a new one if `detail` contains only its customer. */
export function toSourceForm(detail: Partial<GoodsSource>, type: string): SourceForm {
  const { installAddressList, offAddressList, ...record } = detail;
  const { loadAddress, unLoadAddress } = createEmptyPlaces();
  return {
    ...record,
    ...(type === 'edit' &&
      ({
        custName: detail.ownerName,
        businessMan: detail.businessName,
        businessManMobile: detail.businessMobile,
        parentGoodsTypeName: detail.goodsTypeName,
      } satisfies Partial<SourceForm>)),
    loadAddress: installAddressList?.length ? installAddressList : loadAddress,
    unLoadAddress: offAddressList?.length ? offAddressList : unLoadAddress,
  };
}

/** Sets the customer. A different customer loads and unloads at other places, so the places are cleared. */
export const withCustomer = (form: SourceForm, customer: Customer): SourceForm => ({
  ...form,
  ...(customer.id !== form.ownerId && createEmptyPlaces()),
  ...toSourceCustomer(customer),
});

export function validateSource({ loadAddress, unLoadAddress, ...source }: SourceForm) {
  const isLoadingPlaceIncomplete = loadAddress.some(
    (address) => !address.loadingStartTime || !address.loadingEndTime || !address.province,
  );
  if (!source.custName) return '请选择客户名';
  if (isLoadingPlaceIncomplete || unLoadAddress.some(({ province }) => !province)) return '请填写完整的路线信息';
  const hasCompleteGoods = source.parentGoodsTypeName && source.packagingTypeName && source.consignorType;
  return hasCompleteGoods ? '' : '请选择完整的货物信息';
}

/** Returns the source in the platform's format. */
export function toPlatformSource({ loadAddress, unLoadAddress, ...source }: SourceForm): Partial<GoodsSource> {
  const places = toNumberedAddresses({ loadAddress, unLoadAddress });
  return { ...source, installAddressList: places.loadAddress, offAddressList: places.unLoadAddress };
}
