import { createContext, useContext } from 'react';

import type { DialogOptions } from './components/CashierDialog';
import type { CashierClient, PaymentStage, RequestConfig } from './request';
import type { ThemeName } from './themes';

/** The payment order, as the platform returned it before the payment page was opened. */
export type PayParam = {
  sign?: string;
  tradeAmount?: number | string;
  /** 1 = a person, who can pay with their bank cards. */
  buyerType?: number | string;
  buyerId?: string;
  buyerUserId?: string;
  businessCode?: string;
  businessOrderNo?: string;
};

export type PayerInfo = { name?: string; idNo?: string; userId?: string };
export type LinkedCard = {
  cardNo: string;
  bankName?: string;
  icon?: string;
  channelTypes?: { channelType?: { code?: string } }[];
};
type AgreementQuery = { appCode: string; code: string }[];

type ViewParams = {
  Cashier: void;
  /** `data` is the platform's reply to the payment. The view passes it to `successCallback`. */
  PaySuccess: { data?: unknown; isPaidLater?: boolean } | undefined;
  EnterpriseSigning: void;
  EnterpriseInformation: void;
  EnterpriseSignSuccess: void;
  BankCardList: void;
  IdentityInformationForSign: string | undefined;
  BankCardInformationForSign: PayerInfo & { channelTypeCode?: string };
  SetTransactionPassword: void;
  IndividualSigningSuccess: void;
  CheckPasswordForAddBankCard: string | undefined;
  AddBankCardSuccess: void;
  BankCardInformationForAdd: string | undefined;
  UnboundCheckPassword: LinkedCard;
  UnboundSuccess: void;
  CheckOriginalPassword: void;
  SetNewPasswordForModify: string;
  ModifyPasswordSuccess: void;
  CheckIdentityInformation: void;
  CheckBankCardListScreen: void;
  CheckBankCardInformation: LinkedCard;
  SetNewPasswordForForget: void;
  ModifyPasswordSuccessForForget: void;
  ViewAgreement: AgreementQuery;
};
export type ViewName = keyof ViewParams;
export type CashierViewProps<Name extends ViewName> = { navigateParam: ViewParams[Name] };
type Navigate = <Name extends ViewName>(
  name: Name,
  ...param: ViewParams[Name] extends void ? [] : [param: ViewParams[Name]]
) => void;

export type CashierContextValue = {
  request: CashierClient;
  dialog: {
    /**
     * Opens a dialog. Resolves to true if confirmed, false if cancelled, and undefined if another dialog has replaced
     * it.
     */
    open(options: DialogOptions): Promise<boolean | undefined>;
    close(): void;
  };
  viewNavigate: Navigate;
  viewReplace: Navigate;
  viewReset: Navigate;
  /** "real_name_un_auth": the user has to verify their identity first. */
  viewGoBack: (reason?: 'real_name_un_auth') => void;
  isOnTop: boolean;
  /** The number of requests that have changed something on the platform, or may have done so. */
  getChangeCount: () => number;
  initialViewName: ViewName;
  requestParam: PayParam;
  requestConfig: RequestConfig;
  sourceClient: string;
  appId: string;
  theme: ThemeName;
  successCallback: (data: unknown) => void;
  onPaymentStage: (stage: PaymentStage) => unknown;
};

export const CashierContext = createContext<CashierContextValue | null>(null);

export function useCashier() {
  const cashier = useContext(CashierContext);
  if (!cashier) throw new Error('useCashier can only be used inside CashierDesk');
  return cashier;
}
