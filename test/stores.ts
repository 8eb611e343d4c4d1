import { isObservable, runInAction, toJS } from 'mobx';

import { store } from '@/app/stores';

/** The fields of a store as they are now, without its functions and its way to the other stores. */
const fieldsOf = (owner: object) =>
  Object.entries(owner)
    .filter(([, value]) => typeof value !== 'function' && value !== store)
    .map(([name, value]) => [name, toJS(value)]);

/** Gives what puts the stores back to how they are now. */
export function rememberStores() {
  const members: object[] = Object.values(store).filter((member) => isObservable(member));
  const fields = members.map(fieldsOf);
  return () => {
    store.replies.forgetAll();
    store.basicStore.replies.forgetAll();
    // For whom messages are awaited; else the next test's user of the same id would get none.
    Object.assign(store, { followed: '' });
    runInAction(() => members.forEach((member, i) => Object.assign(member, toJS(Object.fromEntries(fields[i])))));
  };
}
