import type { ComponentType } from 'react';

import { Cashier } from './cashier/Cashier';
import { PaySuccess } from './cashier/PaySuccess';
import { ViewAgreement } from './cashier/ViewAgreement';
import type { ViewName } from './context';
import { EnterpriseInformation } from './enterprise-service/EnterpriseInformation';
import { EnterpriseSigning } from './enterprise-service/EnterpriseSigning';
import { BankCardInformationForAdd } from './individual-service/BankCardInformationForAdd';
import { BankCardInformationForSign } from './individual-service/BankCardInformationForSign';
import { BankCardList } from './individual-service/BankCardList';
import { CheckBankCardInformation } from './individual-service/CheckBankCardInformation';
import { CheckBankCardListScreen } from './individual-service/CheckBankCardListScreen';
import { CheckIdentityInformation } from './individual-service/CheckIdentityInformation';
import { CheckOriginalPassword } from './individual-service/CheckOriginalPassword';
import { CheckPasswordForAddBankCard } from './individual-service/CheckPasswordForAddBankCard';
import { IdentityInformationForSign } from './individual-service/IdentityInformationForSign';
import { SetNewPasswordForForget } from './individual-service/SetNewPasswordForForget';
import { SetNewPasswordForModify } from './individual-service/SetNewPasswordForModify';
import { SetTransactionPassword } from './individual-service/SetTransactionPassword';
import { UnboundCheckPassword } from './individual-service/UnboundCheckPassword';
import {
  AddBankCardSuccess,
  EnterpriseSignSuccess,
  IndividualSigningSuccess,
  ModifyPasswordSuccess,
  UnboundSuccess,
} from './resultViews';

/** The views of the package, keyed by name. Each renders its own header. */
export const cashierViews: Record<ViewName, ComponentType<{ navigateParam: never }>> = {
  Cashier,
  PaySuccess,
  EnterpriseSigning,
  EnterpriseInformation,
  EnterpriseSignSuccess,
  BankCardList,
  IdentityInformationForSign,
  BankCardInformationForSign,
  SetTransactionPassword,
  IndividualSigningSuccess,
  CheckPasswordForAddBankCard,
  AddBankCardSuccess,
  BankCardInformationForAdd,
  UnboundCheckPassword,
  UnboundSuccess,
  CheckOriginalPassword,
  SetNewPasswordForModify,
  ModifyPasswordSuccess,
  CheckIdentityInformation,
  CheckBankCardListScreen,
  CheckBankCardInformation,
  SetNewPasswordForForget,
  ModifyPasswordSuccessForForget: ModifyPasswordSuccess,
  ViewAgreement,
};
