/*
 * Loads the stored reports of a waybill, lets the user edit them in the shared form and sends them
 * back. Loaded cards are completed first, then `useCorrections` keeps the edited version, which
 * the editor reads and updates. On submission, the reports are validated, prepared for the
 * platform and sent by the request that fits the role. The role depends on the page that opened
 * this one.
 */
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, remountAndGoTo, type ScreenProps, tip } from '@/app/navigation';
import type { FullReply } from '@/app/request';
import {
  configCodeOf,
  isCargoSourceReport,
  type ReceiptCardData,
  type ReceiptRecord,
  useCorrections,
  withZeroTareIfUnweighed,
} from '@/business/receipt';
import { hasRefusedReceipts, submitterRoleOf, unknownOpenerText } from '@/business/waybill';
import type { WaybillReports } from '@/business/waybill/apiTypes';
import { Loading, Notice, PictureMessage, useServerData, withProgress } from '@/common';

import { prepareCard, validateCorrections } from './checks';
import { WaybillReportForm } from './parts/WaybillReportForm';
import { useControlledReportEditor } from './useReportEditor';

/**
 * Completes the cards (`details`) of a stored report. The platform returns them without `configCode`, and sometimes
 * without their container number.
 */
const withCompleteCards = (report: ReceiptRecord): ReceiptRecord => ({
  ...report,
  details: report.details?.map((card, index): ReceiptCardData => ({
    ...card,
    originalIndex: index,
    ...(!card.boxNo && report.boxNo && { boxNo: report.boxNo }),
    ...(!isCargoSourceReport(report) && { configCode: configCodeOf(report) }),
  })),
});

/**
 * The tare is settled before `prepareCard` runs, so the prepared card already contains it. The
 * container number follows the first card, so a correction there also reaches the report. If that
 * card has none, the report keeps its own.
 */
const prepareReport = (report: ReceiptRecord): ReceiptRecord => ({
  ...report,
  details: report.details?.map((card) => prepareCard(withZeroTareIfUnweighed(card, report))),
  // The platform also stores the container number with the report itself.
  ...(report.details?.[0]?.boxNo && { boxNo: report.details[0].boxNo }),
});

/**
 * A shared constant, so that the default is the same object on every render until data arrives.
 */
const noReports: WaybillReports = { receiptList: [] };
const noReportsText = '暂无装/卸货报备';

/**
 * A refused request loses its data, whereas a success without a list gives an empty one. The page
 * can thus tell a failure from a waybill without reports.
 */
async function loadReports(transportNo?: string): Promise<FullReply<WaybillReports>> {
  const reply = await api.supply.getAllTicks({ transportNo });
  if (!reply.success) return { ...reply, data: undefined };
  return { ...reply, data: { ...reply.data, receiptList: (reply.data?.receiptList ?? []).map(withCompleteCards) } };
}

/** Shows the reports of a waybill, so that the user can correct them and send them again. */
export function ReceiptEdit({ route }: ScreenProps<'ReceiptEdit'>) {
  const { transportNo, routerFrom, data: waybill } = route.params;
  const role = submitterRoleOf(routerFrom);

  const { data = noReports, loading, failed, failureReason, reload } = useServerData(loadReports, transportNo);
  // `validate` returns the message to show. An empty list counts as an error, so it can't be sent.
  const { receipts, changeReceipts, warnIfInvalid, checkAndSend } = useCorrections(data, {
    loadReceipts: () => loadReports(transportNo),
    validate: ({ receiptList }) => (receiptList.length ? validateCorrections(receiptList) : noReportsText),
  });
  const { receiptList, receiptState, receiptVerifyRemark } = receipts;
  // The update is applied to the previous state, which keeps the other fields, such as
  // `receiptState`, and doesn't lose edits that follow each other quickly.
  const editor = useControlledReportEditor(receiptList, (update) =>
    changeReceipts((previous) => ({ ...previous, receiptList: update(previous.receiptList) })),
  );

  async function submit() {
    // The role selects both the request and the page shown afterwards, so an unknown opener stops
    // here before anything is sent.
    if (role !== 'driver' && role !== 'carrier') return tip(unknownOpenerText);
    if (warnIfInvalid()) return;
    const isCarrier = role === 'carrier';
    const sendReports = isCarrier ? api.supply.updateTicksLegal : api.supply.editWayBillPics;
    // The reports come from the argument, not from this render's `receiptList`, because
    // `checkAndSend` decides which version is the latest.
    const reply = await withProgress('提交中...', () =>
      checkAndSend((latestReceipts) => sendReports(latestReceipts.receiptList.map(prepareReport))),
    );
    // No reply means that `checkAndSend` ended without sending a result back, so neither success
    // nor failure is reported here.
    if (!reply) return;
    if (!reply.success) return tip(reply.msg);
    tip('提交成功');
    // The carrier's detail page is mounted anew, while the driver simply returns to the previous
    // page.
    if (isCarrier) return remountAndGoTo('SupplySharingSourceAndCarriageDetail');
    goBack();
  }

  if (!receiptList.length) {
    // The loaded data can be there one step before the editable copy has taken it over. Showing
    // the loading state then avoids a flash of the empty message.
    if (loading || data.receiptList.length) return <Loading />;
    const button = failed ? { text: '重新加载', onClick: reload } : undefined;
    // A failure offers a retry and its reason, or a general text if there is none. An empty result
    // has no button.
    const message = failed ? failureReason || '加载失败，请检查网络后重试' : noReportsText;
    return (
      <View style={styles.page}>
        <PictureMessage picture={failed ? 'network_error' : 'empty03'} lines={message} button={button} />
      </View>
    );
  }
  return (
    <WaybillReportForm waybill={waybill} editor={editor} isCorrection onSubmit={submit}>
      {hasRefusedReceipts({ receiptState }) ? <Notice text={`拒绝备注：${receiptVerifyRemark ?? ''}`} /> : null}
    </WaybillReportForm>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center' } });
