/*
 * Keeps a short list of used addresses in device storage, merging new ones into the stored list on
 * each save.
 */
import { AsyncStorage, cache } from '@/app/storage';
import type { SourceAddress } from '@/business/source';

const maxAddresses = 10;

/** Returns the most recently used addresses, newest first. Addresses with the same details count as one. */
export function mergeUsedAddresses(
  previousAddresses: readonly SourceAddress[] | null | undefined,
  newAddresses: readonly SourceAddress[],
) {
  const seenDetails = new Set<string>();
  // Set.add returns the set, which is truthy, so one expression both records the details and keeps
  // the address.
  const recordIfNew = ({ addressDetails }: SourceAddress) =>
    !seenDetails.has(addressDetails) && Boolean(seenDetails.add(addressDetails));
  // New addresses come first, so their copy survives; cutting after filtering keeps duplicates
  // from using up places.
  return [...newAddresses, ...(previousAddresses ?? [])].filter(recordIfNew).slice(0, maxAddresses);
}

export const loadUsedAddresses = () => AsyncStorage.getItem<SourceAddress[]>(cache.SOURCE_HISTORY_ADDRESS);

export async function addUsedAddresses(newAddresses: SourceAddress[]) {
  await AsyncStorage.setItem(cache.SOURCE_HISTORY_ADDRESS, mergeUsedAddresses(await loadUsedAddresses(), newAddresses));
}

export const clearUsedAddresses = () => AsyncStorage.removeItem(cache.SOURCE_HISTORY_ADDRESS);
