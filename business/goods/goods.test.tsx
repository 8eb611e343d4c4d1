/*
 * Runs the goods type picker against a mocked platform that finds no types, so that each search
 * ends in the offer to add the typed name. The first test follows such a name through selection,
 * history and a second confirmation. The second checks that the offer disappears when the text
 * changes.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';

import { AsyncStorage, cache } from '@/app/storage';
import { mockPlatform, paths, renderPage } from '@/test';

import { GoodsTypePicker } from './GoodsTypePicker';

test('accepts a name that the platform does not know, and puts it first in the history', async () => {
  // Five names fill the history up to its limit, so adding one more must push out the last.
  await AsyncStorage.setItem(cache.SOURCE_INFO_SEARCH_HISTORY_LIST, ['水泥', '钢材', '石膏', '煤炭', '化肥']);
  const { requests } = mockPlatform({ [paths.supply.listGoodsTypeVoByGoodsName]: { data: [] } });
  const selectedTypes: object[] = [];
  function Form() {
    const [isOpen, setIsOpen] = useState(true);
    return (
      <>
        <GoodsTypePicker
          visible={isOpen}
          changeVisible={() => setIsOpen(false)}
          getData={({ goodsType }) => {
            selectedTypes.push(goodsType);
            setIsOpen(false);
          }}
        />
        <button onClick={() => setIsOpen(true)}>open</button>
      </>
    );
  }
  const { toasts } = renderPage(Form);
  await screen.findByText('化肥');
  // Nothing is selected yet, so confirming may only show the tip.
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(toasts).toEqual(['请选择货物类型']));

  const field = screen.getByPlaceholderText('请输入货物名称搜索');
  // Both changes fall within the search delay, so the second cancels the timer of the first and a
  // single request for "线材" is expected below.
  for (const text of ['线', '线材']) fireEvent.change(field, { target: { value: text } });
  fireEvent.click(await screen.findByText('添加到货物名称'));
  expect(requests.map(([, params]) => params)).toEqual([{ goodsName: '线材' }]);
  const newType = { id: '', name: '线材', pid: '', pname: '' };
  await waitFor(() => expect(selectedTypes).toEqual([newType]));
  const storedNames = await AsyncStorage.getItem(cache.SOURCE_INFO_SEARCH_HISTORY_LIST);
  expect(storedNames).toEqual(['线材', '水泥', '钢材', '石膏', '煤炭']);

  // The user can confirm the same name again.
  fireEvent.click(screen.getByText('open'));
  // `Form` keeps the picker mounted while it is closed, so the picker still knows the chosen type
  // and opens with its row instead of the search.
  await screen.findByText('更改');
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(selectedTypes).toEqual([newType, newType]));
});

test('stops offering an unknown name as soon as the user types another', async () => {
  mockPlatform({ [paths.supply.listGoodsTypeVoByGoodsName]: { data: [] } });
  renderPage(() => <GoodsTypePicker visible changeVisible={() => {}} getData={() => {}} />);
  const enterName = (value: string) =>
    fireEvent.change(screen.getByPlaceholderText('请输入货物名称搜索'), { target: { value } });
  enterName('shuini');
  await screen.findByText('添加到货物名称');
  enterName('水泥');
  // This check runs before the delayed search for "水泥" starts. `results.text` is still "shuini"
  // and no longer equals the field, which hides the offer.
  expect(screen.queryByText('添加到货物名称')).toBeNull();
  await screen.findByText('添加到货物名称');
  expect(screen.getByText('水泥')).toBeTruthy();
});
