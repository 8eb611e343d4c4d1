export type InvoicingDetails = Record<
  'entName' | 'creditCode' | 'openingBank' | 'cardNo' | 'address' | 'financeName' | 'financeMobile',
  string
>;
export type CorporateAccount = Record<'enterpriseAccountName' | 'cardNo' | 'openingBank', string>;
export type BusinessContact = Record<'name' | 'phone' | 'cardNo' | 'wechatNumber' | 'salesmanAddress', string>;
export type Quantities = Record<'buyCount' | 'monthBuyCount', string>;

/** The data that a company submits to get a contract. */
export type ContractApplication = InvoicingDetails &
  Quantities & { accountList: CorporateAccount[]; salesmanList: BusinessContact[] };

export const emptyApplication: ContractApplication = {
  entName: '',
  creditCode: '',
  openingBank: '',
  cardNo: '',
  address: '',
  financeName: '',
  financeMobile: '',
  accountList: [],
  salesmanList: [],
  buyCount: '',
  monthBuyCount: '',
};

/** Returns the fields that one of the application's forms has sent. `type` is the number of the form. */
export const toApplicationFields = ({
  type,
  params,
}: {
  type: number;
  params: unknown;
}): Partial<ContractApplication> => {
  if (type === 2) return { accountList: params as CorporateAccount[] };
  if (type === 3) return { salesmanList: params as BusinessContact[] };
  return params as InvoicingDetails | Quantities;
};

/** Returns the data that each of the application's forms starts with. */
export const splitApplicationByForm = ({
  accountList,
  salesmanList,
  buyCount,
  monthBuyCount,
  ...invoicing
}: ContractApplication) => ({
  invoicing,
  accounts: { accountList },
  contacts: { salesmanList },
  quantities: { buyCount, monthBuyCount },
});

export const isIncomplete = (record: Record<string, string>) => Object.values(record).some((value) => !value);
