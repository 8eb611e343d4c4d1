/*
 * Stores a company's contracts with its customers and serves them under two services, `contract`
 * and `salesman`, which read the same `data.contracts`. Lookups go through `getOwnContracts`, so a
 * contract of another company is treated as missing. `toContractReply` adds the price in force and
 * the quantity carried so far; both are worked out on each request from the letters and the
 * waybills. A letter therefore never changes the stored price of its contract, and a finished
 * waybill needs no update here.
 */
import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { type CustomerContract, now, type Row, toTons, type Waybill } from './data';
import {
  type Call,
  containsText,
  type Handlers,
  handlersFor,
  paginate,
  paginateAsRecords,
  refuse,
  routeOf,
} from './handlers';
import { toEnumValue } from './sourceReplies';

const getOwnContracts = ({ data, enterprise: { enterpriseId } }: Call) =>
  data.contracts.filter((contract) => contract.enterpriseId === enterpriseId);
/**
 * The id comes from `params` by default; `saveContract` and `uploadAdjust` pass the one from the
 * body.
 */
const findContract = (call: Call, id: unknown = call.params.id) =>
  getOwnContracts(call).find((contract) => contract.id === id) ?? refuse('没有这份合同');

/** Whether a waybill falls under a contract: it has the same customer, the same cities and the same goods. */
export function coversWaybill(contract: CustomerContract, waybill: Waybill) {
  // Only the first and the last stop are compared, so stops in between make no difference, nor do
  // the districts within a city.
  const roads = (waybill.roads ?? []) as Row[];
  return (
    waybill.custId === contract.custId &&
    waybill.goodsName === contract.goodsName &&
    roads[0]?.city === contract.cityFrom &&
    roads.at(-1)?.city === contract.cityTo
  );
}

/** Returns the price adjustment letter that is in force: the newest one whose date has been reached. */
const findCurrentLetter = ({ letters }: CustomerContract) =>
  letters
    .filter(({ carryTime }) => String(carryTime) <= dayjs().format('YYYY-MM-DD'))
    .sort((a, b) => String(b.carryTime).localeCompare(String(a.carryTime)))[0];

/**
 * Returns the quantity that a waybill carries, in the unit of its contract. If the contract counts pieces, weighed
 * goods count as 0.
 */
function getAmountInUnit(unit: unknown, { weight, freightUnit }: Waybill) {
  // Each waybill counts as one trip, whatever it weighs.
  if (unit === 'Trip') return 1;
  // Equal units need no conversion; others are converted by way of tons. For a contract unit of
  // 0.5 tons, a waybill of 30 tons counts as 30 / 0.5 = 60. A unit without a weight gives 0 tons,
  // and dividing by `Infinity` instead makes the result 0.
  return freightUnit === unit ? Number(weight) : toTons(weight, freightUnit) / (toTons(1, unit) || Infinity);
}

function toContractReply({ data }: Call, contract: CustomerContract): Row {
  const { letters: _, ...fields } = contract;
  const carriedWaybills = data.waybills.filter(
    (waybill) => waybill.status > 1 && waybill.status < 5 && coversWaybill(contract, waybill),
  );
  const carriedAmount = carriedWaybills.reduce(
    (sum, waybill) => sum + getAmountInUnit(contract.weightTotalUnit, waybill),
    0,
  );
  // An empty total becomes 0, which leads to a bare `%` below and avoids a division by zero. With
  // 150 of 600 tons carried the reply says 25%, and with 700 it stops at 100%.
  const totalAmount = Number(contract.weightTotal);
  // Undefined if no letter has taken effect yet; the spread below then adds nothing and the
  // contract's own price stands. For the sample contract 7101, the letter with 131 replaces the
  // original 126.
  const letter = findCurrentLetter(contract);
  return {
    ...fields,
    ...(letter && { amountPer: letter.amountPer, amountPerUnit: letter.amountPerUnit }),
    totalWeightAlready: Number(carriedAmount.toFixed(2)),
    weightAlreadyUnit: contract.weightTotalUnit,
    completePercent: totalAmount ? `${Math.min(100, Math.round((carriedAmount / totalAmount) * 100))}%` : '%',
  };
}

function saveContract(call: Call) {
  const { signer, ...fields } = call.body as Row;
  if (!fields.contractName || !fields.custId) refuse('请完善合同信息');
  const contractFields = { ...fields, signerList: signer };
  // An id makes this an update: the fields sent overwrite the stored ones, and others, such as
  // `contractNo` and `letters`, stay if the body leaves them out.
  if (fields.id) return void Object.assign(findContract(call, fields.id), contractFields);
  const id = call.data.nextId();
  // The body is spread first so that the fields after it win. A new contract thus starts in state
  // 1, without letters and with the caller as its creator.
  call.data.contracts.unshift({
    ...contractFields,
    id,
    enterpriseId: call.enterprise.enterpriseId,
    contractNo: `HT${dayjs().format('YYYYMMDD')}${id.slice(-3)}`,
    contractState: 1,
    createUserId: call.caller.userId,
    createUserName: call.caller.name,
    createTime: now(),
    letters: [],
  });
}

const contractHandlers: Handlers = handlersFor('contract', {
  [routeOf(lists.contract.pageContract)](call) {
    const { selectType, startTime, endTime, goodsName, contractName } = call.params;
    // `selectType` 1 narrows the list to contracts that the caller created; otherwise those of the
    // whole company are shown. The times are compared as text.
    const rows = getOwnContracts(call)
      .filter((contract) => selectType !== '1' || contract.createUserId === call.caller.userId)
      .filter(({ createTime }) => !startTime || String(createTime) >= startTime)
      .filter(({ createTime }) => !endTime || String(createTime) <= endTime)
      .filter(
        (contract) => containsText(contract.goodsName, goodsName) && containsText(contract.contractName, contractName),
      );
    return paginate(
      rows.map((row) => toContractReply(call, row)),
      call.params,
    );
  },
  /**
   * All contracts at once, so that the user can select one for an order. Unlike in other replies, `weightTotalUnit`
   * contains the name of the unit, not only its code.
   */
  contractList: (call) =>
    getOwnContracts(call)
      .filter(({ contractState }) => !call.params.contractState || String(contractState) === call.params.contractState)
      .filter((contract) => containsText(contract.contractName, call.params.contractName))
      .map((contract) => ({
        ...toContractReply(call, contract),
        weightTotalUnit: toEnumValue('weightUnit', contract.weightTotalUnit),
      })),
  contractDetail: (call) =>
    toContractReply(
      call,
      getOwnContracts(call).find((contract) => contract.contractNo === call.params.contractNo) ??
        refuse('没有这份合同'),
    ),
  uploadContract: saveContract,
  // The contract stays in the list. `contractList` can filter it out by its state, and
  // `queryContractDetails` reports `invoiceState` 1 for it instead of 3.
  breakContract(call) {
    findContract(call).contractState = 2;
  },
  uploadAdjust(call) {
    // This `id` is the contract's. The letter gets its own below, where the creation fields are
    // spread last so that they win over the body.
    const { id, ...letter } = call.body as Row;
    const contract = findContract(call, id);
    const name = `运费调价函（${dayjs(String(letter.carryTime)).format('YYYY年M月')}）`;
    const creationFields = { id: call.data.nextId(), name, createUserName: call.caller.name, createTime: now() };
    contract.letters.unshift({ ...letter, ...creationFields });
  },
  [routeOf(lists.contract.queryAdjustPriceList)](call) {
    const contract =
      getOwnContracts(call).find((other) => other.contractNo === call.params.contractNo) ?? refuse('没有这份合同');
    // Compared by identity below, which works because `findCurrentLetter` returns an element of
    // the same array. At most one letter is shown as 有效; replaced letters and those with a future
    // date are both 无效.
    const currentLetter = findCurrentLetter(contract);
    return contract.letters.map((letter) => ({
      ...letter,
      adjustPriceState: letter === currentLetter ? { code: 1, name: '有效' } : { code: 2, name: '无效' },
    }));
  },
});

/**
 * Replaces the bare `%` of a contract without a total by an empty `speed`.
 */
const toContractRow = (call: Call, contract: CustomerContract): Row => {
  const { completePercent, ...fields } = toContractReply(call, contract);
  return {
    ...fields,
    contractOfflineId: contract.id,
    cargoOwnerName: contract.custName,
    speed: completePercent === '%' ? '' : completePercent,
  };
};

/** The same contracts, as the platform's `contractOffline` service returns them. */
const contractOfflineHandlers: Handlers = handlersFor('salesman', {
  // The three texts are joined so that one search term can match the contract's name, its customer
  // or its number.
  pageLogistics: (call) =>
    paginateAsRecords(
      getOwnContracts(call)
        .filter((contract) =>
          containsText(
            `${String(contract.contractName)}${String(contract.custName)}${contract.contractNo}`,
            call.params.parm,
          ),
        )
        .map((contract) => toContractRow(call, contract)),
      call.params,
    ),
  listLogisticsContract: (call) => getOwnContracts(call).map(({ contractNo }) => ({ contractNo })),
  queryContractDetails(call) {
    const contract = findContract(call);
    const { custName: _, custType: __, ...fields } = toContractRow(call, contract);
    return {
      ...fields,
      contractId: contract.id,
      ownerId: contract.custId,
      enterpriseName: call.enterprise.entName,
      invoiceState: contract.contractState === 1 ? 3 : 1,
    };
  },
  // Only contracts whose id starts with 71, as those of the samples do, have a document; for
  // others the reply is null.
  findPdf: (call) =>
    findContract(call).id.startsWith('71')
      ? `${call.sandboxUrl}/filereso-api/oss/file/viewFile?fileId=document_contract`
      : null,
  queryContractById: (call) => toContractReply(call, findContract(call)),
  // Gives one entry for each matching membership of the caller, so a user can get several
  // companies or none.
  listDepartmentEnableList: ({ data, caller }) =>
    data.members
      .filter(({ userId, type, platform }) => userId === caller.userId && type === 'qyyg' && platform === 'servicedesk')
      .map(({ enterpriseId }) => ({
        enterpriseId,
        enterpriseName: data.enterprises.find((enterprise) => enterprise.enterpriseId === enterpriseId)?.entName,
      })),
});

/** The contracts between a company and its customers, with their price adjustment letters. */
export const customerContractHandlers: Handlers = { ...contractHandlers, ...contractOfflineHandlers };
