/*
 * Chooses between two views of a driver's application by the view code in the route parameters. An
 * application that is still in progress is drawn from the passed data alone, while a loan that has
 * been paid out is requested by applyNo and drawn with its instalments. The request sits in a
 * component of its own, so it isn't made for the first view.
 */
import type { ScreenProps } from '@/app/navigation';
import { parseFormatNum } from '@/app/utils';
import { lendivaApi } from '@/business/loan';
import { useServerData } from '@/common';

import { createStepRows, detailViewCodes, ownApplicationStateColorOf } from './driverRecords';
import { DataPage, withFallbackMessage } from './parts/DataPage';
import { LoanApplicationPage } from './parts/LoanApplicationPage';
import { isRepaid, RepayPlanView } from './parts/RepayPlanView';

/** Shows a loan that has been paid out, with its instalments. */
function PaidOutLoan({ applyNo = '', isRepaying }: { applyNo?: string; isRepaying: boolean }) {
  const result = useServerData(withFallbackMessage(lendivaApi.lendivaBillDetail), applyNo);
  return (
    <DataPage result={result}>
      {({ lineDTOS, ...loan }) => {
        // A missing or null list becomes empty, so the instalment count and the mapping below
        // still work.
        const instalments = lineDTOS ?? [];
        // Both conditions must hold. A loan opened as repaying is still shown as settled if
        // isRepaid accepts the instalments just loaded, so the fresh data can overrule the view
        // code from the previous page. The result also picks the amount: what is left to pay if
        // outstanding, otherwise the full amount due.
        const isOutstanding = isRepaying && !isRepaid(instalments);
        return (
          <RepayPlanView
            isOutstanding={isOutstanding}
            state={isOutstanding ? '未结清' : '已结清'}
            amount={parseFormatNum(isOutstanding ? loan.surplusTotalAmount : loan.totalShouldRepayAmount)}
            time={loan.createTime}
            loanAmount={parseFormatNum(loan.totalAmount)}
            instalments={instalments.map((instalment, index) => ({
              key: instalment.lineId,
              title: `${instalment.currentPeriod ?? index + 1}/${instalments.length}期`,
              date: instalment.repayDateStart,
              amount: instalment.shouldRepayAmount,
              status: instalment.repayStatus,
            }))}
          />
        );
      }}
    </DataPage>
  );
}

/** Shows a driver's application with its steps or, once the loan is paid out, the loan with its instalments. */
export function LendivaForDriverApplyDetailed({ route }: ScreenProps<'LendivaForDriverApplyDetailed'>) {
  // The state taken out here is a view code, compared with detailViewCodes. The application's own
  // state is appState, which stays in the rest and supplies the name and colour.
  const { state, ...application } = route.params.applyData;
  if (state === detailViewCodes.application) {
    return (
      <LoanApplicationPage
        applicationNo={application.agencyApplyNo || application.id}
        state={application.appState?.name}
        color={ownApplicationStateColorOf(application.appState)}
        rows={[
          ['申请金额:', `￥${parseFormatNum(application.borrowMoney)}`],
          ['申请期数:', `${application.period ?? ''}期`],
          ['提交时间:', application.createTime],
          ...createStepRows(application),
        ]}
      />
    );
  }
  // Any code other than the application one ends up here, and only the repaying code lets the loan
  // count as outstanding.
  return <PaidOutLoan applyNo={application.applyNo} isRepaying={state === detailViewCodes.repaying} />;
}
