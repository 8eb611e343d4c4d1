/*
 * Renders the tools row for three kinds of driver, presses the expense button, and checks both the
 * message and the navigation.
 */
import { fireEvent, screen } from '@testing-library/react';

import { renderPage } from '@/test';

import { DriverToolsRow } from './DriverToolsRow';

test.each([
  ['not certified, no vehicle', {}, '请完成司机认证'],
  ['certified, no vehicle', { driverCerStatus: 2 }, '请绑定车辆'],
  ['certified, with a vehicle', { driverCerStatus: 2, driverCarList: [{}] }, undefined],
])('opens expense reports only for certified drivers with a vehicle: %s', (_, driver, expectedMessage) => {
  const { navigations } = renderPage(() => <DriverToolsRow {...driver} />);
  fireEvent.click(screen.getByText('费用上报'));
  if (expectedMessage) expect(screen.getByText(expectedMessage)).toBeTruthy();
  // A refused press must leave no navigation at all, so a message shown in addition to opening the
  // page would fail too.
  expect(navigations).toEqual(expectedMessage ? [] : [['goToNext', { routeName: 'DriverExpenseReport' }]]);
});
