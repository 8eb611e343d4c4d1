/*
 * Draws one selectable vehicle as a card without state of its own: `checked` and `onCheck` come
 * from the caller, and both the card and the radio at its end receive them. The plate number is
 * followed by the trailer's plate if there is one. The line below joins trailer type, trailer
 * length and company with ' | ' after dropping missing values, so no separator is left dangling.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { DrivenVehicle } from '@/business/vehicles/drivenVehicle';
import { QVRadio, Text, Touchable } from '@/common';
import { Picture } from '@/images';

/** Shows one of the vehicles with which a driver can grab a source. */
export const DriverCarRow = ({ car, ...radioProps }: { car: DrivenVehicle; checked: boolean; onCheck: () => void }) => (
  <Touchable onPress={radioProps.onCheck} style={[styles.row, radioProps.checked && styles.selected]}>
    <Picture name="iconTruckYellow" size={px2dp(48)} />
    <View style={styles.texts}>
      <Text style={styles.plate}>
        {car.carNo}
        {car.trailerNo ? <Text style={styles.trailer}>{`  /  挂车: ${car.trailerNo}`}</Text> : null}
      </Text>
      <Text style={styles.owner}>
        {[car.trailerType, car.trailerLength, car.enterpriseName].filter(Boolean).join(' | ')}
      </Text>
    </View>
    <QVRadio {...radioProps} />
  </Touchable>
);

/**
 * The unselected row already has a transparent border, so selecting it only changes a colour and
 * the content does not shift.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: px2dp(140),
    flexDirection: 'row',
    alignItems: 'center',
    padding: px2dp(24),
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  selected: { borderColor: Colors.primary4 },
  texts: { flex: 1, marginLeft: px2dp(20) },
  plate: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  trailer: { fontSize: px2dp(26), fontWeight: '400', color: Colors.text4 },
  owner: { marginTop: px2dp(4), fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
});
