import { api } from '@/app/api';
import { goOnTo, goTo, msg, returnTo, type ScreenProps } from '@/app/navigation';
import { type FullReply, requireData, type ServerReply, successReply } from '@/app/request';

/** A contract as the contract service keeps it. */
export type Contract = {
  contractNo?: string;
  contractName?: string;
  contractUrl?: string;
  /** By which the signer's account knows it; else `id`. */
  instanceId?: string;
  id?: string;
  /** Who gets the code that allows the signature. */
  mobile?: string;
  /** Proves the signed contract. */
  hashCode?: string;
  /** Of the company with which an agreement is still to be made. */
  enterpriseId?: string;
} & Record<string, unknown>;

/** One blank of a contract: 1 text, 2 number, 3 date. */
export type Clause = { templateClauseKeyType: number; templateClauseName: string; templateClauseValue?: string | null };
export type ClauseForm = { bizId?: string; list?: Clause[] | null };

/** Where the road to a contract can begin. Without one, an owner has just certified his vehicle. */
export type Origin =
  | 'ContractList'
  | 'AddTruck'
  | 'DriverMain'
  | 'DriverVehicleInfo'
  | 'SubmitCar'
  | 'ownerCarDetail'
  | 'contractFeedback'
  | undefined;

const isOfDriver = (origin: Origin) => origin === 'DriverVehicleInfo' || origin === 'SubmitCar';
const accountId = ({ instanceId, id }: Contract) => instanceId || id;
/** The contract of a vehicle is signed by its number; every other one with an account, if it has one. */
const isByNumber = (contract: Contract, origin: Origin) => isOfDriver(origin) || !origin || !accountId(contract);

async function withMobile(contract: Contract): Promise<FullReply<Contract>> {
  const reply = await api.contract.findMessagePersonPhone<string>();
  return { ...reply, data: { ...contract, mobile: reply.data ?? undefined } };
}
type Answer = Promise<FullReply<Contract>>;
const drawnUp = (drawn: Answer) => ({
  drawn,
  reply: drawn.then((reply) => (reply.success ? withMobile(reply.data) : reply)),
});

/**
 * Finds the contract that a screen was opened for, with the number that gets its code, or has it drawn up. What is `drawn`
 * up, or is just being, is given back by the next search: neither a renewal nor a later failure has it done a second time.
 */
export function findContract(
  params: ScreenProps<'ContractDetail'>['route']['params'],
  drawn?: Answer,
  ownMobile?: string,
): { reply: Promise<ServerReply<Contract>> | ServerReply<Contract>; drawn?: Answer } {
  const { routerFrom, contractStatus, contractId = '' } = params;
  const data = params.data ?? {};
  if (routerFrom === 'DriverMain') {
    const { enterpriseId: legalCustId } = data;
    return drawnUp(drawn ?? requireData(api.contract.createConfidentialityContract<Contract>({ legalCustId })));
  }
  if (routerFrom === 'ownerCarDetail') return { reply: api.contract.findByContractNo<Contract>(contractId) };
  if (contractStatus === 4) return { reply: successReply(data) };
  if (routerFrom === 'ContractList') return { reply: withMobile(data) };
  // Only what does not exist yet is drawn up: a second contract would leave the first one open.
  if (contractStatus === 1 && !isOfDriver(routerFrom))
    return drawnUp(drawn ?? requireData(api.contract.appCreateCarContract<Contract>(data)));
  return { reply: isByNumber(data, routerFrom) ? successReply({ ...data, mobile: ownMobile }) : withMobile(data) };
}

export const sendCode = (contract: Contract, origin: Origin) =>
  isByNumber(contract, origin)
    ? api.contract.sendCfcaAccountAuthSms({ contractNo: contract.contractNo })
    : api.contract.sendCode({ instId: accountId(contract) });

export const verifyCode = (contract: Contract, origin: Origin, code: string) =>
  isByNumber(contract, origin)
    ? api.contract.verifyCfcaAccountAuthSms({ code, contractNo: contract.contractNo })
    : api.contract.verify({ code, instId: accountId(contract) });

export const sign = (contract: Contract, origin: Origin, signatureFileId: string) =>
  isByNumber(contract, origin)
    ? api.contract.signContract<Contract | null>({ contractNo: contract.contractNo, signatureFileId })
    : api.contract.signPersonContract<Contract | null>({ instId: accountId(contract), signatureFileId });

/** Leaves a road that ended with a signature for the place where it began, or for the list of signed contracts. */
export function leaveSigned(origin: Origin) {
  if (isOfDriver(origin) || origin === 'AddTruck') return returnTo('DriverVehicleInfo');
  if (origin === 'DriverMain') return returnTo('DriverMain');
  if (origin === 'ContractList') return goOnTo('ContractSYSList');
  // The steps of the road lie between here and the home: nobody shall come back to them.
  msg.emit('router: backToTop');
  goTo('ContractSYSList');
}
