import type { PlatformMessage } from '@/app/live/openMessage';
import type { ServerReply } from '@/app/request';
import type {
  Agreement,
  CertificationProgress,
  CostNotice,
  Enterprise,
  MenuNode,
  MessageGroup,
  User,
} from '@/app/stores/records';
import type { EnumValue } from '@/app/utils';

/** The reply of a service. Without a type, nobody reads the data. */
export type Reply<Data = unknown> = Promise<ServerReply<Data>>;
/** For the few services that return their data without `success` and `data` around it. */
export type BareReply<Data> = Promise<Data | ServerReply<never>>;
/** The request of a service that needs no fields, if its calls send an empty object. */
export type NoFields = Record<string, never>;

/** The app and the phone, which the platform records at every login. */
export type DeviceFields = {
  /** The app's code on the platform: "qvapp". */
  terminalCode: string;
  appVersion?: string;
  /** "android" or "ios". */
  terminalType?: string;
  /** The version of Android or iOS. */
  versionNum?: string;
  brand?: string;
  model?: string;
  deviceName?: string;
};
type DeviceReport = DeviceFields & {
  /** Empty if no hot update is installed. */
  hotUpdateVersion: string;
  name?: string;
  /** The user's `custId`. */
  userId?: string;
  mobile?: string;
};
/** The reply to a login. The app sends it in the header `X-Auth-Token`. */
export type SessionToken = string;

/** An agreement that the user has accepted. `dealCode` is the agreement's `code`. */
export type AcceptedAgreement = {
  dealCode: string;
  dealTitle?: string;
  dealContent?: string;
  versionNum?: string;
  terminalCode?: string;
};

export type IdentityRequest = {
  /** The user's role: "qyyg" = staff of a company, "qyyh" = driver. */
  type: string;
  /**
   * The business platform of this role: "servicedesk" = logistics companies and their drivers, "cargoOwner" = cargo
   * owners, "businessPlat" = partner companies.
   */
  modCode: string;
  /** Whether the user has chosen this role. */
  choose: boolean;
};
/** The menus and the company that the user gets in a role. */
export type IdentityRecord = {
  modSysTree?: MenuNode[];
  enterpriseInfo?: Partial<Enterprise>;
  type?: string;
  /** The same as `modCode` in the request. */
  platform?: string;
};

type VersionRequest = {
  /** "android" or "ios". */
  type: string;
  appCode: string;
  /** The user's role. */
  modType: string;
};
type Version = {
  /** The build number, which Android compares. */
  versionNum?: string;
  /** The version that the user sees, such as "1.2.3". iOS compares it. */
  versionName?: string;
  appFileId: string;
  deployNote: string;
  /** 1 = the app can't be used without this update. */
  mustUpdate?: number;
};
/** `state`: 1 = on, 2 = off. */
export type FeatureFlag = { code: string; state: number };

/** The value of one of the platform's settings. */
type Setting = { keys: string };

/** The user's permissions in a company. */
export type CompanyMember = {
  /** 0 or 1 = the user can manage the staff. */
  type?: EnumValue;
};
/** A driver's application to a company. There is no data if the driver has not applied to any. */
type DriverApplication = {
  /** 1 = under review, 2 = the driver still has to be certified, 3 = rejected. */
  state?: number;
  enterpriseName?: string;
};
type DriverCertification = {
  /** 2 = certified. */
  state?: number;
  /** The company that has rejected the driver's documents. */
  entName?: string;
  /** Why it has rejected them. */
  reason?: string;
};
/** A `state` of 2 means that the user still needs this certification. */
export type UserCertification = { validateCode: string; state: number };

type CompaniesByPermissionRequest = {
  /** Only companies whose names contain this text. */
  entName: string;
  /** The permission that the user must have in the company. */
  authCode: string;
  sysCode: string;
};
type CompaniesOfUserRequest = {
  /** The user's role. */
  type?: string;
  /** The business platform of this role. */
  platform?: string;
  /** Only companies whose names contain this text. */
  entName?: string;
};

type MessageGroupsRequest = {
  terminalCode: string;
  /** For whom the messages are: "enterprise" = staff, "consignor" = cargo owners, "driver", or empty. */
  businessClient: string;
};
type MessageGroupReference = {
  /** The code of the group. */
  source: string;
  /** The user's id. */
  receiver: string;
};

export type WatermarkPhotoRequest = {
  lat?: number;
  lgt?: number;
  pictureId: string;
  /** When the photo was taken, such as "2026-01-31 08:05:00". */
  uploadTime: string;
  address: string;
  carNo: string;
};

/**
 * What each service accepts and returns: its method in `api`, with the values for the placeholders in its URL, then the
 * request. Each feature declares its services in its own apiTypes.ts.
 */
export interface Services {
  'basicdata.getKeysByCode'(request: { code: string }): Reply<Setting>;
  'file.getContentInfoListByCode'(codes: string[]): Reply<(Agreement | null)[]>;
  'fleet.cancelApply'(): Reply;
  'fleet.checkApply'(): Reply<DriverApplication>;
  'home.checkVersion'(request: VersionRequest): Reply<Version>;
  'home.getMember'(request: { enterpriseId: string }): Reply<CompanyMember>;
  'message.batchReadMessagee'(request: MessageGroupReference): Reply; // sic
  'message.costVerifyNotice'(request: { receiver: string }): Reply<CostNotice[]>;
  'message.getMessageGroup'(userId: string, request: MessageGroupsRequest): Reply<MessageGroup[]>;
  'message.readMessage'(request: MessageGroupReference & { messageNo: string }): Reply;
  /** Returns the codes of the buttons that the user may use. */
  'passport.getButtonByClientCode'(request: { clientCode: string }): Reply<string[]>;
  'passport.listModSysByUserId'(request: IdentityRequest): Reply<IdentityRecord>;
  'supply.addDriverPictureInfo'(request: WatermarkPhotoRequest): Reply;
  'supply.getDriverCer'(): Reply<DriverCertification>;
  /** Returns the ids of the companies whose cargo sources require a deposit. */
  'supply.listDepositSourceEnterpriseId'(request?: NoFields): Reply<string[]>;
  'user.addUserDeal'(agreements: AcceptedAgreement[]): Reply;
  'user.businessPrepareFromScene'(request: { sceneCode: string }): Reply<CertificationProgress>;
  /** For a single `code`, returns one setting. For several `codes`, returns a list. */
  'user.getConfigValue'<Request extends { code: string } | { codes: string[] }>(
    request: Request,
  ): Reply<Request extends { codes: string[] } ? Setting[] : Setting>;
  'user.getLeaderEnterprise'(request: { entName: string }): Reply<Enterprise[]>;
  'user.getOperation'(request: { terminalCode: string; type?: string; versionNum: string }): Reply<FeatureFlag[]>;
  'user.getUnionID'(request: { code: string }): Reply<{ unionId: string } | string>;
  'user.getUserAuthInBusiness'(): Reply<UserCertification[]>;
  'user.getUserInfo'(): Reply<User>;
  'user.insertUserDeviceInfo'(request: DeviceReport): Reply;
  'user.listDispatchEnterprise'(request: { entName: string }): Reply<Enterprise[]>;
  'user.listTodoGroup'(): Reply<MessageGroup[]>;
  'user.logout'(): Reply;
  'user.queryAuthorityCodeEnterprise'(request: CompaniesByPermissionRequest): Reply<Enterprise[]>;
  'user.queryBusinessEnterprise'(request: { entName: string }): Reply<Enterprise[]>;
  'user.queryDispatcherEnterprise'(request: CompaniesByPermissionRequest): Reply<Enterprise[]>;
  /** Returns the user's roles. Nobody knows their fields: the app only checks whether there are any. */
  'user.queryUserRoleType'(request?: NoFields): Reply<unknown[]>;
  'user.userLogined'(request: CompaniesOfUserRequest): Reply<Enterprise[]>;
  'user.weixinLoginByCode'(request: DeviceFields & { wxCode: string }): Reply<SessionToken>;
  'user.weixinRegister'(request: DeviceFields & { unionId: string; mobile: string; code: string }): Reply<SessionToken>;
}

/**
 * What each service in `lists` accepts and returns: the `params` of the list, then its rows. Fields that the list adds
 * itself are not declared: the page number, the page size, and the current time (`timeParam`).
 *
 * The headers of each request contain the user's token and the id of their selected company, so a list can belong to
 * either of them without a filter. A field such as `enterpriseId: string | undefined` must not be left out, although its
 * value may still be unknown.
 */
export interface ListServices {
  'message.queryMessageList'(params: MessageGroupReference): PlatformMessage[];
  'supply.userLogined'(params: CompaniesOfUserRequest): Enterprise[];
}

/** The `params` that a list accepts, such as `ListParams<'supply.pageReport'>`. */
export type ListParams<Key extends keyof ListServices> =
  Parameters<ListServices[Key]> extends [infer Params] ? Params : NoFields;
