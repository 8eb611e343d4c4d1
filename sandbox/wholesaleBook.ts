import { type Call, refuse } from './answers';
import { type Data, now, tons } from './data';
import { brandOf, brands, newBook, type Sale, saleOf, stateOf, type WholesaleBook } from './wholesaleSamples';

/** How long the platform, and the banks, take for what people do there; who looks after his contract or transfer finds it done the next time. */
export const pause = { transfer: 20_000, inquiry: 20_000 };

const books = new WeakMap<Data, Map<string, WholesaleBook>>();
/** What an enterprise has with the wholesale service. */
export function bookOf({ data, enterprise: { enterpriseId } }: Call) {
  const all = books.get(data) ?? new Map<string, WholesaleBook>();
  books.set(data, all);
  const book = all.get(enterpriseId) ?? newBook();
  all.set(enterpriseId, book);
  goOn(data, book);
  return book;
}

/** Does what has become due since the last request: contracts signed, money arrived, inquiries agreed on. */
function goOn(data: Data, book: WholesaleBook) {
  const time = Date.now();
  for (const one of book.contracts.filter(({ state, wasShown }) => state.code === 1 && wasShown))
    one.state = { code: 2, name: '待签署' };
  for (const sale of book.sales.filter(({ state }) => state.code === 5))
    if ((book.transfers.get(sale.saleNo) ?? Infinity) <= time) sale.state = stateOf(1);
  for (const inquiry of book.inquiries.filter(({ state, due }) => state.code === 1 && due <= time)) {
    const { brandId, guidancePrice } = inquiry;
    inquiry.state = { code: 2, name: '已成交' };
    book.sales.unshift(
      saleOf(data.nextId(), inquiry.sale, brandOf(brandId) ?? brands[0], Number(guidancePrice), now()),
    );
  }
}

export const found = <One extends { id: string }>(rows: One[], id: unknown) =>
  rows.find((one) => one.id === id) ?? refuse('没有这条记录');
export const holds = (values: unknown[], text = '') => values.join(' ').includes(text.trim());

export const saleShown = (sale: Sale) => ({ ...sale, canTakeCount: tons(sale.saleCount - sale.takedStock) });
