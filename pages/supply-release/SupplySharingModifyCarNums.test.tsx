/*
 * Checks that a new total is saved through the request that fits the source: one for the total
 * alone, or one that also covers the carriers.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { mockPlatform, paths, renderPage } from '@/test';

import { SupplySharingModifyCarNums } from './SupplySharingModifyCarNums';

const carrier = {
  id: 'C1',
  enterpriseId: '2002',
  enterpriseName: '滇通物流',
  assignType: { code: 1 },
  carQuota: 0,
  carQuotaSur: 0,
  carQuotaSurplus: 0,
  cars: null,
};

// `toMatchObject` ignores further fields, such as `carNums` in the second request. A single click
// must be enough, so this carrier may not trigger the question about unassigned vehicles.
test.each([
  ['without carriers', [], paths.supply.updateCarQuotaNums, { id: '7', carQuota: '12' }],
  ['with carriers', [carrier], paths.supply.updateSourceCarNums, { id: '7', totalCarQuota: '12' }],
])('saves the new number of vehicles for a source %s', async (_, carNums, path, sentFields) => {
  const { changes } = mockPlatform({ [path]: {} });
  renderPage(SupplySharingModifyCarNums, { data: { id: '7', carQuota: 10, carNums } });
  fireEvent.change(screen.getByLabelText('总需车辆数'), { target: { value: '12' } });
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(changes).toMatchObject([[path, sentFields]]));
});
