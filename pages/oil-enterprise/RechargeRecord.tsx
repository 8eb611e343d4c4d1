/*
 * Configures the shared record page for top-up requests: the filter sections, the translation of
 * the chosen filters into request fields, and the look of a row. The state names serve as filter
 * options, while a row shows the name that the platform sends and takes only its color from the
 * code.
 */
import { lists } from '@/app/api/tables/lists';
import { Colors } from '@/app/theme';
import { formatDateTime, noTransactionsText, optionsOf, RecordPage, RecordRow } from '@/business/oil';
import { _ } from '@/common';

const stateNames = { 1: '待支付', 2: '支付确认中', 3: '已取消', 4: '支付失败', 5: '支付成功', 6: '已拨油' };
/**
 * State 3 has no entry, so a cancelled request falls back to Colors.text3, as does a record
 * without a status, which is looked up as 0.
 */
const stateColors: Record<number, string | undefined> = {
  1: Colors.warning4,
  2: Colors.warning4,
  4: Colors.danger4,
  5: Colors.success4,
  6: Colors.success4,
};

/** The company's requests to top up its PetroChina account, month by month. */
export const RechargeRecord = () => (
  <RecordPage
    title="充值记录"
    periodKind="month"
    sections={{
      payTypes: {
        title: '支付方式',
        multiple: true,
        options: [
          { name: '交行支付', val: 3 },
          { name: '线下转账', val: 2 },
        ],
      },
      states: { title: '类型', multiple: true, options: optionsOf(stateNames) },
    }}
    listSource={lists.fuel.pageRechargeRecord}
    toRequestFields={({ startTime, endTime, selection }) => ({
      statusList: selection?.states ?? [],
      payTypeList: selection?.payTypes ?? [],
      startTime,
      endTime,
    })}
    renderRow={({ payType, status, rechargeMoney, createTime }) => (
      <RecordRow
        title={payType?.name}
        tag={{ text: status?.name, color: stateColors[status?.code ?? 0] ?? Colors.text3 }}
        amount={`¥ ${_.formatPrice(rechargeMoney ?? '')}`}
        lines={[[formatDateTime(createTime)]]}
      />
    )}
    emptyText={noTransactionsText}
  />
);
