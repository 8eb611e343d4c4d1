/*
 * Covers the route line and sub-line forms together with the functions of `roadLine` that they
 * build on. The first tests call those functions directly with plain records, where the suffixes
 * `From` and `To` tell the start from the end. The later ones render the forms, submit them and
 * compare what is sent with the stored record. Together they pin down that an edit starts from the
 * latest stored version and changes only what the user touched.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { mockPlatform, paths, renderPage } from '@/test';

import { AddOrEditLine } from './AddOrEditLine';
import { AddOrEditLineSub } from './AddOrEditLineSub';
import { addressTextAt, validateCities, withAddressText, withCity, withRegion } from './roadLine';

const kunming = { province: '云南省', provinceId: '53', city: '昆明市', cityId: '5301' };
/**
 * The start has ids and a district, the end has only names. `validateCities` must accept it all
 * the same.
 */
const line = {
  provinceFrom: '云南省',
  provinceIdFrom: '53',
  cityFrom: '昆明市',
  cityIdFrom: '5301',
  districtFrom: '官渡区',
  districtIdFrom: '530111',
  provinceTo: '云南省',
  cityTo: '大理州',
};
/**
 * Has address texts but no region fields, and its mileage and consumption are numbers.
 */
const storedSubline = {
  id: '91',
  pid: '9',
  name: '官渡段',
  startAddressDetails: '昆明市官渡区货场路6号',
  endAddressDetails: '大理州祥云县龙溪市场',
  mileage: 120,
  oilConsumption: 32.5,
};
/**
 * Contains no county entry, so any district left in a result must come from the line itself.
 */
const toRegionList = (city: string, id: string) => [
  { name: kunming.province, id: kunming.provinceId, type: 'province' as const },
  { name: city, id, type: 'city' as const },
];

// The start is checked first: with both ends missing, the message asks for the start.
test.each([
  [{}, '请选择起点'],
  [{ provinceTo: '云南省', cityTo: '大理州' }, '请选择起点'],
  [{ provinceFrom: '云南省', cityFrom: '昆明市' }, '请选择终点'],
  [line, ''],
])('asks for the start or end of a route line only if it is missing', (fields, errorMessage) =>
  expect(validateCities(fields)).toBe(errorMessage),
);

test('the start or end of a route line keeps its district only as long as its city stays the same', () => {
  expect(withCity(line, 'From', toRegionList('昆明市', '5301'))).toEqual(line);
  // A different city empties the district and its id to '' instead of removing the fields. The end
  // of the line stays untouched.
  expect(withCity(line, 'From', toRegionList('玉溪市', '5304'))).toEqual({
    ...line,
    cityFrom: '玉溪市',
    cityIdFrom: '5304',
    districtFrom: '',
    districtIdFrom: '',
  });
});

const xiangyun = ['云南省', '大理州', '祥云县'];
// Each row holds the old district, the address, the new region and the expected text. 祥云县龙溪市场
// already begins with the county, so only province and city are put in front. In 云南省烟草公司仓库 the
// province belongs to a company name and must survive. In 官渡区官渡区医院 only the first 官渡区 is the
// region; the second is part of the hospital's name. An empty county, as for 东莞市, adds nothing.
test.each([
  ['', '云南省大理州祥云县龙溪市场', xiangyun, '云南省大理州祥云县龙溪市场'],
  ['', '祥云县龙溪市场', xiangyun, '云南省大理州祥云县龙溪市场'],
  ['', '云南省烟草公司仓库', xiangyun, '云南省大理州祥云县云南省烟草公司仓库'],
  ['', '东莞市厚街镇1号', ['广东省', '东莞市', ''], '广东省东莞市厚街镇1号'],
  ['官渡区', '云南省昆明市官渡区货场路6号', xiangyun, '云南省大理州祥云县货场路6号'],
  ['', '云南省昆明市官渡区货场路6号', ['云南省', '昆明市', '官渡区'], '云南省昆明市官渡区货场路6号'],
  ['官渡区', '云南省昆明市官渡区官渡区医院', ['云南省', '昆明市', '官渡区'], '云南省昆明市官渡区官渡区医院'],
])(
  'a newly selected region replaces the old one in the address, and is not added twice',
  (district, address, [province, city, county], expectedAddress) => {
    const previousLine = { provinceFrom: '云南省', cityFrom: '昆明市', districtFrom: district };
    const list: Parameters<typeof withRegion>[2] = [
      { name: province, type: 'province' },
      { name: city, type: 'city' },
      { name: county, type: 'county' },
    ];
    // The address is stored under the old region first, so that `withRegion` has an old region to
    // take out of the text.
    expect(addressTextAt(withRegion(withAddressText(previousLine, 'From', address), 'From', list), 'From')).toBe(
      expectedAddress,
    );
  },
);

test("saves an edited route line without undoing a colleague's changes, and returns to the list", async () => {
  const item = { id: '9', name: '老名', ...line };
  // The stored version differs from the `item` passed to the form in `cityTo`, as if a colleague
  // had changed it after the list was loaded.
  const { requests } = mockPlatform({
    [paths.salesman.queryRoad]: { data: { ...item, cityTo: '保山市' } },
    [paths.salesman.updateRoad]: { data: null },
  });
  const { toasts, navigations } = renderPage(AddOrEditLine, { type: 'edit', item });
  expect(screen.getByText('云南省-昆明市')).toBeTruthy();
  fireEvent.change(screen.getByLabelText('路线别名'), { target: { value: '昆大专线' } });
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(navigations).toEqual([['goToNext', { routeName: 'LinaMain' }]]));
  // 保山市 comes from the stored version and the name from the form. `toEqual` also rules out
  // additional fields with a value.
  expect(requests.at(-1)?.[1]).toEqual({ ...item, cityTo: '保山市', name: '昆大专线' });
  expect(toasts).toEqual(['修改成功']);
});

// The rows hold functions so that rendering happens inside the test, after the platform has been
// mocked.
test.each([
  ['line', () => renderPage(AddOrEditLine, { type: 'edit', item: { id: '9', ...line } })],
  ['sub-line', () => renderPage(AddOrEditLineSub, { type: 'edit', detail: storedSubline })],
])('does not save a route %s if its latest version could not be loaded', async (_, renderForm) => {
  const { changes } = mockPlatform({
    [paths.salesman.queryRoad]: { success: false, msg: '系统繁忙' },
    [paths.salesman.updateRoad]: {},
  });
  const { toasts, navigations } = renderForm();
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(toasts).toEqual(['系统繁忙']));
  // The failed query is not counted in `changes`, so an empty array means that no update was sent.
  expect([changes, navigations]).toEqual([[], []]);
});

test('keeps the mileage and the fuel consumption of a sub-line when only its name changes', async () => {
  const { changes } = mockPlatform({
    [paths.salesman.queryRoad]: { data: { id: '9', sonRoadLine: [storedSubline] } },
    [paths.salesman.updateRoad]: {},
  });
  renderPage(AddOrEditLineSub, { type: 'edit', detail: storedSubline });
  // `getByDisplayValue` throws if nothing matches, so these two lines are checks without an
  // `expect`.
  screen.getByDisplayValue('120');
  screen.getByDisplayValue('32.5');
  fireEvent.change(screen.getByLabelText('路线名'), { target: { value: '官渡至祥云' } });
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(changes).toHaveLength(1));
  // The inputs show text, but the saved values must still be the numbers 120 and 32.5; '120' would
  // fail here.
  expect(changes[0][1]).toEqual({ ...storedSubline, name: '官渡至祥云' });
});

// The last column lists the region labels in the order in which they appear. An empty array means
// the form shows none, as for a stored sub-line that has only an address text.
test.each<[string, 'add' | 'edit', object, string[]]>([
  ['shows region fields for a new sub-line', 'add', {}, ['起点省市区', '终点省市区']],
  [
    'shows no region fields for a stored sub-line without regions',
    'edit',
    { startAddressDetails: '昆明市官渡区货场路6号' },
    [],
  ],
  ['shows region fields for a stored sub-line with regions', 'edit', line, ['起点省市区', '终点省市区']],
])('the form %s', (_, type, detail, expectedLabels) => {
  mockPlatform();
  renderPage(AddOrEditLineSub, { type, detail: { pid: '9', ...detail } });
  expect(screen.queryAllByText(/省市区/).map(({ textContent }) => textContent)).toEqual(expectedLabels);
});
