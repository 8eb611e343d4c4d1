/*
 * Connects the shared report form to the due report of a container. The loading status selects the
 * title and the report type, `useDueReport` supplies the report and the sending, and this page
 * adds the check in between.
 */
import { View } from 'react-native';

import { type ScreenProps, tip } from '@/app/navigation';
import { dueReportCodes, reportKindsByLoadingStatus } from '@/business/waybill';
import { QVHeader } from '@/common';

import { validateContainerReport } from './checks';
import { WaybillReportForm } from './parts/WaybillReportForm';
import { useDueReport } from './useDueReport';
import { cardsOf } from './useReportEditor';

/** The report form for a container that the driver picks up, takes over or returns (提箱, 接箱, 回箱). */
export function ReceiptBoxUpload({ route }: ScreenProps<'ReceiptBoxUpload'>) {
  // Without a status, the form falls back to the pick-up report. Any other status must have an
  // entry in the table, since the result is destructured.
  const { name, type } = reportKindsByLoadingStatus[route.params.data?.loadingStatus ?? dueReportCodes.boxPickUp]!;
  const { report, submit: send, ...form } = useDueReport(route, type);

  // The first error is shown and stops the sending, so the cards stay in the form for correction.
  function submit() {
    const errorMessage = validateContainerReport(report);
    if (errorMessage) return tip(errorMessage);
    return send(cardsOf(report));
  }

  return (
    <View style={{ flex: 1 }}>
      <QVHeader title={name} />
      <WaybillReportForm {...form} waybill={route.params.data} onSubmit={submit} />
    </View>
  );
}
