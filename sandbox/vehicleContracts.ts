/*
 * Keeps a list of contracts for each sandbox and answers the calls that draw up, show, verify and
 * sign them. A contract is created with `contractStatus` 2, then `verifySigner` marks it, and
 * `signContract` refuses it without that mark, so the three steps have to come in this order. The
 * handlers change the stored objects in place, which is how one call sees the result of an earlier
 * one. Contracts leave through `toContractReply`, which holds back the internal mark.
 */
import { createHash } from 'node:crypto';

import { lists } from '../app/api/tables/lists';

import { smsCode } from './accounts';
import { type Data, now, type Row } from './data';
import { type Call, type Handlers, handlersFor, paginateAsRecords, refuse, routeOf } from './handlers';

type UserContract = {
  contractNo: string;
  contractName: string;
  /** The user who has to sign the contract. */
  userId: string;
  carNo?: string;
  instanceId: string;
  createTime: string;
  /** 2 = waiting for the signature, 3 = signed. */
  contractStatus: number;
  isSignerVerified?: boolean;
  hashCode?: string;
};

/**
 * The hash depends on the number alone, so a contract in the samples and one signed later get
 * theirs in the same way.
 */
const hashOf = (contractNo: string) => createHash('sha256').update(contractNo).digest('hex');

/**
 * A function instead of a constant, because signing changes the objects in place and sandboxes
 * must not share them.
 */
const createSampleContracts = (): UserContract[] => [
  {
    contractNo: 'HT20261218003',
    contractName: '车辆加盟补充协议',
    userId: '10041',
    instanceId: '9503',
    createTime: '2026-12-18 10:12:00',
    contractStatus: 2,
  },
  {
    contractNo: 'HT20260105004',
    contractName: '车辆加盟合同（云AF9036）',
    userId: '10041',
    carNo: '云AF9036',
    instanceId: '9504',
    createTime: '2026-01-05 15:40:00',
    contractStatus: 3,
    hashCode: hashOf('HT20260105004'),
  },
  {
    contractNo: 'HT20261218002',
    contractName: '车辆加盟补充协议',
    userId: '10001',
    instanceId: '9502',
    createTime: '2026-12-18 10:05:00',
    contractStatus: 3,
    hashCode: hashOf('HT20261218002'),
  },
];
/**
 * The weak keys let a sandbox's contracts be collected together with its `Data`.
 */
const contractsBySandbox = new WeakMap<Data, UserContract[]>();

function contractsOf(data: Data) {
  // The first access for a sandbox stores the samples. Later ones get that same array back, so
  // changes to its elements last.
  const contracts = contractsBySandbox.get(data) ?? createSampleContracts();
  contractsBySandbox.set(data, contracts);
  return contracts;
}

/** Returns when a contract was drawn up, or undefined if there is no contract with this number. */
export const getContractTime = (data: Data, contractNo?: string) =>
  contractsOf(data).find((contract) => contract.contractNo === contractNo)?.createTime;

/**
 * The underscore takes `isSignerVerified` out of the copy. The stored contract keeps it.
 */
const toContractReply = ({ sandboxUrl }: Call, { isSignerVerified: _, ...contract }: UserContract) => ({
  ...contract,
  contractUrl: `${sandboxUrl}/filereso-api/oss/file/viewFile?fileId=document_franchise`,
});

/**
 * Finds one of the caller's contracts. The API methods under `/account/` identify it by `instanceId`, all others by its
 * number.
 */
function findContract(call: Call) {
  // A non-empty `instId` wins, and `contractNo` is then ignored.
  const { contractNo, instId } = call.params;
  const isRequested = (contract: UserContract) =>
    instId ? contract.instanceId === instId : contract.contractNo === contractNo;
  // Someone else's contract is refused with the same message as one that doesn't exist.
  return (
    contractsOf(call.data).find(
      (userContract) => isRequested(userContract) && userContract.userId === call.caller.userId,
    ) ?? refuse('没有这份合同')
  );
}

function addContract(call: Call, contractName: string, carNo?: string) {
  // One id feeds both keys: id 57 gives the number `HT57` and the instance `57`.
  const id = call.data.nextId();
  const contract: UserContract = {
    contractNo: `HT${id}`,
    contractName,
    userId: call.caller.userId,
    carNo,
    instanceId: id,
    createTime: now(),
    contractStatus: 2,
  };
  // The signer has corrected an earlier contract that they haven't signed yet. The new one replaces it.
  const isReplaced = (other: UserContract) =>
    other.contractStatus === 2 &&
    other.userId === contract.userId &&
    other.contractName === contractName &&
    other.carNo === carNo;
  // The filter sees the old list, so the new contract can't remove itself. Signed contracts have
  // status 3 and stay. Two contracts without a plate count as being for the same vehicle, since
  // both have `undefined` there.
  contractsBySandbox.set(call.data, [
    contract,
    ...contractsOf(call.data).filter((userContract) => !isReplaced(userContract)),
  ]);
  return toContractReply(call, contract);
}

/**
 * Draws up the contract for a vehicle. Leaves out its `instanceId`, because the API identifies these contracts by
 * their number.
 */
function addVehicleContract(call: Call, carNo?: string) {
  // The instance id isn't lost: it returns as `id` with a `V` in front, so 57 becomes `V57`.
  const { instanceId, ...contract } = addContract(call, carNo ? `车辆加盟合同（${carNo}）` : '车辆加盟合同', carNo);
  return { state: 1, ...contract, id: `V${instanceId}` };
}

const createContractField = (templateClauseKeyType: number, templateClauseName: string, templateClauseValue = '') => ({
  id: templateClauseName,
  templateClauseKeyType,
  templateClauseName,
  templateClauseValue,
});

/**
 * Drivers sign a contract that their company has filled in. Vehicle owners first fill in the contract for their vehicle
 * themselves.
 */
function startContract(call: Call) {
  const { data, caller, params } = call;
  const car = data.cars.find(({ carNo }) => carNo === params.carNo);
  // Ownership is checked before `driverIds`, so an owner who also drives the vehicle gets the
  // form. Nothing is stored yet: the contract comes into being when `fillInContract` receives the
  // `bizId` from here.
  if (car?.ownerId === caller.userId) {
    const list = [
      createContractField(1, '收款账户名', caller.name),
      createContractField(1, '收款账号'),
      createContractField(2, '每月管理费'),
      createContractField(3, '合同开始日期'),
      createContractField(3, '合同结束日期'),
    ];
    return { state: 4, bizId: car.carId, list };
  }
  // An unknown plate leaves `car` undefined and ends here too. The next line relies on `refuse`
  // not returning.
  if (!car?.driverIds.includes(caller.userId)) refuse('没有这辆车');
  return addVehicleContract(call, car.carNo);
}

function fillInContract(call: Call) {
  const { bizId, list } = call.body as { bizId: string; list: Row[] };
  const car = call.data.cars.find(({ carId }) => carId === bizId) ?? refuse('没有这辆车');
  // One blank clause rejects the whole form before a contract is created.
  if (list.some(({ templateClauseValue }) => !templateClauseValue)) refuse('请完善合同条款');
  return addVehicleContract(call, car.carNo);
}

function verifySigner(call: Call) {
  const contract = findContract(call);
  if (call.params.code !== smsCode) refuse('验证码错误');
  contract.isSignerVerified = true;
}

function signContract(call: Call) {
  const contract = findContract(call);
  if (!contract.isSignerVerified) refuse('请先完成签署授权');
  if (!call.data.files.has(call.params.signatureFileId ?? '')) refuse('没有收到签名');
  // `findContract` returns the stored object, so the next list already shows this contract as
  // signed.
  Object.assign(contract, { contractStatus: 3, hashCode: hashOf(contract.contractNo) });
  // A contract without a plate matches no vehicle, and then just the contract changes.
  const car = call.data.cars.find(({ carNo }) => carNo === contract.carNo);
  if (car) Object.assign(car, { contractNo: contract.contractNo, contractCustId: call.caller.userId });
  return toContractReply(call, contract);
}

/**
 * Contracts that drivers and vehicle owners sign on the phone. The list's `state` is 4 for contracts to sign, 6 for
 * signed ones.
 */
export const vehicleContractHandlers: Handlers = handlersFor('contract', {
  [routeOf(lists.contract.pageFindMyContracts)](call) {
    const { state } = call.params;
    // State `4` selects status 2, any other non-empty state selects status 3, and no state selects
    // both.
    const rows = contractsOf(call.data)
      .filter(({ userId }) => userId === call.caller.userId)
      .filter(({ contractStatus }) => !state || contractStatus === (state === '4' ? 2 : 3));
    return paginateAsRecords(
      rows.map((row) => toContractReply(call, row)),
      call.params,
    );
  },
  isOpenEnterpriseAnxinSign: ({ caller }) => Boolean(caller),
  createContract: startContract,
  perfectCarAppContractClause: fillInContract,
  // Without a plate, the name has no plate in brackets and signing updates no vehicle.
  getContractNoByBizId: (call) => addVehicleContract(call),
  // Calls `addContract` directly, so the reply keeps the `instanceId` that `findContract` can look
  // up as `instId`.
  appCreateCarContract: (call) => addContract(call, '车辆加盟合同', call.params.carNo),
  createConfidentialityContract: (call) => addContract(call, '司机保密协议'),

  findMessagePersonPhone: ({ caller }) => caller.wholeMobile,
  findByContractNo: (call) => toContractReply(call, findContract(call)),
  // The link is the same for every contract, so a fresh sample is enough to build it and nothing
  // is stored.
  viewContract: (call) => call.caller && toContractReply(call, createSampleContracts()[0]).contractUrl,

  // Checks that the contract is the caller's and sends nothing. `verifySigner` later compares the
  // entry with the fixed `smsCode`.
  sendCode: (call) => void findContract(call),
  sendCfcaAccountAuthSms: (call) => void findContract(call),
  verify: verifySigner,
  verifyCfcaAccountAuthSms: verifySigner,
  signPersonContract: signContract,
  signContract,
});
