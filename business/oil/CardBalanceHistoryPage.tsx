/*
 * Sets up a `RecordPage` with a type filter, a request and a row layout. The period and the filter
 * selection come back through `toRequestFields`, which builds the request from them, and each
 * entry then passes through `renderRow` to a `BalanceChangeRow`. Tapping a row hands the entry's
 * id, title and amounts to the caller, which decides what to open.
 */
import type { ListSource } from '@/app/api/endpoint';
import type { FilterSections } from '@/common/filter/sections';

import type { BalanceHistoryEntry, CardHistoryFilter } from './apiTypes';
import { type BalanceChange, BalanceChangeRow } from './BalanceChangeRow';
import { noTransactionsText } from './options';
import { RecordPage, type RecordPageProps } from './RecordPage';

type Code = number | string;

/**
 * `Codes` is the form in which the request carries the selected types. `NoInfer` stops TypeScript
 * from inferring it from the list source, so it comes from `toRequestCodes` and `defaultCodes`
 * instead. The default converter merely casts, so a caller with another form must pass its own.
 */
type CardBalanceHistoryPageProps<Codes> = Pick<
  RecordPageProps<BalanceHistoryEntry, object, FilterSections>,
  'monthFormat' | 'toPeriod'
> &
  ListSource<BalanceHistoryEntry, CardHistoryFilter<NoInfer<Codes>>> & {
    title: string;
    /** The types of balance changes that the filter offers. */
    typeOptions: readonly { name: string; val: Code }[];
    /**
     * Unless this and `userAccountId` are both set, the list source gets an empty url instead of
     * the real one.
     */
    enterpriseId?: string;
    userAccountId?: string;
    /** Converts the selected codes to the codes that the service expects. */
    toRequestCodes?: (codes: Code[]) => Codes;
    /** The codes to send until the user has confirmed the filter. */
    defaultCodes?: Codes | null;
    openBalanceChange: (change: { title: string; userAccountChangeId: string; item: BalanceChange }) => unknown;
  };

/** The balance history of one sub-card, one month at a time. */
export const CardBalanceHistoryPage = <Codes = Code[],>({
  title,
  url,
  methods,
  dataPropsName,
  typeOptions,
  enterpriseId,
  userAccountId,
  toRequestCodes = (codes) => codes as Codes,
  defaultCodes = null,
  openBalanceChange,
  ...monthProps
}: CardBalanceHistoryPageProps<Codes>) => (
  <RecordPage
    title={title}
    periodKind="month"
    {...monthProps}
    sections={{ types: { title: '类型', multiple: true, options: typeOptions } }}
    listSource={{
      url: enterpriseId && userAccountId ? url : '',
      methods,
      dataPropsName,
      keyProps: 'userAccountChangeId',
    }}
    toRequestFields={({ startTime, endTime, selection }): CardHistoryFilter<Codes> => ({
      enterpriseId,
      userAccountId,
      userBusinessTypeList: selection ? toRequestCodes(selection.types) : defaultCodes,
      startTime,
      endTime,
      businessOrderNo: '',
    })}
    renderRow={(change: BalanceHistoryEntry) => {
      // Just the three fields of a `BalanceChange` are passed on as `item`; the id travels
      // separately.
      const { userAccountChangeId, userBusinessType, money, createTime, afterBalanceMoney } = change;
      return (
        <BalanceChangeRow
          type={userBusinessType}
          change={change}
          onClick={() =>
            openBalanceChange({
              title: userBusinessType?.name ?? '',
              userAccountChangeId,
              item: { money, createTime, afterBalanceMoney },
            })
          }
        />
      );
    }}
    emptyText={noTransactionsText}
  />
);
