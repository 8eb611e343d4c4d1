/*
 * Declares, for the type checker only, the reply types of the dictionary calls, merged by key into
 * the shared `Services` interface.
 */
import type { DictionaryEntry } from './';

declare module '@/app/api/apiTypes' {
  interface Services {
    'lendivaApi.FincialEnums'(): Reply<DictionaryEntry[]>;
    'lendivaApi.payUseEnum'(): Reply<DictionaryEntry[]>;
    'lendivaApi.RepayStatusEnum'(): Reply<DictionaryEntry[]>;
    'lendivaDriverApi.DriverApplyAppStateEnum'(): Reply<DictionaryEntry[]>;
    'lendivaDriverApi.getDictByClassName'(className: string): Reply<DictionaryEntry[]>;
  }
}
