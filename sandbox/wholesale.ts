import dayjs from 'dayjs';

import { type Answers, answers, type Call, page, refuse } from './answers';
import { type Data, now, type Row } from './data';
import { cents, chosen, within } from './oilBooks';
import { contractToSign } from './signing';
import {
  brandOf,
  brands,
  lists,
  newBook,
  pick,
  type Sale,
  saleOf,
  stateOf,
  type Take,
  takeTypes,
  type WholesaleBook,
  zoneOf,
} from './wholesaleSamples';

/** How long the platform, and the banks, take for what people do there. */
const pause = { contract: 3000, transfer: 3000, inquiry: 20_000 };

const books = new WeakMap<Data, Map<string, WholesaleBook>>();
/** What an enterprise has with the wholesale service. */
function bookOf({ data, enterprise: { enterpriseId } }: Call) {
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
  for (const one of book.contracts.filter(({ state, due }) => state.code === 1 && due <= time))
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

const found = <One extends { id: string }>(rows: One[], id: unknown) =>
  rows.find((one) => one.id === id) ?? refuse('没有这条记录');
const holds = (values: unknown[], text = '') => values.join(' ').includes(text.trim());

function priceOf({ params }: Call) {
  const brand = brandOf(params.brandId) ?? refuse('没有这个品牌');
  const price = brand.prices[Number(params.oilType) as 1] as number | undefined;
  return (price ?? refuse('该品牌暂不供应这种油品')) + zoneOf(params.city).extra;
}
function asked(call: Call) {
  const { saleCount, address } = call.params;
  if (!(Number(saleCount) > 0)) refuse('请填写购买数量');
  if (!address) refuse('请选择配送地址');
  const price = priceOf(call);
  return { brand: brandOf(call.params.brandId) ?? brands[0], price, amount: cents(price * Number(saleCount)) };
}

const saleShown = (sale: Sale) => ({ ...sale, canTakeCount: cents(sale.saleCount - sale.takedStock) });
const takeShown = ({ entName }: { entName: string }, { sale, ...take }: Take): Row => ({
  ...saleShown(sale),
  entName,
  ...take,
});

const buying: Answers = answers('wholesale', {
  getDictByClassName: ({ params }) => lists[params.className ?? ''] ?? refuse('没有这个字典'),
  queryBrandList: () => brands.map(({ id, brandName }) => ({ id, brandName })),
  queryOilTypeList: ({ params }) =>
    Object.keys(brandOf(params.brandId)?.prices ?? {}).map((code) => ({ oilType: pick('OilTypeEnum', code) })),
  queryQuotedPrice({ params: { city } }) {
    const { rangeName, extra } = zoneOf(city);
    const priceDTOList = brands.map(({ id, brandName, prices }) => ({
      brandId: id,
      brandName,
      detailList: Object.entries(prices).map(([code, price]) => ({
        oilType: pick('OilTypeEnum', code),
        guidancePrice: price + extra,
      })),
    }));
    return { rangeDTO: { rangeName }, priceDTOList };
  },
  queryGuidancePrice: (call) => ({ guidancePrice: priceOf(call) }),
  createSaleOrder(call) {
    const { brand, price, amount } = asked(call);
    if (Number(call.params.amount) !== amount) refuse('价格已变动，请重新获取指导价');
    if (call.params.takeType !== '3') refuse('平台派车的订单请先询价');
    const { amount: _, ...order } = call.body as Row;
    bookOf(call).sales.unshift(saleOf(call.data.nextId(), order, brand, price, now()));
  },
  createInquiry(call) {
    const { brand, price } = asked(call);
    const sale = call.body as Row;
    bookOf(call).inquiries.unshift({
      ...sale,
      id: call.data.nextId(),
      sale,
      brandName: brand.brandName,
      oilType: pick('OilTypeEnum', sale.oilType),
      takeType: takeTypes[Number(sale.takeType) - 1],
      guidancePrice: price,
      createTime: now(),
      state: { code: 1, name: '询价中' },
      due: Date.now() + pause.inquiry,
    });
  },
  'GET wholesale-app-api/api/v1/inquiry/pageInquiry'(call) {
    const { brandIds, oilTypes, state } = call.params;
    const rows = bookOf(call).inquiries.filter(
      (one) =>
        chosen(brandIds, one.brandId) && chosen(oilTypes, (one.oilType as Row).code) && chosen(state, one.state.code),
    );
    return page(rows, call.params);
  },
  cancelOrder(call) {
    const inquiry = found(bookOf(call).inquiries, call.params.id);
    if (inquiry.state.code !== 1) refuse('询价已结束，不能取消');
    inquiry.state = { code: 3, name: '已取消' };
  },

  'GET wholesale-app-api/api/v1/sale/pageSale'(call) {
    const { brandIds, name, state } = call.params;
    const rows = bookOf(call).sales.filter(
      (one) =>
        chosen(brandIds, one.brandId) &&
        chosen(state, one.state.code) &&
        holds([one.depotName], name) &&
        within(call.params, one.createTime),
    );
    return page(rows.map(saleShown), call.params);
  },
  saleDetail: (call) => saleShown(found(bookOf(call).sales, call.params.id)),
  cancelSale(call) {
    const sale = found(bookOf(call).sales, call.params.id);
    if (sale.state.code !== 5) refuse('只能取消未支付的订单');
    sale.state = stateOf(4);
  },
  toPay(call) {
    const book = bookOf(call);
    const sale = found(book.sales, call.params.id);
    if (sale.state.code !== 5) refuse('订单无需支付');
    if (!book.contracts.some(({ state }) => state.code === 3)) return { jumpUrl: '您还未签署购油合同，签署后即可支付' };
    return { jumpData: { sign: sale.saleNo } };
  },
  atOncePay(call) {
    const { sign = '' } = call.params;
    const { transfers } = bookOf(call);
    if (!transfers.has(sign)) transfers.set(sign, Date.now() + pause.transfer);
    return { tradeTransactionNo: `T${sign}` };
  },
  queryScanPayInfoByBusinessOrderNo(call) {
    const saleNo = call.params.businessOrderNo;
    const sale = bookOf(call).sales.find((one) => one.saleNo === saleNo) ?? refuse('没有这个订单');
    return {
      businessOrderNo: saleNo,
      amount: cents(Number(sale.salePrice) * sale.saleCount),
      payeeName: '云南油品供应链有限公司',
      payeeAccount: '5310 6688 0100 2026',
      payeeBank: '昆明滇池支行',
      remark: saleNo,
      expireTime: dayjs().add(1, 'day').format('YYYY-MM-DD HH:mm:ss'),
    };
  },
  sendSmsMessage({ params: { mobileNo = '' } }) {
    if (!/^1\d{10}$/.test(mobileNo)) refuse('手机号格式不正确');
  },
});

const takingOut: Answers = answers('wholesale', {
  addTake(call) {
    const book = bookOf(call);
    const { businessId, takeCount, deliveryTime, transportDriverId, remark } = call.params;
    const sale = found(book.sales, businessId);
    const tons = Number(takeCount);
    if (![1, 2].includes(sale.state.code)) refuse('订单还不能提油');
    if (!(tons > 0) || tons > 35) refuse('单次提油量不得大于35吨');
    if (tons > sale.saleCount - sale.takedStock) refuse('提油量超过可提油量');
    const car = transportDriverId ? found(book.cars, transportDriverId) : undefined;
    sale.takedStock = cents(sale.takedStock + tons);
    sale.state = stateOf(sale.takedStock < sale.saleCount ? 2 : 3);
    book.takes.unshift({
      ...(car && { carNo: car.carNo, driverName: car.driverName, driverMobile: car.driverMobile, idCard: car.idCard }),
      id: call.data.nextId(),
      sale,
      takeCount: tons,
      takeMoney: cents(tons * Number(sale.salePrice)),
      appState: { code: 1, name: '配送中' },
      state: { code: 1 },
      createTime: now(),
      createUserName: call.me.name,
      deliveryTime,
      remark,
    });
  },
  'GET wholesale-app-api/api/v1/take/pageTake'(call) {
    const { brandIds, oilTypes, appState, depotOrTakeNo } = call.params;
    const rows = bookOf(call).takes.filter(
      ({ sale, ...take }) =>
        chosen(brandIds, sale.brandId) &&
        chosen(oilTypes, (sale.oilType as Row).code) &&
        chosen(appState, take.appState.code) &&
        holds([sale.depotName, sale.saleNo, take.id], depotOrTakeNo) &&
        within(call.params, take.createTime),
    );
    return page(
      rows.map((take) => takeShown(call.enterprise, take)),
      call.params,
    );
  },
  getTake: (call) => takeShown(call.enterprise, found(bookOf(call).takes, call.params.id)),
  cancelTake(call) {
    const take = found(bookOf(call).takes, call.params.id);
    if (take.appState.code !== 1) refuse('该提油单不能取消');
    Object.assign(take, { appState: { code: 4, name: '已取消' }, state: { code: 5 } });
    take.sale.takedStock = cents(take.sale.takedStock - take.takeCount);
    take.sale.state = stateOf(take.sale.takedStock ? 2 : 1);
  },

  'GET wholesale-app-api/api/v1/customerAddress/pageCustomerAddress': (call) =>
    page(
      bookOf(call).addresses.filter(({ province, city, district, address, addressAlias }) =>
        holds(
          [`${String(province)}${String(city)}${String(district)}${String(address)}`, addressAlias],
          call.params.address,
        ),
      ),
      call.params,
    ),
  editCustomerAddress(call) {
    const { addresses } = bookOf(call);
    const { id, isDefault, ...fields } = call.body as Row;
    if (isDefault === 1) addresses.forEach((one) => (one.isDefault = { code: 2, name: '否' }));
    const kept = { ...fields, isDefault: isDefault === 1 ? { code: 1, name: '是' } : { code: 2, name: '否' } };
    if (id) Object.assign(found(addresses, id), kept);
    else addresses.unshift({ ...kept, id: call.data.nextId() });
  },
  deleteAddress(call) {
    const book = bookOf(call);
    const gone = found(book.addresses, call.params.id);
    book.addresses = book.addresses.filter((one) => one !== gone);
  },
  'GET wholesale-app-api/api/v1/transportDriver/listTransportDriver'(call) {
    const { name, tonnages, compartments, isPumps } = call.params;
    return bookOf(call).cars.filter(
      (one) =>
        holds([one.carNo, one.driverName, one.driverMobile], name) &&
        chosen(tonnages, one.tonnage.code) &&
        chosen(compartments, one.compartment.code) &&
        chosen(isPumps, one.isPump.code),
    );
  },
  editTransportDriver(call) {
    const { cars } = bookOf(call);
    const { id, tonnage, compartment, isPump, ...fields } = call.body as Row;
    if (cars.some((one) => one.carNo === fields.carNo && one.id !== id)) refuse('该车辆已登记');
    const kept = {
      ...fields,
      tonnage: pick('TonnageEnum', tonnage),
      compartment: pick('CompartmentEnum', compartment),
      isPump: pick('PumpEnum', isPump),
    };
    if (id) Object.assign(found(cars, id), kept);
    else cars.unshift({ ...kept, id: call.data.nextId() });
  },
});

const signing: Answers = answers('wholesale', {
  'GET wholesale-app-api/api/v1/contract/contractList': (call) => bookOf(call).contracts,
  submitSignInfo(call) {
    const { entName, accountList, salesmanList } = call.body as Record<string, unknown[]>;
    if (!entName) refuse('请填写开票信息');
    if (!accountList.length) refuse('请填写对公账户信息');
    if (!salesmanList.length) refuse('请填写业务员信息');
    const id = call.data.nextId();
    const contractId = `YP${dayjs().format('YYYYMMDD')}${id.slice(-3)}`;
    const { contracts, signed } = bookOf(call);
    contractToSign(call.data, () => signed.add(id), contractId);
    contracts.unshift({
      id,
      contractId,
      contractName: '成品油购销合同',
      updateTime: '',
      state: { code: 1, name: '待平台签署' },
      due: Date.now() + pause.contract,
    });
  },
  checkAuthorize: () => true,
  updateContractState(call) {
    const { contracts, signed } = bookOf(call);
    const contract = found(contracts, call.params.id);
    if (!signed.has(contract.id)) refuse('合同尚未签署');
    Object.assign(contract, { state: { code: 3, name: '已签署' }, updateTime: now() });
  },
});

/** Oil by the ton: its prices, orders and contracts, and what is taken out of the depots. */
export const wholesale: Answers = { ...buying, ...takingOut, ...signing };
