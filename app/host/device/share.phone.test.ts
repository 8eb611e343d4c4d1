/*
 * Checks that `share.page` passes the title and link to the share sheet and returns without its
 * answer.
 */
import { Share } from 'react-native';

import { share } from './share';

test('does not wait for the share sheet, which may never report back if the user cancels in the other app', async () => {
  // This promise never settles, so awaiting it in `page` would make the test time out.
  const open = jest.spyOn(Share, 'share').mockReturnValue(new Promise(() => {}));
  await share.page({ title: '货源', url: 'https://platform.example/1' });
  expect(open).toHaveBeenCalledWith({ title: '货源', message: '货源\nhttps://platform.example/1' });
});
