/*
 * Checks how calls on `api` become requests, how the endpoint tables are written, and which
 * mistakes the compiler catches. The first test runs real calls against a mocked platform, and the
 * second reads the table sources as text. The exported functions at the end are never called here:
 * type checking fails if an error expected there disappears.
 */
import { readdirSync, readFileSync } from 'node:fs';

import { mockPlatform } from '@/test';

import { api } from '.';

const quotationPath = 'agency-business-api/api/v1/app/insurance/appQuotationDetail';

// Each row holds a title, a call, the expected path and the expected data. In the encoding row,
// "/" becomes %2F and "?" becomes %3F, so a value can't add path segments or start a query.
test.each([
  [
    'an object in the query',
    () => api.passport.getButtonByClientCode({ clientCode: 'qvapp' }),
    'passport-app-api/index/getButtonByClientCode',
    { clientCode: 'qvapp' },
  ],
  [
    'a list in the body',
    () => api.file.getContentInfoListByCode(['x']),
    'filereso-api/agreement/getEffectiveAgreementByOnlyCodes',
    ['x'],
  ],
  [
    'a value in the path and an object in the query',
    () => api.message.getMessageGroup('42', { terminalCode: 'qvapp', businessClient: 'driver' }),
    'message-platform-api/api/v1/message/platform/messageGroup/42',
    { terminalCode: 'qvapp', businessClient: 'driver' },
  ],
  [
    'URL-encoded path values',
    () => api.wholesale.checkAuthorize('../沪A?a=b', 2),
    'contract-platform-app-api/api/wholesale/anxinsign/checkAuthorize/..%2F%E6%B2%AAA%3Fa%3Db/2',
    {},
  ],
  [
    'positional arguments as named query parameters',
    () => api.insurance.appQuotationDetail('N&1', 'E', 2),
    quotationPath,
    { applyTransactionNo: 'N&1', insuranceEnterpriseId: 'E', status: '2' },
  ],
])('a method sends %s', async (_, call, path, expectedData) => {
  const { requests } = mockPlatform({ [path]: { data: 7 } });
  expect(await call()).toMatchObject({ success: true, data: 7 });
  expect(requests).toEqual([[path, expectedData]]);
});

test('every path appears in the tables only once, and every line is well-formed', () => {
  const files = readdirSync('app/api/tables').map((file) => readFileSync(`app/api/tables/${file}`, 'utf8'));
  // Entries that reuse another table's method, such as `shop.getCurrentAddress`, contain no quoted
  // endpoint and so don't count as duplicates.
  const lines = files.flatMap((text) => text.match(/'(GET|POST) .*?'/g) ?? []);
  // Rejects a third word that repeats the default, such as "reads" on a GET.
  expect(lines.filter((line) => !/^'(GET \S+( writes| quiet)?|POST \S+( reads| quiet)?)'$/.test(line))).toEqual([]);
  // Drops the verb, so a GET and a POST to one path count as duplicates.
  const paths = lines.map((line) => line.replaceAll("'", '').split(' ')[1]);
  expect(paths.filter((path, index) => paths.indexOf(path) !== index)).toEqual([]);
});

// @ts-expect-error a misspelt method does not compile
export const callMisspeltMethod = () => api.user.getUserInfos();
// @ts-expect-error a missing argument does not compile
export const callWithoutArgument = () => api.wholesale.cancelSale();
// @ts-expect-error a misspelt field in a request does not compile
export const sendMisspeltField = () => api.repair.orderDetail({ verificationRecorId: '7' });
const loadOrder = () => api.repair.orderDetail({ verificationRecordId: '7' });
// @ts-expect-error a misspelt field in a reply does not compile
export const readMisspeltField = async () => (await loadOrder()).data?.amuont;
