import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goToByName, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { useCorrections } from '@/business/receipt';
import { BottomSubmitBar } from '@/common';

import { type Ask, ReceiptsPage } from './parts/ReceiptsPage';
import { receiptsFault, receiptsToSend, type ReviewDetail, shownOf } from './parts/review';
import { ReviewPoints } from './parts/ReviewPoints';

type EditorProps = { receipts: ReviewDetail; ask: Ask; opener: string };

/** The form for correcting receipts that have already been reviewed, as long as the waybill is not settled. */
export function TransportReviewEdit({ route }: ScreenProps<'TransportReviewEdit'>) {
  const { transportId, freightUnit, routerFrom } = route.params;
  return (
    <ReceiptsPage title="编辑回单" transportId={transportId} freightUnit={freightUnit}>
      {(receipts, ask) => <Editor receipts={receipts} ask={ask} opener={routerFrom} />}
    </ReceiptsPage>
  );
}

function Editor({ receipts, ask, opener }: EditorProps) {
  const corrections = useCorrections(receipts, {
    loadReceipts: ask,
    validate: receiptsFault,
    reviewSummaryOf: shownOf,
  });

  async function save() {
    if (corrections.showFailureReason()) return;
    const reply = await corrections.send((corrected) => api.supply.updateloadTick(receiptsToSend(corrected)));
    if (!reply) return;
    if (!reply.success) return tip(reply.msg);
    goToByName(opener);
    sendDeviceEvent('flist');
  }
  return (
    <View style={styles.page}>
      <ReviewPoints detail={corrections.receipts} mode="edit" onChange={corrections.changeReceipts} />
      <BottomSubmitBar title="提交" onSubmit={save} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
