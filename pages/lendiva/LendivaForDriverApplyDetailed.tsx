import type { ScreenProps } from '@/app/navigation';
import { type Amount, parseFormatNum } from '@/app/utils';
import { lendivaApi } from '@/business/loan';

import { myStateColor, stepRows, view } from './driverRecords';
import { ApplyCard } from './parts/ApplyCard';
import { LoadedPage } from './parts/LoadedPage';
import { isPaidBack, RepayPlanView } from './parts/RepayPlanView';

type Loan = {
  surplusTotalAmount?: Amount;
  totalShouldRepayAmount?: Amount;
  totalAmount?: Amount;
  createTime?: string;
  lineDTOS?:
    | {
        lineId: string;
        currentPeriod?: number;
        repayDateStart?: string;
        shouldRepayAmount?: Amount;
        repayStatus?: { code: string; name: string };
      }[]
    | null;
};

/** Shows a driver's application with its steps or, once the loan is paid out, the loan with its instalments. */
export function LendivaForDriverApplyDetailed({ route }: ScreenProps<'LendivaForDriverApplyDetailed'>) {
  const { state, ...apply } = route.params.applyData;
  if (state === view.apply) {
    return (
      <ApplyCard
        number={apply.agencyApplyNo || apply.id}
        state={apply.appState?.name}
        color={myStateColor(apply.appState)}
        rows={[
          ['申请金额:', `￥${parseFormatNum(apply.borrowMoney)}`],
          ['申请期数:', `${apply.period ?? ''}期`],
          ['提交时间:', apply.createTime],
          ...stepRows(apply),
        ]}
      />
    );
  }
  return (
    <LoadedPage load={() => lendivaApi.lendivaBillDetail<Loan>(apply.applyNo ?? '')}>
      {({ lineDTOS, ...loan }) => {
        const lines = lineDTOS ?? [];
        const isOpen = state === view.repaying && !isPaidBack(lines);
        return (
          <RepayPlanView
            isOpen={isOpen}
            state={isOpen ? '未结清' : '已结清'}
            amount={parseFormatNum(isOpen ? loan.surplusTotalAmount : loan.totalShouldRepayAmount)}
            time={loan.createTime}
            loan={parseFormatNum(loan.totalAmount)}
            lines={lines.map((line, index) => ({
              key: line.lineId,
              title: `${line.currentPeriod ?? index + 1}/${lines.length}期`,
              date: line.repayDateStart,
              amount: line.shouldRepayAmount,
              status: line.repayStatus,
            }))}
          />
        );
      }}
    </LoadedPage>
  );
}
