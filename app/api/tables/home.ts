import type { ServiceTable } from '../endpoint';

/** Content pages, member information, write-off codes and the version check. */
export const home = {
  listDefContentCate: 'GET authority-api/defContentCate/listDefContentCate',
  pageDefContentInfo: 'GET authority-api/defContentInfo/pageDefContentInfo',
  getMember: 'GET user-api/api/v1/member/getMember',
  findDefContentInfo: 'GET authority-api/defContentInfo/findDefContentInfo',
  getLastVersion: 'GET authority-api/deployApp/getLastVersion',
  getTextProtol: 'GET filereso-api/defContentInfo/getDefContentInfoByCode',
  getMemberContent: 'GET user-app-api/api/v1/member/getMemberContent',
  getDefContentInfoListByCode: 'GET authority-api/defContentInfo/getDefContentInfoListByCode',
  queryValidCodeInfoWithQRCode: 'GET order-api/api/v1/order/validCode',
  queryConfirmWriteOffWithOrderID: 'GET order-api/api/v1/order/confirmWriteOff writes',
  querryValidCodeAuth: 'GET user-api/api/v1/user/getUserAuth', // sic
  pageDefHomeContentInfo: 'GET authority-api/defContentInfo/pageDefHomeContentInfo',
  checkVersion: 'GET filereso-api/deployApp/getLastVersion',
} as const satisfies ServiceTable;
