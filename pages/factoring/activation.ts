import { api } from '@/app/api';
import type { ServerReply } from '@/app/request';
import type { EnumValue } from '@/app/utils';
import type { LabelRow } from '@/common';

import type { ActivationRequest } from './apiTypes';

/**
 * Requests the status of a company's application to activate factoring: 0 or no code = never applied, 1 = in review, 2
 * = active, 3 = rejected.
 */
export async function loadActivationStatus(enterpriseId?: string): Promise<ServerReply<EnumValue>> {
  const reply = await api.logisticsInsuranceApi.getBxCustomerByEnterpriseId({ enterpriseId });
  if (reply.success) return { ...reply, data: reply.data ?? {} };
  return { ...reply, data: undefined, msg: reply.msg || '企业保理开通状态查询失败' };
}

/** Code 2 = valid without an end date. */
type LongTermFlag = { isLongTime?: EnumValue };
type CompanyBankAccount = { enterpriseAccountName?: string; name?: string; openingBank?: string; cardNo?: string };
/** A company as it is registered with the platform. */
export type RegisteredCompany = LongTermFlag & {
  enterpriseId?: string;
  entName?: string;
  creditCode?: string;
  officeProvinceName?: string;
  officeCityName?: string;
  officeDistrictName?: string;
  officeAddress?: string;
  businessFromDate?: string;
  businessThruDate?: string;
  legalRequest?: LongTermFlag & {
    type?: string;
    name?: string;
    idNo?: string;
    validStartDate?: string;
    validEndDate?: string;
  };
  cardRequest?: CompanyBankAccount[];
  adminRequest?: { userName?: string; userPhone?: string };
};

/** Whether bank accounts are missing or incomplete. Without them, a company can't apply for factoring. */
export const lacksBankAccountData = ({ cardRequest: accounts }: RegisteredCompany) =>
  !accounts?.length || accounts.some(({ cardNo }) => !cardNo);

const formatPeriod = (startDate?: string, endDate?: string, { isLongTime }: LongTermFlag = {}) =>
  `${startDate ?? ''} 至 ${isLongTime?.code === 2 ? '长期' : (endDate ?? '')}`;

/** Returns the company's documents and bank accounts, one card for each. */
export function createCompanySections(company: RegisteredCompany): { title: string; rows: LabelRow[] }[] {
  const { officeProvinceName, officeCityName, officeDistrictName, legalRequest: legalRepresentative } = company;
  const accounts = company.cardRequest?.length ? company.cardRequest : [{} as CompanyBankAccount];
  return [
    {
      title: '营业执照信息',
      rows: [
        ['企业名称', company.entName],
        ['社会信用代码', company.creditCode],
        ['经营所在地', [officeProvinceName, officeCityName, officeDistrictName].join('')],
        ['经营地址', company.officeAddress],
        ['经营期限', formatPeriod(company.businessFromDate, company.businessThruDate, company)],
      ],
    },
    {
      title: '法人身份信息',
      rows: [
        ['证件类型', legalRepresentative?.type],
        ['姓名', legalRepresentative?.name],
        ['证件号码', legalRepresentative?.idNo],
        [
          '有效期限',
          formatPeriod(legalRepresentative?.validStartDate, legalRepresentative?.validEndDate, legalRepresentative),
        ],
      ],
    },
    ...accounts.map(({ enterpriseAccountName, name, openingBank, cardNo }) => ({
      title: '对公账户信息',
      rows: [
        ['开户名称', enterpriseAccountName],
        ['开户银行', name],
        ['开户支行', openingBank],
        ['银行账户', cardNo],
      ] as LabelRow[],
    })),
  ];
}

/** Returns the application to activate factoring. It contains only the first of the company's bank accounts. */
export function activationRequestOf({
  adminRequest: admin,
  cardRequest,
  entName,
  enterpriseId,
}: RegisteredCompany): ActivationRequest {
  const [account] = cardRequest ?? [];
  return {
    contact: admin?.userName,
    contactMobile: admin?.userPhone,
    entName,
    enterpriseId,
    superviseAccount: account?.enterpriseAccountName,
    superviseAccountNumber: account?.cardNo,
    superviseBank: account?.name,
    superviseBranch: account?.openingBank,
  };
}
