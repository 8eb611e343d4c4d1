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
  enterpriseId?: string;
  entName?: string;
  logo?: string;
  /** 1 = certified. */
  auditState?: EnumValue;
  /** One entry for each company to which the user belongs in their current role. Missing or empty if there are none. */
  list?: { type?: string; platform?: string; name?: string }[];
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

export type Agreement = { code?: string; title?: string; content?: string; versionNum?: string };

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
