/*
 * Asks for confirmation over the current screen while `transportId` is set, and sends the request
 * to void the waybill once the user agrees. It keeps no state of its own: every way out calls
 * `onClose`, and the box disappears when the parent then passes null.
 */
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useKeyGuard } from '@/app/host';
import { tip } from '@/app/navigation';
import { Colors } from '@/app/theme';

import { Text } from '../base/Text';
import { mayBeDone } from '../data/refusal';
import { DialogCard } from '../overlays/DialogCard';
import { TopLayer } from '../overlays/TopLayer';

type VoidWaybillBoxProps = {
  /** The waybill to void; without one nothing shows. */
  transportId: string | null;
  onClose: () => void;
};

/** Asks before a waybill is voided, and stays when the platform refuses. */
export function VoidWaybillBox({ transportId, onClose }: VoidWaybillBoxProps) {
  // Must stay above the early return, since React needs the same hooks on each render; the first
  // argument is false while nothing shows.
  useKeyGuard(transportId !== null, onClose);
  if (transportId === null) return null;

  async function voidWaybill() {
    const reply = await api.dispatch.deleteTransportOrder({ transportId });
    // What lies below tells whether it is void.
    if (mayBeDone(reply)) onClose();
    // Not an `else`: a reply can satisfy `mayBeDone` without success, and then the box closes and
    // the message still appears.
    if (!reply.success) tip(reply.msg);
  }
  return (
    <TopLayer>
      <View accessibilityRole="alert" style={styles.backdrop}>
        <DialogCard
          title="提示"
          buttons={[
            { text: '取消', onClick: onClose },
            { text: '确定', onClick: voidWaybill, primary: true },
          ]}
        >
          <Text style={styles.text}>确定要作废该运单吗？</Text>
        </DialogCard>
      </View>
    </TopLayer>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  text: { fontSize: 15, lineHeight: 23, color: Colors.text5, textAlign: 'center' },
});
