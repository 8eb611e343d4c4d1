/*
 * Handles used trucks offered by users, a truck mall with its shops, and the orders of partner
 * merchants. Trucks, orders, call requests and chosen merchants live in the trade data of a
 * sandbox and are changed in place; mall trucks and shops are read directly from the samples. A
 * used truck has state 1 when offered, 2 once a company has valued it and 3 after withdrawal. For
 * merchants, `setAlliance` stores the choice on which the pickup points depend, so it has to come
 * first.
 */
import { allianceOrder } from '../app/api/tables/allianceOrder';
import { lists } from '../app/api/tables/lists';
import { tradeGoods } from '../app/api/tables/tradeGoods';

import { now, perSandbox, type Row } from './data';
import { type Call, handlersFor, paginate, refuse, routeOf } from './handlers';
import {
  albumGroups,
  brandTree,
  createMerchantOrderSamples,
  createTruckSamples,
  mallBrands,
  mallTrucks,
  type MerchantOrder,
  merchantSamples,
  parameterSheet,
  pickupPointSamples,
  shopSamples,
  tradeDictionaries,
  type UsedTruck,
} from './tradeSamples';

const createTradeData = () => ({
  trucks: createTruckSamples(),
  orders: createMerchantOrderSamples(),
  /** Users who want to be called about a truck in the mall. */
  truckRequests: [] as Row[],
  /** The merchant that a user works for, by user id. */
  selectedMerchantIds: new Map<string, string>(),
});
/**
 * Gets the function itself rather than its result, so the samples are not created on this line.
 * `tradeDataOf` then finds the trade data through the call's `data`.
 */
const tradeDataOfSandbox = perSandbox(createTradeData);
const tradeDataOf = ({ data }: Call) => tradeDataOfSandbox(data);

/**
 * Searches trucks in every state, including withdrawn ones, so callers that need an active truck
 * must check the state themselves.
 */
const findTruck = (call: Call) =>
  tradeDataOf(call).trucks.find(({ id }) => id === call.params.id) ?? refuse('没有这辆车');
/** Returns a truck as a company sees it: with its own valuation only. */
const withOwnValuation = (enterpriseId: string | undefined, truck: UsedTruck) => ({
  ...truck,
  list: truck.list.filter((valuation) => valuation.enterpriseId === enterpriseId),
});

const usedTruckHandlers = handlersFor('consignment', {
  getDictByClassName: ({ params }) => tradeDictionaries[params.className ?? ''] ?? refuse('没有这个字典'),
  brandModelTree: () => brandTree,
  pageConsignment(call) {
    const { userId, enterpriseId, name = '' } = call.params;
    const { trucks } = tradeDataOf(call);
    // With a user id, this is the owner's own list, with withdrawn trucks and all valuations;
    // someone else's id gives an empty list. Without one, it is the public list: only states below
    // 3, searched by brand and series, and reduced to the valuations of one company.
    const rows = userId
      ? trucks.filter((truck) => truck.userId === userId && userId === call.caller.userId)
      : trucks
          .filter(({ state, brandName, seriesName }) => state.code < 3 && `${brandName}${seriesName}`.includes(name))
          .map((truck) => withOwnValuation(enterpriseId, truck));
    return paginate(rows, call.params);
  },
  putConsignment(call) {
    const { caller, data } = call;
    const truck = call.body as Row;
    // These checks precede the insertion, so an incomplete truck is never stored. A numeric
    // mileage of 0 counts as missing.
    if (!truck.carType) refuse('请选择车辆类型');
    if (!truck.brandName) refuse('请选择品牌车型');
    if (!truck.mileage) refuse('请输入行驶里程');
    // The fixed fields follow the spread so that id, owner, state and valuations in the body are
    // overridden. The new truck goes to the front and appears first in the lists.
    tradeDataOf(call).trucks.unshift({
      ...truck,
      id: data.nextId(),
      userId: caller.userId,
      createUserMobile: caller.wholeMobile,
      state: { code: 1 },
      createTime: now(),
      validDays: 30,
      list: [],
    });
  },
  outConsignment(call) {
    const truck = findTruck(call);
    if (truck.userId !== call.caller.userId) refuse('只能下架自己的车');
    const reason = tradeDictionaries.OutShelfEnum.find(({ code }) => String(code) === call.params.reason);
    // `refuse` runs while the argument is still being built, before `Object.assign` starts, so a
    // truck with an unknown reason keeps its state.
    Object.assign(truck, { state: { code: 3 }, reason: reason ?? refuse('请选择下架原因') });
  },
  getConsignmentDetails: findTruck,
  getConsignmentEnt: (call) => withOwnValuation(call.params.enterpriseId, findTruck(call)),
  evaluation(call) {
    const truck = findTruck(call);
    const { enterpriseId, entName } = call.enterprise;
    if (truck.state.code > 2) refuse('该车已下架');
    // Each company may value a truck once. Others can still add theirs, because state 2, set
    // below, passes the check above.
    if (truck.list.some((valuation) => valuation.enterpriseId === enterpriseId)) refuse('贵公司已估价');
    truck.list.push({ enterpriseId, entName, money: String(call.params.money) });
    truck.state = { code: 2 };
  },
});

const findMallTruck = (id?: string) => mallTrucks.find((mallTruck) => mallTruck.id === id) ?? refuse('没有这辆车');
const findShop = ({ params }: Call) => shopSamples.find(({ id }) => id === params.shopId) ?? refuse('没有这家门店');

function readTruckRequest(call: Call) {
  const { orderType, truckData } = call.body as { orderType?: string; truckData?: { goodsId?: string } & Row };
  if (orderType !== '6') refuse('暂不支持该类订单');
  // Called only for its refusal of an unknown truck; the result is not needed. It also covers a
  // missing `truckData`, whose undefined id matches no truck, and that is why the assertion in the
  // return holds.
  findMallTruck(truckData?.goodsId);
  return truckData!;
}

const mallHandlers = handlersFor('truck', {
  getGoodsBrand: ({ params }) => mallBrands.filter(({ zoneType }) => zoneType === params.zoneType),
  getGoodsCar: ({ params }) =>
    paginate(
      mallTrucks.filter(({ brandId }) => brandId === params.brandId),
      params,
    ),
  getGoodsCarInfo: ({ params }) => findMallTruck(params.goodsId),
  [routeOf(tradeGoods.featchGoodsDetail)]: ({ params }) => findMallTruck(params.id),
  featchCarDetailImg({ params }) {
    const { name, details, picFileId } = findMallTruck(params.goodsId);
    return { name, details, picFileId, goodsSubgraphCateVOS: albumGroups };
  },
  getParameter: () => ({ categoryParameterVO: parameterSheet }),
  // Runs the same checks as `submitOrder` but stores nothing, and skips them without a caller.
  // `void` keeps the request out of the reply.
  confirmOrder: (call) => void (call.caller && readTruckRequest(call)),
  submitOrder: (call) =>
    void tradeDataOf(call).truckRequests.unshift({ ...readTruckRequest(call), userId: call.caller.userId }),
  [routeOf(lists.trade.pageShopInfo)]: ({ params }) =>
    paginate(
      shopSamples.filter(({ serviceType }) => serviceType === params.serviceType),
      params,
    ),
  getShopInfoDetail: findShop,
  getImageByShopId(call) {
    const { imageId } = findShop(call);
    // A shop without a picture gets an empty list; otherwise its own picture comes first, followed
    // by a fixed one.
    return { imageList: imageId ? [{ imageId }, { imageId: 'photo_truck_blue' }] : [] };
  },
});

/** Only partner companies sell in the shop, so others have no merchants. */
const merchantsOf = ({ session }: Call) => (session.platform === 'businessPlat' ? merchantSamples : []);
/**
 * The choice is kept per user, so colleagues can work for different merchants. Before a choice is
 * made, the result is an empty text.
 */
const selectedMerchantIdOf = (call: Call) => tradeDataOf(call).selectedMerchantIds.get(call.caller.userId) ?? '';

function findOrder(call: Call, isMatch: (order: MerchantOrder) => boolean) {
  // Every order lookup is limited to these merchants. On other platforms the list is empty, so
  // each search ends in a refusal.
  const merchantIds = merchantsOf(call).map(({ id }) => id);
  return (
    tradeDataOf(call).orders.find((order) => merchantIds.includes(order.merchantId) && isMatch(order)) ??
    refuse('没有这个订单')
  );
}
function updateRefund(call: Call, refundStatus: number, extraFields?: Row) {
  const order = findOrder(call, ({ businessNo }) => businessNo === call.params.businessNo);
  // The extra fields come last, which lets a caller change more than the refund, such as the order
  // status.
  Object.assign(order, { refundStatus, auditTime: now(), ...extraFields });
}

const merchantHandlers = handlersFor('home', {
  getMemberContent: () => ({ content: '<p>滇中卡车销售服务中心，安宁、呈贡两处展厅，可试驾、可置换旧车。</p>' }),
  queryValidCodeInfoWithQRCode(call) {
    const order = findOrder(call, ({ verificationCode }) => verificationCode === call.params.verificationCode);
    if (order.status !== 1) refuse('该提货码已使用或已失效');
    // Only the first item is shown at the top level, so the order needs at least one:
    // destructuring an empty list would throw.
    const [{ productPicId, productName, skuName, skuSpecNames, num }] = order.goods as Row[];
    return {
      ...order,
      custName: order.consignee,
      custPhone: order.mobile,
      payChannelName: '余额支付',
      goodsUrl: productPicId,
      goodsName: productName,
      skuName,
      skuSpecNames,
      num,
      payTime: order.orderTime,
    };
  },
  queryConfirmWriteOffWithOrderID(call) {
    const order = findOrder(call, ({ id }) => id === call.params.orderId);
    if (order.status !== 1) refuse('该订单已核销');
    // Leaving status 1 is what uses up the pickup code: both this handler and the code lookup
    // refuse the order from now on.
    Object.assign(order, { status: 4, selfTime: now() });
  },
  [routeOf(allianceOrder.getAllianceList)]: merchantsOf,
  [routeOf(allianceOrder.chooseAlliance)]: selectedMerchantIdOf,
  [routeOf(allianceOrder.setAlliance)]: (call) => {
    // Looks among the caller's merchants, so an arbitrary id from the request is not stored.
    const merchant = merchantsOf(call).find(({ id }) => id === call.params.merchantId) ?? refuse('没有这个商户');
    tradeDataOf(call).selectedMerchantIds.set(call.caller.userId, merchant.id);
  },
  [routeOf(allianceOrder.getCurrentAddress)]: (call) => ({
    result: pickupPointSamples.filter(({ merchantId }) => merchantId === selectedMerchantIdOf(call)),
  }),
  [routeOf(lists.trade.getAllianceOrders)]: (call) => {
    const { allianceId, status, selfAddressId } = call.params;
    // The status '-1' stands for all orders, and a missing pickup point for all points.
    const rows = tradeDataOf(call).orders.filter(
      (order) =>
        order.merchantId === allianceId &&
        (status === '-1' || String(order.status) === status) &&
        (!selfAddressId || order.selfAddressId === selfAddressId),
    );
    // Callers without merchants get an empty page instead of a refusal. `list` is then renamed, as
    // this reply carries its rows in `result`.
    const { list, ...rest } = paginate(merchantsOf(call).length ? rows : [], call.params);
    return { ...rest, result: list };
  },
  [routeOf(allianceOrder.approveRefund)]: (call) => updateRefund(call, 3),
  // Also moves the order to status 7, after which it can no longer be picked up, since that
  // requires status 1. The other two refund steps leave the order status alone.
  [routeOf(allianceOrder.realApproveRefund)]: (call) => updateRefund(call, 4, { status: 7 }),
  [routeOf(allianceOrder.rejectRefund)]: (call) => updateRefund(call, 2),
});

/** Used trucks, the truck mall with its shops, and the merchants' orders. */
export const tradeHandlers = { ...usedTruckHandlers, ...mallHandlers, ...merchantHandlers };
