import type { Table } from '../line';

/** Identities, their menus and button permissions; login on a computer. */
export const passport = {
  getButtonByClientCode: 'GET passport-app-api/index/getButtonByClientCode',
  listModSysByUserId: 'POST passport-app-api/index/listModSysByUserId',
  appScanEnterpriseCode: 'GET passport-app-api/appScanEnterpriseCode',
  confirmEnterpriseLogin: 'GET passport-app-api/confirmEnterpriseLogin',
  cancelEnterpriseLogin: 'GET passport-app-api/cancelEnterpriseLogin',
  getButton: 'GET passport-app-api/index/getButton',
  listAppKongSys: 'POST passport-app-api/index/listAppKongSys',
  customizeSysMenu: 'POST passport-app-api/index/customizeSysMenu',
} as const satisfies Table;
