import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goToNamed, type ScreenProps, sendEvent, tip } from '@/app/navigation';
import { BottomSubmitBar } from '@/common';
import type { Opener } from '@/common/waybill';

import { ReceiptsPage } from './parts/ReceiptsPage';
import { receiptsFault, receiptsToSend, type ReviewDetail } from './parts/review';
import { ReviewPoints } from './parts/ReviewPoints';

/** Corrects receipts that were reviewed before, as long as the waybill is not settled. */
export function TransportReviewEdit({ route }: ScreenProps<'TransportReviewEdit'>) {
  const { transportId, freightUnit, routerFrom } = route.params;
  return (
    <ReceiptsPage title="编辑回单" transportId={transportId} freightUnit={freightUnit}>
      {(receipts) => <Editor receipts={receipts} routerFrom={routerFrom} />}
    </ReceiptsPage>
  );
}

function Editor({ receipts, routerFrom }: { receipts: ReviewDetail; routerFrom: Opener }) {
  const [detail, setDetail] = useState(receipts);

  async function save() {
    const fault = receiptsFault(detail);
    if (fault) return tip(fault);
    const reply = await api.supply.updateloadTick(receiptsToSend(detail));
    if (!reply.success) return tip(reply.msg);
    goToNamed(routerFrom);
    sendEvent('flist');
  }
  return (
    <View style={styles.page}>
      <ReviewPoints detail={detail} mode="edit" routerFrom="TransportReviewEdit" onChange={setDetail} />
      <BottomSubmitBar title="提交" onSubmit={save} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
