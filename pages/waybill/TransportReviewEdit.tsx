import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goToNamed, type ScreenProps, sendEvent, tip } from '@/app/navigation';
import { BottomSubmitBar, mayBeDone } from '@/common';

import { ReceiptsPage } from './parts/ReceiptsPage';
import { receiptsFault, receiptsToSend, type ReviewDetail } from './parts/review';
import { ReviewPoints } from './parts/ReviewPoints';
import { useCorrected } from './parts/useCorrected';

type Params = ScreenProps<'TransportReviewEdit'>['route']['params'];

/** Corrects receipts that were reviewed before, as long as the waybill is not settled. */
export function TransportReviewEdit({ route }: ScreenProps<'TransportReviewEdit'>) {
  const { transportId, freightUnit } = route.params;
  return (
    <ReceiptsPage title="编辑回单" transportId={transportId} freightUnit={freightUnit}>
      {(receipts) => <Editor receipts={receipts} {...route.params} />}
    </ReceiptsPage>
  );
}

function Editor({ receipts, transportId, freightUnit, routerFrom }: Params & { receipts: ReviewDetail }) {
  const { detail, change, agreed, keepSent } = useCorrected(receipts, transportId, freightUnit);

  async function save() {
    const fault = receiptsFault(detail);
    if (fault) return tip(fault);
    const corrected = await agreed();
    if (!corrected) return;
    const reply = await api.supply.updateloadTick(receiptsToSend(corrected));
    if (!reply.success) {
      if (mayBeDone(reply)) keepSent();
      return tip(reply.msg);
    }
    goToNamed(routerFrom);
    sendEvent('flist');
  }
  return (
    <View style={styles.page}>
      <ReviewPoints detail={detail} mode="edit" onChange={change} />
      <BottomSubmitBar title="提交" onSubmit={save} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
