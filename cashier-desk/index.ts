export { CashierDesk, type CashierDeskProps } from './CashierDesk';
export type { ViewName } from './context';
