export { CardCodePage } from './CardCodePage';
export { Clock } from './Clock';
export { CodeBalance, CodeCard, CodeTitle } from './CodeCard';
export type { CodeStatus, PayCode, PayCodeSource, PayCodeState } from './PayCodeController';
export { PayCodeFrame } from './PayCodeFrame';
export { PayCodeView } from './PayCodeView';
export { ConfirmPaymentSheet } from './ConfirmPaymentSheet';
export { usePayCode } from './usePayCode';
