import type { WholesaleAddress } from './addresses';
import type { PurchaseTerms } from './apiTypes';
import { type Brand, calculateAmount, type DictionaryEntry } from './sales';

export type Purchase = {
  brand?: Brand;
  oilType?: DictionaryEntry;
  takeType: number;
  address?: WholesaleAddress;
  /** Tons, as typed by the user. */
  saleCount: string;
};

/** How the customer gets the fuel. Only a customer who picks it up can order without an inquiry. */
export const takeTypes = [
  { code: 3, name: '自提', note: '注：提油时需要提供车辆信息', canOrder: true },
  { code: 1, name: '平台配送', note: '注：平台提供提油车辆，创建订单后会有工作人员联系' },
  { code: 2, name: '平台派车客户自结', note: '注：平台提供车辆，需自付运费' },
] as const;

export const isQuantity = (text: string) => Number(text) > 0;

/**
 * Returns a message about the first missing selection. Brand, fuel type and address must be selected before the
 * quantity.
 */
export function validateSelection({ brand, oilType, address }: Purchase) {
  if (!brand) return '请选择品牌';
  if (!oilType) return '请选择油品';
  if (!address) return '请选择配送地址';
}
export const validatePurchase = (purchase: Purchase) =>
  validateSelection(purchase) ?? (isQuantity(purchase.saleCount) ? undefined : '请填写购买数量');

type Position = { latitude?: number; longitude?: number };

/** Returns the data for a price request. An order or inquiry sends the same data, with the price. */
export function toRequestBody(
  { brand, oilType, takeType, address, saleCount }: Purchase,
  position?: Position,
): PurchaseTerms {
  const { provinceId, province, cityId, city, districtId, district } = address ?? {};
  return {
    brandId: brand?.id,
    oilType: oilType?.code,
    takeType,
    provinceId,
    province,
    cityId,
    city,
    districtId,
    district,
    address: address?.address,
    addressAlias: address?.addressAlias,
    lat: position?.latitude ?? '',
    lgt: position?.longitude ?? '',
    saleCount,
  };
}
export const withAmount = (body: PurchaseTerms, price?: number | null) => ({
  ...body,
  amount: calculateAmount(price, body.saleCount),
});
