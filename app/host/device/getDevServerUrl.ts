import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface SourceCode extends TurboModule {
  getConstants(): { scriptURL?: string | null };
}

/** Returns the URL of the server from which a development build loads its scripts, without a trailing slash. */
export function getDevServerUrl() {
  const scriptUrl = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL ?? '';
  return /^https?:\/\/[^/]+/.exec(scriptUrl)?.[0] ?? '';
}
