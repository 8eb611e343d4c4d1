import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { _, type EnumValue } from '@/app/utils';

export type DictionaryEntry = { code: number | string; name: string };
export type Brand = { id: string; brandName: string };
type FullAddress = { province: string; city: string; district: string; address: string };

/** An order for fuel by the ton, and how much of its fuel is still in the depot. */
export type SaleOrder = FullAddress & {
  id: string;
  saleNo: string;
  createTime: string;
  /** See `orderStateOptions`. */
  state?: Required<EnumValue>;
  brandId: string;
  brandName?: string;
  oilType?: DictionaryEntry;
  depotName?: string;
  saleCount?: number;
  canTakeCount?: number;
  takedStock?: number; // sic
  /** Yuan per ton. */
  salePrice?: number;
  /**
   * 1 = the platform delivers, 2 = the platform sends a vehicle that the customer pays for, 3 = the customer picks the
   * fuel up.
   */
  takeType?: EnumValue;
  customerId: string;
  managerId: string;
  managerName: string;
  managerMobile: string;
  provinceId: string;
  cityId: string;
  districtId: string;
};

/**
 * What a page about an order receives from the list, because only the list always contains the brand and the fuel type.
 */
export type ListedOrder = Pick<SaleOrder, 'id' | 'brandName' | 'oilType'>;
export const withFallbackNames = <Order extends ListedOrder>(
  order: Order,
  { brandName, oilType }: ListedOrder,
): Order => ({
  ...order,
  brandName: order.brandName || brandName,
  oilType: order.oilType?.name ? order.oilType : oilType,
});

export const unpaidCode = 5;
export const isPaid = (state: number) => [1, 2, 3].includes(state);
const createOption = (val: number, name: string) => ({ val, name });
const createOrderState = (val: number, name: string, variant: 'warning' | 'success' | 'gray') => ({
  val,
  name,
  variant,
});
export const orderStateOptions = [
  createOrderState(unpaidCode, '未支付', 'warning'),
  createOrderState(1, '待提油', 'success'),
  createOrderState(2, '提油中', 'warning'),
  createOrderState(3, '已完成', 'success'),
  createOrderState(4, '已取消', 'gray'),
];
export const inquiryStateOptions = [createOption(1, '询价中'), createOption(2, '已成交'), createOption(3, '已取消')];
export const pickupStateOptions = [
  createOption(1, '配送中'),
  createOption(2, '已完成'),
  createOption(3, '已结算'),
  createOption(4, '已取消'),
];

/**
 * Returns the price for the given number of tons, rounded to the cent. Without `toPrecision`, 10.5 tons at ¥6000.03
 * would cost ¥63000.31 instead of ¥63000.32.
 */
export const calculateAmount = (price?: number | string | null, tons?: number | string | null) =>
  Math.round(Number(((Number(price) || 0) * (Number(tons) || 0) * 100).toPrecision(15))) / 100;
export const formatAmount = (amount?: number | string | null) => _.formatPrice(amount ?? '');
export const formatYuanWithCommas = (amount?: number | string | null) => `¥${formatAmount(amount)}`;
export const formatAddress = ({ province, city, district, address }: Partial<FullAddress>) =>
  [province, city, district, address].join('');

export const formatTons = (count?: number) => `${count ?? '--'}吨`;
/** Returns the brand, the fuel type and the quantity in one line, leaving out what the platform does not return. */
export const formatOilTitle = ({ brandName, oilType }: Pick<SaleOrder, 'brandName' | 'oilType'>, quantity: string) =>
  [brandName, oilType?.name, quantity].filter(Boolean).join(' - ');

async function getRowsOrShowError<Row>(replyPromise: Promise<{ success: boolean; msg: string; data?: Row[] | null }>) {
  const { success, msg, data } = await replyPromise;
  if (success) return data ?? [];
  tip(msg);
}

/** The filter sections that the lists of this feature share. */
export const sharedFilterSections = {
  creationDates: { title: '创建日期', ranges: ['今天', '近3天', '近7天', '近1月'] },
  brand: {
    title: '品牌',
    emptyText: '暂无可选品牌',
    options: async () =>
      (await getRowsOrShowError(api.wholesale.queryBrandList()))?.map(({ id, brandName }) => ({
        val: id,
        name: brandName,
      })),
  },
  oilType: { title: '油品', options: () => loadDictionaryOptions('OilTypeEnum') },
} as const;

/** Returns the entries of one of the platform's dictionaries as options for filters and pickers. */
export const loadDictionaryOptions = async (className: string) =>
  (await getRowsOrShowError(api.wholesale.getDictByClassName(className)))?.map(({ code, name }) => ({
    val: code,
    name,
  }));
