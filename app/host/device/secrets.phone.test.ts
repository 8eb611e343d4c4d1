import { phone } from '@/test/phone/modules';

import { secrets } from './secrets';

test('a session stays on its phone: no backup takes it along', async () => {
  await secrets.set('token', 'abc');
  expect(await secrets.get('token')).toBe('abc');
  expect(phone.secrets.get('token')).toMatchObject({ keychainAccessible: 'WHEN_UNLOCKED_THIS_DEVICE_ONLY' });
});
