/*
 * Answers the requests for buying fuel by the ton, from price lists to payment. A request with a
 * price passes through calculateQuote and priceOf; then createSaleOrder stores a sale at once, or
 * createInquiry stores an inquiry that turns into a sale after a delay. Both kinds of record live
 * in the company's data from wholesaleDataOf. Handlers and delayed steps change the same objects,
 * so the delayed steps check the state again before they act. To pay, toPay returns the key that
 * atOncePay then expects.
 */
import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { now, roundToCents, type Row } from './data';
import { type Call, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { isInPeriod, matchesCodes } from './oilHelpers';
import {
  acceptInquiryLater,
  anyContainsText,
  confirmPaymentLater,
  findById,
  toSaleReply,
  wholesaleDataOf,
} from './wholesaleData';
import {
  brandOf,
  createSale,
  findOption,
  fuelBrands,
  orderStateOf,
  priceZoneOf,
  takeTypes,
  wholesaleOptions,
} from './wholesaleSamples';

/**
 * Adds the surcharge of the city's zone to the brand's base price. For brand 8802, oil type 3 and
 * a city outside 昆明 and 曲靖, that is 8295 + 120 = 8415 yuan per ton. Oil type 2 has no entry for
 * this brand, so it is refused.
 */
function priceOf({ params }: Call) {
  const brand = brandOf(params.brandId) ?? refuse('没有这个品牌');
  const price = brand.prices[Number(params.oilType) as 1] as number | undefined;
  return (price ?? refuse('该品牌暂不供应这种油品')) + priceZoneOf(params.city).extra;
}
function calculateQuote(call: Call) {
  const { saleCount, address } = call.params;
  // The negated comparison also catches text that isn't a number, because NaN > 0 is false.
  if (!(Number(saleCount) > 0)) refuse('请填写购买数量');
  if (!address) refuse('请选择配送地址');
  const price = priceOf(call);
  // priceOf has already refused an unknown brand, so the fallback to the first brand only
  // satisfies the type. For 32 tons at 7250, the amount is 232000.
  return {
    brand: brandOf(call.params.brandId) ?? fuelBrands[0],
    price,
    amount: roundToCents(price * Number(saleCount)),
  };
}

/** Fuel by the ton: prices, inquiries, orders and payments. */
export const wholesaleHandlers: Handlers = handlersFor('wholesale', {
  getDictByClassName: ({ params }) => wholesaleOptions[params.className ?? ''] ?? refuse('没有这个字典'),
  queryBrandList: () => fuelBrands.map(({ id, brandName }) => ({ id, brandName })),
  // An unknown brand gets an empty list here, not a refusal. For brand 8802, the price keys give
  // the oil types 1 and 3.
  queryOilTypeList: ({ params }) =>
    Object.keys(brandOf(params.brandId)?.prices ?? {}).map((code) => ({ oilType: findOption('OilTypeEnum', code) })),
  queryQuotedPrice({ params: { city } }) {
    const { rangeName, extra } = priceZoneOf(city);
    const priceDTOList = fuelBrands.map(({ id, brandName, prices }) => ({
      brandId: id,
      brandName,
      detailList: Object.entries(prices).map(([code, price]) => ({
        oilType: findOption('OilTypeEnum', code),
        guidancePrice: price + extra,
      })),
    }));
    return { rangeDTO: { rangeName }, priceDTOList };
  },
  queryGuidancePrice: (call) => ({ guidancePrice: priceOf(call) }),
  createSaleOrder(call) {
    const { brand, price, amount } = calculateQuote(call);
    // The price is worked out again here, and the customer's amount has to match it exactly. An
    // amount from another zone or quantity is refused.
    if (Number(call.params.amount) !== amount) refuse('价格已变动，请重新获取指导价');
    if (call.params.takeType !== '3') refuse('平台派车的订单请先询价');
    // The amount was only needed for the comparison. Without this step, createSale would copy it
    // into the stored order.
    const { amount: _, ...order } = call.body as Row;
    wholesaleDataOf(call).sales.unshift(createSale(call.data.nextId(), order, brand, price, now()));
  },
  createInquiry(call) {
    const { brand, price } = calculateQuote(call);
    const records = wholesaleDataOf(call);
    const request = call.body as Row;
    // The untouched request is kept beside the converted fields, because createSale needs the
    // plain codes. If it received the oilType object instead, the code would become NaN and the
    // first oil type would be chosen.
    const inquiry = {
      ...request,
      id: call.data.nextId(),
      request,
      brandName: brand.brandName,
      oilType: findOption('OilTypeEnum', request.oilType),
      takeType: takeTypes[Number(request.takeType) - 1],
      guidancePrice: price,
      createTime: now(),
      state: { code: 1, name: '询价中' },
    };
    records.inquiries.unshift(inquiry);
    // The delayed step gets this same object, so it notices when cancelOrder has changed the state
    // in the meantime. The order then uses the guidance price that was stored here.
    acceptInquiryLater(call, records, inquiry);
  },
  [routeOf(lists.wholesale.pageInquiry)](call) {
    const { brandIds, oilTypes, state } = call.params;
    const rows = wholesaleDataOf(call).inquiries.filter(
      (inquiry) =>
        matchesCodes(brandIds, inquiry.brandId) &&
        matchesCodes(oilTypes, (inquiry.oilType as Row).code) &&
        matchesCodes(state, inquiry.state.code),
    );
    return paginate(rows, call.params);
  },
  // Cancels an inquiry, not a sale. Leaving state 1 is also what keeps the pending step of
  // acceptInquiryLater from creating an order.
  cancelOrder(call) {
    const inquiry = findById(wholesaleDataOf(call).inquiries, call.params.id);
    if (inquiry.state.code !== 1) refuse('询价已结束，不能取消');
    inquiry.state = { code: 3, name: '已取消' };
  },

  [routeOf(lists.wholesale.pageSale)](call) {
    const { brandIds, name, state } = call.params;
    const rows = wholesaleDataOf(call).sales.filter(
      (sale) =>
        matchesCodes(brandIds, sale.brandId) &&
        matchesCodes(state, sale.state.code) &&
        anyContainsText([sale.depotName], name) &&
        isInPeriod(call.params, sale.createTime),
    );
    return paginate(rows.map(toSaleReply), call.params);
  },
  saleDetail(call) {
    const { sales, saleNosWithStartedPayment } = wholesaleDataOf(call);
    const sale = findById(sales, call.params.id);
    // Once a payment has been started, opening the order asks for the confirmation without the
    // usual 20 seconds. Repeated calls do no harm, because only an order in state 5 is changed.
    if (saleNosWithStartedPayment.has(sale.saleNo)) confirmPaymentLater(call, sale, 0);
    return toSaleReply(sale);
  },
  cancelSale(call) {
    const sale = findById(wholesaleDataOf(call).sales, call.params.id);
    if (sale.state.code !== 5) refuse('只能取消未支付的订单');
    sale.state = orderStateOf(4);
  },
  toPay(call) {
    const records = wholesaleDataOf(call);
    const sale = findById(records.sales, call.params.id);
    if (sale.state.code !== 5) refuse('订单无需支付');
    // Payment needs at least one contract in state 3, which updateContractState sets. Otherwise
    // the call still succeeds, and jumpUrl carries the message.
    if (!records.contracts.some(({ state }) => state.code === 3))
      return { jumpUrl: '您还未签署购油合同，签署后即可支付' };
    return { jumpData: { sign: sale.saleNo } };
  },
  atOncePay(call) {
    const { sign = '' } = call.params;
    const { sales, saleNosWithStartedPayment } = wholesaleDataOf(call);
    const sale = sales.find(({ saleNo }) => saleNo === sign) ?? refuse('没有这个订单');
    // The check has to come before the number is added, or no confirmation would ever be
    // scheduled. A second call for the same order returns the same transaction number and starts
    // no further timer.
    if (!saleNosWithStartedPayment.has(sign)) confirmPaymentLater(call, sale);
    saleNosWithStartedPayment.add(sign);
    return { tradeTransactionNo: `T${sign}` };
  },
  queryScanPayInfoByBusinessOrderNo(call) {
    const saleNo = call.params.businessOrderNo;
    const sale = wholesaleDataOf(call).sales.find((other) => other.saleNo === saleNo) ?? refuse('没有这个订单');
    return {
      businessOrderNo: saleNo,
      amount: roundToCents(Number(sale.salePrice) * sale.saleCount),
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
