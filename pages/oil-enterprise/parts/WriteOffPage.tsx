/*
 * Shows fuel purchases for different kinds of cards, with the parent supplying the list source and
 * the state codes. The same `states` fill the filter, and the chosen codes go out as a list, which
 * is empty if nothing is chosen. The total is read from `verificationMoney`, or from
 * `verificationTotal` if that is missing.
 */
import type { ListSource } from '@/app/api/endpoint';
import { Colors } from '@/app/theme';
import { formatTotal, optionsOf, RecordPage, RecordRow } from '@/business/oil';

import type { WriteOffFilter, WriteOffRecord } from '../apiTypes';

type WriteOffPageProps = ListSource<WriteOffRecord, WriteOffFilter> & {
  /**
   * Used for the filter only. The text on a row's tag comes from the record itself.
   */
  states: Readonly<Record<number, string>>;
  /** The state of a successful fuel purchase. */
  paidStateCode: number;
  /**
   * Without it, rows get no click handler at all, rather than one that does nothing.
   */
  onClick?: (record: WriteOffRecord) => unknown;
};

/**
 * The fuel purchases that stations have charged to the company's fuel cards, with the state of each payment, such as
 * paid or refunded.
 */
export const WriteOffPage = ({ states, paidStateCode, onClick, ...source }: WriteOffPageProps) => (
  <RecordPage
    title="核销记录"
    sections={{ states: { title: '状态', multiple: true, options: optionsOf(states) } }}
    listSource={source}
    toRequestFields={({ startTime, endTime, selection }) => ({
      startTime,
      endTime,
      verificationStatusList: selection?.states ?? [],
    })}
    toTotals={({ verificationMoney, verificationTotal, verificationNum }) => [
      ['核销总金额', formatTotal(verificationMoney ?? verificationTotal)],
      ['核销次数', String(verificationNum ?? '--')],
    ]}
    picture="embellishPurple"
    renderRow={(record) => (
      <RecordRow
        title={record.stationName}
        tag={{
          text: record.verificationStatus?.name,
          color: record.verificationStatus?.code === paidStateCode ? Colors.success4 : Colors.text3,
        }}
        amount={`¥${record.amount ?? ''}`}
        lines={[[`${record.userName ?? ''}  ${record.mobile ?? ''}`], [record.createTime]]}
        onClick={onClick && (() => onClick(record))}
      />
    )}
    emptyText="您暂时还没有核销记录噢~"
  />
);
