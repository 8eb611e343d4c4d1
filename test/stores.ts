import { isObservable, runInAction, toJS } from 'mobx';

import { store } from '@/app/stores';

/** Returns the current fields of a store, without its functions and its reference to the other stores. */
const fieldsOf = (owner: object) =>
  Object.entries(owner)
    .filter(([, value]) => typeof value !== 'function' && value !== store)
    .map(([name, value]) => [name, toJS(value)]);

/** Remembers the state of all stores, and returns a function that restores it. */
export function snapshotStores() {
  const members: object[] = Object.values(store).filter((member) => isObservable(member));
  const fields = members.map(fieldsOf);
  return () => {
    store.replies.forgetAll();
    store.basicStore.replies.forgetAll();
    // Forget which user's messages the app has subscribed to. Otherwise, a user with the same id would get no messages
    // in the next test.
    Object.assign(store, { followed: '' });
    runInAction(() => members.forEach((member, i) => Object.assign(member, toJS(Object.fromEntries(fields[i])))));
  };
}
