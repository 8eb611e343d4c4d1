/*
 * Shows the outcome of a top-up request: the amount from the route, a short list of steps with the
 * payment step highlighted, and a button that leaves the page. Nothing is loaded or stored here,
 * so the page depends entirely on `rechargeMoney` in its route params. The look of each step
 * follows from comparing its index with `currentStepIndex`. The button and the back key share one
 * handler, so both ways out lead to the same place.
 */
import { StyleSheet, View } from 'react-native';

import { useBackKey } from '@/app/host';
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { PictureMessage, Text, WideButton } from '@/common';
import { Picture } from '@/images';

/**
 * The texts also serve as React keys, so no two steps may have the same text.
 */
const steps = ['提交充值申请', '登录企业web平台支付', '充值金额到账'];
/** The top-up has been requested, but not paid yet. */
const currentStepIndex = 1;

/**
 * Shared by the back key and the button, so that the two exits cannot drift apart.
 */
const openFuelCards = () => goTo('OilPlatformQVYHMain');

/** Confirms that the top-up was requested, and shows the next steps. The back button does not return to the form. */
export function OilPlatformOilRechargeFeedback({ route }: ScreenProps<'OilPlatformOilRechargeFeedback'>) {
  useBackKey(openFuelCards);
  // With `currentStepIndex` at 1, step 0 gets a tick and a coloured connector, step 1 a filled
  // marker with "2", and step 2 a grey marker with "3". The last step has no connector, because no
  // step follows it.
  return (
    <View style={styles.page}>
      <PictureMessage
        picture="iconBigSuccessGreen"
        title="申请成功"
        lines={[
          <Text key="amount" style={styles.amount}>{`¥${route.params.rechargeMoney}`}</Text>,
          '请登录Web企业平台进行支付',
        ]}
        style={styles.message}
      />
      <View style={styles.steps}>
        {steps.map((step, index) => (
          <View key={step} style={styles.step}>
            {index < currentStepIndex ? (
              <Picture name="iconSuccessBlue" size={px2dp(44)} />
            ) : (
              <Text style={[styles.marker, index === currentStepIndex && styles.currentMarker]}>{index + 1}</Text>
            )}
            {index < steps.length - 1 ? (
              <View style={[styles.connector, index < currentStepIndex && styles.completedConnector]} />
            ) : null}
            <Text
              style={[
                styles.text,
                index < currentStepIndex && styles.completedText,
                index === currentStepIndex && styles.currentText,
              ]}
            >
              {step}
            </Text>
          </View>
        ))}
      </View>
      <WideButton text="确定" onClick={openFuelCards} style={styles.button} />
    </View>
  );
}

/**
 * The step sizes depend on each other. A marker is 44 high and the connector runs from 52 to 102
 * in a row of 110, which leaves a gap of 8 at both ends. Its left offset of 21 centres it under
 * the marker, so change these values together.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  message: { marginTop: px2dp(120) },
  amount: { fontSize: px2dp(56), lineHeight: px2dp(72), fontWeight: 'bold', color: Colors.text6 },
  steps: {
    margin: px2dp(48),
    paddingTop: px2dp(48),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  step: { height: px2dp(110), flexDirection: 'row', alignItems: 'flex-start', gap: px2dp(24) },
  marker: {
    width: px2dp(44),
    height: px2dp(44),
    borderWidth: 1,
    borderColor: Colors.text3,
    borderRadius: px2dp(22),
    fontSize: px2dp(24),
    lineHeight: px2dp(40),
    color: Colors.text3,
    textAlign: 'center',
  },
  currentMarker: { borderColor: Colors.primary4, color: Colors.text1, backgroundColor: Colors.primary4 },
  connector: {
    position: 'absolute',
    top: px2dp(52),
    left: px2dp(21),
    width: px2dp(3),
    height: px2dp(50),
    backgroundColor: Colors.border1,
  },
  completedConnector: { backgroundColor: Colors.primary4 },
  text: { fontSize: px2dp(30), lineHeight: px2dp(44), color: Colors.text3 },
  completedText: { color: Colors.text6 },
  currentText: { color: Colors.primary4 },
  button: { width: 'auto', marginHorizontal: px2dp(48) },
});
