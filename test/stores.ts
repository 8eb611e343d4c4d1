import { isObservable, runInAction, toJS } from 'mobx';

import { store } from '@/app/stores';

/** Returns the current fields of a store, without its functions and its reference to the other stores. */
const entriesOf = (childStore: object) =>
  Object.entries(childStore)
    .filter(([, value]) => typeof value !== 'function' && value !== store)
    .map(([name, value]) => [name, toJS(value)]);

/** Remembers the state of all stores, and returns a function that restores it. */
export function snapshotStores() {
  const stores: object[] = Object.values(store).filter((childStore) => isObservable(childStore));
  const savedEntries = stores.map(entriesOf);
  return () => {
    store.requestTracker.forgetAll();
    store.basicStore.requestTracker.forgetAll();
    // Forget which user's messages the app has subscribed to. Otherwise, a user with the same id would get no messages
    // in the next test.
    store['loadedIdentity'] = '';
    runInAction(() =>
      stores.forEach((childStore, i) => Object.assign(childStore, toJS(Object.fromEntries(savedEntries[i])))),
    );
  };
}
