import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, returnTo, type ScreenProps, tip } from '@/app/navigation';
import { Loading, mayBeDone, Notice, PictureMessage, useServerData, withProgress } from '@/common';
import { configCodeOf, type ReceiptRecord, takesVouchers, withTare } from '@/common/receipt';
import { type Code, codeOf, sideOf, unknownOpener } from '@/common/waybill';

import { changesProblem, correctionsOf, sentCard } from './checks';
import { ReportForm } from './parts/ReportForm';
import { useReports } from './useReports';

type Sent = { receiptState?: Code; receiptVerifyRemark?: string | null; receiptList?: ReceiptRecord[] | null };

/** Stored cards don't say under which name their items are set up, and may leave a container's number to the report. */
const named = (report: ReceiptRecord): ReceiptRecord => ({
  ...report,
  details: report.details?.map((card, place) => ({
    ...card,
    place,
    ...(!card.boxNo && report.boxNo && { boxNo: report.boxNo }),
    ...(!takesVouchers(report) && { configCode: configCodeOf(report) }),
  })),
});

const sentReport = (report: ReceiptRecord): ReceiptRecord => ({
  ...report,
  details: report.details?.map((card) => sentCard(withTare(card, report))),
  // The platform keeps a container's number with the point, too.
  ...(report.details?.[0]?.boxNo && { boxNo: report.details[0].boxNo }),
});

/** What a driver has reported of a waybill, to be corrected and sent again. */
export function ReceiptEdit({ route }: ScreenProps<'ReceiptEdit'>) {
  const { transportNo, routerFrom } = route.params;
  const side = sideOf(routerFrom);
  const reports = useReports();
  const onto = useRef<ReturnType<typeof correctionsOf>>(undefined);
  const ask = () => api.supply.getAllTicks<Sent | null>({ transportNo });

  const sent = useServerData(async () => {
    const reply = await ask();
    const first = ((reply.success && reply.data?.receiptList) || []).map(named);
    // Loaded anew, they leave alone what has been corrected since.
    if (first.length && !onto.current) {
      onto.current = correctionsOf(first);
      reports.setReports(first);
    }
    return reply;
  }, transportNo);

  async function submit() {
    if (side !== 'driver' && side !== 'carrier') return tip(unknownOpener);
    const problem = changesProblem(reports.reports);
    if (problem) return tip(problem);
    const isCarrier = side === 'carrier';
    const send = isCarrier ? api.supply.updateTicksLegal : api.supply.editWayBillPics;
    const reply = await withProgress('提交中...', async () => {
      const present = await ask();
      if (!present.success) return present;
      const now = (present.data?.receiptList ?? []).map(named);
      const mine = onto.current?.(now, reports.reports) ?? now;
      const answer = await send(mine.map(sentReport));
      if (!mayBeDone(answer)) {
        // He goes on from what the platform has, and sees what his reviewer has corrected there.
        onto.current = correctionsOf(now);
        reports.setReports(mine);
      }
      return answer;
    });
    if (!reply.success) return tip(reply.msg);
    tip('提交成功');
    if (isCarrier) return returnTo('SupplySharingSourceAndCarriageDetail');
    goBack();
  }

  if (!reports.reports.length) {
    if (sent.loading) return <Loading />;
    const button = sent.failed ? { text: '重新加载', onClick: sent.run } : undefined;
    const lines = sent.failed ? '加载失败，请检查网络后重试' : '暂无装/卸货报备';
    return (
      <View style={styles.page}>
        <PictureMessage picture={sent.failed ? 'network_error' : 'empty03'} lines={lines} button={button} />
      </View>
    );
  }
  const { receiptState, receiptVerifyRemark } = sent.data ?? {};
  return (
    <ReportForm reports={reports} isChange onSubmit={submit}>
      {codeOf(receiptState) === 3 ? <Notice text={`拒绝备注：${receiptVerifyRemark ?? ''}`} /> : null}
    </ReportForm>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center' } });
