import { fireEvent, screen, waitFor } from '@testing-library/react';

import { paths, platform, show } from '@/test';

import { AddOrEditLine } from './AddOrEditLine';
import { AddOrEditLineSub } from './AddOrEditLineSub';
import { missingEnd, withEnd } from './roadLine';

const kunming = { province: '云南省', provinceId: '53', city: '昆明市', cityId: '5301' };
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
const levels = (city: string, id: string) => [
  { name: kunming.province, id: kunming.provinceId, type: 'province' as const },
  { name: city, id, type: 'city' as const },
];

test.each([
  [{}, '请选择起点'],
  [{ provinceTo: '云南省', cityTo: '大理州' }, '请选择起点'],
  [{ provinceFrom: '云南省', cityFrom: '昆明市' }, '请选择终点'],
  [line, ''],
])('of %o is missing: %s', (known, missing) => expect(missingEnd(known)).toBe(missing));

test('an end keeps its district only while it stays in the city', () => {
  expect(withEnd(line, 'From', levels('昆明市', '5301'))).toEqual(line);
  expect(withEnd(line, 'From', levels('玉溪市', '5304'))).toEqual({
    ...line,
    cityFrom: '玉溪市',
    cityIdFrom: '5304',
    districtFrom: '',
    districtIdFrom: '',
  });
});

test('a changed route line is saved whole, with what others have changed, and leads back to the list', async () => {
  const item = { id: '9', name: '老名', ...line };
  const { asked } = platform({
    [paths.salesman.queryRoad]: { data: { ...item, cityTo: '保山市' } },
    [paths.salesman.updateRoad]: { data: null },
  });
  const { tips, went } = show(AddOrEditLine, { type: 'edit', item });
  expect(screen.getByText('云南省-昆明市')).toBeTruthy();
  fireEvent.change(screen.getByLabelText('路线别名'), { target: { value: '昆大专线' } });
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(went).toEqual([['goToNext', { routeName: 'LinaMain' }]]));
  expect(asked.at(-1)?.[1]).toEqual({ ...item, cityTo: '保山市', name: '昆大专线' });
  expect(tips).toEqual(['修改成功']);
});

test.each<[string, 'add' | 'edit', object, string[]]>([
  ['a new run', 'add', {}, ['起点省市区', '终点省市区']],
  ['a stored one that has only addresses', 'edit', { startAddressDetails: '昆明市官渡区货场路6号' }, []],
  ['a stored one with its regions', 'edit', line, ['起点省市区', '终点省市区']],
])('%s offers the regions that its addresses may begin with', (_, type, detail, regions) => {
  platform();
  show(AddOrEditLineSub, { type, detail: { pid: '9', ...detail } });
  expect(screen.queryAllByText(/省市区/).map(({ textContent }) => textContent)).toEqual(regions);
});
