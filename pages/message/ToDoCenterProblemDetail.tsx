import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, runInBackground, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Button, Loaded, useServerData } from '@/common';

import type { ExceptionReport } from './parts/exceptions';
import { HandledCard } from './parts/HandledCard';
import { handled, type Handling, missingIn, sendVehicle } from './parts/handling';
import { HandlingCard } from './parts/HandlingCard';
import { ReportCard } from './parts/ReportCard';

/** The details of an exception on a waybill. If it has not been handled yet, the company can handle it here. */
export function ToDoCenterProblemDetail({ route }: ScreenProps<'ToDoCenterProblemDetail'>) {
  const { id } = route.params;
  const answer = useServerData(() => api.supply.queryReport<ExceptionReport>({ id }), id);
  return <Loaded result={answer}>{(report) => <Report report={report} />}</Loaded>;
}

function Report({ report }: { report: ExceptionReport }) {
  const { messageCenterStore } = useStore();
  const [handling, setHandling] = useState<Handling>({ drivers: [], remark: report.remark ?? '' });
  const waits = report.auditStatus === 1;
  const page = useRef<ScrollView>(null);
  /** Scrolls to the fields for dispatching a vehicle, which appear below the visible part of the page. */
  const showFields = () => handling.operation === sendVehicle && page.current?.scrollToEnd();

  async function send() {
    const missing = missingIn(handling);
    if (missing) return tip(missing);
    const reply = await api.supply.auditReport(handled(report, handling));
    void runInBackground(messageCenterStore.listTodoGroup);
    if (!reply.success) return tip(reply.msg);
    tip('审核成功');
    sendDeviceEvent('refrashProblemList');
    goBack();
  }

  return (
    <View style={styles.page}>
      <ScrollView
        ref={page}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={showFields}
        contentContainerStyle={styles.cards}
      >
        <ReportCard report={report} />
        {waits ? (
          <HandlingCard report={report} handling={handling} onChange={setHandling} />
        ) : (
          <HandledCard report={report} />
        )}
      </ScrollView>
      {waits ? (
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
