/*
 * Requests an application by the applyId in the route parameters and maps the reply to the rows of
 * LoanApplicationPage. The numeric state in the reply picks the badge and decides which rows about
 * the review appear; the rest of the passed applyData isn't used.
 */
import type { ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { lendivaApi } from '@/business/loan';
import { useServerData } from '@/common';

import { DataPage, withFallbackMessage } from './parts/DataPage';
import { LoanApplicationPage } from './parts/LoanApplicationPage';

/**
 * Partial makes a lookup possibly undefined in the types, so the code that reads a badge has to
 * handle states without an entry.
 */
const stateBadges: Partial<Record<number, [label: string, color: string]>> = {
  1: ['待审核', Colors.warning4],
  2: ['待放款', Colors.text4],
  3: ['审核拒绝', Colors.danger4],
  4: ['已完成', Colors.text4],
};

/** Shows the state of a loan application at the lender. */
export const LendivaApplyDetailed = ({ route }: ScreenProps<'LendivaApplyDetailed'>) => (
  <DataPage
    result={useServerData(withFallbackMessage(lendivaApi.findApplyDetail), { applyId: route.params.applyData.applyId })}
  >
    {({ state = 0, driverDTO: driver, ...application }) => {
      // A state without a badge, including the default 0, gets an empty label in a neutral colour.
      // State 1 hides the review time and the reason, state 2 shows only the time, and state 3
      // shows both.
      const [label, color] = stateBadges[state] ?? ['', Colors.text4];
      return (
        <LoanApplicationPage
          applicationNo={application.applyNo || application.id}
          state={label}
          color={color}
          rows={[
            ['申请金额:', `￥${parseFormatNum(application.totalAmount)}`],
            application.applyType?.code === 'DRIVER' && [
              '申请司机:',
              `${driver?.driverName ?? ''}  ${driver?.driverPhone ?? ''}`,
            ],
            ['申请期数:', `${application.repayPeriod ?? ''}期`],
            ['提交时间:', application.createTime],
            state !== 1 && ['审核时间:', application.updateTime],
            state === 3 && ['拒绝理由:', application.note],
          ]}
        />
      );
    }}
  </DataPage>
);
