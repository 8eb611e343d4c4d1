/** The names under which the entries are stored. In code, use the keys. */
export const cache = {
  BASE_URL: 'base_url',
  TOKEN_ID: 'token_id',
  USER_INFO: 'user_info',
  ENTERPRISE_INFO: 'enterprise_info',
  ROLE_LIST: 'role_list',
  ROLE: 'role',
  MOD_CODE: 'mod_code',
  AUTHORITY_LIST: 'authority_list',
  SERVICE_NUMBER: 'service_number',
  START_APP_COUNT: 'start_app_count',
  CURRENT_LEGAL: 'CURRENT_LEGAL',
  BUSINESS_INFO_CERTI: 'businessInfoCerti',
  LEGAL_INFO_CERTI: 'legalInfoCerti',
  CORPORATE_ACCOUNT_INFO_CERTI: 'CorporateAccountInfoCerti',
  BUSINESS_MANAGE_SET_CERTI: 'BusinessManageSetCerti',
  FLEET_SEARCH_HISTORY: 'fleet_search_history',
  ADDRESS_SEARCH_LIST_RELEASE_SOURCE: 'address_search_list_release_source',
  PUSHY_HASH: 'pushy_hash',
  MONITOR_SEARCH_SERVER_HISTORY_LIST_MAP: 'monitor_search_server_history_list_map',
  MONITOR_SEARCH_SERVER_HISTORY_LIST_MAP2: 'monitor_search_server_history_list_map2',
  SOURCE_INFO_SEARCH_HISTORY_LIST: 'source_info_search_history_list',
  SOURCE_HISTORY_ADDRESS: 'source_history_address',
  SOURCE_ADDRESS_CODE: 'source_address_code',
  OIL_CARD_TAB_CODE: 'oil_card_tab_code',
  OIL_CARD_TAB_CODE_ENT: 'oil_card_tab_code_ent',
  SELECT_CUSTOMER_HISTORY_LIST: 'select_customer_history_list',
  SELECT_ROAD_LINE_HISTORY_LIST: 'select_road_line_history_list',
  REPORT_DRAFT: 'report_draft',
  /** Waybill reports that got no reply. */
  UNANSWERED_REPORTS: 'unanswered_reports',
  /** Payments whose result was still unknown when the session ended or the app was closed. */
  PAYMENTS: 'payments',
  /** A fuel purchase that was in progress at one of the platform's own stations when the app was closed. */
  PENDING_REFUEL: 'booked_refuel',
  /** A fuel purchase with a PetroChina e-card that was in progress when the app was closed. */
  PENDING_PETROCHINA_REFUEL: 'booked_petro_refuel',
  /** The driver's latest decision to pay for or refuse a fuel purchase with a PetroChina e-card. */
  REFUEL_DECISION: 'confirmed_refuel',
  /** Contracts that were signed on this phone, but may not have been reported to the platform yet. */
  UNREPORTED_SIGNATURES: 'unreported_signatures',
} as const;

/** The parts of a session that are stored on the phone: field of the store → entry. */
export const sessionKeys = {
  tokenId: cache.TOKEN_ID,
  userBaseInfo: cache.USER_INFO,
  role: cache.ROLE,
  modCode: cache.MOD_CODE,
  roleList: cache.ROLE_LIST,
  enterpriseInfo: cache.ENTERPRISE_INFO,
  authorityList: cache.AUTHORITY_LIST,
} as const;

/** Places that a driver has searched for on the station map. */
export const stationSearchesKey = 'QVYH_SEARCH_LIST';

/** Entries that are separate for each user of the phone. */
export const userEntryNames: readonly string[] = [
  cache.REPORT_DRAFT,
  cache.UNANSWERED_REPORTS,
  cache.PAYMENTS,
  cache.PENDING_REFUEL,
  cache.PENDING_PETROCHINA_REFUEL,
  cache.REFUEL_DECISION,
  stationSearchesKey,
];

/** Entries that are separate for each company of a user. */
export const enterpriseEntryNames: readonly string[] = [
  cache.ADDRESS_SEARCH_LIST_RELEASE_SOURCE,
  cache.FLEET_SEARCH_HISTORY,
  cache.SELECT_CUSTOMER_HISTORY_LIST,
  cache.SELECT_ROAD_LINE_HISTORY_LIST,
  cache.SOURCE_HISTORY_ADDRESS,
  cache.SOURCE_INFO_SEARCH_HISTORY_LIST,
  cache.UNREPORTED_SIGNATURES,
];

/** The session cookies on iOS. */
export const cookiesKey = 'QVSESSION';
