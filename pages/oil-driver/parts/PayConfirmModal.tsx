/*
 * Shows the details of a station's charge in a sheet at the bottom of the screen and hands the
 * driver's answer to `payConfirm`: 1 for paying, 2 for refusing. The component keeps no state, so
 * neither button hides the sheet by itself; the parent has to change `visible` after an answer.
 * `onRequestClose` gets an empty function, so a close request is not taken for an answer.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Button, LabelRows, Text } from '@/common';
import { AppModal } from '@/common/overlays/AppModal';

import type { PetroOrder } from '../records';

/**
 * `order` may be missing, and then the price rows show a bare "¥" and "L". Only null and undefined
 * are replaced by an empty text, so an amount of 0 still reads "¥0".
 */
type PayConfirmModalProps = { visible: boolean; order?: PetroOrder; payConfirm: (answer: 1 | 2) => unknown };

/** A station asks for money: only one of the two answers closes the question. */
export const PayConfirmModal = ({ visible, order, payConfirm }: PayConfirmModalProps) => (
  <AppModal visible={visible} animationType="slide" onRequestClose={() => {}}>
    <View style={styles.cover}>
      <View accessibilityViewIsModal style={styles.sheet}>
        <Text style={styles.title}>确认付款</Text>
        <Text style={styles.amount}>{`¥${order?.amount ?? ''}`}</Text>
        <LabelRows
          rows={[
            ['加油油站', order?.stationName],
            ['加油单价', `¥${order?.oilPrice ?? ''}`],
            ['加油升数', `${order?.oilCount ?? ''}L`],
          ]}
        />
        <Text style={styles.note}>注：请确认是否本人加油，确认付款之后无法退款</Text>
        <View style={styles.buttons}>
          <Button.Submit
            text={'拒绝付款\n（非本人加油请拒绝付款）'}
            onClick={() => payConfirm(2)}
            boxStyle={[styles.button, styles.refuse]}
            btnTextStyle={styles.refuseText}
          />
          <Button.Submit
            text="确认付款"
            onClick={() => payConfirm(1)}
            boxStyle={styles.button}
            btnTextStyle={styles.confirmText}
          />
        </View>
      </View>
    </View>
  </AppModal>
);

/**
 * The refusal label has two lines, hence its smaller type: 2 × 34 = 68 fits into the button height
 * of 100. The radius of 50 is half that height, which makes the ends round.
 */
const styles = StyleSheet.create({
  cover: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.5)' },
  sheet: {
    padding: px2dp(40),
    paddingBottom: px2dp(64),
    borderTopLeftRadius: px2dp(24),
    borderTopRightRadius: px2dp(24),
    backgroundColor: Colors.fill1,
  },
  title: { fontSize: px2dp(32), color: Colors.text5, textAlign: 'center' },
  amount: {
    marginVertical: px2dp(20),
    fontSize: px2dp(72),
    lineHeight: px2dp(96),
    fontWeight: 'bold',
    color: Colors.text6,
    textAlign: 'center',
  },
  note: { marginVertical: px2dp(24), fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.danger4 },
  buttons: { flexDirection: 'row', gap: px2dp(20) },
  button: { flex: 1, width: 'auto', height: px2dp(100), borderRadius: px2dp(50) },
  refuse: { backgroundColor: Colors.fill4 },
  refuseText: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text4 },
  confirmText: { fontSize: px2dp(32), fontWeight: '500' },
});
