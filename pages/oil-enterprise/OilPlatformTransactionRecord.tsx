import type { ScreenProps } from '@/app/navigation';

import { SubCardChanges } from './parts/SubCardChanges';

const recall = 4;
/** What organisations call the same. */
const organisationRecall = 6;

/** What went through a card, as its driver sees it. */
export const OilPlatformTransactionRecord = ({ route }: ScreenProps<'OilPlatformTransactionRecord'>) => (
  <SubCardChanges
    title="交易记录"
    {...route.params}
    codesOf={(codes) => codes.flatMap((code) => (code === recall ? [code, organisationRecall] : [code]))}
  />
);
