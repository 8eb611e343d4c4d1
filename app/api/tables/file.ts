import type { ServiceTable } from '../endpoint';

/** Agreements and files. */
export const file = {
  getDefContentInfoListByCode: 'GET filereso-api/defContentInfo/getDefContentInfoListByCode',
  getFile: 'GET filereso-api/oss/file/getFile',
  checkVersionStrongUpdateByCode: 'GET filereso-api/agreement/checkVersionStrongUpdateByCode',
  getContentInfoListByCode: 'POST filereso-api/agreement/getEffectiveAgreementByOnlyCodes reads',
  listLeastSignDealByCode: 'POST filereso-api/agreement/listLeastSignDealByCode reads',
} as const satisfies ServiceTable;

/** File service paths that are not called through `api`. Append a file id or an upload directory. */
export const fileServicePaths = { view: 'filereso-api/oss/file/viewFile?fileId=', upload: 'filereso-api/oss/file/' };
