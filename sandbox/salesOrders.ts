/*
 * Answers the salesman requests on a company's cargo sources and turns sources into orders. Reads
 * go through toSourceReply, which looks up the customer's contacts each time and returns a copy,
 * so the stored source stays unchanged. saveSource both creates and updates, depending on whether
 * an id was sent. A new source has status 2, and createOrder sets it to 1 when the order names
 * that source.
 */
import dayjs from 'dayjs';

import { now, type Order, type Row, withPlaceIds } from './data';
import { type Call, containsText, type Handlers, handlersFor, paginate, refuse } from './handlers';

const getOwnSources = ({ data, enterprise: { enterpriseId } }: Call) =>
  data.goodsSources.filter((source) => source.enterpriseId === enterpriseId);
/**
 * Searches only the caller's company, so the id of another company's source is refused like an
 * unknown one.
 */
const sourceOf = (call: Call, id: unknown) =>
  getOwnSources(call).find((source) => source.id === id) ?? refuse('没有这个货源');

/**
 * Falls back to an empty row, so a source without a matching customer still gets a reply, with
 * undefined contacts.
 */
const customerOf = ({ data }: Call, id: unknown): Row => data.customers.find((customer) => customer.id === id) ?? {};
const addressOf = (place?: Row) =>
  ['province', 'city', 'district', 'addressDetails'].map((field) => place?.[field] ?? '').join('');

/** Returns a source as the platform does: always with the customer's current contacts. */
function toSourceReply(call: Call, source: Row): Row {
  const customer = customerOf(call, source.ownerId);
  const { businessName, businessMobile, followerVOList } = customer;
  return {
    ...source,
    businessName,
    businessMobile,
    followerVOList,
    startAddress: addressOf((source.installAddressList as Row[])[0]),
    endAddress: addressOf((source.offAddressList as Row[]).at(-1)),
  };
}

function saveSource(call: Call) {
  const { custName: ownerName, parentGoodsTypeName: goodsTypeName, ...sentFields } = call.body as Row;
  if (!sentFields.ownerId || !goodsTypeName) refuse('请完善货源信息');
  const sourceFields = { ...sentFields, ownerName, goodsTypeName, updateName: call.caller.name, updateTime: now() };
  // Merges into the stored source, so fields that were not sent, such as its status, keep their
  // values.
  if (sentFields.id) return void Object.assign(sourceOf(call, sentFields.id), sourceFields);
  // The last four characters of the id end the sourceCode: id '70123456' on 5 March 2026 gives
  // HY202603053456.
  const id = call.data.nextId();
  call.data.goodsSources.unshift({
    ...sourceFields,
    id,
    sourceCode: `HY${dayjs().format('YYYYMMDD')}${id.slice(-4)}`,
    enterpriseId: call.enterprise.enterpriseId,
    userId: call.caller.userId,
    status: 2,
    createTime: now(),
  });
}

function createOrder(call: Call) {
  const sentOrder = call.body as Row;
  const { caller, data, enterprise } = call;
  if (!sentOrder.goodsTypeName || !(sentOrder.loadAddress as Row[]).length) refuse('请完善订单信息');
  const id = data.nextId();
  const weight = Number(sentOrder.weight);
  // The sent fields come first, so the ids, creator, times and status set here win over them. An
  // empty or zero freightCarownerPer falls back to freightDriverPer because of ||.
  const order: Order = {
    ...sentOrder,
    loadAddress: withPlaceIds(data, sentOrder.loadAddress),
    unLoadAddress: withPlaceIds(data, sentOrder.unLoadAddress),
    orderId: id,
    orderNo: `DD${dayjs().format('YYYYMMDD')}${id.slice(-4)}`,
    waybillNo: `DD${id}`,
    enterpriseId: enterprise.enterpriseId,
    createTime: now(),
    createrId: caller.userId,
    createrName: caller.name,
    createMobile: caller.wholeMobile,
    updateName: caller.name,
    updateTime: now(),
    status: 0,
    weight,
    progress: weight,
    freightCarownerPer: sentOrder.freightCarownerPer || sentOrder.freightDriverPer,
  };
  data.orders.unshift(order);
  // The source is optional: an order without a matching sourceId is still stored.
  const source = data.goodsSources.find((goodsSource) => goodsSource.id === sentOrder.sourceId);
  if (source) source.status = 1;
  return { id, state: true };
}

/** Cargo that customers want to ship, and the orders that salesmen create from it. */
export const salesOrderHandlers: Handlers = handlersFor('salesman', {
  pageGoodsSource(call) {
    const { appSource, status, userId, startAddress, endAddress, goodsTypeName, time1, time2 } = call.params;
    // The filters run after toSourceReply, since the addresses and the customer's mobile number
    // are added there. A stored status 2 becomes '2' for the comparison, and an unset status, user
    // or time lets each row pass.
    const rows = getOwnSources(call)
      .map((source) => toSourceReply(call, source))
      .filter((source) =>
        containsText([source.sourceCode, source.ownerName, source.businessMobile].join(' '), appSource),
      )
      .filter((source) => (!status || String(source.status) === status) && (!userId || source.userId === userId))
      .filter(
        (source) => containsText(source.startAddress, startAddress) && containsText(source.endAddress, endAddress),
      )
      .filter((source) => containsText(source.goodsTypeName, goodsTypeName))
      .filter(({ createTime }) => (!time1 || String(createTime) >= time1) && (!time2 || String(createTime) <= time2));
    return paginate(rows, call.params);
  },
  listGoodsSource: (call) => getOwnSources(call).map((source) => toSourceReply(call, source)),
  getSourceDetail: (call) => toSourceReply(call, sourceOf(call, call.params.sourceId)),
  createGoodsSource: saveSource,
  createOrder,

  /** The regions that a route line connects, one pair for each of its sub-lines. */
  listRoadLinePointByRoadId(call) {
    const road = call.data.roads.find(({ id }) => id === call.params.roadId) ?? refuse('没有这条路线');
    // A sub-line named 'A—B' gives districtFrom 'A' and districtTo 'B'; without the dash the whole
    // name becomes districtFrom and districtTo stays ''. The index keeps the ids of one road
    // apart, as in r1p0 and r1p1. A road without sonRoadLine gives an empty list.
    return ((road.sonRoadLine as Row[] | undefined) ?? []).map((line, index) => {
      const [districtFrom = '', districtTo = ''] = String(line.name).split('—');
      return {
        id: `${String(road.id)}p${index}`,
        provinceFrom: road.provinceFrom,
        cityFrom: road.cityFrom,
        districtFrom,
        provinceTo: road.provinceTo,
        cityTo: road.cityTo,
        districtTo,
        standardTime: road.standardTime,
      };
    });
  },
});
