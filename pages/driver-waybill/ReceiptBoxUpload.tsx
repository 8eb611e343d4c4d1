import { type ScreenProps, tip } from '@/app/navigation';
import { QVHeader, QVSafeAreaView } from '@/common';
import { owedReports } from '@/common/waybill';

import { containerProblem } from './checks';
import { ReportForm } from './parts/ReportForm';
import { sendReport } from './sendReport';
import { cardsOf, useReports } from './useReports';

/** The kind of point at which each report is due. */
const pointTypes: Record<number, number | undefined> = { 5: 3, 6: 4, 7: 5 };

/** What a driver reports when he picks a container up, takes it over or returns it. */
export function ReceiptBoxUpload({ route }: ScreenProps<'ReceiptBoxUpload'>) {
  const { data: { loadingStatus = 5 } = {}, guideData: guide, transportNo, routerFrom } = route.params;
  const reports = useReports('ReceiptBoxUpload', [{ ...guide, type: pointTypes[loadingStatus] ?? 3 }]);
  const [report] = reports.reports;

  function submit() {
    const problem = containerProblem(report);
    if (problem) return tip(problem);
    return sendReport({ guide, transportNo, details: cardsOf(report), routerFrom });
  }

  return (
    <QVSafeAreaView>
      <QVHeader title={owedReports[loadingStatus]?.name} />
      <ReportForm reports={reports} routerFrom="ReceiptBoxUpload" onSubmit={submit} />
    </QVSafeAreaView>
  );
}
