/*
 * Lists transfers from whichever service the parent passes in as the list source. The search text
 * is sent as the receiving company's name, along with the period. Totals come with the reply, and
 * a missing count shows as "--".
 */
import type { ListSource } from '@/app/api/endpoint';
import { Colors } from '@/app/theme';
import { formatTotal, noAllocationsText, RecordPage, RecordRow } from '@/business/oil';

import type { Transfer, TransferFilter } from '../apiTypes';

/**
 * `keyProps` is set after the source is spread, so rows are keyed by `transferId` whatever the
 * source says.
 */
type TransferRecordsProps = ListSource<Transfer, TransferFilter> & {
  onAdd: () => unknown;
  /**
   * Gets only the id, so the page it opens has to load the transfer itself.
   */
  onClick: (transferId: string) => unknown;
};

/** The company's transfers to other companies. */
export const TransferRecords = ({ onAdd, onClick, ...source }: TransferRecordsProps) => (
  <RecordPage
    title="企业拨油"
    action={{ text: '拨油', icon: 'iconAddBlueBg', onClick: onAdd }}
    searchPlaceholder="搜索企业名称"
    listSource={{ ...source, keyProps: 'transferId' }}
    toRequestFields={({ text, startTime, endTime }) => ({ entName: text, startTime, endTime })}
    toTotals={({ distributionMoneyTotal, distributionNum }) => [
      ['拨油总金额', formatTotal(distributionMoneyTotal)],
      ['拨油次数', String(distributionNum ?? '--')],
    ]}
    picture="embellishLinhtYellow" // sic
    renderRow={({ transferId, inEntName, transferMoney, orderNo, updateTime }) => (
      <RecordRow
        title={inEntName}
        tag={{ text: '已拨油', color: Colors.success4 }}
        amount={`¥${transferMoney ?? ''}`}
        lines={[[orderNo], [updateTime]]}
        onClick={() => onClick(transferId)}
      />
    )}
    emptyText={noAllocationsText}
  />
);
