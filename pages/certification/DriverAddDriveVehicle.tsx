/*
 * Collects a plate number through an on-screen keyboard and passes it on to the document form. Key
 * presses and deletions go through shared helpers that compute the new text from the previous one,
 * so the state here is the single copy of the plate. The button checks the length, asks the server
 * for pictures stored under that plate, and then navigates with whatever came back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { addToPlate, deleteLastCharacter, QVVehicleKeyBord, Text, Touchable, WideButton } from '@/common';
import { Picture } from '@/images';

/** Asks for the plate number of a vehicle that a driver wants to drive. The next page asks for its documents. */
export function DriverAddDriveVehicle() {
  const [carNo, setCarNo] = useState('');
  const [isKeyboardVisible, setIsKeyboardVisible] = useState(false);

  async function openDocumentForm() {
    if (!carNo) return tip('请输入车牌号');
    // This checks the length and not the format: six characters are refused, seven or more go on
    // to the server.
    if (carNo.length < 7) return tip('车牌号不正确');
    const reply = await api.supply.getCarPictureByCarNo({ carNo });
    // Spreading an empty value adds nothing, so without stored data the route gets no `carData`
    // key at all, rather than one set to null.
    if (reply.success) goTo('Carcer', { carNo, ...(reply.data && { carData: reply.data }) });
    else tip(reply.msg);
  }

  return (
    <View style={styles.page}>
      <Text style={styles.title}>请输入车牌号</Text>
      <Touchable accessibilityRole="button" onPress={() => setIsKeyboardVisible(true)} style={styles.field}>
        <Picture name="iconEditBlack" size={px2dp(36)} />
        <Text style={[styles.plate, !carNo && styles.placeholder]}>{carNo || '输入车牌号'}</Text>
      </Touchable>
      <WideButton text="下一步" onClick={openDocumentForm} style={styles.button} />
      <QVVehicleKeyBord
        isVisible={isKeyboardVisible}
        onKeyDown={(key) => setCarNo((previous) => addToPlate(previous, key))}
        onKeyDelete={() => setCarNo(deleteLastCharacter)}
        onClose={() => setIsKeyboardVisible(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: px2dp(40), backgroundColor: Colors.fill1 },
  title: { fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold' },
  field: {
    height: px2dp(100),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(20),
    marginTop: px2dp(40),
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  plate: { flex: 1, fontSize: px2dp(34), color: Colors.text6 },
  placeholder: { color: Colors.text3 },
  button: { marginTop: px2dp(80) },
});
