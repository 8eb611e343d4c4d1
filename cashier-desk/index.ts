export { CashierDesk, type CashierDeskProps } from './CashierDesk';
export type { PayParam, ViewName } from './context';
