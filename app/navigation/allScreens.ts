import { createContext, useContext } from 'react';

import type { Screen } from './lazyScreens';

/** All pages by route name, for pages that show other pages inside them, such as tabs. The root provides them. */
export const AllScreensContext = createContext<Record<string, Screen | undefined>>({});

export const useAllScreens = () => useContext(AllScreensContext);
