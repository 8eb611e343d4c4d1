export { Button } from './Button';
export { IQKeyboardManager } from './IQKeyboardManager';
export { ListViewDemo } from './ListViewDemo';
export { Tabs } from './Tabs';
export { Test } from './Test';
