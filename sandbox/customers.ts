/*
 * Lets a company's staff search, save and delete customers and addresses, and manage and match
 * route lines. Reads and changes go through `filterOwnRows`, so a request only reaches rows of its
 * own enterprise. `saveRow` handles both new and changed records for all three subjects, and
 * `saveRoad` also uses it for the sublines inside a route.
 */
import { now, type Row } from './data';
import { type Call, containsText, type Handlers, handlersFor, paginate, paginateAsRecords, refuse } from './handlers';

/**
 * Request parameters are text, so the value is converted before the comparison. An empty filter
 * matches everything.
 */
const matchesFilter = (value: unknown, filter?: string) => !filter || String(value) === filter;

const filterOwnRows = ({ enterprise: { enterpriseId } }: Call, rows: Row[]) =>
  rows.filter((row) => row.enterpriseId === enterpriseId);
/**
 * Another company's record is refused just like an unknown id. The result is the stored object,
 * which `saveRow` changes in place. `recordNoun` includes the measure word, so 个客户 gives 没有这个客户.
 */
const findRow = (call: Call, rows: Row[], recordNoun: string, id: unknown = call.params.id) =>
  filterOwnRows(call, rows).find((row) => row.id === id) ?? refuse(`没有这${recordNoun}`);

/**
 * Saves a record as it was sent. A record with an id replaces the old values; one without an id is added at the top.
 */
function saveRow(call: Call, rows: Row[], fields: Row, defaults: Row, recordNoun: string) {
  const modificationFields = { updateName: call.caller.name, updateTime: now() };
  // Fields that the request leaves out keep their old values. The defaults aren't used here.
  if (fields.id) return void Object.assign(findRow(call, rows, recordNoun, fields.id), fields, modificationFields);
  const { enterpriseId } = call.enterprise;
  // Sent fields replace the defaults, but the id, company and times set here replace whatever was
  // sent.
  rows.unshift({
    ...defaults,
    ...fields,
    ...modificationFields,
    id: call.data.nextId(),
    enterpriseId,
    createTime: now(),
  });
}

function saveRoad(call: Call) {
  const { roads } = call.data;
  const fields = call.body as Row;
  // A `pid` marks a subline, whose parent has to be a route of the same company.
  const parent = fields.pid ? findRow(call, roads, '条路线', fields.pid) : undefined;
  if (!parent) return saveRow(call, roads, fields, { sonRoadLine: [] }, '条路线');
  // Sublines don't have to carry a company id, but `findRow` filters by it. Without this copy of
  // the parent's id, changing a sample subline would be refused.
  const sublines = ((parent.sonRoadLine as Row[] | undefined) ?? []).map((subline) => ({
    ...subline,
    enterpriseId: parent.enterpriseId,
  }));
  saveRow(call, sublines, fields, {}, '条子路线');
  // `saveRow` worked on copies, so the parent changes only here, after the save has succeeded.
  parent.sonRoadLine = sublines;
}

/**
 * `join` turns missing fields into nothing. There are no separators, so a search text may run
 * across fields, such as a city followed by its district.
 */
const searchTextOf = (address: Row) =>
  ['province', 'city', 'district', 'addressDetails', 'addressAlias', 'addressName']
    .map((field) => address[field])
    .join('');

/** A company's customers, the places where they load and unload, and the company's route lines. */
export const customerHandlers: Handlers = handlersFor('salesman', {
  pageOwner(call) {
    const { name, ownerType, state, userId, time1, time2 } = call.params;
    // The period below is compared with the full `createTime` as text, including the time of day,
    // so a bare date as `time2` ends at the start of that day.
    const rows = filterOwnRows(call, call.data.customers)
      .filter((customer) => containsText(customer.name, name) || containsText(customer.businessMobile, name))
      .filter(
        (customer) =>
          matchesFilter(customer.ownerType, ownerType) &&
          matchesFilter(customer.state, state) &&
          matchesFilter(customer.userId, userId),
      )
      .filter(({ createTime }) => (!time1 || String(createTime) >= time1) && (!time2 || String(createTime) <= time2));
    return paginate(rows, call.params);
  },
  getOwner: (call) => findRow(call, call.data.customers, '个客户'),
  addOrUpdateOwner(call) {
    // The list of followers is sent under one name and stored under another. If it is left out, an
    // update empties the stored list.
    const { cargoOwnerFollowerVOList = [], ...fields } = call.body as Row;
    if (!fields.name) refuse('客户名不能为空');
    // A new customer belongs to the caller unless the request names another `userId`.
    const defaults = { userId: call.caller.userId, createName: call.caller.name };
    saveRow(call, call.data.customers, { ...fields, followerVOList: cargoOwnerFollowerVOList }, defaults, '个客户');
  },

  pageOwnerAddress(call) {
    const { ownerId, state, type, name } = call.params;
    // Addresses are searched by the customer's mobile number too, which is looked up in the
    // customer's record.
    const mobileOf = (id: unknown) => call.data.customers.find((customer) => customer.id === id)?.businessMobile;
    const rows = filterOwnRows(call, call.data.customerAddresses)
      .filter(
        (address) =>
          matchesFilter(address.ownerId, ownerId) &&
          matchesFilter(address.state, state) &&
          matchesFilter(address.type, type),
      )
      .filter((address) => containsText(address.name, name) || containsText(mobileOf(address.ownerId), name));
    return paginate(rows, call.params);
  },
  getOwnerAddress: (call) => findRow(call, call.data.customerAddresses, '个地址'),
  addOwnerAddress(call) {
    // Each new address goes to the top, so the last one sent ends up first.
    for (const address of call.body as Row[])
      saveRow(call, call.data.customerAddresses, address, { state: 1 }, '个地址');
  },
  deleteOwnerAddress(call) {
    // Refuses an id that the company doesn't have, before anything is removed.
    const deletedAddress = findRow(call, call.data.customerAddresses, '个地址');
    call.data.customerAddresses = call.data.customerAddresses.filter((address) => address !== deletedAddress);
  },
  /** An address that was added without a type is for both loading and unloading. */
  getOwnerAddressByType: (call) =>
    filterOwnRows(call, call.data.customerAddresses)
      .filter((address) => address.ownerId === call.params.ownerId && Number(address.state) === 1)
      .filter((address) => !address.type || matchesFilter(address.type, call.params.type))
      .filter((address) => containsText(searchTextOf(address), call.params.name)),

  pageRoad: (call) =>
    paginateAsRecords(
      filterOwnRows(call, call.data.roads).filter(({ name }) => containsText(name, call.params.roadName)),
      call.params,
    ),
  queryRoad: (call) => findRow(call, call.data.roads, '条路线'),
  insertRoad: saveRoad,
  updateRoad: saveRoad,
  matchingRoad(call) {
    const places = call.body as Row | Row[];
    // Salesmen's pages send both places as a list. Dispatchers' pages send a single object with the fields of both.
    const [from, to] = Array.isArray(places) ? places.map(({ city }) => city) : [places.startCity, places.endCity];
    // The direction matters: a route from one city to another isn't found for the way back. If
    // several routes match, the first one is returned.
    const road = filterOwnRows(call, call.data.roads).find(
      ({ cityFrom, cityTo }) => cityFrom === from && cityTo === to,
    );
    // Dispatchers get the whole route, salesmen the short form below. Both get null if no route
    // matches.
    if (!road || !Array.isArray(places)) return road ?? null;
    return {
      roadId: road.id,
      roadAddressFromToId: `${String(road.id)}p0`,
      roadAddressFromToDetail: `${String(from)} => ${String(to)}`,
      standardTime: road.standardTime,
    };
  },
});
