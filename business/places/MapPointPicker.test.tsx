/*
 * Tests the map page against a mocked host: an empty search, a missing location permission, and
 * taps whose place names are still loading. Each test sets up the host before it renders, because
 * the page starts locating as soon as it mounts.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';

import { mockHost, type Place, sendHostEvent } from '@/app/host';
import { renderPage } from '@/test';

import { MapPointPicker } from './';

test('shows a message if a search finds no place', async () => {
  mockHost({ MapModule: { getCurrentPosition: () => ({ latitude: 25, longitude: 102 }) } });
  render(<MapPointPicker onSelect={() => {}} />);
  // The list of places around the point on the map is empty, too, so it already shows the same message.
  await screen.findByText('没搜到，请重试！');
  fireEvent.change(screen.getByPlaceholderText('输入地址名称'), { target: { value: '没有的地方' } });
  // The nearby list stays mounted under the search results, so the second match can only come from
  // the search.
  await waitFor(() => expect(screen.getAllByText('没搜到，请重试！')).toHaveLength(2));
});

test('if the location permission is missing, says so on the page first, then in a toast each time the user taps 定位', async () => {
  mockHost({ MapModule: { getCurrentPosition: () => ({}), requestLocationPermission: async () => false } });
  const reason = '没有定位权限，请在系统设置中开启';
  const { toasts } = renderPage(() => <MapPointPicker onSelect={() => {}} />);
  await screen.findByText(reason);
  expect(toasts).toEqual([]);

  // Places from the map replace the reason in the list. From then on, a failure has to go to a
  // toast and leave 昆明站 in place.
  act(() => sendHostEvent('MAP_TAP_POSITION', [{ name: '昆明站', street: '北京路' } as Place]));
  expect(screen.queryByText(reason)).toBeNull();
  fireEvent.click(screen.getByLabelText('定位'));
  await waitFor(() => expect(toasts).toEqual([reason]));
  expect(screen.getByText(/昆明站/)).toBeTruthy();
});

test('a tapped place can be submitted only after its name has arrived', async () => {
  // jsdom does no layout and reports 0 for these sizes, so the map is given 400 by 400.
  jest.spyOn(Element.prototype, 'clientWidth', 'get').mockReturnValue(400);
  jest.spyOn(Element.prototype, 'clientHeight', 'get').mockReturnValue(400);
  // Keeps each lookup pending until the test answers it: index 0 belongs to the start position, 1
  // and 2 to the two taps.
  const resolvers: ((name: string) => Promise<void>)[] = [];
  mockHost({
    MapModule: { getCurrentPosition: () => ({ latitude: 25, longitude: 102 }) },
    places: {
      findNearby: () =>
        new Promise((resolve) => resolvers.push((name) => act(async () => resolve([{ name, street: '' } as Place])))),
    },
  });
  const selectedNames: string[] = [];
  render(<MapPointPicker onSelect={({ name }) => selectedNames.push(name)} />);
  await waitFor(() => expect(resolvers).toHaveLength(1));
  await resolvers[0]('昆明站');
  expect(screen.getByText('提交')).toBeTruthy();

  const tapMap = () => act(async () => void fireEvent.click(document.querySelector('.map')!));
  const isLoading = () => !screen.queryByText('提交') && Boolean(screen.queryByRole('progressbar'));
  await tapMap();
  await tapMap();
  expect(isLoading()).toBe(true);
  await resolvers[1]('大理站');
  // The second tap has outdated this answer, so it must not bring the submit button back.
  expect(isLoading()).toBe(true);
  await resolvers[2]('楚雄站');
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(selectedNames).toEqual(['楚雄站']));
});
