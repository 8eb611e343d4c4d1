/*
 * Renders a card for one vehicle, with its plate and state above two navigation buttons. The card
 * has no state or callbacks: each button calls goTo itself and hands over the whole vehicle
 * record. The target screens therefore start from the data of the list, not just from an id.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import type { OwnedVehicle } from '../vehicles';

/**
 * Both buttons have flex 1, so they share the width equally on either side of the divider.
 */
const TruckButton = ({ icon, text, onPress }: { icon: PictureName; text: string; onPress: () => void }) => (
  <Touchable accessibilityRole="button" onPress={onPress} style={styles.button}>
    <Picture name={icon} size={px2dp(32)} />
    <Text style={styles.buttonText}>{text}</Text>
  </Touchable>
);

/**
 * Shows one of the owner's vehicles, with buttons that open its details and the list of companies that it operates for.
 */
export function TruckCard({ item }: { item: OwnedVehicle }) {
  // The state can be a record or a bare number. A number such as 2 has no name to show, so it
  // becomes null and the card omits the dot and the label. A null state passes the typeof test but
  // ends up as null too.
  const state = typeof item.state === 'object' ? item.state : null;
  // The comparison is strict, so only the number 1 turns the dot and label green. Other codes stay
  // gray but still show the name from the record.
  const isWorking = state?.code === 1;
  // The two screens expect the vehicle under different parameter names, item and data.
  // OwnerCarDetail also lists data.id in its idParams, so that key has to stay in step with the
  // routes.
  return (
    <View style={styles.card}>
      <View style={styles.vehicle}>
        <Picture name="avatarCar" size={px2dp(88)} />
        <Text style={styles.plate}>{item.carNo}</Text>
        {state ? (
          <>
            <Picture name={isWorking ? 'iconCircleGreen' : 'iconCircleGray'} size={px2dp(20)} />
            <Text style={[styles.state, isWorking && styles.working]}>{state.name}</Text>
          </>
        ) : null}
      </View>
      <View style={styles.buttons}>
        <TruckButton icon="iconCompanyGray" text="入驻企业" onPress={() => goTo('CarEnterpriseList', { item })} />
        <View style={styles.divider} />
        <TruckButton
          icon="iconWayOrderCoffee"
          text="车辆详情"
          onPress={() => goTo('OwnerCarDetail', { routerFrom: 'CarOwnerTruckList', data: item })}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  vehicle: { height: px2dp(140), flexDirection: 'row', alignItems: 'center' },
  plate: {
    flex: 1,
    marginLeft: px2dp(20),
    fontSize: px2dp(36),
    lineHeight: px2dp(50),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  state: { marginLeft: px2dp(8), fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
  working: { color: Colors.success4 },
  buttons: {
    height: px2dp(84),
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  button: {
    flex: 1,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(10),
  },
  buttonText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  divider: { width: StyleSheet.hairlineWidth, height: px2dp(32), backgroundColor: Colors.border2 },
});
