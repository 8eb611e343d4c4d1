/*
 * Loads the receipts of one waybill, lets the user correct them and sends the corrected version to
 * the platform. `ReceiptsPage` does the loading and calls its render function with the result, so
 * `Editor` starts its correction state from loaded receipts. Saving checks the input, sends it
 * and, after success, returns to the route named in `routerFrom`.
 */
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goToByName, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { useCorrections } from '@/business/receipt';
import { BottomSubmitBar } from '@/common';

import { type ReceiptsLoader, ReceiptsPage } from './parts/ReceiptsPage';
import { type ReviewDetail, reviewSnapshotOf, toPlatformReceipts, validateReceipts } from './parts/review';
import { ReviewPoints } from './parts/ReviewPoints';

type EditorProps = { receipts: ReviewDetail; loadReceipts: ReceiptsLoader; returnRoute: string };

/** The form for correcting receipts that have already been reviewed, as long as the waybill is not settled. */
export function TransportReviewEdit({ route }: ScreenProps<'TransportReviewEdit'>) {
  const { transportId, freightUnit, routerFrom } = route.params;
  return (
    <ReceiptsPage title="编辑回单" waybill={route.params} transportId={transportId} freightUnit={freightUnit}>
      {(receipts, loadReceipts) => <Editor receipts={receipts} loadReceipts={loadReceipts} returnRoute={routerFrom} />}
    </ReceiptsPage>
  );
}

function Editor({ receipts, loadReceipts, returnRoute }: EditorProps) {
  const corrections = useCorrections(receipts, {
    loadReceipts,
    validate: validateReceipts,
    reviewSnapshotOf,
  });

  async function save() {
    if (corrections.warnIfInvalid()) return;
    // The callback takes its receipts from `checkAndSend` instead of reading
    // `corrections.receipts` from this render, and converts them to the platform's form just
    // before sending.
    const reply = await corrections.checkAndSend((correctedReceipts) =>
      api.supply.updateloadTick(toPlatformReceipts(correctedReceipts)),
    );
    // Without a reply, saving ends here with no message from this function. A refused reply shows
    // the platform's message. In both cases the form stays open with its corrections.
    if (!reply) return;
    if (!reply.success) return tip(reply.msg);
    goToByName(returnRoute);
    sendDeviceEvent('flist');
  }
  return (
    <View style={styles.body}>
      <ReviewPoints detail={corrections.receipts} mode="edit" onChange={corrections.changeReceipts} />
      <BottomSubmitBar title="提交" onSubmit={save} />
    </View>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 } });
