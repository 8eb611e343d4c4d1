import { type Call, refuse } from './answers';
import { now, perSandbox, tons } from './data';
import {
  brandOf,
  brands,
  type Inquiry,
  newBook,
  type Sale,
  saleOf,
  stateOf,
  type Take,
  type WholesaleBook,
} from './wholesaleSamples';

const books = perSandbox(() => new Map<string, WholesaleBook>());
/** Returns a company's records in the wholesale service. */
export function bookOf({ data, enterprise: { enterpriseId } }: Call) {
  const all = books(data);
  const book = all.get(enterpriseId) ?? newBook();
  all.set(enterpriseId, book);
  return book;
}

/** How long each step of the platform or a bank takes, in milliseconds. */
const pause = 20_000;

/** Finds a seller for an inquiry after a while. */
export function agreeSoon({ data }: Call, { sales }: WholesaleBook, inquiry: Inquiry) {
  data.later(pause, () => {
    if (inquiry.state.code !== 1) return;
    inquiry.state = { code: 2, name: '已成交' };
    const brand = brandOf(inquiry.brandId) ?? brands[0];
    sales.unshift(saleOf(data.nextId(), inquiry.sale, brand, Number(inquiry.guidancePrice), now()));
  });
}

/** Marks an order as paid after a while, as if the money had arrived. */
export function arriveSoon({ data }: Call, sale: Sale, wait = pause) {
  data.later(wait, () => {
    if (sale.state.code === 5) sale.state = stateOf(1);
  });
}

/** Marks fuel that is taken out of a depot as delivered after a while. Until then, the user can cancel the delivery. */
export function deliverSoon({ data }: Call, take: Take) {
  data.later(3 * pause, () => {
    if (take.appState.code === 1) Object.assign(take, { appState: { code: 2, name: '已完成' }, state: { code: 2 } });
  });
}

export const found = <One extends { id: string }>(rows: One[], id: unknown) =>
  rows.find((one) => one.id === id) ?? refuse('没有这条记录');
export const containsText = (values: unknown[], text = '') => values.join(' ').includes(text.trim());

export const saleShown = (sale: Sale) => ({ ...sale, canTakeCount: tons(sale.saleCount - sale.takedStock) });
