/*
 * Presents the factoring offer and a button whose look and text follow the state of the company's
 * application. The state starts from the route's parameters and is replaced by the server's answer
 * when the page regains focus. The button leads to the application form, except during review,
 * when it is disabled. A fixed list of three steps below explains the process.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goTo, runInBackground, type ScreenProps, useReloadOnFocus } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { BackImageOn, EdgeToEdge, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { loadActivationStatus } from './activation';

/**
 * Each entry is a name and a description. The const assertion keeps them as fixed pairs, so both
 * parts are known to be present when destructured. The name doubles as the React key and must be
 * unique, and the number shown comes from the position, so reordering the entries renumbers them.
 */
const steps = [
  ['提交开通申请', '点击【立即申请】提交保理融资申请'],
  ['线上申请融资', '在线上进行保险申请时可选择【保理融资】由保理公司审核通过后再放款'],
  ['线下完成购买', '企业可用保理融资款完成保险购买'],
] as const;

/** Invites a company to pay its insurance premiums through factoring, and shows the status of its application. */
export function FactoringOpen({ route }: ScreenProps<'FactoringOpen'>) {
  // The route's parameters are only the starting value. They are copied into state because the
  // status can change while the page stays open in the stack.
  const [latestParams, setLatestParams] = useState(route.params);
  // Converting to a number lets '3' and 3 match the same comparison below. A missing state becomes
  // NaN, which equals neither 1 nor 3, so the button offers a first application.
  const state = Number(latestParams.state);
  // Refresh the status, because an application may have been submitted even if no reply arrived.
  useReloadOnFocus(async () => {
    // The company's id is read from the store when the callback runs, so the request uses the
    // current company and not the one from an earlier render.
    const { data } = await runInBackground(() => loadActivationStatus(store.userStore.enterpriseInfo.enterpriseId));
    // If no data came back, the last known state stays on screen. Otherwise a failed refresh would
    // turn a page in review back into one that invites an application.
    if (data) setLatestParams({ state: data.code });
  });
  // State 1 disables the button, so the form can't be opened again from here during review. State
  // 3 keeps it active with the text for submitting again and adds a line about the rejection.
  const isInReview = state === 1;
  const isRejected = state === 3;
  // In the style arrays the disabled style comes last, because later entries override earlier ones
  // in React Native. When isInReview is false the entry is just false, which is ignored. The steps
  // after the first get a top border, which gives two dividing lines for three steps.
  return (
    <View style={styles.page}>
      <EdgeToEdge style={styles.background} />
      <BackImageOn icon="white" />
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.heading}>保理融资买车险</Text>
        <Text style={styles.subtitle}>保费先由保理公司支付，企业按期归还</Text>
        <Picture name="iconInsuranceOrange" size={px2dp(220)} style={styles.picture} />
        <Touchable
          accessibilityRole="button"
          disabled={isInReview}
          onPress={() => goTo('FactoringSubmitApplication')}
          style={[styles.button, isInReview && styles.disabledButton]}
        >
          <View style={styles.row}>
            <Text style={[styles.buttonText, isInReview && styles.disabledButtonText]}>
              {isInReview ? '审核中' : isRejected ? '重新提交' : '立即申请'}
            </Text>
            <Picture name={isInReview ? 'qvor-icon-wait-fill' : 'iconRightWhite'} />
          </View>
          {isRejected && <Text style={styles.rejection}>很抱歉！您的审核已拒绝</Text>}
        </Touchable>
        <View style={styles.card}>
          <Text style={styles.title}>只需以下三步，实现保理融资款购买保险</Text>
          {steps.map(([name, text], index) => (
            <View key={name} style={[styles.step, index > 0 && styles.topBorder]}>
              <Text style={styles.number}>{index + 1}</Text>
              <View style={styles.textColumn}>
                <Text style={styles.name}>{name}</Text>
                <Text style={styles.text}>{text}</Text>
              </View>
            </View>
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * The page has a coloured background behind its scrolling content, so the text on it uses light
 * colours, while the card with the steps has its own fill and darker text. The hairline border is
 * the thinnest line the device can draw.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  background: { backgroundColor: Colors.primary4 },
  content: { alignItems: 'center', gap: px2dp(24), padding: px2dp(32), paddingTop: 0 },
  heading: { fontSize: px2dp(60), lineHeight: px2dp(84), fontWeight: 'bold', color: Colors.text1 },
  subtitle: { fontSize: px2dp(28), color: 'rgba(255,255,255,0.8)' },
  picture: { marginVertical: px2dp(24) },
  button: {
    alignSelf: 'stretch',
    alignItems: 'center',
    paddingVertical: px2dp(28),
    borderRadius: px2dp(70),
    backgroundColor: Colors.warning4,
  },
  disabledButton: { backgroundColor: Colors.warning1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  buttonText: { fontSize: px2dp(36), fontWeight: 'bold', color: Colors.text1 },
  disabledButtonText: { color: Colors.warning4 },
  rejection: { marginTop: px2dp(6), fontSize: px2dp(24), color: 'rgba(255,255,255,0.9)' },
  card: { alignSelf: 'stretch', padding: px2dp(32), borderRadius: px2dp(24), backgroundColor: Colors.fill1 },
  title: { marginBottom: px2dp(12), fontSize: px2dp(30), fontWeight: 'bold', color: Colors.primary4 },
  step: { flexDirection: 'row', gap: px2dp(20), paddingVertical: px2dp(24) },
  topBorder: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.border1 },
  number: { fontSize: px2dp(48), fontWeight: 'bold', fontStyle: 'italic', color: Colors.primary2 },
  textColumn: { flex: 1, gap: px2dp(8) },
  name: { fontSize: px2dp(30), fontWeight: 'bold' },
  text: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
});
