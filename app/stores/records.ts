/** What the platform keeps of people, enterprises and menus; records are stored and handed on whole. */
export type User = {
  userId?: string;
  custId?: string;
  name?: string;
  nickName?: string;
  avatarId?: string;
  /** As the user sees it, partly hidden. */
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
  auditState?: { code?: number };
  /** The user's identities; without one the user belongs to no enterprise. */
  list?: { type?: string; platform?: string; name?: string }[];
  /** Only the user's application to drive for it names it. */
  isAppliedFor?: boolean;
  /** He has asked to leave it, and no answer has come. */
  mayHaveLeft?: boolean;
};

/** How the user stands to the enterprise for which he acts. */
export type Membership = 'none' | 'applicant' | 'member';

export type DriverCert = {
  /** None until the platform has told it. */
  state?: 'certified' | 'inReview' | 'refused' | 'toApply';
  entName?: string;
  reason?: string;
};

type CertificationStep = { checkCode?: string };
export type CertificationProgress = { all_process?: CertificationStep[]; need_do?: CertificationStep[] };

/** An entry of the menus that the platform composes for an identity. */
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

/** A cost notice that still waits to be read. */
export type CostNotice = { alterMessage?: string; waitReadNum?: number; groupCode?: string };

/** What a message or a notification is about. */
export type BusinessData = {
  BusinessType?: string;
  messageType?: string;
  status?: string;
  id?: string;
  voiceContent?: string;
};
export type SocketMessage = { content?: string; extraMap?: BusinessData };
