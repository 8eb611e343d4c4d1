import { api } from '@/app/api';
import { closeFlowAndGoTo, goTo, msg, remountAndGoTo, type ScreenProps } from '@/app/navigation';
import { createSuccessReply, type FullReply, requireData, type ServerReply } from '@/app/request';

/** A contract, as the contract service stores it. */
export type Contract = {
  contractNo?: string;
  contractName?: string;
  contractUrl?: string;
  /** Identifies the contract in the signer's account. If it is empty, `id` is used instead. */
  instanceId?: string;
  id?: string;
  /** The phone number that receives the code for signing. */
  mobile?: string;
  /** Proves that the contract was signed. */
  hashCode?: string;
  /** The company that the driver still needs an agreement with. */
  enterpriseId?: string;
};

/** A field to fill in before a contract is signed. `templateClauseKeyType`: 1 = text, 2 = number, 3 = date. */
export type ContractField = {
  templateClauseKeyType: number;
  templateClauseName: string;
  templateClauseValue?: string | null;
};
export type ContractDraft = { bizId?: string; list?: ContractField[] | null };

/** Where the user opened the contract from. Undefined means that an owner has just certified their vehicle. */
export type ContractOrigin =
  | 'ContractList'
  | 'AddTruck'
  | 'DriverMain'
  | 'DriverVehicleInfo'
  | 'SubmitCar'
  | 'ownerCarDetail'
  | 'contractFeedback'
  | undefined;

/** Whether the user came from a driver's page for vehicles. */
const isDriverVehicleOrigin = (origin: ContractOrigin) => origin === 'DriverVehicleInfo' || origin === 'SubmitCar';
const instanceIdOf = ({ instanceId, id }: Contract) => instanceId || id;
/** Whether the signing requests send the contract's `contractNo` instead of its id in the signer's account. */
const usesContractNo = (contract: Contract, origin: ContractOrigin) =>
  isDriverVehicleOrigin(origin) || !origin || !instanceIdOf(contract);

async function loadAndAddMobile(contract: Contract): Promise<FullReply<Contract>> {
  const reply = await api.contract.findMessagePersonPhone();
  if (!reply.success) return { ...reply, data: undefined };
  return { ...reply, data: { ...contract, mobile: reply.data ?? undefined } };
}
type ContractRequest = Promise<FullReply<Contract>>;
const toContractResult = (creationRequest: ContractRequest) => ({
  creationRequest,
  reply: creationRequest.then((reply) => (reply.success ? loadAndAddMobile(reply.data) : reply)),
});

/**
 * Finds or creates the contract for a page, and adds the phone number that receives the code for signing. Pass
 * `creationRequest` from the result to the next call, so that a reload does not create a second contract.
 */
export function findOrCreateContract(
  params: ScreenProps<'ContractDetail'>['route']['params'],
  creationRequest?: ContractRequest,
  ownMobile?: string,
): { reply: Promise<ServerReply<Contract>> | ServerReply<Contract>; creationRequest?: ContractRequest } {
  const { routerFrom, contractStatus, contractId = '' } = params;
  const data = params.data ?? {};
  if (routerFrom === 'DriverMain') {
    const { enterpriseId: legalCustId } = data;
    return toContractResult(
      creationRequest ?? requireData(api.contract.createConfidentialityContract({ legalCustId })),
    );
  }
  if (routerFrom === 'ownerCarDetail') return { reply: api.contract.findByContractNo(contractId) };
  if (contractStatus === 4) return { reply: createSuccessReply(data) };
  if (routerFrom === 'ContractList') return { reply: loadAndAddMobile(data) };
  // Create a contract only if there is none yet, because a second one would leave the first one unsigned.
  if (contractStatus === 1 && !isDriverVehicleOrigin(routerFrom))
    return toContractResult(creationRequest ?? requireData(api.contract.appCreateCarContract(data)));
  return {
    reply: usesContractNo(data, routerFrom)
      ? createSuccessReply({ ...data, mobile: ownMobile })
      : loadAndAddMobile(data),
  };
}

export const requestSmsCode = (contract: Contract, origin: ContractOrigin) =>
  usesContractNo(contract, origin)
    ? api.contract.sendCfcaAccountAuthSms({ contractNo: contract.contractNo })
    : api.contract.sendCode({ instId: instanceIdOf(contract) });

export const verifyCode = (contract: Contract, origin: ContractOrigin, code: string) =>
  usesContractNo(contract, origin)
    ? api.contract.verifyCfcaAccountAuthSms({ code, contractNo: contract.contractNo })
    : api.contract.verify({ code, instId: instanceIdOf(contract) });

export const signContract = (contract: Contract, origin: ContractOrigin, signatureFileId: string) =>
  usesContractNo(contract, origin)
    ? api.contract.signContract({ contractNo: contract.contractNo, signatureFileId })
    : api.contract.signPersonContract({ instId: instanceIdOf(contract), signatureFileId });

/** Leaves a signed contract's pages: returns to where the user came from, or opens the list of contracts. */
export function leaveSignedContract(origin: ContractOrigin) {
  if (isDriverVehicleOrigin(origin) || origin === 'AddTruck') return remountAndGoTo('DriverVehicleInfo');
  if (origin === 'DriverMain') return remountAndGoTo('DriverMain');
  if (origin === 'ContractList') return closeFlowAndGoTo('ContractSYSList');
  // The pages of the earlier steps are still open between this page and the home page. The user must not be able to go
  // back to them.
  msg.emit('router: backToTop');
  goTo('ContractSYSList');
}
