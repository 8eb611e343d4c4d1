export type { PayCode, PayCodeSource, PayCodeState, Standing } from './PayCodeRun';
export { PayCodeView } from './PayCodeView';
export { usePayCode } from './usePayCode';
