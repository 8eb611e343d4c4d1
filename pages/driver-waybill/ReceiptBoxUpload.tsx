import { View } from 'react-native';

import { type ScreenProps, tip } from '@/app/navigation';
import { QVHeader } from '@/common';
import { owedReports } from '@/common/waybill';

import { containerProblem } from './checks';
import { ReportForm } from './parts/ReportForm';
import { useDueReport } from './useDueReport';
import { cardsOf } from './useReports';

/** The kind of point at which each report is due. */
const pointTypes: Record<number, number | undefined> = { 5: 3, 6: 4, 7: 5 };

/** What a driver reports when he picks a container up, takes it over or returns it. */
export function ReceiptBoxUpload({ route }: ScreenProps<'ReceiptBoxUpload'>) {
  const { loadingStatus = 5 } = route.params.data ?? {};
  const { report, submit: send, ...form } = useDueReport(route, pointTypes[loadingStatus] ?? 3);

  function submit() {
    const problem = containerProblem(report);
    if (problem) return tip(problem);
    return send(cardsOf(report));
  }

  return (
    <View style={{ flex: 1 }}>
      <QVHeader title={owedReports[loadingStatus]?.name} />
      <ReportForm {...form} routerFrom="ReceiptBoxUpload" onSubmit={submit} />
    </View>
  );
}
