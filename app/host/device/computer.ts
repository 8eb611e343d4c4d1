import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface SourceCode extends TurboModule {
  getConstants(): { scriptURL?: string | null };
}

/** Name of the computer that a development build gets its scripts from: on a phone "localhost" is the phone. */
export function computer() {
  const scripts = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL ?? '';
  return /^https?:\/\/([^:/]+)/.exec(scripts)?.[1] ?? 'localhost';
}
