/*
 * Checks that `convertTypesByName` retypes a reply in place, by each field's name and the form of
 * its value. The table runs one field at a time through `convertField`, and the last two tests
 * cover rules that depend on neighbouring or nested fields. Types found for names stay cached
 * between cases, but they depend on the name alone, so the order of cases doesn't matter.
 */
import { convertTypesByName } from './convertTypesByName';

/**
 * The converter returns nothing, so the result is read back from the object that was passed in.
 */
const convertField = (name: string, value: unknown) => {
  const reply = { data: { list: [{ [name]: value }] } };
  convertTypesByName(reply);
  return reply.data.list[0][name];
};

// "1200.50" stays because `Number` turns it into 1200.5, which prints differently; "17.60" is a
// measure and skips that check. "1234567890" exceeds the nine digits allowed before the decimal
// point.
test.each<[string, unknown, unknown]>([
  ['auditState', '2', 2],
  ['isTax', '0', 0],
  ['notReadCount', '12', 12],
  ['carQuotaSurplus', '-1', -1],
  ['carQuotaSign', '4', 4],
  ['licence', '1', 1],
  ['oilPrice', '7.32', 7.32],
  ['totalAmount', '0.5', 0.5],
  ['lat', '24.793051', 24.793051],
  ['longitude', '102.58012345678', 102.58012345678],
  ['distince', '17.60', 17.6],
  // These strings are not converted to numbers: they are formatted, too long, or not numbers at all.
  ['totalAmount', '1200.50', '1200.50'],
  ['moneyTotal', '0.00', '0.00'],
  ['money', '+5', '+5'],
  ['amount', '', ''],
  ['type', '01', '01'],
  ['status', 'Y', 'Y'],
  ['signerType', '甲', '甲'],
  ['weight', '1e3', '1e3'],
  ['totalNum', '1234567890', '1234567890'],
  // Fields that contain text are strings, even if the text consists of digits only.
  ['name', '360', '360'],
  ['remark', '5', '5'],
  ['carNum', '4001', '4001'],
  ['versionNum', '2', '2'],
  ['provinceId', '530000', '530000'],
  ['value', '182340', '182340'],
  ['cardNo', 90300018, '90300018'],
  ['driverMobile', 13800000001, '13800000001'],
  ['groupCode', 4, '4'],
  ['businessLicence', '530111198', '530111198'],
  ['sign', '20261225', '20261225'],
  ['oil', 0, '0'],
  ['goodsCode', 92, '92'],
  ['gasType', '92', '92'],
  // Ids are strings, because pages compare them.
  ['id', 61, '61'],
  ['roadId', 61, '61'],
  ['fileIds', [61, '62'], ['61', '62']],
  ['roadId', 0, ''],
  ['isPaid', 1, 1],
  ['fileUrl', 61, '61'],
])('reads the field %s with the value %j as %j', (name, value, expected) =>
  expect(convertField(name, value)).toEqual(expected),
);

test('fields that identify a fuel purchase at the pump keep their type, because they are sent back to the pump', () => {
  // `gunNo` in the same object protects only `id`; `siteId` still becomes a string.
  const purchase = { id: 7, gunNo: 2, siteId: 3 };
  convertTypesByName(purchase);
  expect(purchase).toEqual({ id: 7, gunNo: 2, siteId: '3' });
});

test('state codes become numbers and region codes stay strings; a reply can be a plain list', () => {
  // "4" has fewer than five characters, "530100" has six. In a list, only items that are already
  // numbers are converted, so "7" stays.
  const rows = [{ state: { code: '4', name: '已完成' } }, { code: '530100', name: '昆明市' }, '7', null];
  convertTypesByName(rows);
  expect(rows).toEqual([{ state: { code: 4, name: '已完成' } }, { code: '530100', name: '昆明市' }, '7', null]);
});
