import { screen } from '@testing-library/react-native';

import { AsyncStorage, cache } from '@/app/storage';
import { installApp } from '@/test/phone/app';
import { phone } from '@/test/phone/modules';

test('who installs the app anew is nobody yet, although the phone still has the former session', async () => {
  phone.secrets.set(cache.TOKEN_ID, { value: '"former"' });
  await installApp();
  await screen.findByText('同意并继续');
  expect(phone.secrets.size).toBe(0);
  expect(await AsyncStorage.getItem(cache.TOKEN_ID)).toBeNull();
});
