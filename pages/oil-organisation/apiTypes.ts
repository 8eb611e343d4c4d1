import type { Amount, EnumValue } from '@/app/utils';
import type { OilSubCard, Person } from '@/business/oil';
import type { CardRequest, CardStateRequest, UserQuery } from '@/business/oil/apiTypes';
import type { DateRange } from '@/common';

import type { FuelPurchase, OrganisationAllocation, OrganisationBalanceChange } from './changeDetails';
import type { Organisation } from './organisations';

/** Money that an organisation has allocated to one of its cards. `state`: 1 = active, 2 = recalled. */
export type Allocation = {
  userDistributionRecordId: string;
  cardNo?: string;
  state?: EnumValue;
  distributionMoney?: Amount;
  authorizeUserName?: string;
  authorizeUserMobile?: string;
  createTime?: string;
};
export type WriteOff = {
  verificationRecordId: string;
  verificationStatus?: EnumValue;
  amount?: Amount;
  stationName?: string;
  userName?: string;
  mobile?: string;
  createTime?: string;
};

/** Without `organizationId`, a new organisation is created. With it, the organisation gets a new administrator. */
export type OrganisationChange = {
  organizationId?: string;
  organizationName?: string;
  /** How many cards the organisation can have. */
  maxCardNumber?: string;
  authorizeUserId?: string;
};
export type NewCard = { cardNo: string; userId?: string };
export type CardQuery = {
  /** The name or mobile number of a user, or a card number. */
  authorizeUserOrCardNo: string;
  organizationId?: string;
  /** 2 = cards of drivers. */
  cardType: number;
  /** 1 = enabled cards. */
  state: number;
  pageSize: number;
  pageNo: number;
};
/** The amount to allocate to a card. */
export type CardAmount = CardRequest & { distributionMoney?: string };

/** `authorizeUserOrCardNo` is a card number, or a driver's name or mobile number. */
type OrganisationRecordFilter = DateRange & { organizationId: string | undefined; authorizeUserOrCardNo?: string };

declare module '@/app/api/apiTypes' {
  interface Services {
    /** Moves money from the organisation's account back to the company's. */
    'fuel.balanceBack'(request: CardRequest & { money: string }): Reply;
    /** Whether money can be allocated to the card, or `message` says why not. */
    'fuel.checkDistribution'(
      request: CardRequest & { organizationId?: string },
    ): Reply<{ checkResult?: boolean; message?: string }>;
    'fuel.editOrganization'(request: OrganisationChange): Reply;
    'fuel.editRechargeRecord'(
      request: CardRequest & { organizationId: string; rechargeMoney: string; remark: string },
    ): Reply;
    'fuel.editUserAccount'(request: NewCard): Reply;
    /** `state`: 1 = enable the organisation, 2 = disable it. */
    'fuel.organizationUpdateState'(request: { organizationId: string; state: EnumValue }): Reply;
    'fuel.pageDistributionUserAccount'(request: CardQuery): Reply<{ list?: OilSubCard[] }>;
    'fuel.queryNotRealUserList'(request: {
      nameOrMobile: string;
      pageSize: number;
      pageNo: number;
    }): Reply<{ result?: Person[] }>;
    'rebate.distributionManage'(request: { organizationId?: string }): Reply<{ accountBalance?: Amount }>;
    /** Creates a card. The empty fields are required. */
    'rebate.editOrganizationUserAccount'(
      request: NewCard & { organizationId?: string; enterpriseId: ''; userAccountId: '' },
    ): Reply;
    'rebate.getNextCardNo'(request: NoFields): Reply<string>;
    'rebate.orgBlanceBack'(request: CardRequest): Reply; // sic
    'rebate.orgDistributionBack'(request: { userDistributionRecordId: string; backReason: string }): Reply;
    'rebate.orgDistributionBatch'(request: { detailRequests: CardAmount[]; organizationId?: string }): Reply;
    'rebate.orgDistributionByAccountId'(request: CardAmount & { organizationId?: string }): Reply;
    'rebate.orgDistributionCard'(request: CardRequest & { userId?: string }): Reply;
    'rebate.orgDistributionDetail'(request: { userDistributionRecordId: string }): Reply<OrganisationAllocation>;
    'rebate.orgQueryUserAccountChangeDetail'(request: {
      userAccountChangeId: string;
    }): Reply<OrganisationBalanceChange>;
    'rebate.orgUpdateState'(request: CardStateRequest): Reply;
    'rebate.orgVerificationDetail'(request: { verificationRecordId: string }): Reply<FuelPurchase>;
    'rebate.queryOrganizationUserAccountChangeDetail'(request: {
      userAccountChangeId: string;
    }): Reply<OrganisationBalanceChange>;
    'rebate.queryUserList'(request: UserQuery): Reply<{ result?: Person[] }>;
  }
  interface ListServices {
    'organisation.distributionManage'(
      params: OrganisationRecordFilter & { state?: string | number | null },
    ): Allocation[];
    'organisation.pageOrganization'(params: { organizationName?: string }): Organisation[];
    'organisation.pageVerification'(params: OrganisationRecordFilter): WriteOff[];
  }
}
