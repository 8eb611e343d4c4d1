/*
 * Lists the fuel purchases of one Shell account, which the `cur` route param selects. The state
 * filter gets its options from a dictionary request, and the chosen codes go into the list request
 * together with the search text and the period. An empty search text is sent as null. Tapping a
 * row opens the purchase's details by its `verificationRecordId`.
 */
import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { formatTotal, RecordPage, RecordRow } from '@/business/oil';

import { accountTypeOf } from './account';

/**
 * Keyed by the state's code. A record without a state is looked up as 0, which has no entry here,
 * so it gets the fallback `Colors.text4`, as other unlisted codes do.
 */
const stateColors: Record<number, string | undefined> = { 2: Colors.success2, 4: Colors.danger3 };
/** The code of a purchase state that the filter must not offer, even though the platform's dictionary contains it. */
const hiddenStateCode = '999';

/**
 * A failed reply gives undefined, but a successful one without data gives an empty array, so the
 * two stay distinguishable. Codes are compared as strings, so 999 is left out whether it arrives
 * as a number or as text.
 */
async function loadStates() {
  const reply = await api.energy.getDictByClassName('VerificationStatusEnum');
  if (!reply.success) return undefined;
  return (reply.data ?? [])
    .filter(({ code }) => String(code) !== hiddenStateCode)
    .map(({ code, name }) => ({ name, val: code }));
}

/** The fuel purchases that drivers have made with the cards of one of the two Shell accounts. */
export const QvyhShellEntRiteOffRecord = ({ route }: ScreenProps<'QvyhShellEntRiteOffRecord'>) => (
  <RecordPage
    title="订单管理"
    searchPlaceholder="搜索司机姓名/手机号"
    sections={{ states: { title: '状态', multiple: true, options: loadStates } }}
    listSource={{
      ...lists.shell.pageVerification,
      keyProps: 'verificationRecordId',
    }}
    toRequestFields={({ text, startTime, endTime, selection }) => ({
      verificationUserNameOrMobile: text || null,
      entAccountType: accountTypeOf(route.params.cur),
      startTime,
      endTime,
      verificationStatusList: selection?.states ?? [],
    })}
    toTotals={({ verificationMoney, verificationNum }) => [
      ['订单总金额', formatTotal(verificationMoney)],
      ['订单总笔数', String(verificationNum ?? '--')],
    ]}
    picture="embellishPurple"
    renderRow={({ verificationRecordId, verificationStatus: status, ...order }) => (
      <RecordRow
        title={`${order.userName ?? ''}-${order.mobile ?? ''}`}
        tag={{ text: status?.name, color: stateColors[status?.code ?? 0] ?? Colors.text4 }}
        amount={`¥${order.amount ?? ''}`}
        lines={[[order.createTime]]}
        onClick={() => goTo('QvyhShellEntWriteOffDetail', { verificationRecordId })}
      />
    )}
    emptyText="您暂时还没有核销记录噢~"
  />
);
