import { api } from '@/app/api';
import { goOnTo, goTo, msg, returnTo, type ScreenProps } from '@/app/navigation';
import { answered, type FullReply, needed, type ServerReply } from '@/app/request';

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
const accountId = ({ instanceId, id }: Contract) => instanceId ?? id;
/** The contract of a vehicle is signed by its number; every other one with an account, if it has one. */
const isByNumber = (contract: Contract, origin: Origin) => isOfDriver(origin) || !origin || !accountId(contract);

async function withMobile(contract: Contract): Promise<FullReply<Contract>> {
  const reply = await api.contract.findMessagePersonPhone<string>();
  return { ...reply, data: { ...contract, mobile: reply.data ?? undefined } };
}
/** What has been drawn up for a page, or is just being: neither a renewal nor a later failure has it done a second time. */
export type Drawn = { reply?: Promise<FullReply<Contract>> };
async function drawnUp(drawn: Drawn, draw: () => Promise<ServerReply<Contract>>) {
  drawn.reply ??= needed(draw());
  const reply = await drawn.reply;
  if (reply.success) return withMobile(reply.data);
  drawn.reply = undefined;
  return reply;
}

/** Finds the contract that a screen was opened for, or has it drawn up, with the number that gets its code. */
export async function findContract(
  params: ScreenProps<'ContractDetail'>['route']['params'],
  drawn: Drawn,
  ownMobile?: string,
) {
  const { routerFrom, contractStatus, contractId = '' } = params;
  const data = params.data ?? {};
  if (routerFrom === 'DriverMain') {
    return drawnUp(drawn, () => api.contract.createConfidentialityContract({ legalCustId: data.enterpriseId }));
  }
  if (routerFrom === 'ownerCarDetail') return api.contract.findByContractNo<Contract>(contractId);
  if (contractStatus === 4) return answered(data);
  if (routerFrom === 'ContractList') return withMobile(data);
  // Only what does not exist yet is drawn up: a second contract would leave the first one open.
  if (contractStatus === 1 && !isOfDriver(routerFrom))
    return drawnUp(drawn, () => api.contract.appCreateCarContract(data));
  return isByNumber(data, routerFrom) ? answered({ ...data, mobile: ownMobile }) : withMobile(data);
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
