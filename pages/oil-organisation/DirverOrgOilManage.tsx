/*
 * Lists an organisation's allocations with filters and totals, and lets the user recall an active
 * one. A row's recall action opens the reason dialog with the id of its record, and confirming the
 * dialog sends that id together with the reason. The organisation's id limits the list, and the
 * whole enterprise record is handed on to the form for new allocations.
 */
import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { closeOlderAndOpen, goTo, type ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import {
  allocationStateSection,
  formatTotal,
  noAllocationsText,
  RecordPage,
  RecordRow,
  useReasonDialog,
} from '@/business/oil';

import type { Allocation } from './apiTypes';

/**
 * Decides both the colour of the tag and whether an allocation can be recalled.
 */
const activeStateCode = 1;
/**
 * States without an entry, and records without a state, get the success colour.
 */
const stateColors: Record<number, string | undefined> = {
  [activeStateCode]: Colors.warning4,
  3: Colors.danger3,
  5: Colors.text4,
};

/** An organisation's allocations to its cards. The user can recall those that are still active. */
export function DirverOrgOilManage({ route }: ScreenProps<'DirverOrgOilManage'>) {
  const { currentEnterprise } = route.params;
  // Without this id, the list source below consists of keyProps alone, so no list is configured.
  const { organizationId } = currentEnterprise;
  const reasonDialog = useReasonDialog({
    title: '取消拨油',
    placeholder: '请输入取消理由，必填',
    successText: '取消成功',
    // The first argument is the id that openDialog was called with, and the second is the reason
    // that the user has entered.
    send: (userDistributionRecordId, backReason) =>
      api.rebate.orgDistributionBack({ userDistributionRecordId, backReason }),
  });

  const renderAllocation = (record: Allocation) => {
    // The default value replaces only undefined. The ?? '' below also handles null, which the
    // template would otherwise print as "null".
    const { userDistributionRecordId, state, authorizeUserName, authorizeUserMobile = '' } = record;
    return (
      <RecordRow
        title={record.cardNo}
        tag={{ text: state?.name, color: stateColors[state?.code ?? 0] ?? Colors.success4 }}
        amount={`¥${record.distributionMoney ?? ''}`}
        lines={[
          Boolean(authorizeUserName) && [`${authorizeUserName} ${authorizeUserMobile ?? ''}`],
          [record.createTime],
        ]}
        action={
          state?.code === activeStateCode && {
            text: '拨油收回',
            icon: 'iconRepealBlue',
            color: Colors.primary4,
            onClick: () => reasonDialog.openDialog(userDistributionRecordId),
          }
        }
        onClick={() => goTo('DirverOrgOilManageDetail', { title: state?.name ?? '', userDistributionRecordId })}
      />
    );
  };
  // The dialog is rendered once, next to the page, and shared by all rows. In the totals, a
  // missing or zero recalled amount is shown as "--".
  return (
    <>
      <RecordPage
        title="拨油管理"
        action={{
          text: '拨油',
          icon: 'iconAddBlueBg',
          // Passes no card and the type 'more', in contrast to the card list, which opens the same
          // form for one given card with 'one'.
          onClick: () =>
            closeOlderAndOpen('DriverOrgTransfer', {
              routeFrom: 'DirverOrgOilManage',
              currentEnterprise,
              oilType: 'more',
            }),
        }}
        searchPlaceholder="搜索司机姓名/手机号"
        sections={{ state: allocationStateSection }}
        listSource={{
          ...(organizationId && lists.organisation.distributionManage),
          keyProps: 'userDistributionRecordId',
        }}
        toRequestFields={({ text, startTime, endTime, selection }) => ({
          organizationId,
          state: selection?.state ?? null,
          authorizeUserOrCardNo: text,
          startTime,
          endTime,
        })}
        toTotals={(data) => [
          ['拨油总金额', formatTotal(data.distributionMoneyTotal)],
          ['拨油收回总金额', data.backMoneyTotal ? String(data.backMoneyTotal) : '--'],
        ]}
        picture="embellishLinhtYellow" // sic
        renderRow={renderAllocation}
        emptyText={noAllocationsText}
      />
      {reasonDialog.dialog}
    </>
  );
}
