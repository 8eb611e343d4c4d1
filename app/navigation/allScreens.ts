import { createContext, useContext } from 'react';

import type { Screen } from './lazyScreens';

/** Every screen by its route name; the root provides them to pages that show others inside, such as tabs. */
export const AllScreens = createContext<Record<string, Screen | undefined>>({});

export const useAllScreens = () => useContext(AllScreens);
