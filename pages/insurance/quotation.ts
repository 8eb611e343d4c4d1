import type { Amount, EnumValue } from '@/app/utils';
import type { DocumentFile } from '@/business/insurance';

/** An application with its quotation, as the provider receives it. */
export type BaseQuotation = {
  applyTransactionNo?: string;
  auditState?: EnumValue;
  quotationNo?: string;
  quotationFileId?: string;
  fileDTOS?: DocumentFile[];
  plateNumber?: string;
  vehicleNo?: string;
  holderType?: EnumValue;
  holderName?: string;
  holderEnterpriseName?: string;
  holderPhone?: string;
  enterpriseName?: string;
  applyTime?: string;
  oldOrNew?: EnumValue;
  vehicleFrontFile?: string;
  vehicleOtherFile?: string;
  carCertificateFile?: string;
  vehicleInvoiceFileId?: string;
  ownerType?: EnumValue;
  ownerCertFrontFile?: string;
  ownerCertOtherFile?: string;
};

export type CoverageItem = { insuranceName?: string; sumInsured?: Amount };
export type Coverage = {
  businessSelecteds?: CoverageItem[];
  forceSelecteds?: CoverageItem[];
  appendSelecteds?: CoverageItem[];
};

type PolicyKey = 'mandatoryInsurance' | 'businessInsurance' | 'appendInsurance';
/** One of the insurances that were quoted, and the data of its policy after it has been issued. */
type QuotedInsurance = Partial<PolicyData> & {
  eachInsurancePriceDTOS?: CoverageItem[];
  /** The ids of the policy's files, each followed by "|". */
  policyFileId?: string;
};
/** An application with its quotation. Insurances that were not quoted are null or missing. */
export type QuotationPayload = { baseQuotation: BaseQuotation } & { [key in PolicyKey]?: QuotedInsurance | null };
/** An application, and the coverage that it requests. */
export type Application = { payload: QuotationPayload; coverage: Coverage };
export type SubmittedQuotation = QuotationPayload & {
  baseQuotation: { quotationNo: string; quotationFileId: string; fileDTOS: DocumentFile[] };
};

/** Returns the quotation to submit: the payload with the requested coverage, the number and the file. */
export function createQuotationBody(
  payload: QuotationPayload,
  coverage: Coverage,
  quotationNo: string,
  file: DocumentFile,
): SubmittedQuotation {
  const toInsurance = (items: CoverageItem[] = []) => (items.length ? { eachInsurancePriceDTOS: items } : null);
  return {
    ...payload,
    businessInsurance: toInsurance(coverage.businessSelecteds),
    mandatoryInsurance: toInsurance(coverage.forceSelecteds),
    appendInsurance: toInsurance(coverage.appendSelecteds),
    baseQuotation: { ...payload.baseQuotation, quotationNo, quotationFileId: file.localId, fileDTOS: [file] },
  };
}

export const policyholderOf = ({ holderType, holderName, holderEnterpriseName }: BaseQuotation) =>
  Number(holderType?.code) === 1 ? holderName : holderEnterpriseName;

/** Returns what an insurer offers a price for: the vehicle, the policyholder, and the sum of each insurance. */
function summarizeApplication({ payload: { baseQuotation }, coverage }: Application): Record<string, string> {
  const { businessSelecteds = [], forceSelecteds = [], appendSelecteds = [] } = coverage;
  const items = [...businessSelecteds, ...forceSelecteds, ...appendSelecteds];
  // Several insurances can have the same name.
  const formatSums = (name?: string) =>
    items
      .filter(({ insuranceName }) => insuranceName === name)
      .map(({ sumInsured }) => `${sumInsured ?? 0}元`)
      .join('、');
  return {
    车牌号: baseQuotation.plateNumber || '无',
    车架号: baseQuotation.vehicleNo || '无',
    投保人: policyholderOf(baseQuotation) || '无',
    ...Object.fromEntries(items.map(({ insuranceName }) => [insuranceName, formatSums(insuranceName)])),
  };
}

/** Returns a line for each detail that the applicant has changed. Empty if the same quotation still applies. */
export function findApplicationChanges(seenApplication: Application, currentApplication: Application) {
  const [seenDetails, currentDetails] = [seenApplication, currentApplication].map(summarizeApplication);
  return Object.keys({ ...currentDetails, ...seenDetails })
    .filter((name) => currentDetails[name] !== seenDetails[name])
    .map((name) => `${name}：${currentDetails[name] ?? '不投保'}`);
}

/** The data of a policy, which the platform reads from the policy's first file. */
export type PolicyData = { policyNo: string; activeStart: string; activeEnd: string; policyCreateTime: string };
export type PolicyDraft = PolicyData & { key: PolicyKey; title: string; files: DocumentFile[] };

export const emptyPolicyData: PolicyData = { policyNo: '', activeStart: '', activeEnd: '', policyCreateTime: '' };
export const maxPolicyFiles = 5;

const policyTypes: { key: PolicyKey; title: string }[] = [
  { key: 'mandatoryInsurance', title: '交强险保单' },
  { key: 'businessInsurance', title: '商业险保单' },
  { key: 'appendInsurance', title: '附加险保单' },
];

/** Returns the policies to issue, one for each type of insurance that was quoted. */
export const createPolicyDrafts = (payload: QuotationPayload): PolicyDraft[] =>
  policyTypes.filter(({ key }) => payload[key]).map((policyType) => ({ ...policyType, ...emptyPolicyData, files: [] }));

/** Returns the policies that have been issued: those that have a policy number. */
export const issuedPoliciesOf = (payload: QuotationPayload) =>
  policyTypes.flatMap((policyType) => {
    const policyData = payload[policyType.key];
    return policyData?.policyNo ? [{ ...policyType, ...policyData }] : [];
  });

export const canIssuePolicies = (policies: readonly PolicyDraft[]) =>
  policies.length > 0 && policies.every(({ files }) => files.length > 0);

/** Returns the payload with the data of each policy. In `policyFileId`, every file id is followed by "|". */
export const createPoliciesBody = (payload: QuotationPayload, policies: readonly PolicyDraft[]) => ({
  ...payload,
  ...Object.fromEntries(
    policies.map(({ key, title: _, files, ...policyData }): [PolicyKey, QuotedInsurance] => [
      key,
      { ...payload[key], ...policyData, policyFileId: files.map(({ localId }) => `${localId}|`).join('') },
    ]),
  ),
});
