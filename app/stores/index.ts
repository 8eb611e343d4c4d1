import { createContext, createElement, type ReactNode, useContext } from 'react';

import { store } from './RootStore';

export {
  driverIdentity,
  type Identity,
  isDriver,
  isEnterprise,
  type RoleType,
  roleTypes,
  toPlatformIdentity,
} from './identity';
export { RequestTracker, requestWithRetry } from './RequestTracker';
export type * from './records';
export type { AuthorityStore, MenuEntry } from './AuthorityStore';

export { store };
export const { endSession, finishLogin } = store;

const StoreContext = createContext(store);

export const RootStoreProvider = ({ children }: { children?: ReactNode }) =>
  createElement(StoreContext.Provider, { value: store }, children);

/** Returns the root store. A component that is wrapped in `observer` re-renders when a field that it reads changes. */
export const useStore = () => useContext(StoreContext);
