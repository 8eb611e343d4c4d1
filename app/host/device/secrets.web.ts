import storage from '@react-native-async-storage/async-storage';

/** Browsers have no secure store, but only pages from the same origin can read these entries. */
export const secrets = {
  get: (name: string): Promise<string | null> => storage.getItem(name),
  set: (name: string, value: string): Promise<void> => storage.setItem(name, value),
  isReplaced: (name: string, ownValue: string | null) => ![null, ownValue].includes(localStorage.getItem(name)),
  remove: (name: string): Promise<void> => storage.removeItem(name),
};
