/*
 * Checks that the label 示例 appears on the enlarged picture as well as on the tile behind it.
 */
import { fireEvent, screen } from '@testing-library/react';

import { ExampleTile } from '@/business/receipt';
import { renderPage } from '@/test';

test('an enlarged example is marked as one, too', async () => {
  renderPage(() => <ExampleTile fileId="f1" />);
  fireEvent.click(screen.getByLabelText('查看示例'));
  await screen.findByLabelText('关闭');
  expect(screen.getAllByText('示例')).toHaveLength(2);
});
