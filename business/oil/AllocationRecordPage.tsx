/*
 * Shows an account's allocations as a searchable, filterable page with totals, and lets the user
 * recall an active one. `RecordPage` gets the list source, a function that turns the filter state
 * into request fields, and `renderRow`. A recall starts in a row, goes through the reason dialog
 * with the record's id, and ends in the caller's `recall` function. The dialog is rendered beside
 * the page, not in the rows, so all rows share it.
 */
import type { ListSource } from '@/app/api/endpoint';
import type { ServerReply } from '@/app/request';
import { Colors } from '@/app/theme';
import type { FilterSections, FilterSelection } from '@/common/filter/sections';

import type { Allocation, AllocationFilter } from './apiTypes';
import { noAllocationsText } from './options';
import { RecordPage } from './RecordPage';
import { RecordRow } from './RecordRow';
import { formatTotal, isVehicleCard } from './records';
import { useReasonDialog } from './useReasonDialog';

/**
 * `NoInfer` makes TypeScript take `Sections` and `Fields` from the `sections` and `fixedFields`
 * props. The list source is then checked against them and has no part in inferring them.
 */
type AllocationRecordPageProps<Sections, Fields> = ListSource<
  Allocation,
  AllocationFilter & NoInfer<FilterSelection<Sections> & Fields>
> & {
  searchPlaceholder: string;
  /** The sections of the filter. The key of each section is the name of the request field for its selected values. */
  sections: Sections;
  /** Sent with every request. */
  fixedFields?: Fields;
  recall: (fields: { userDistributionRecordId: string; backReason: string }) => Promise<ServerReply>;
  /** Opens the form that allocates money to several cards. */
  openAllocationForm: () => unknown;
  openRecord: (record: { title: string; userDistributionRecordId: string }) => unknown;
};

/** The allocations from an account to its sub-cards. Those that are still active can be recalled. */
export function AllocationRecordPage<const Sections extends FilterSections, Fields extends object>({
  recall: send,
  openRecord,
  ...props
}: AllocationRecordPageProps<Sections, Fields>) {
  const recallDialog = useReasonDialog({
    title: '拨油收回',
    note: '拨油收回后拨油款将收回到企业账户',
    placeholder: '请输入收回理由，必填',
    // The id given to `openDialog` comes back here with the reason, so the dialog needn't know the
    // request's field names.
    send: (userDistributionRecordId, backReason) => send({ userDistributionRecordId, backReason }),
  });

  const renderRow = (record: Allocation) => {
    const { userDistributionRecordId, state, authorizeUserName, authorizeUserMobile } = record;
    // A record without a state counts as inactive: it gets a grey tag and no recall button.
    const isActive = state?.code === 1;
    return (
      <RecordRow
        title={isVehicleCard(record) ? record.carNo : record.cardNo}
        tag={{ text: state?.name, color: isActive ? Colors.success4 : Colors.text3 }}
        amount={`¥${record.distributionMoney ?? ''}`}
        lines={[
          Boolean(authorizeUserName) && [`${authorizeUserName}  ${authorizeUserMobile ?? ''}`],
          [record.distributionTime],
        ]}
        action={
          isActive && {
            text: '拨油收回',
            icon: 'iconRepealBlue',
            color: Colors.primary4,
            onClick: () => recallDialog.openDialog(userDistributionRecordId),
          }
        }
        onClick={() => openRecord({ userDistributionRecordId, title: state?.name ?? '' })}
      />
    );
  };
  // The order in `toRequestFields` matters: the purpose list starts empty, a selection with the
  // same key replaces it, and `fixedFields` come last so that the user's filter can't override
  // them. In the totals, a missing allocation count is shown as '--', but a count of 0 as '0'.
  return (
    <>
      <RecordPage
        title="拨油管理"
        action={{ text: '批量拨油', icon: 'iconPiliangBlue', onClick: props.openAllocationForm }} // sic
        searchPlaceholder={props.searchPlaceholder}
        sections={props.sections}
        listSource={{
          url: props.url,
          methods: props.methods,
          dataPropsName: props.dataPropsName,
          keyProps: 'userDistributionRecordId',
        }}
        toRequestFields={({ text, startTime, endTime, selection }): AllocationFilter => ({
          authorizeUserOrCardNo: text,
          startTime,
          endTime,
          distributionPurposeIdList: [],
          ...selection,
          ...props.fixedFields,
        })}
        toTotals={(data) => [
          ['拨油次数', String(data.distributionNum ?? '--')],
          ['拨油总金额', formatTotal(data.distributionMoneyTotal)],
          ['拨油收回总金额', data.backMoneyTotal ? String(data.backMoneyTotal) : '--'],
        ]}
        picture="embellishLinhtYellow" // sic
        renderRow={renderRow}
        emptyText={noAllocationsText}
      />
      {recallDialog.dialog}
    </>
  );
}
