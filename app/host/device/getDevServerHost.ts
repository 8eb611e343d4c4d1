import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface SourceCode extends TurboModule {
  getConstants(): { scriptURL?: string | null };
}

/** Returns the host that a development build loads its scripts from. On a phone, "localhost" is the phone itself. */
export function getDevServerHost() {
  const scriptUrl = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL ?? '';
  return /^https?:\/\/([^:/]+)/.exec(scriptUrl)?.[1] ?? 'localhost';
}
