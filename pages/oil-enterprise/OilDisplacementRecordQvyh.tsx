/*
 * Lists allocations to drivers with filters and totals, and lets the user cancel those awaiting
 * approval. `RecordPage` turns the search text, period and filters into a request through
 * `toRequestFields`. A row's cancel action opens the shared reason dialog with the allocation's
 * id, and the dialog sends the cancellation. The dialog is rendered beside the list, so one
 * instance serves all rows.
 */
import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { closeOlderAndOpen, goTo } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { formatTotal, noAllocationsText, optionsOf, RecordPage, RecordRow, useReasonDialog } from '@/business/oil';

import type { Allocation } from './apiTypes';
import { loadPlatformStationPurposes } from './platformStationCards';

/**
 * The cancel action appears only for this state. In any other state, `action` is false and the row
 * has no button.
 */
const awaitingApprovalStateCode = 1;
/**
 * States that aren't listed, such as 2 and 4, fall back to the success colour, and so does a
 * missing state.
 */
const stateColors: Record<number, string | undefined> = { 1: Colors.warning4, 3: Colors.danger3, 5: Colors.text4 };
/**
 * `state` allows one choice and `purposes` several, but the request takes lists for both. So a
 * chosen state is wrapped in an array, for example ['3'], and no state becomes null.
 */
const sections = {
  state: {
    title: '状态',
    // The service expects the first two codes as numbers and the others as strings.
    options: [
      ...optionsOf({ 1: '待审核', 2: '已拨油' }),
      { name: '已拒绝', val: '3' },
      { name: '已退回', val: '4' },
      { name: '已取消', val: '5' },
    ],
  },
  purposes: {
    title: '拨油用途',
    multiple: true,
    startsCollapsed: true,
    // A function instead of a list, because the purposes come from the platform. It returns
    // undefined if the request fails, which keeps a failure apart from an empty list of purposes.
    options: async () => {
      // The filter has no paging, so one large page is requested to get the purposes in a single
      // call.
      const reply = await loadPlatformStationPurposes({ pageNo: 1, pageSize: 10000 });
      return reply.success ? (reply.data?.records ?? []).map(({ id, name }) => ({ name, val: id })) : undefined;
    },
  },
} as const;

/**
 * Lists the money that the company has allocated to drivers for the platform's own stations. The user can cancel
 * allocations that are still waiting for approval.
 */
export function OilDisplacementRecordQvyh() {
  const cancelDialog = useReasonDialog({
    title: '取消拨油',
    placeholder: '请输入取消理由，必填',
    // `id` is the value that the row passed to `openDialog`, so the reason is sent for the
    // allocation whose button was tapped.
    send: (id, rejectReason) => api.energy.pumpOilCancel({ id, rejectReason }),
    successText: '取消成功',
    keepsReason: true,
  });

  const renderAllocation = ({ id, status, ...record }: Allocation) => (
    <RecordRow
      title={`${record.carownerCustName ?? ''}（${record.carownerPhone ?? ''}）`}
      tag={{ text: status?.name, color: stateColors[status?.code ?? 0] ?? Colors.success4 }}
      amount={`¥${record.oilPumpAmount ?? ''}`}
      lines={[[record.createTime]]}
      action={
        status?.code === awaitingApprovalStateCode && {
          text: '取消拨油',
          icon: 'iconRefuseRed',
          color: Colors.danger4,
          onClick: () => cancelDialog.openDialog(id),
        }
      }
      onClick={() => goTo('OilTransferDetailsQvyz', { title: status?.name ?? '', id })}
    />
  );
  return (
    <>
      <RecordPage
        title="拨油管理"
        action={{
          text: '拨油',
          icon: 'iconAddBlueBg',
          // The allocation page is told where it was opened from through `routeFrom`.
          onClick: () => closeOlderAndOpen('OilTransferQvyz', { routeFrom: 'OilDisplacementRecordQvyh' }),
        }}
        searchPlaceholder="搜索司机姓名/手机号/车牌号"
        sections={sections}
        listSource={lists.energy.pumpOilManage}
        toRequestFields={({ text, startTime, endTime, selection }) => ({
          wayIdList: selection?.purposes ?? [],
          pumpStatusList: selection?.state ? [selection.state] : null,
          nameOrMobileOrCarNo: text,
          startTime,
          endTime,
        })}
        toTotals={({ pumpMoneyTotal, pumpNum }) => [
          ['拨油总金额', formatTotal(pumpMoneyTotal)],
          ['拨油次数', String(pumpNum || '--')],
        ]}
        picture="embellishLinhtYellow" // sic
        renderRow={renderAllocation}
        emptyText={noAllocationsText}
      />
      {cancelDialog.dialog}
    </>
  );
}
