import { lists } from '@/app/api/tables/lists';
import { formatDateTime, noTransactionsText, RecordPage, RecordRow } from '@/business/oil';
import { _ } from '@/common';

/** The top-ups of the Shell account for Chengdu, month by month. */
export const QvyhShellEntRechargeRecord = () => (
  <RecordPage
    title="充值记录"
    periodKind="month"
    listSource={lists.shell.pageRechargeRecord}
    toRequestFields={({ startTime, endTime }) => ({ entAccountType: 1, startTime, endTime })}
    renderRow={({ rechargeUserName, rechargeMoney, createTime, afterBalanceMoney }) => (
      <RecordRow
        title={rechargeUserName}
        amount={`¥ ${_.formatPrice(rechargeMoney ?? '')}`}
        lines={[[formatDateTime(createTime), `余额:${String(afterBalanceMoney ?? '') || '--'}`]]}
      />
    )}
    emptyText={noTransactionsText}
  />
);
