import { lazyScreen, type NoParams } from '@/app/navigation';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** `part` names a gallery of widgets. */
    Test: { part?: string };
    Button: NoParams;
    Tabs: NoParams;
    ListViewDemo: NoParams;
    IQKeyboardManager: NoParams;
  }
}

/** Pages to try and to look at the shared widgets; nothing in the app leads here. */
export const routes = {
  Test: lazyScreen(() => import('./Test'), 'Test'),
  Button: lazyScreen(() => import('./Button'), 'Button', 'Button'),
  Tabs: lazyScreen(() => import('./Tabs'), 'Tabs', 'Tabs'),
  ListViewDemo: lazyScreen(() => import('./ListViewDemo'), 'ListViewDemo', '列表'),
  IQKeyboardManager: lazyScreen(() => import('./IQKeyboardManager'), 'IQKeyboardManager', 'IQKeyboardManager'),
};
