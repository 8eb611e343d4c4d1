/*
 * Draws the sheet that states the deposit and asks the driver to go on to payment. It keeps no
 * state: the page decides when it is visible, and the sheet reports back through its two
 * callbacks. The row with the unit price appears only if `fixedPriceOf` yields a number other than
 * zero; a price of 118 per 吨 then reads "118元/吨".
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { fixedPriceOf, type SourceRecord } from '@/business/source';
import { BottomSheet, Button, Text } from '@/common';

type DepositPaySheetProps = {
  visible: boolean;
  itemSource: SourceRecord;
  /**
   * Accepts only `false`: the sheet can ask to be closed, but opening it is up to the page.
   */
  changeVisible: (visible: false) => void;
  /**
   * Called on each tap of the pay button. The sheet neither waits for the result nor closes
   * itself, so the callback has to do that.
   */
  toPay: () => unknown;
};

/** Shows the deposit for a cargo source before the driver grabs the source and continues to the payment page. */
export const DepositPaySheet = ({ visible, itemSource, changeVisible, toPay }: DepositPaySheetProps) => (
  <BottomSheet visible={visible} onClose={() => changeVisible(false)} title="支付订金" style={styles.sheet}>
    <View style={styles.content}>
      <Text style={styles.amount}>{`¥${itemSource.deposit ?? ''}`}</Text>
      <View style={styles.row}>
        <Text style={styles.label}>订金</Text>
        <Text style={styles.tag}>不退还</Text>
      </View>
      <Text style={styles.note}>货物订金将用于支付订货服务费，订货成功以后，不做退还。</Text>
      {Number(fixedPriceOf(itemSource)) ? (
        <View style={[styles.row, styles.freightRow]}>
          <Text style={styles.label}>运费单价</Text>
          <Text
            style={styles.value}
          >{`${itemSource.freightConsignorPer}元/${itemSource.freightUnit?.name ?? ''}`}</Text>
        </View>
      ) : null}
      <View style={styles.spacer} />
      <Button.Submit text="去支付" onClick={toPay} boxStyle={styles.button} btnTextStyle={styles.buttonText} />
    </View>
  </BottomSheet>
);

/**
 * The content grows to fill the sheet, which is at least half as high as its container. The spacer
 * takes up the free height and so keeps the button at the bottom.
 */
const styles = StyleSheet.create({
  sheet: { minHeight: '50%' },
  content: { flexGrow: 1, padding: px2dp(32) },
  amount: { fontSize: px2dp(64), lineHeight: px2dp(88), fontWeight: 'bold', color: Colors.text6, textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12), marginTop: px2dp(16) },
  label: { fontSize: px2dp(28), color: Colors.text5 },
  tag: {
    paddingHorizontal: px2dp(10),
    borderWidth: 1,
    borderColor: Colors.border2,
    borderRadius: px2dp(6),
    fontSize: px2dp(22),
    lineHeight: px2dp(32),
    color: Colors.text3,
  },
  note: {
    marginTop: px2dp(16),
    padding: px2dp(20),
    borderRadius: px2dp(8),
    overflow: 'hidden',
    backgroundColor: Colors.primary1,
    fontSize: px2dp(24),
    lineHeight: px2dp(36),
    color: Colors.text4,
  },
  freightRow: {
    justifyContent: 'space-between',
    marginTop: px2dp(20),
    paddingTop: px2dp(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  value: { fontSize: px2dp(28), color: Colors.text6 },
  spacer: { flex: 1, minHeight: px2dp(20) },
  button: { width: '100%', height: px2dp(88), borderRadius: px2dp(44) },
  buttonText: { fontSize: px2dp(32) },
});
