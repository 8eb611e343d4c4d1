import { now, type Row } from './data';
import { type Call, containsText, type Handlers, handlersFor, paginate, paginateAsRecords, refuse } from './handlers';

const fits = (value: unknown, wanted?: string) => !wanted || String(value) === wanted;

const own = ({ enterprise: { enterpriseId } }: Call, rows: Row[]) =>
  rows.filter((row) => row.enterpriseId === enterpriseId);
const found = (call: Call, rows: Row[], what: string, id: unknown = call.params.id) =>
  own(call, rows).find((row) => row.id === id) ?? refuse(`没有这${what}`);

/**
 * Saves a record as it was sent. A record with an id replaces the old values; one without an id is added at the top.
 */
function save(call: Call, rows: Row[], sent: Row, fresh: Row, what: string) {
  const edited = { updateName: call.caller.name, updateTime: now() };
  if (sent.id) return void Object.assign(found(call, rows, what, sent.id), sent, edited);
  const { enterpriseId } = call.enterprise;
  rows.unshift({ ...fresh, ...sent, ...edited, id: call.data.nextId(), enterpriseId, createTime: now() });
}

function saveRoad(call: Call) {
  const { roads } = call.data;
  const sent = call.body as Row;
  const parent = sent.pid ? found(call, roads, '条路线', sent.pid) : undefined;
  if (!parent) return save(call, roads, sent, { sonRoadLine: [] }, '条路线');
  const sublines = ((parent.sonRoadLine as Row[] | undefined) ?? []).map((item) => ({
    ...item,
    enterpriseId: parent.enterpriseId,
  }));
  save(call, sublines, sent, {}, '条子路线');
  parent.sonRoadLine = sublines;
}

const placeOf = (address: Row) =>
  ['province', 'city', 'district', 'addressDetails', 'addressAlias', 'addressName']
    .map((field) => address[field])
    .join('');

/** A company's customers, the places where they load and unload, and the company's route lines. */
export const customers: Handlers = handlersFor('salesman', {
  pageOwner(call) {
    const { name, ownerType, state, userId, time1, time2 } = call.params;
    const rows = own(call, call.data.customers)
      .filter((item) => containsText(item.name, name) || containsText(item.businessMobile, name))
      .filter((item) => fits(item.ownerType, ownerType) && fits(item.state, state) && fits(item.userId, userId))
      .filter(({ createTime }) => (!time1 || String(createTime) >= time1) && (!time2 || String(createTime) <= time2));
    return paginate(rows, call.params);
  },
  getOwner: (call) => found(call, call.data.customers, '个客户'),
  addOrUpdateOwner(call) {
    const { cargoOwnerFollowerVOList = [], ...sent } = call.body as Row;
    if (!sent.name) refuse('客户名不能为空');
    const fresh = { userId: call.caller.userId, createName: call.caller.name };
    save(call, call.data.customers, { ...sent, followerVOList: cargoOwnerFollowerVOList }, fresh, '个客户');
  },

  pageOwnerAddress(call) {
    const { ownerId, state, type, name } = call.params;
    const mobileOf = (id: unknown) => call.data.customers.find((customer) => customer.id === id)?.businessMobile;
    const rows = own(call, call.data.customerAddresses)
      .filter((item) => fits(item.ownerId, ownerId) && fits(item.state, state) && fits(item.type, type))
      .filter((item) => containsText(item.name, name) || containsText(mobileOf(item.ownerId), name));
    return paginate(rows, call.params);
  },
  getOwnerAddress: (call) => found(call, call.data.customerAddresses, '个地址'),
  addOwnerAddress(call) {
    for (const sent of call.body as Row[]) save(call, call.data.customerAddresses, sent, { state: 1 }, '个地址');
  },
  deleteOwnerAddress(call) {
    const gone = found(call, call.data.customerAddresses, '个地址');
    call.data.customerAddresses = call.data.customerAddresses.filter((customerAddress) => customerAddress !== gone);
  },
  /** An address that was added without a type is for both loading and unloading. */
  getOwnerAddressByType: (call) =>
    own(call, call.data.customerAddresses)
      .filter((item) => item.ownerId === call.params.ownerId && Number(item.state) === 1)
      .filter((item) => !item.type || fits(item.type, call.params.type))
      .filter((item) => containsText(placeOf(item), call.params.name)),

  pageRoad: (call) =>
    paginateAsRecords(
      own(call, call.data.roads).filter(({ name }) => containsText(name, call.params.roadName)),
      call.params,
    ),
  queryRoad: (call) => found(call, call.data.roads, '条路线'),
  insertRoad: saveRoad,
  updateRoad: saveRoad,
  matchingRoad(call) {
    const sent = call.body as Row | Row[];
    // Salesmen's pages send both places as a list. Dispatchers' pages send a single object with the fields of both.
    const [from, to] = Array.isArray(sent) ? sent.map(({ city }) => city) : [sent.startCity, sent.endCity];
    const line = own(call, call.data.roads).find(({ cityFrom, cityTo }) => cityFrom === from && cityTo === to);
    if (!line || !Array.isArray(sent)) return line ?? null;
    return {
      roadId: line.id,
      roadAddressFromToId: `${String(line.id)}p0`,
      roadAddressFromToDetail: `${String(from)} => ${String(to)}`,
      standardTime: line.standardTime,
    };
  },
});
