import dayjs from 'dayjs';

import { now, type Order, type Row, withPlaceIds } from './data';
import { type Call, containsText, type Handlers, handlersFor, paginate, refuse } from './handlers';

const own = ({ data, enterprise: { enterpriseId } }: Call) =>
  data.goodsSources.filter((source) => source.enterpriseId === enterpriseId);
const sourceOf = (call: Call, id: unknown) => own(call).find((source) => source.id === id) ?? refuse('没有这个货源');

const customerOf = ({ data }: Call, id: unknown): Row => data.customers.find((customer) => customer.id === id) ?? {};
const textOf = (place?: Row) =>
  ['province', 'city', 'district', 'addressDetails'].map((field) => place?.[field] ?? '').join('');

/** Returns a source as the platform does: always with the customer's current contacts. */
function shown(call: Call, source: Row): Row {
  const customer = customerOf(call, source.ownerId);
  const { businessName, businessMobile, followerVOList } = customer;
  return {
    ...source,
    businessName,
    businessMobile,
    followerVOList,
    startAddress: textOf((source.installAddressList as Row[])[0]),
    endAddress: textOf((source.offAddressList as Row[]).at(-1)),
  };
}

function saveSource(call: Call) {
  const { custName: ownerName, parentGoodsTypeName: goodsTypeName, ...sent } = call.body as Row;
  if (!sent.ownerId || !goodsTypeName) refuse('请完善货源信息');
  const kept = { ...sent, ownerName, goodsTypeName, updateName: call.caller.name, updateTime: now() };
  if (sent.id) return void Object.assign(sourceOf(call, sent.id), kept);
  const id = call.data.nextId();
  call.data.goodsSources.unshift({
    ...kept,
    id,
    sourceCode: `HY${dayjs().format('YYYYMMDD')}${id.slice(-4)}`,
    enterpriseId: call.enterprise.enterpriseId,
    userId: call.caller.userId,
    status: 2,
    createTime: now(),
  });
}

function createOrder(call: Call) {
  const sent = call.body as Row;
  const { caller, data, enterprise } = call;
  if (!sent.goodsTypeName || !(sent.loadAddress as Row[]).length) refuse('请完善订单信息');
  const id = data.nextId();
  const weight = Number(sent.weight);
  const order: Order = {
    ...sent,
    loadAddress: withPlaceIds(data, sent.loadAddress),
    unLoadAddress: withPlaceIds(data, sent.unLoadAddress),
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
    freightCarownerPer: sent.freightCarownerPer || sent.freightDriverPer,
  };
  data.orders.unshift(order);
  const source = data.goodsSources.find((goodsSource) => goodsSource.id === sent.sourceId);
  if (source) source.status = 1;
  return { id, state: true };
}

/** Cargo that customers want to ship, and the orders that salesmen create from it. */
export const salesOrders: Handlers = handlersFor('salesman', {
  pageGoodsSource(call) {
    const { appSource, status, userId, startAddress, endAddress, goodsTypeName, time1, time2 } = call.params;
    const rows = own(call)
      .map((source) => shown(call, source))
      .filter((item) => containsText([item.sourceCode, item.ownerName, item.businessMobile].join(' '), appSource))
      .filter((item) => (!status || String(item.status) === status) && (!userId || item.userId === userId))
      .filter((item) => containsText(item.startAddress, startAddress) && containsText(item.endAddress, endAddress))
      .filter((item) => containsText(item.goodsTypeName, goodsTypeName))
      .filter(({ createTime }) => (!time1 || String(createTime) >= time1) && (!time2 || String(createTime) <= time2));
    return paginate(rows, call.params);
  },
  listGoodsSource: (call) => own(call).map((source) => shown(call, source)),
  getSourceDetail: (call) => shown(call, sourceOf(call, call.params.sourceId)),
  createGoodsSource: saveSource,
  createOrder,

  /** The regions that a route line connects, one pair for each of its sub-lines. */
  listRoadLinePointByRoadId(call) {
    const road = call.data.roads.find(({ id }) => id === call.params.roadId) ?? refuse('没有这条路线');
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
