import type { EnumValue } from '@/app/utils';

/** The platform's records of people, companies and menus. They are stored and passed on with all of their fields. */
export type User = {
  userId?: string;
  custId?: string;
  name?: string;
  nickName?: string;
  avatarId?: string;
  /** Partly masked, for display. */
  mobile?: string;
  wholeMobile?: string;
  citizenIdNumber?: string;
  /** "1" = male. */
  sex?: string;
};

export type Enterprise = {
  enterpriseId: string;
  entName?: string;
  /** Some services return the name in this field instead. */
  enterpriseName?: string;
  logo?: string;
  /** 1 = certified. */
  auditState?: EnumValue;
  /**
   * The user's membership in the company. Staff: 1 = can join, 2 = has applied, 3 = has joined. Drivers: 1 = can join,
   * 2 or 3 = has joined.
   */
  state?: number;
  /** One entry for each company to which the user belongs in their current role. Missing or empty if there are none. */
  list?: { type?: string; platform?: string; name?: string }[];
};

/** The company that the user acts for. If it has no `enterpriseId`, there is none. */
export type CurrentEnterprise = Partial<Enterprise> & {
  /** The user has applied to drive for this company, and does not belong to it yet. */
  isAppliedFor?: boolean;
  /** The user has asked to leave this company, and no reply has arrived. */
  mayHaveLeft?: boolean;
};

/** The user's relationship to the company that they act for. */
export type Membership = 'none' | 'applicant' | 'member';

export type DriverCert = {
  /** Undefined until the platform has reported it. */
  state?: 'certified' | 'inReview' | 'refused' | 'toApply';
  entName?: string;
  reason?: string;
};

type CertificationStep = { checkCode?: string };
export type CertificationProgress = { all_process?: CertificationStep[]; need_do?: CertificationStep[] };

/** An entry in the menus that the platform provides for an identity. */
export type MenuNode = {
  id?: string;
  code?: string;
  name?: string;
  icon?: string;
  description?: string;
  sort?: number;
  /** A route name or a web address. */
  url?: string;
  authority?: boolean;
  /** 1 = shown. */
  isRender?: number;
  isOprete?: boolean; // sic
  children?: MenuNode[];
};

export type Agreement = {
  code: string;
  /** Some services return the code in this field instead. */
  contentCode?: string;
  title?: string;
  /** HTML. */
  content?: string;
  /** Such as "1.2.0". */
  versionNum?: string;
  /** The app that the agreement is for. */
  appCode?: string;
};

export type MessageGroup = {
  groupCode?: string;
  groupName?: string;
  notReadCount?: number;
  lastMessageContent?: string;
};

/** A cost notice that the user has not read yet. */
export type CostNotice = { alterMessage?: string; waitReadNum?: number; groupCode?: string };

/** What a message or a notification is about. */
export type MessageDetails = {
  BusinessType?: string;
  messageType?: string;
  status?: string;
  id?: string;
  voiceContent?: string;
};
export type SocketMessage = { content?: string; extraMap?: MessageDetails };
