/*
 * Describes a monthly `RecordPage` for the changes to one card's balance. The page reports its
 * period and filter choices to `fields`, which combines them with the two ids into the request,
 * and draws each record through `renderRow` as a `ChangeRow`. The remaining month props go
 * straight through to the page.
 */
import type { ListSource } from '@/app/api/line';
import type { FilterSections } from '@/common/filter/sections';

import { type ChangeRecord, ChangeRow } from './ChangeRow';
import { noDetails } from './options';
import { RecordPage, type RecordPageProps } from './RecordPage';
import type { Coded } from './records';

/**
 * The id serves as the list key, so it must be unique among the records. The type may be absent;
 * the title passed to `open` is then an empty string.
 */
type CardChange = ChangeRecord & { userAccountChangeId: string; userBusinessType?: Coded };
type Code = number | string;

type CardChangePageProps = Pick<RecordPageProps<CardChange, FilterSections>, 'monthForm' | 'rangeOf'> &
  ListSource & {
    title: string;
    /** The types of balance changes that the filter offers. */
    types: readonly { name: string; val: Code }[];
    /**
     * With either id missing, the list is given an empty url, so no request is addressed with half
     * of the pair.
     */
    enterpriseId?: string;
    userAccountId?: string;
    /** Converts the selected codes to the codes that the service expects. */
    codesOf?: (codes: Code[]) => unknown;
    /** The codes to send until the user has confirmed the filter. */
    allCodes?: string | null;
    /**
     * Receives the amounts and time as `item`, without the other fields of the record, plus the id
     * to identify the change.
     */
    open: (change: { title: string; userAccountChangeId: string; item: ChangeRecord }) => unknown;
  };

/** The balance history of one sub-card, one month at a time. */
export const CardChangePage = ({
  title,
  url,
  methods,
  dataPropsName,
  types,
  enterpriseId,
  userAccountId,
  codesOf = (codes) => codes,
  allCodes = null,
  open,
  ...month
}: CardChangePageProps) => (
  <RecordPage
    title={title}
    periodKind="month"
    {...month}
    sections={{ types: { title: '类型', several: true, options: types } }}
    list={{
      url: enterpriseId && userAccountId ? url : '',
      methods,
      dataPropsName,
      keyProps: 'userAccountChangeId',
    }}
    fields={({ startTime, endTime, choices }) => ({
      enterpriseId,
      userAccountId,
      userBusinessTypeList: choices ? codesOf(choices.types) : allCodes,
      startTime,
      endTime,
      businessOrderNo: '',
    })}
    renderRow={(change: CardChange) => {
      const { userAccountChangeId, userBusinessType, money, createTime, afterBalanceMoney } = change;
      return (
        <ChangeRow
          type={userBusinessType}
          change={change}
          onClick={() =>
            open({
              title: userBusinessType?.name ?? '',
              userAccountChangeId,
              item: { money, createTime, afterBalanceMoney },
            })
          }
        />
      );
    }}
    emptyText={noDetails}
  />
);
