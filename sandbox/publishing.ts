/*
 * Lets a company publish cargo sources, list and edit them, set vehicle quotas, cancel them, and
 * forward sources at its own prices. Changes by the publisher pass through `findChangeableSource`,
 * which checks ownership and status before anything is written. Forwarding instead looks up
 * sources of any company and requires status 4. Vehicles that have registered limit what can still
 * change: a quota can't drop below their number, and they decide which status a cancelled source
 * gets. The remaining handlers supply goods types, packaging and company names for forms.
 */
import { lists } from '../app/api/tables/lists';

import { type CarrierRow, now, type Row, type Source } from './data';
import { type Call, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { countRemainingCars, routeAddressesOf, toSourceReply } from './sourceReplies';

/** Returns a source that belongs to the company that the caller acts for. */
const findOwnSource = ({ data, enterprise, params }: Call) =>
  data.sources.find(({ id, enterpriseId }) => id === params.id && enterpriseId === enterprise.enterpriseId) ??
  refuse('没有这个货源');

/**
 * The gate for editing, changing quotas and cancelling. Cancelling sets status 2 or 6, neither of
 * which is accepted here, so a cancelled source can't be changed or cancelled again.
 */
function findChangeableSource(call: Call) {
  const source = findOwnSource(call);
  return [0, 4, 5].includes(source.status) ? source : refuse('该货源已结束，不能修改');
}

const registeredCarsOf = ({ registeredCars }: Source, enterpriseId: string) =>
  registeredCars.filter((car) => car.enterpriseId === enterpriseId);

/** Returns a source as its publisher sees it, including how much of its quota each carrier has used. */
function toListRow({ data }: Call, source: Source) {
  // Rows without a company are left out before numbering, so the fallback ids below count only
  // real carriers.
  const carriers = (source.carNums ?? []).filter(({ enterpriseId }) => enterpriseId);
  return {
    ...toSourceReply(data, source),
    carNumUpdateStatus: source.registeredCars.length === 0,
    carNums: carriers.map((row, index) => {
      const registeredPlates = registeredCarsOf(source, row.enterpriseId).map(({ carNo }) => carNo);
      // `assignType` counts from 1, hence the `- 1` below: type 2 is 可承运上限.
      const assignTypeNames = ['无上限', '可承运上限', '可承运车辆'];
      // The surplus never goes below 0: a quota of 5 with 3 registered vehicles leaves 2, and with
      // 7 registered it leaves 0.
      return {
        ...row,
        id: row.id ?? `${source.id}-${index}`,
        assignType: { code: row.assignType, name: assignTypeNames[row.assignType - 1], value: row.assignType },
        carQuotaSur: registeredPlates.length,
        carQuotaSurplus: Math.max(0, Number(row.carQuota) - registeredPlates.length),
        cars: (row.cars ?? []).map((carNo) => {
          // A vehicle is locked once it has registered for this source under the same carrier.
          const isLocked = registeredPlates.includes(carNo);
          const isLock = isLocked ? { code: 2, name: '已锁住', value: 2 } : { code: 1, name: '未锁住', value: 1 };
          return { carId: null, carNo, isLock };
        }),
      };
    }),
  };
}

function listOwnSources(call: Call) {
  const { data, caller, enterprise, params } = call;
  const { startAddress = '', endAddress = '', goodsTypeName = '', zhiDing, startTime, endTime, statusStr } = params;
  const hasAssignedCarrier = ({ carNums }: Source) => Boolean(carNums?.some(({ enterpriseId }) => enterpriseId));
  // Type 2 shows what colleagues published, any other type the caller's own sources. An end date
  // includes its whole day, because `2026-03-05 23:59:59` sorts before `2026-03-05 24`. `filter`
  // returns a new array, so sorting doesn't reorder the stored sources.
  const matches = data.sources
    .filter(({ enterpriseId }) => enterpriseId === enterprise.enterpriseId)
    .filter(({ createrId }) => (params.type === '2' ? createrId !== caller.userId : createrId === caller.userId))
    .filter(({ status }) => !statusStr || statusStr.split(',').includes(String(status)))
    .filter((source) => !zhiDing || hasAssignedCarrier(source) === (zhiDing === '1'))
    .filter(({ createTime }) => (!startTime || createTime >= startTime) && (!endTime || createTime <= `${endTime} 24`))
    .filter((source) => routeAddressesOf(source).startAddress.includes(startAddress.trim()))
    .filter((source) => routeAddressesOf(source).endAddress.includes(endAddress.trim()))
    .filter((source) => String(source.goodsTypeName).includes(goodsTypeName.trim()))
    .sort((a, b) => b.createTime.localeCompare(a.createTime));
  return paginate(
    matches.map((source) => toListRow(call, source)),
    params,
  );
}

/** In the sandbox, a new source passes its review immediately. */
const getStatusAfterReview = (status: unknown) => (Number(status) === 5 ? 4 : Number(status));

/**
 * Edits a source if the body has an id, and publishes a new one otherwise. Either way, the company
 * in the body must be the one that the caller acts for.
 */
function saveSource(call: Call) {
  const { data, caller, enterprise } = call;
  const sentSource = call.body as Source;
  if (sentSource.enterpriseId !== enterprise.enterpriseId) refuse('您不能为该企业发布货源');
  // The quota is turned into a number for the comparison below, and any earlier `reason` is
  // cleared.
  const record = {
    ...sentSource,
    carQuota: Number(sentSource.carQuota),
    status: getStatusAfterReview(sentSource.status),
    reason: '',
  };
  if (sentSource.id) {
    const source = findChangeableSource(call);
    if (record.carQuota < source.registeredCars.length) refuse('总需车辆数不能小于已报名车辆数');
    // Fields that the body doesn't contain keep their stored values. `void` keeps the source out
    // of the reply.
    return void Object.assign(source, record);
  }
  const id = data.nextId();
  const publisherFields = {
    createrId: caller.userId,
    createrName: caller.name,
    createMobile: caller.wholeMobile,
    createTime: now(),
  };
  // The publisher, the id, the number and the empty registration list are spread or set last, so
  // values in the body can't replace them.
  data.sources.unshift({ ...record, ...publisherFields, id, sourceNo: `HY${id}`, registeredCars: [] });
}

/**
 * Checks a quota before storing it, and returns the source so that the caller can go on to change
 * it.
 */
function setQuota(call: Call, total: unknown) {
  const source = findChangeableSource(call);
  const carQuota = Number(total);
  // Written as a negation so that it also refuses NaN, which `carQuota <= 0` would let through.
  if (!(carQuota > 0)) refuse('请填写总需车辆数');
  if (carQuota < source.registeredCars.length) refuse('修改总车数小于已报名车辆数');
  source.carQuota = carQuota;
  return source;
}

const packagingByGoods: Record<string, string[]> = {
  水泥: ['袋装', '散装', '吨包'],
  钢材: ['捆装', '裸装', '卷装'],
  果蔬: ['纸箱', '塑料筐', '泡沫箱'],
};
/**
 * Ids follow the position in the list, from `g1` for 水泥 on, so reordering the names changes their
 * ids. The names are also the keys of `packagingByGoods`.
 */
const goodsTypes = ['水泥', '钢材', '石膏', '果蔬', '饲料', '化肥', '煤炭', '建材', '粮食', '日用百货'].map(
  (name, index) => ({
    id: `g${index + 1}`,
    name,
  }),
);

const forwardSource: (call: Call) => void = ({ data, enterprise, params, body }) => {
  const source = (enterprise && data.sources.find(({ id }) => id === params.id)) || refuse('没有这个货源');
  if (source.status !== 4) refuse('该货源已停止报名');
  const { driverJmPer, driverLsPer, driverOriginalPer } = body as Row;
  // Prices are kept per forwarding company. A company that forwards again replaces its own three
  // prices and leaves those of others alone.
  source.forwardingPrices = {
    ...source.forwardingPrices,
    [enterprise.enterpriseId]: { driverJmPer, driverLsPer, driverOriginalPer },
  };
};

/** Publishing cargo sources, and managing the published ones. */
export const publishingHandlers: Handlers = {
  ...handlersFor('supply', {
    [routeOf(lists.supply.pageMineAndEnterpriseWaybillSource)]: listOwnSources,
    insertOrUpdateOrderSource: saveSource,
    // Uses `findOwnSource`, so the numbers remain available after a source has ended.
    getAllCarAndSurplusNums(call) {
      const source = findOwnSource(call);
      return {
        carQuota: source.carQuota,
        carQuotaSign: source.registeredCars.length,
        carQuotaSurplus: countRemainingCars(source),
      };
    },
    updateCarQuotaNums: (call) => void setQuota(call, call.params.carQuota),
    updateSourceCarNums(call) {
      const { carNums, totalCarQuota } = call.body as { carNums: CarrierRow[]; totalCarQuota: unknown };
      // `setQuota` runs first, so a refused total leaves the carriers as they were.
      setQuota(call, totalCarQuota).carNums = carNums;
    },
    /**
     * Cancels a source. Vehicles that are already registered can still complete their waybills; only new registrations
     * are refused.
     */
    cancellationOfOrderSource(call) {
      const source = findChangeableSource(call);
      source.status = source.registeredCars.length ? 6 : 2;
    },
    forwardSources: forwardSource,
    updateDriverPer: forwardSource,
    listGoodsTypeVoByGoodsName: ({ params: { goodsName = '' } }) =>
      goodsTypes.filter(({ name }) => name.includes(goodsName.trim())),
    hotPackageTypeByGoods({ params: { goodsTypeId } }) {
      // An unknown goods type gets an empty name and thus the default packaging. The counts run
      // 90, 59, 28, so a fourth kind of packaging would get a negative one.
      const { name = '' } = goodsTypes.find(({ id }) => id === goodsTypeId) ?? {};
      const packagingVOList = (packagingByGoods[name] ?? ['散装', '袋装', '纸箱']).map((packagingName, index) => ({
        id: `p${goodsTypeId}${index}`,
        name: packagingName,
        count: 90 - index * 31,
      }));
      return { packagingVOList, hotPackagingId: packagingVOList[0].id };
    },
  }),
  ...handlersFor('logisticsInsuranceApi', {
    // Searches all companies, not just the caller's, and returns only their id, name and logo with
    // a fixed licence picture. Without a caller the list is empty.
    allEnterprise: ({ data, caller, params: { entName = '' } }) =>
      data.enterprises
        .filter((enterprise) => caller && enterprise.entName.includes(entName.trim()))
        .map(({ enterpriseId, entName: name, logo }) => ({
          enterpriseId,
          entName: name,
          logo,
          license: 'document_seal-check_orange',
        })),
  }),
};
