/*
 * Supplies the shared record page with what is specific to an organisation's account: the filter
 * sections, the request fields, three totals and the row. The chosen types and order travel from
 * the filter into the request, and a tapped row reports its id and type name through open. If no
 * choices exist yet, the request carries an empty type list and a null order.
 */
import { lists } from '@/app/api/tables/lists';
import { type ChangeRecord, ChangeRow, type Coded, noDetails, RecordPage, totalText } from '@/business/oil';

/**
 * The id is required because it is both the list's key and what the detail page needs to load the
 * change.
 */
type Change = ChangeRecord & { userAccountChangeId: string; userBusinessType?: Coded };

type OrganisationChangesProps = {
  title: string;
  /**
   * Without it, spreading undefined adds nothing, so the list has a key property but no service to
   * load from.
   */
  organizationId?: string;
  /** The types of changes that the filter offers. */
  types: readonly { name: string; val: number }[];
  /**
   * Receives the type's name as the title, which is empty for a change without a type.
   */
  open: (change: { title: string; userAccountChangeId: string }) => unknown;
};

/** The balance history of an organisation's account, for the company and for the organisation's administrator. */
export const OrganisationChanges = ({ title, organizationId, types, open }: OrganisationChangesProps) => (
  <RecordPage
    title={title}
    sections={{
      types: { title: '类型', several: true, options: types },
      // Not `timeOrder`, because this service swaps the two codes.
      order: {
        title: '排序',
        firm: true,
        options: [
          { name: '时间倒序', val: 2 },
          { name: '时间正序', val: 1 },
        ],
      },
    }}
    list={{
      ...(organizationId && lists.organisation.pageOrganizationAccountChange),
      keyProps: 'userAccountChangeId',
    }}
    fields={({ startTime, endTime, choices }) => ({
      organizationId,
      startTime,
      endTime,
      userBusinessTypeList: types.map(({ val }) => val).filter((code) => choices?.types.includes(code)),
      orderByType: choices?.order ?? null,
    })}
    totals={(data) => [
      ['拨油', totalText(data.distributionTotal)],
      ['拨油收回', totalText(data.distributionBackTotal)],
      ['充值', totalText(data.rechargeTotal)],
    ]}
    picture="cardXiushi" // sic
    renderRow={(change: Change) => {
      const { userAccountChangeId, userBusinessType } = change;
      return (
        <ChangeRow
          type={userBusinessType}
          change={change}
          onClick={() => open({ title: userBusinessType?.name ?? '', userAccountChangeId })}
        />
      );
    }}
    emptyText={noDetails}
  />
);
