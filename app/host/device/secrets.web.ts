import storage from '@react-native-async-storage/async-storage';

/** A browser has no secure store; only pages of the same origin read these entries. */
export const secrets = {
  get: (name: string): Promise<string | null> => storage.getItem(name),
  set: (name: string, value: string): Promise<void> => storage.setItem(name, value),
  isReplaced: (name: string, mine: string | null) => ![null, mine].includes(localStorage.getItem(name)),
  remove: (name: string): Promise<void> => storage.removeItem(name),
};
