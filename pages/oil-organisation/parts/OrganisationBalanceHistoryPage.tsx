/*
 * Configures the shared record page with filters, a list service, totals and rows for one
 * organisation's account. The user's filter choices become request fields, and tapping a row hands
 * the change's id and type name to the caller, which decides where to go. Type codes are sent in
 * the order of typeOptions, not in the order of selection: with options 11, 12 and 10, choosing 10
 * and then 11 sends 11, 10.
 */
import { lists } from '@/app/api/tables/lists';
import { BalanceChangeRow, formatTotal, noTransactionsText, RecordPage } from '@/business/oil';

type OrganisationBalanceHistoryPageProps = {
  title: string;
  /**
   * Until it is known, the list source contains only the key property and no service.
   */
  organizationId?: string;
  /** The types of changes that the filter offers. */
  typeOptions: readonly { name: string; val: number }[];
  openBalanceChange: (change: { title: string; userAccountChangeId: string }) => unknown;
};

/** The balance history of an organisation's account, for the company and for the organisation's administrator. */
export const OrganisationBalanceHistoryPage = ({
  title,
  organizationId,
  typeOptions,
  openBalanceChange,
}: OrganisationBalanceHistoryPageProps) => (
  <RecordPage
    title={title}
    sections={{
      types: { title: '类型', multiple: true, options: typeOptions },
      // Not `timeOrderSection`, because this service swaps the two codes.
      order: {
        title: '排序',
        preventsDeselect: true,
        options: [
          { name: '时间倒序', val: 2 },
          { name: '时间正序', val: 1 },
        ],
      },
    }}
    listSource={{
      ...(organizationId && lists.organisation.pageOrganizationAccountChange),
      keyProps: 'userAccountChangeId',
    }}
    toRequestFields={({ startTime, endTime, selection }) => ({
      organizationId,
      startTime,
      endTime,
      userBusinessTypeList: typeOptions.map(({ val }) => val).filter((code) => selection?.types.includes(code)),
      orderByType: selection?.order ?? null,
    })}
    toTotals={(data) => [
      ['拨油', formatTotal(data.distributionTotal)],
      ['拨油收回', formatTotal(data.distributionBackTotal)],
      ['充值', formatTotal(data.rechargeTotal)],
    ]}
    picture="cardXiushi" // sic
    renderRow={(change) => {
      // The type's name becomes the title of the detail page, or an empty string if the change has
      // no type.
      const { userAccountChangeId, userBusinessType } = change;
      return (
        <BalanceChangeRow
          type={userBusinessType}
          change={change}
          onClick={() => openBalanceChange({ title: userBusinessType?.name ?? '', userAccountChangeId })}
        />
      );
    }}
    emptyText={noTransactionsText}
  />
);
