import { View } from 'react-native';

import { api } from '@/app/api';
import { type ScreenProps, tip } from '@/app/navigation';
import { answered, type FullReply } from '@/app/request';
import { type AnnexItem, configCodeOf, type ReceiptCard, takesVouchers, withTare } from '@/business/receipt';
import { dueCodes, owedReports } from '@/business/waybill';
import { listed, Notice, QVHeader, useServerData } from '@/common';

import { reportProblem, sentCard } from './checks';
import { ReportForm } from './parts/ReportForm';
import { useDueReport } from './useDueReport';
import { cardsOf } from './useReports';

const nothing: FullReply<AnnexItem[]> = answered([]);

/** A zero goes when its field is left: on phones that is after the press that sends it, and would pass for a correction. */
const withoutZero = (card: ReceiptCard) => (Number(card.mileage) === 0 ? { ...card, mileage: '' } : card);

/** What a driver reports when he has loaded or unloaded: pictures, weights, mileage. */
export function ReceiptUpload({ route }: ScreenProps<'ReceiptUpload'>) {
  const { data: waybill = {}, guideData: guide } = route.params;
  const { waybillType = guide.waybillType } = waybill;
  const loadingStatus = waybill.loadingStatus === dueCodes.loading ? dueCodes.loading : dueCodes.unloading;
  const { name, type } = owedReports[loadingStatus]!;
  const { report, submit: send, ...form } = useDueReport(route, type);
  const configCode = takesVouchers(guide) ? undefined : configCodeOf({ waybillType, loadingStatus });

  /** The items join what was typed meanwhile. */
  async function loadItems() {
    if (configCode === undefined) return nothing;
    const reply = await listed(api.expense.queryUploadConfigItem<AnnexItem[] | null>({ configCode }));
    if (reply.success) form.reports.setItems({ report: 0, card: 0 }, reply.data);
    return reply;
  }
  const items = useServerData(loadItems, configCode);

  function submit() {
    if (configCode !== undefined && items.loading) return tip('正在加载，请稍候');
    // Without its items a report would go out incomplete.
    if (items.failed) return items.run();
    const problem = reportProblem(report);
    if (problem) return tip(problem);
    return send(cardsOf(report).map((card) => sentCard(withTare(withoutZero(card), report), configCode)));
  }

  return (
    <View style={{ flex: 1 }}>
      <QVHeader title={name} />
      <ReportForm {...form} onSubmit={submit}>
        {items.failed ? <Notice text="需要上传的内容加载失败，点击重试" onPress={items.run} /> : null}
      </ReportForm>
    </View>
  );
}
