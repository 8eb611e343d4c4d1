/*
 * Answers requests about the costs that drivers report: drivers add, list and withdraw them, and
 * companies list, correct and review them. A new record starts in state 1 (under review) and moves
 * to 2 or 3 by a review or to 4 by a withdrawal. These steps change the stored record itself,
 * which `costOf` finds by id, so later lists and details show the result. Fuel and urea costs
 * share one store with the other costs, and `isFuelOrUrea` keeps them apart.
 */
import { costLabels, costStateOf, costTypes, type ReportedCost } from './costSamples';
import { now, type Row } from './data';
import { findCompanyCost } from './fleetCosts';
import { type Call, type Handlers, handlersFor, paginate, paginateAsRecords, refuse } from './handlers';
import { reportedCostsOf } from './reportedCosts';

/**
 * Looks among the drivers' reports first and then asks `findCompanyCost`. A request without a
 * caller is refused like an unknown id. For a driver's report, the result is the stored object,
 * not a copy, and the functions below rely on that to save their changes.
 */
function costOf({ caller, data, params }: Call) {
  const costId = params.costVerifyId ?? params.costOilId ?? '';
  return (
    (caller && (reportedCostsOf(data).find(({ id }) => id === costId) ?? findCompanyCost(data, costId))) ||
    refuse('没有这条上报记录')
  );
}

/**
 * A missing field counts as 0. Rounding to two decimals removes floating-point noise: 86.4, 2312
 * and 1806 add up to 4204.4.
 */
const sumField = (costs: ReportedCost[], field: string) =>
  Number(costs.reduce((total, cost) => total + Number(cost[field] ?? 0), 0).toFixed(2));
/**
 * `codes` is a list such as "1,3", and an empty one matches everything. Whole entries are
 * compared, so "1" doesn't match 10.
 */
const matchesCodes = (codes: unknown, value: unknown) =>
  !String(codes ?? '') || String(codes).split(',').includes(String(value));
/**
 * A missing value counts as code 2. That means "approved" for `applyState` and "not reimbursed"
 * for `whetherReimburse`.
 */
const getCodeOrDefault = (value: unknown) => (value as { code?: number } | undefined)?.code ?? 2;

/**
 * Returns a list of costs with their totals. Drivers see their own costs, and companies see the costs of all their
 * drivers.
 */
function listCosts(call: Call, isFuelOrUrea: boolean, isDriver: boolean) {
  const { data, caller, params, enterprise } = call;
  const { time1, time2, carNo = '', costTypeParentCode, whetherReimburse } = params;
  // `applyState` takes precedence over `applyStateList`. Either may hold several codes separated
  // by commas.
  const states = params.applyState ?? params.applyStateList;
  const rows = reportedCostsOf(data)
    .filter((cost) => cost.isFuelOrUrea === isFuelOrUrea)
    .filter((cost) => (isDriver ? cost.driverUserId === caller.userId : cost.enterpriseId === enterprise.enterpriseId))
    .filter((cost) => {
      // Fuel and urea costs also have a time of day. Without this cut, those from the last day
      // would compare as later than `time2` and drop out. Both ends of the period are included.
      const day = cost.costTime.slice(0, 10);
      return (!time1 || day >= time1) && (!time2 || day <= time2) && String(cost.carNo).includes(carNo.toUpperCase());
    })
    .filter((cost) => !costTypeParentCode || cost.code === costTypeParentCode)
    .filter((cost) => matchesCodes(states, getCodeOrDefault(cost.applyState)))
    .filter((cost) => matchesCodes(params.costTypeIds, cost.costTypeId))
    .filter((cost) => matchesCodes(whetherReimburse, getCodeOrDefault(cost.whetherReimburse)))
    .map((cost) => ({ ...cost, isReimburse: cost.whetherReimburse ?? { code: 2, name: '不报销' } }));
  // The totals include withdrawn costs only if the request asks for them.
  const countedCosts = rows.filter((cost: ReportedCost) => states || getCodeOrDefault(cost.applyState) !== 4);
  // The sums cover all matching rows, not just the requested page.
  const moneyTotal = sumField(countedCosts, 'money');
  return {
    page: (isFuelOrUrea ? paginateAsRecords : paginate)(rows, params),
    moneyTotal,
    totalAmount: moneyTotal,
    oilCountTotal: sumField(countedCosts, 'oilCount'),
  };
}

/**
 * Refuses an unknown cost type and a driver without a vehicle before it stores anything. The
 * record goes to the top, which keeps the list in order, newest first.
 */
function addCost({ data, caller, body, enterprise }: Call, isFuelOrUrea: boolean) {
  const { costTypeId, money, annexBusinessRelationList, ...report } = body as Row;
  const type = costTypes.find((costType) => costType.costTypeId === costTypeId) ?? refuse('费用项不存在');
  // If several vehicles list the driver, the first one is used.
  const car = data.cars.find(({ driverIds }) => driverIds.includes(caller.userId)) ?? refuse('您还没有绑定车辆');
  const id = data.nextId();
  const items = annexBusinessRelationList as Row[];
  // The sent fields are spread first, so that the id, driver, vehicle and state set here win over
  // fields of the same name in the request. With the id 900001, the items get the ids 900001-0,
  // 900001-1 and so on.
  reportedCostsOf(data).unshift({
    ...report,
    id,
    [isFuelOrUrea ? 'costOilId' : 'costVerifyId']: id,
    isFuelOrUrea,
    enterpriseId: enterprise.enterpriseId,
    costTypeId,
    typeName: type.typeName,
    code: type.costTypeParentCode,
    money,
    oldMoney: money,
    driverUserId: caller.userId,
    driverName: caller.name,
    driverMobile: caller.wholeMobile,
    fleetName: '昆明一队',
    carNo: car.carNo,
    carId: car.carId,
    costTime: String(report.costTime),
    applyTime: now(),
    applyState: costStateOf(1),
    annexBusinessRelationList: items.map((item, index) => ({ ...item, annexBusinessRelationId: `${id}-${index}` })),
  });
}

function withdrawCost(call: Call) {
  const cost = costOf(call);
  // A record without a state counts as approved here, so it can't be withdrawn either.
  if (getCodeOrDefault(cost.applyState) !== 1) refuse('该记录已审核，不能撤销');
  Object.assign(cost, { applyState: costStateOf(4), updateTime: now() });
}

/** Ends the review and sends the driver a message, which opens the record. */
function finishReview(call: Call, state: number, fields: Row) {
  const cost = costOf(call);
  // Has to come before the next check, which would also stop a withdrawn record but would tell the
  // reviewer that it had already been reviewed.
  if (getCodeOrDefault(cost.applyState) === 4) refuse('司机已撤销该上报');
  if (getCodeOrDefault(cost.applyState) !== 1) refuse('该记录已审核');
  // The state and time come after `fields`, so a request body can't replace them.
  Object.assign(cost, fields, { applyState: costStateOf(state), verifyTime: now() });
  // Read after the assignment, so the message contains the new remark, and the new amount if an
  // approval changed it. Approving sample 6201 gives 您上报的通行费186元已通过审核。
  const { id, code, typeName, money, driverUserId, verifyRemark } = cost;
  const outcome = state === 2 ? '已通过审核' : `未通过审核：${String(verifyRemark)}`;
  call.data.sendMessage({
    userId: driverUserId,
    client: 'driver',
    groupCode: 'VERIFY_NOTICE',
    messageTitle: state === 2 ? '费用上报审核通过' : '费用上报审核未通过',
    messageContent: `您上报的${String(typeName)}${String(money)}元${outcome}。`,
    extra: { BusinessType: 'verifyNotice', typeParentCode: String(code), id },
  });
}
const approve = (call: Call) => finishReview(call, 2, call.body as Row);
/**
 * Only the remark is taken from the request. Without the default, the message to the driver would
 * contain the word "undefined".
 */
const reject = (call: Call) => finishReview(call, 3, { verifyRemark: call.params.verifyRemark ?? '' });
/**
 * Fields that the body leaves out keep their values, so `oldMoney` still shows the first amount
 * after a correction that sends only `money`.
 */
const correctCost = (call: Call) => void Object.assign(costOf(call), call.body);

/**
 * An empty search text matches everything.
 */
const containsText = (text: unknown, searchText = '') =>
  String(text).toLowerCase().includes(searchText.trim().toLowerCase());

/** Costs that drivers pay on the road, and their review by the company. */
export const costHandlers: Handlers = {
  ...handlersFor('fleet', {
    queryCostTypeList({ caller, body }) {
      // No body or an empty list means all kinds.
      const kinds = ((body as Row | undefined)?.costTypeParentCodes ?? []) as string[];
      const types = costTypes.filter((type) => !kinds.length || kinds.includes(type.costTypeParentCode));
      // If the request lists the kinds of costs that it wants, the platform replies without `costTypeParentCode`.
      return (
        caller &&
        types.map(({ items: _, costTypeParentCode, ...type }) =>
          kinds.length ? type : { ...type, costTypeParentCode },
        )
      );
    },
    listCostTypeConfig: ({ caller, params }) =>
      caller && (costTypes.find(({ costTypeId }) => costTypeId === params.costTypeId)?.items ?? []),
    getOilCostType: ({ caller }) => caller && costTypes.find((type) => type.costTypeParentCode === 'oilCost'),
    pageVerifyLabelValue({ caller, params }) {
      const kind = costTypes.find(({ costTypeId }) => costTypeId === params.costTypeId)?.costTypeParentCode ?? '';
      const labels = (costLabels[kind] ?? []).map((labelValue, index) => {
        // The code is built from the kind and the position, so 油卡加油 becomes "oilCost-1".
        // `queryCardByLabelValue` depends on this, and reordering the labels in `costLabels` would
        // attach the card to another label.
        const code = `${kind}-${index + 1}`;
        return { labelValue, code, labelValueCode: code, costVerifyLabelValueId: code };
      });
      // An unknown cost type gives an empty list, not a refusal.
      return caller && { list: labels };
    },
    queryCardByLabelValue: ({ caller, params }) =>
      caller && params.labelValueCode === 'oilCost-1' ? [{ cardNo: '9030 2100 0058 2117' }] : [],
  }),
  ...handlersFor('supply', {
    addCostVerifyRecord: (call) => addCost(call, false),
    addCostOilRecord: (call) => addCost(call, true),
    cancelCostVerifyRecord: withdrawCost,
    cancelCostOilRecord: withdrawCost,
    queryCostVerifyRecordDetatil: costOf, // sic
    queryCostOilRecordDetail: costOf,
    // The last argument limits the list to the caller's own costs. The company's lists below pass
    // false and go by enterprise instead.
    pageVerifyRecord: (call) => listCosts(call, false, true),
    pageCostOilRecord: (call) => listCosts(call, true, true),
  }),
  ...handlersFor('expense', {
    pageCostVerifyRecord: (call) => listCosts(call, false, false),
    // Lists fuel and urea costs in any state that the request asks for, not just reviewed ones.
    pageAlreadyVerifyRecord: (call) => listCosts(call, true, false),
    passVerify: approve,
    queryPassVerify: approve,
    refuseVerify: reject,
    queryRefuseVerify: reject,
    updateCostVerifyRecord: correctCost,
    updateCostOilRecord: correctCost,
    queryInfoByCarNo: ({ data, enterprise, params }) =>
      data.cars
        .filter((car) => car.enterpriseId === enterprise.enterpriseId && containsText(car.carNo, params.carNo))
        .map(({ carNo, carId }) => ({ carNo, carId })),
    queryListDriver({ data, enterprise, params }) {
      // Membership decides who is a driver of the company, but names and numbers are stored with
      // the people, so this takes two steps.
      const ids = data.members
        .filter(({ enterpriseId, type }) => enterpriseId === enterprise.enterpriseId && type === 'qyyh')
        .map(({ userId }) => userId);
      // Name and number are joined, so that one search text can match either of them.
      return data.people
        .filter(
          ({ userId, name, wholeMobile }) => ids.includes(userId) && containsText(name + wholeMobile, params.param),
        )
        .map(({ userId, name, wholeMobile: mobile }) => ({ userId, name, mobile }));
    },
  }),
};
