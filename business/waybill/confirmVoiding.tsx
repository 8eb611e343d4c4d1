import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { hideOverlay, msg, showOverlay, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { DialogCard, mayHaveSucceeded, Text } from '@/common';

function VoidDialog({ transportId }: { transportId: string }) {
  // A page that opens automatically, for example from a notification, may be about a different waybill, so close the
  // dialog.
  useEffect(() => msg.listen({ 'router: goToNext': hideOverlay, 'router: pushPage': hideOverlay }), []);

  async function voidWaybill() {
    let isRefused = false;
    try {
      const reply = await api.dispatch.deleteTransportOrder({ transportId });
      isRefused = !mayHaveSucceeded(reply);
      if (!reply.success) tip(reply.msg);
    } finally {
      // Close the dialog even if the user did not wait for the reply: the page below shows whether the waybill is void.
      if (!isRefused) hideOverlay();
    }
  }
  return (
    <View accessibilityRole="alert">
      <DialogCard
        title="提示"
        buttons={[
          { text: '取消', onClick: hideOverlay },
          { text: '确定', onClick: voidWaybill, primary: true },
        ]}
      >
        <Text style={styles.text}>确定要作废该运单吗？</Text>
      </DialogCard>
    </View>
  );
}

/** Asks for confirmation before a waybill is voided. The dialog stays open if the platform refuses. */
export const confirmVoiding = (transportId: string) =>
  showOverlay(<VoidDialog transportId={transportId} />, styles.backdrop);

const styles = StyleSheet.create({
  backdrop: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.45)' },
  text: { fontSize: 15, lineHeight: 23, color: Colors.text5, textAlign: 'center' },
});
