import { fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { paths, platform, show } from '@/test';

import { ForwardingSource } from './ForwardingSource';

const others = Array.from({ length: 50 }, (_, index) => ({ id: `other${index}`, driverLsPer: 1 }));

test.each([
  ['has changed the other price', { driverJmPer: 300, driverLsPer: 280 }, '280'],
  ['has gone back to the original price', { driverJmPer: '0.00', driverLsPer: '0.00' }, '310'],
])('who changes one price undoes nothing when a colleague %s', async (_, now, casual) => {
  const { changes } = platform({
    [lists.supply.pageCyOrderSource.url]: ({ pageNo }) => ({
      data: { list: Number(pageNo) === 1 ? others : [{ id: '7', ...now }] },
    }),
    [paths.supply.updateDriverPer]: {},
  });
  const { tips } = show(ForwardingSource, { id: '7', title: '修改运价', driverJmPer: 300, driverLsPer: 310 });
  fireEvent.change(screen.getByLabelText('加盟车'), { target: { value: '320' } });
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(tips).toEqual(['修改成功']));
  const sent = { id: '7', driverJmPer: '320', driverLsPer: casual, driverOriginalPer: '' };
  expect(changes).toEqual([[paths.supply.updateDriverPer, sent]]);
});
