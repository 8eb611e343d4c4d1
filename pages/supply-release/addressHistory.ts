import { AsyncStorage, cache } from '@/app/storage';

import type { SourceAddress } from './sourceForm';

const limit = 10;

/** Returns the most recently used addresses, newest first. Addresses with the same details count as one. */
export function withUsed(known: readonly SourceAddress[] | null | undefined, used: readonly SourceAddress[]) {
  const seen = new Set<string>();
  const isNew = ({ addressDetails }: SourceAddress) => !seen.has(addressDetails) && Boolean(seen.add(addressDetails));
  return [...used, ...(known ?? [])].filter(isNew).slice(0, limit);
}

export const usedAddresses = () => AsyncStorage.getItem<SourceAddress[]>(cache.SOURCE_HISTORY_ADDRESS);

export async function keepAddresses(used: SourceAddress[]) {
  await AsyncStorage.setItem(cache.SOURCE_HISTORY_ADDRESS, withUsed(await usedAddresses(), used));
}

export const forgetAddresses = () => AsyncStorage.removeItem(cache.SOURCE_HISTORY_ADDRESS);
