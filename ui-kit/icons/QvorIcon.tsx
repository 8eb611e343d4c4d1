import { Picture, type PictureProps } from '@/images';

type VectorIconProps = Pick<PictureProps, 'color' | 'style' | 'accessibilityLabel'> & { size?: number };

const icon = (name: VectorIconName) =>
  function VectorIcon({ size = 44, ...look }: VectorIconProps) {
    return <Picture name={name} size={size} {...look} />;
  };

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
export function QvorIcon({ name, size = 44, ...look }: VectorIconProps & { name: string }) {
  const known = vectorIconNames.find((vectorIconName) => vectorIconName === name);
  return known ? <Picture name={known} size={size} {...look} /> : null;
}

export const QvorIconBarChart = icon('qvor-icon-bar-chart');
export const QvorIconPieChart = icon('qvor-icon-pie-chart');
export const QvorIconTable = icon('qvor-icon-table');
export const QvorIconAddressBook = icon('qvor-icon-address-book');
export const QvorIconMileage = icon('qvor-icon-mileage');
export const QvorIconTransportFill = icon('qvor-icon-transport-fill');
export const QvorIconExpand = icon('qvor-icon-expand');
export const QvorIconStatistics = icon('qvor-icon-statistics');
export const QvorIconCards = icon('qvor-icon-cards');
export const QvorIconOrder = icon('qvor-icon-order');
export const QvorIconTask = icon('qvor-icon-task');
export const QvorIconSend = icon('qvor-icon-send');
export const QvorIconArrived = icon('qvor-icon-arrived');
export const QvorIconWait = icon('qvor-icon-wait');
export const QvorIconTransit = icon('qvor-icon-transit');
export const QvorIconClean = icon('qvor-icon-Clean');
export const QvorIconList = icon('qvor-icon-list');
export const QvorIconRealname = icon('qvor-icon-realname');
export const QvorIconDriver = icon('qvor-icon-driver');
export const QvorIconTruck = icon('qvor-icon-truck');
export const QvorIconCheckFill = icon('qvor-icon-check-fill');
export const QvorIconErrorFill = icon('qvor-icon-error-fill');
export const QvorIconWaitFill = icon('qvor-icon-wait-fill');
export const QvorIconTransferFill = icon('qvor-icon-transfer-fill');
export const QvorIconOilFill = icon('qvor-icon-oil-fill');
export const QvorIconBackFill = icon('qvor-icon-back-fill');
export const QvorIconReturnFill = icon('qvor-icon-return-fill');
export const QvorIconMoneyFill = icon('qvor-icon-money-fill');
export const QvorIconOilbackFill = icon('qvor-icon-oilback-fill');
export const QvorIconProhibitFill = icon('qvor-icon-prohibit-fill');
