import { createContext, createElement, type ReactNode, useContext } from 'react';

import { RootStore } from './RootStore';

export { type Identity, isDriver, knownAs, type RoleType, roleTypes } from './identity';
export { insist, LatestReplies } from './LatestReplies';
export type * from './records';
export type { AuthorityStore, Entry } from './AuthorityStore';

/** The one root store of the run. */
export const store = new RootStore();
export const { endSession, finishLogin } = store;

const StoreContext = createContext(store);

export const RootStoreProvider = ({ children }: { children?: ReactNode }) =>
  createElement(StoreContext.Provider, { value: store }, children);

/** The root store for a screen; drawn by `observer`, the screen follows the fields that it reads. */
export const useStore = () => useContext(StoreContext);
