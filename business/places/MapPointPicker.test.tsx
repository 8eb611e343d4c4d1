import { fireEvent, render, screen, waitFor } from '@testing-library/react';

import { MapPointPicker } from './';

test('a search that finds no place says so', async () => {
  render(<MapPointPicker onPick={() => {}} />);
  // Nothing is known around the point of the map either.
  await screen.findByText('没搜到，请重试！');
  fireEvent.change(screen.getByPlaceholderText('输入地址名称'), { target: { value: '没有的地方' } });
  await waitFor(() => expect(screen.getAllByText('没搜到，请重试！')).toHaveLength(2));
});
