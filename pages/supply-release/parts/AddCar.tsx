import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, deleteLastCharacter, QVVehicleKeyBordView, Text } from '@/common';
import { Toast } from '@/ui-kit';

type AddCarProps = {
  /** Plates that the carrier already has. */
  existingPlates: readonly string[];
  onClose: () => void;
  onConfirm: (carNo: string) => unknown;
};

/** A sheet for adding a vehicle that a carrier may use. The plate number is entered on the plate keyboard. */
export function AddCar({ existingPlates, onClose, onConfirm }: AddCarProps) {
  const [plate, setPlate] = useState('');
  // A vehicle that is in the list twice would count as two.
  const confirm = () => (existingPlates.includes(plate) ? Toast.info('该车牌号已添加') : onConfirm(plate));
  return (
    <BottomSheet visible onClose={onClose} title="填写车牌号" confirmButton={{ onClick: confirm }}>
      <View style={styles.field}>
        <Text accessibilityLabel="车牌号" style={[styles.plate, !plate && styles.placeholder]}>
          {plate || '请输入车牌号'}
        </Text>
      </View>
      <QVVehicleKeyBordView
        onKeyDown={(key) => setPlate((previous) => previous + key)}
        onKeyDelete={() => setPlate(deleteLastCharacter)}
        renderHeaderRight={() => null}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  field: {
    height: px2dp(104),
    margin: px2dp(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  plate: { fontSize: px2dp(40), fontWeight: 'bold', letterSpacing: 2, color: Colors.text6 },
  placeholder: { fontSize: px2dp(30), fontWeight: 'normal', letterSpacing: 0, color: Colors.text3 },
});
