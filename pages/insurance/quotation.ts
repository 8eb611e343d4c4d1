import type { DocumentFile } from '@/business/insurance';

import type { State } from './states';

type Coded = { code?: number; name?: string } | null;

/** An application with its quotation, as the provider receives it. */
export type BaseQuotation = {
  applyTransactionNo?: string;
  auditState?: State | null;
  quotationNo?: string;
  quotationFileId?: string;
  fileDTOS?: DocumentFile[] | null;
  plateNumber?: string;
  vehicleNo?: string;
  holderType?: Coded;
  holderName?: string;
  holderEnterpriseName?: string;
  holderPhone?: string;
  enterpriseName?: string;
  applyTime?: string;
  oldOrNew?: Coded;
  vehicleFrontFile?: string;
  vehicleOtherFile?: string;
  carCertificateFile?: string;
  vehicleInvoiceFileId?: string;
  ownerType?: Coded;
  ownerCertFrontFile?: string;
  ownerCertOtherFile?: string;
};

export type Cover = { insuranceName?: string; sumInsured?: number | string };
export type Covers = { businessSelecteds?: Cover[]; forceSelecteds?: Cover[]; appendSelecteds?: Cover[] };

type PartName = 'mandatoryInsurance' | 'businessInsurance' | 'appendInsurance';
export type QuotationPayload = { baseQuotation: BaseQuotation } & { [name in PartName]?: object | null };

/** Returns the quotation to submit: the payload with the requested coverage, the number and the file. */
export function quotationBody(payload: QuotationPayload, covers: Covers, quotationNo: string, file: DocumentFile) {
  const part = (chosen: Cover[] = []) => (chosen.length ? { eachInsurancePriceDTOS: chosen } : null);
  return {
    ...payload,
    businessInsurance: part(covers.businessSelecteds),
    mandatoryInsurance: part(covers.forceSelecteds),
    appendInsurance: part(covers.appendSelecteds),
    baseQuotation: { ...payload.baseQuotation, quotationNo, quotationFileId: file.localId, fileDTOS: [file] },
  };
}

/** The data of a policy, which the platform reads from the policy's first file. */
export type PolicyFacts = { policyNo: string; activeStart: string; activeEnd: string; policyCreateTime: string };
export type Policy = PolicyFacts & { name: PartName; title: string; files: DocumentFile[] };

export const noFacts: PolicyFacts = { policyNo: '', activeStart: '', activeEnd: '', policyCreateTime: '' };
export const mostPolicyFiles = 5;

const parts: { name: PartName; title: string }[] = [
  { name: 'mandatoryInsurance', title: '交强险保单' },
  { name: 'businessInsurance', title: '商业险保单' },
  { name: 'appendInsurance', title: '附加险保单' },
];

/** Returns the policies to issue, one for each type of insurance that was quoted. */
export const policiesOf = (payload: QuotationPayload): Policy[] =>
  parts.filter(({ name }) => payload[name]).map((part) => ({ ...part, ...noFacts, files: [] }));

/** Returns the policies that have been issued: those that have a policy number. */
export const takenPolicies = (payload: QuotationPayload) =>
  parts.flatMap((part) => {
    const facts = payload[part.name] as Partial<PolicyFacts> | null | undefined;
    return facts?.policyNo ? [{ ...part, ...facts }] : [];
  });

export const canTake = (policies: readonly Policy[]) =>
  policies.length > 0 && policies.every(({ files }) => files.length > 0);

/** Returns the payload with the data of each policy. In `policyFileId`, every file id is followed by "|". */
export const takingBody = (payload: QuotationPayload, policies: readonly Policy[]) => ({
  ...payload,
  ...Object.fromEntries(
    policies.map(({ name, title: _, files, ...facts }) => [
      name,
      { ...payload[name], ...facts, policyFileId: files.map(({ localId }) => `${localId}|`).join('') },
    ]),
  ),
});
