export { CardCodePage } from './CardCodePage';
export { Clock } from './Clock';
export { CodeBalance, CodeCard, CodeTitle } from './CodeCard';
export type { PayCode, PayCodeSource, PayCodeState, Standing } from './PayCodeRun';
export { PayCodeFrame } from './PayCodeFrame';
export { PayCodeView } from './PayCodeView';
export { PayQuestionSheet } from './PayQuestionSheet';
export { usePayCode } from './usePayCode';
