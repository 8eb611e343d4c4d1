/*
 * Loads one exception report and shows it with either a form to resolve it or the resolution
 * already made. The outer component fetches the report; the inner one holds the user's input and
 * hands it to the form, which passes changes back. On sending, the input is validated, merged into
 * the report and submitted, and then the page closes.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, runInBackground, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import type { ExceptionReport } from '@/business/waybill/apiTypes';
import { Button, Loaded, useServerData } from '@/common';

import { ExceptionReportCard } from './parts/ExceptionReportCard';
import {
  dispatchOperationCode,
  type ExceptionResolution,
  toResolvedReport,
  validateResolution,
} from './parts/resolution';
import { ResolutionCard } from './parts/ResolutionCard';
import { ResolvedExceptionCard } from './parts/ResolvedExceptionCard';

/** The details of an exception on a waybill. If it has not been handled yet, the company can handle it here. */
export function ToDoCenterProblemDetail({ route }: ScreenProps<'ToDoCenterProblemDetail'>) {
  const { id } = route.params;
  const result = useServerData(api.supply.queryReport, { id });
  // The details are rendered once the report is there, so their state can start from its remark.
  return <Loaded result={result}>{(report) => <ReportDetails report={report} />}</Loaded>;
}

function ReportDetails({ report }: { report: ExceptionReport }) {
  const { messageCenterStore } = useStore();
  // No operation is selected at first, so sending is stopped with a message until the user picks
  // one.
  const [resolution, setResolution] = useState<ExceptionResolution>({ drivers: [], remark: report.remark ?? '' });
  // Status 1 is still open. With another status the page shows the resolution and has no button to
  // send.
  const isPending = report.auditStatus === 1;
  // Scrolling waits for the change in content size, because the new fields have no height before
  // they are laid out. It is limited to the dispatch operation, so other changes in size do not
  // move the page.
  const scrollRef = useRef<ScrollView>(null);
  /** Scrolls to the fields for dispatching a vehicle, which appear below the visible part of the page. */
  const scrollToDispatchFields = () =>
    resolution.operation === dispatchOperationCode && scrollRef.current?.scrollToEnd();

  // An empty message from the validation means that the input is complete. After a refusal the
  // function ends with the platform's reason, and the page stays open with the input intact for
  // another attempt.
  async function send() {
    const errorMessage = validateResolution(resolution);
    if (errorMessage) return tip(errorMessage);
    const reply = await api.supply.auditReport(toResolvedReport(report, resolution));
    // Stands before the check of the reply, so the to-do groups are requested again after a
    // refusal too.
    void runInBackground(messageCenterStore.listTodoGroup);
    if (!reply.success) return tip(reply.msg);
    tip('审核成功');
    // Listeners match this exact spelling, so it can only be changed together with them.
    sendDeviceEvent('refrashProblemList');
    goBack();
  }

  return (
    <View style={styles.page}>
      <ScrollView
        ref={scrollRef}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={scrollToDispatchFields}
        contentContainerStyle={styles.cards}
      >
        <ExceptionReportCard report={report} />
        {isPending ? (
          <ResolutionCard report={report} resolution={resolution} onChange={setResolution} />
        ) : (
          <ResolvedExceptionCard report={report} />
        )}
      </ScrollView>
      {isPending ? (
        <View style={styles.bar}>
          <Button.LongButton text="确定" onClick={send} btnStyle={styles.button} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  cards: { paddingTop: px2dp(24), paddingBottom: px2dp(48) },
  bar: {
    alignItems: 'center',
    paddingVertical: px2dp(16),
    backgroundColor: Colors.fill1,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  button: { borderRadius: 23 },
});
