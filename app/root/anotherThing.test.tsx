/*
 * Checks that the report form keeps its state per waybill: returning to the same report brings
 * back a typed weight, while the report of another waybill starts without it. The navigator runs
 * with an empty home page, and each move goes through the app's own navigation functions.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import { goTo, goToNamed } from '@/app/navigation';
import { paths, platform, show } from '@/test';

import { Navigator } from './Navigator';
import { screens } from './screens';
import { useRouterEvents } from './useRouterEvents';

screens.Welcome = () => null;

function App() {
  useRouterEvents();
  return <Navigator />;
}

test("a driver who is led from one waybill's report to that of another finds none of the first one's weights", async () => {
  platform({ [paths.supply.unitList]: { data: [] } });
  show(App);
  const report = (transportNo: string, id: string) =>
    act(async () => {
      const guideData = { id, waybillType: 3, isWeighing: 1 };
      goTo('ReceiptUpload', { transportNo, guideData, data: { loadingStatus: 1 }, routerFrom: 'DriverWayOrder' });
    });
  await report('YD1', 'G1');
  fireEvent.change(await screen.findByLabelText('毛重'), { target: { value: '48.62' } });
  await act(async () => goTo('Setting'));
  // As the camera leads back to its form.
  await act(async () => goToNamed('ReceiptUpload'));
  screen.getByDisplayValue('48.62');

  await act(async () => goTo('Setting'));
  await report('YD2', 'G2');
  // Waiting for the field gives the next check its meaning, since a form that has not rendered
  // would pass it too.
  await screen.findByLabelText('毛重');
  expect(screen.queryByDisplayValue('48.62')).toBeNull();
});
