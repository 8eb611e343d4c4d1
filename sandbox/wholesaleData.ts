import { now, perSandbox, roundToThreeDecimals } from './data';
import { type Call, refuse } from './handlers';
import {
  brandOf,
  createSale,
  createWholesaleData,
  fuelBrands,
  type Inquiry,
  orderStateOf,
  type Pickup,
  type Sale,
  type WholesaleData,
} from './wholesaleSamples';

const getRecordsByCompany = perSandbox(() => new Map<string, WholesaleData>());
/** Returns a company's records in the wholesale service. */
export function wholesaleDataOf({ data, enterprise: { enterpriseId } }: Call) {
  const recordsByCompany = getRecordsByCompany(data);
  const records = recordsByCompany.get(enterpriseId) ?? createWholesaleData();
  recordsByCompany.set(enterpriseId, records);
  return records;
}

/** How long each step of the platform or a bank takes. */
const stepDurationMs = 20_000;

/** Accepts an inquiry after a while, and creates its order. */
export function acceptInquiryLater({ data }: Call, { sales }: WholesaleData, inquiry: Inquiry) {
  data.runLater(stepDurationMs, () => {
    if (inquiry.state.code !== 1) return;
    inquiry.state = { code: 2, name: '已成交' };
    const brand = brandOf(inquiry.brandId) ?? fuelBrands[0];
    sales.unshift(createSale(data.nextId(), inquiry.request, brand, Number(inquiry.guidancePrice), now()));
  });
}

/** Marks an order as paid after a while, as if the money had arrived. */
export function confirmPaymentLater({ data }: Call, sale: Sale, delayMs = stepDurationMs) {
  data.runLater(delayMs, () => {
    if (sale.state.code === 5) sale.state = orderStateOf(1);
  });
}

/** Marks fuel that is taken out of a depot as delivered after a while. Until then, the user can cancel the delivery. */
export function deliverLater({ data }: Call, pickup: Pickup) {
  data.runLater(3 * stepDurationMs, () => {
    if (pickup.appState.code === 1)
      Object.assign(pickup, { appState: { code: 2, name: '已完成' }, state: { code: 2 } });
  });
}

export const findById = <Item extends { id: string }>(rows: Item[], id: unknown) =>
  rows.find((row) => row.id === id) ?? refuse('没有这条记录');
export const anyContainsText = (values: unknown[], text = '') => values.join(' ').includes(text.trim());

export const toSaleReply = (sale: Sale) => ({
  ...sale,
  canTakeCount: roundToThreeDecimals(sale.saleCount - sale.takedStock),
});
