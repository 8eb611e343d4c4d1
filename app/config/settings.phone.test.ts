import { TurboModuleRegistry } from 'react-native';

test('in development, phones find the platform on the server from which they have loaded the app', async () => {
  const scriptURL = 'http://192.168.1.5:8081/index.ts.bundle//&platform=ios&dev=true';
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({ getConstants: () => ({ scriptURL }) });
  // The settings are read when their module is loaded.
  const { settings } = await import('./settings');
  expect(settings.versionConfigAddress).toBe('http://192.168.1.5:8081/setting/versionConfig/getVersionConfig');
});
