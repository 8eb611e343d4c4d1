import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors, px2dp } from '@/app/theme';
import { AppModal, cutPlate, QVVehicleKeyBordView, Text } from '@/common';
import { SheetHead } from '@/common/layers/SheetHead';
import { Toast } from '@/ui-kit';

type AddCarProps = {
  /** Plates that the carrier has already. */
  taken: readonly string[];
  onClose: () => void;
  onConfirm: (carNo: string) => unknown;
};

/** The vehicle that a carrier may bring, typed with the plate keys. */
export function AddCar({ taken, onClose, onConfirm }: AddCarProps) {
  const { bottom } = useSafeAreaInsets();
  const [plate, setPlate] = useState('');
  // Twice in the list, one vehicle would count as two.
  const confirm = () => (taken.includes(plate) ? Toast.info('该车牌号已添加') : onConfirm(plate));
  return (
    <AppModal onRequestClose={onClose}>
      <View style={styles.backdrop}>
        <View accessibilityViewIsModal style={[styles.panel, { paddingBottom: bottom }]}>
          <SheetHead title="填写车牌号" onClose={onClose} confirm={{ onClick: confirm }} />
          <View style={styles.field}>
            <Text accessibilityLabel="车牌号" style={[styles.plate, !plate && styles.missing]}>
              {plate || '请输入车牌号'}
            </Text>
          </View>
          <QVVehicleKeyBordView
            onKeyDown={(key) => setPlate((now) => now + key)}
            onKeyDelete={() => setPlate(cutPlate)}
            renderHeaderRight={() => null}
          />
        </View>
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.45)' },
  panel: {
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    overflow: 'hidden',
    backgroundColor: Colors.fill1,
  },
  field: {
    height: px2dp(104),
    margin: px2dp(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  plate: { fontSize: px2dp(40), fontWeight: 'bold', letterSpacing: 2, color: Colors.text6 },
  missing: { fontSize: px2dp(30), fontWeight: 'normal', letterSpacing: 0, color: Colors.text3 },
});
