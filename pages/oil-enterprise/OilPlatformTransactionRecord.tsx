import dayjs from 'dayjs';

import type { ScreenProps } from '@/app/navigation';
import { toDateTimeRange } from '@/common';

import { PetroChinaCardBalanceHistoryPage } from './parts/PetroChinaCardBalanceHistoryPage';

const recallCode = 4;
/** Recalls by organisations have a separate code. */
const organisationRecallCode = 6;

const lastDayOf = (month: string) => dayjs(month).endOf('month').format('YYYY-MM-DD');

/** The balance history of a card, as its driver sees it. */
export const OilPlatformTransactionRecord = ({ route }: ScreenProps<'OilPlatformTransactionRecord'>) => (
  <PetroChinaCardBalanceHistoryPage
    title="交易记录"
    monthFormat="YYYY年MM月"
    toPeriod={(month) => toDateTimeRange({ startTime: `${month}-01`, endTime: lastDayOf(month) })}
    {...route.params}
    toRequestCodes={(codes) => codes.flatMap((code) => (code === recallCode ? [code, organisationRecallCode] : [code]))}
  />
);
