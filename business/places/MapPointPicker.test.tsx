import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';

import { type Place, sendHostEvent, standIn } from '@/app/host';
import { show } from '@/test';

import { MapPointPicker } from './';

test('a search that finds no place says so', async () => {
  standIn({ MapModule: { getCurrentPosition: () => ({ latitude: 25, longitude: 102 }) } });
  render(<MapPointPicker onPick={() => {}} />);
  // Nothing is known around the point of the map either.
  await screen.findByText('没搜到，请重试！');
  fireEvent.change(screen.getByPlaceholderText('输入地址名称'), { target: { value: '没有的地方' } });
  await waitFor(() => expect(screen.getAllByText('没搜到，请重试！')).toHaveLength(2));
});

test('a phone that may not tell its position says so once, and again whenever it is asked for', async () => {
  standIn({ MapModule: { getCurrentPosition: () => ({}), mayLocate: async () => false } });
  const why = '没有定位权限，请在系统设置中开启';
  const { tips } = show(() => <MapPointPicker onPick={() => {}} />);
  await screen.findByText(why);
  expect(tips).toEqual([]);

  act(() => sendHostEvent('MAP_TAP_POSITION', [{ name: '昆明站', street: '北京路' } as Place]));
  expect(screen.queryByText(why)).toBeNull();
  fireEvent.click(screen.getByLabelText('定位'));
  await waitFor(() => expect(tips).toEqual([why]));
  expect(screen.getByText(/昆明站/)).toBeTruthy();
});
