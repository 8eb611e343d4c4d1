/*
 * Checks that a page opened again with different parameters does not show what belonged to the
 * earlier ones. The first test covers typed input and the second covers displayed data. Both put
 * another page on top between the two openings, so the earlier page has been covered when the new
 * parameters arrive.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import { goTo, goToByName } from '@/app/navigation';
import { mockPlatform, paths, renderPage } from '@/test';

import { Navigator } from './Navigator';
import { screens } from './screens';
import { useRouterEvents } from './useRouterEvents';

screens.Welcome = () => null;

function App() {
  useRouterEvents();
  return <Navigator />;
}

test('when a driver opens the report for another waybill, the weights from the previous waybill are gone', async () => {
  mockPlatform({ [paths.supply.unitList]: { data: [] } });
  renderPage(App);
  const openReport = (transportNo: string, id: string) =>
    act(async () => {
      const guideData = { id, waybillType: 3, isWeighing: 1 };
      goTo('ReceiptUpload', { transportNo, guideData, data: { loadingStatus: 1 }, routerFrom: 'DriverWayOrder' });
    });
  await openReport('YD1', 'G1');
  fireEvent.change(await screen.findByLabelText('毛重'), { target: { value: '48.62' } });
  await act(async () => goTo('Setting'));
  // This is how the camera returns to its form.
  await act(async () => goToByName('ReceiptUpload'));
  // Returning by name passes no new parameters, so the typed weight must survive.
  screen.getByDisplayValue('48.62');

  await act(async () => goTo('Setting'));
  await openReport('YD2', 'G2');
  await screen.findByLabelText('毛重');
  expect(screen.queryByDisplayValue('48.62')).toBeNull();
});

test('if the dispatcher selects another vehicle, the last step of the dispatch shows it', async () => {
  mockPlatform({
    [paths.supply.unitList]: { data: [] },
    [paths.dispatch.getContactOrderDetail]: { data: { orderId: '6101' } },
  });
  renderPage(App);
  // Both rounds use order 6101, and only the vehicle differs. A page that noticed nothing but a
  // new order would still show 云A11111 in the second round.
  for (const carNo of ['云A11111', '云A22222']) {
    const car = { id: carNo, carNo, driver: [{ id: carNo }] };
    const params = { orderId: '6101', carNo: [carNo], checkListClick: [car], cur: 0 };
    await act(async () => goTo('ImmediateSendSubmit', params));
    await screen.findByText(carNo);
    await act(async () => goTo('Setting'));
  }
});
