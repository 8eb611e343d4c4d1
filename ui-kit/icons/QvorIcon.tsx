/*
 * Offers a fixed set of pictures as icon components, in two ways. `QvorIcon` looks up a name that
 * is known only at run time, and the exported constants each have their name built in. Both draw
 * through `Picture` and take their names from `vectorIconNames`, so an icon has to be listed there
 * before either can show it.
 */
import { Picture, type PictureProps } from '@/images';

/**
 * Leaves out `name`, which `createIcon` fixes and `QvorIcon` adds as a plain string. Unlike in
 * `Icon`, `size` goes to `Picture` as it is, without `px2dp`.
 */
type VectorIconProps = Pick<PictureProps, 'color' | 'style' | 'accessibilityLabel'> & { size?: number };

/**
 * Call this at module level, as below. Each call returns a new component type, so calling it
 * during a render would make React remount the icon every time.
 */
const createIcon = (name: VectorIconName) =>
  function VectorIcon({ size = 44, ...props }: VectorIconProps) {
    // The default of 44 applies only when `size` is undefined; a size of 0 is passed on.
    return <Picture name={name} size={size} {...props} />;
  };

/**
 * `as const` keeps the literal names. Without it, `VectorIconName` would be plain `string`, and a
 * misspelt name in `createIcon` would compile.
 */
const vectorIconNames = [
  'qvor-icon-bar-chart',
  'qvor-icon-pie-chart',
  'qvor-icon-table',
  'qvor-icon-address-book',
  'qvor-icon-mileage',
  'qvor-icon-transport-fill',
  'qvor-icon-expand',
  'qvor-icon-statistics',
  'qvor-icon-cards',
  'qvor-icon-order',
  'qvor-icon-task',
  'qvor-icon-send',
  'qvor-icon-arrived',
  'qvor-icon-wait',
  'qvor-icon-transit',
  'qvor-icon-Clean',
  'qvor-icon-list',
  'qvor-icon-realname',
  'qvor-icon-driver',
  'qvor-icon-truck',
  'qvor-icon-check-fill',
  'qvor-icon-error-fill',
  'qvor-icon-wait-fill',
  'qvor-icon-transfer-fill',
  'qvor-icon-oil-fill',
  'qvor-icon-back-fill',
  'qvor-icon-return-fill',
  'qvor-icon-money-fill',
  'qvor-icon-oilback-fill',
  'qvor-icon-prohibit-fill',
] as const;
type VectorIconName = (typeof vectorIconNames)[number];

/** Shows the vector icon with this name, or nothing if there is none. */
export function QvorIcon({ name, size = 44, ...props }: VectorIconProps & { name: string }) {
  // The match is exact and case-sensitive: `qvor-icon-Clean` is found, but `qvor-icon-clean` gives
  // null. `find` also narrows the string to the type that `Picture` accepts.
  const iconName = vectorIconNames.find((vectorIconName) => vectorIconName === name);
  return iconName ? <Picture name={iconName} size={size} {...props} /> : null;
}

/**
 * A listed name already works with `QvorIcon`; a constant is needed only to import the icon as a
 * component.
 */
export const QvorIconBarChart = createIcon('qvor-icon-bar-chart');
export const QvorIconPieChart = createIcon('qvor-icon-pie-chart');
export const QvorIconTable = createIcon('qvor-icon-table');
export const QvorIconAddressBook = createIcon('qvor-icon-address-book');
export const QvorIconMileage = createIcon('qvor-icon-mileage');
export const QvorIconTransportFill = createIcon('qvor-icon-transport-fill');
export const QvorIconExpand = createIcon('qvor-icon-expand');
export const QvorIconStatistics = createIcon('qvor-icon-statistics');
export const QvorIconCards = createIcon('qvor-icon-cards');
export const QvorIconOrder = createIcon('qvor-icon-order');
export const QvorIconTask = createIcon('qvor-icon-task');
export const QvorIconSend = createIcon('qvor-icon-send');
export const QvorIconArrived = createIcon('qvor-icon-arrived');
export const QvorIconWait = createIcon('qvor-icon-wait');
export const QvorIconTransit = createIcon('qvor-icon-transit');
/**
 * The capital C has to match the entry in the list.
 */
export const QvorIconClean = createIcon('qvor-icon-Clean');
export const QvorIconList = createIcon('qvor-icon-list');
export const QvorIconRealname = createIcon('qvor-icon-realname');
export const QvorIconDriver = createIcon('qvor-icon-driver');
export const QvorIconTruck = createIcon('qvor-icon-truck');
export const QvorIconCheckFill = createIcon('qvor-icon-check-fill');
export const QvorIconErrorFill = createIcon('qvor-icon-error-fill');
export const QvorIconWaitFill = createIcon('qvor-icon-wait-fill');
export const QvorIconTransferFill = createIcon('qvor-icon-transfer-fill');
export const QvorIconOilFill = createIcon('qvor-icon-oil-fill');
export const QvorIconBackFill = createIcon('qvor-icon-back-fill');
export const QvorIconReturnFill = createIcon('qvor-icon-return-fill');
export const QvorIconMoneyFill = createIcon('qvor-icon-money-fill');
export const QvorIconOilbackFill = createIcon('qvor-icon-oilback-fill');
export const QvorIconProhibitFill = createIcon('qvor-icon-prohibit-fill');
