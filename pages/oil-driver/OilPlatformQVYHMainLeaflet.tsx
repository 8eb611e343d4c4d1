/*
 * Presents the fuel card offer and lets a company apply for an account. On opening, the page asks
 * the platform whether the account is already open and has the store fetch the hotline number. The
 * apply button uses that answer: it sends the user to the login page, to the page for an open
 * account, or to a confirmation whose OK button submits the application. The hotline row appears
 * once the store has a number.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { closeAndGoTo, goTo, showMessageBox, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { requiresLoginOrCertification } from '@/app/utils/isPlatformReply';
import { CardFace } from '@/business/cards';
import { bizComponents, EdgeToEdge, QVTag, Text, Touchable, useServerData, WideButton, withProgress } from '@/common';
import { Picture } from '@/images';

/**
 * The number is both the text of the badge and the React key of the step, so it must be unique.
 */
const steps = [
  ['01', '线上申请', '点击【立即申请】按钮提交申请'],
  ['02', '联系开通', '运营人员根据您注册手机号联系您，您也可以通过下方手机号联系运营人员开通'],
] as const;

/**
 * Runs only after the user has confirmed. A failed application shows the platform's message and
 * leaves this page open, so the user can try again from the same button.
 */
async function sendApplication() {
  const reply = await withProgress('提交中...', () => api.rebate.applyOpenEntAccount({ applyRemark: '' }));
  if (reply.success)
    closeAndGoTo('OilPlatformQvyhAppllyFeedBack', { isOpen: false }); // sic
  else tip(reply.msg);
}

/** Lets a company apply for a PetroChina fuel account, from which it funds its drivers' cards. */
export const OilPlatformQVYHMainLeaflet = observer(function OilPlatformQVYHMainLeaflet() {
  const { basicStore, userStore } = useStore();
  // The component is an observer so that it renders again when the store receives the hotline
  // number, which happens after the first render.
  const { qvyhHostline } = basicStore; // sic
  const { tokenId } = userStore;
  // `failed` tells an unanswered question from the answer "not open". confirmApplication needs the
  // difference to decide whether to ask again.
  const { data: isOpen, failed } = useServerData(api.rebate.entAccountIsOpen);
  // `void` makes the effect return undefined. Without it the effect would return the value of the
  // call, which React would take for a cleanup function.
  useEffect(() => void basicStore.getQvyhHotline(), [basicStore]);

  // The checks run from the cheapest to the final one: login first, then whether an account
  // exists, and only then the confirmation. An application is therefore not offered to a user
  // without a token or to a company known to have an account.
  async function confirmApplication() {
    if (!tokenId) return goTo('LoginView');
    // The platform is asked a second time only if the request made on opening failed. Otherwise
    // accountReply stays undefined, the next check is skipped and isOpen decides.
    const accountReply = failed ? await api.rebate.entAccountIsOpen() : undefined;
    // The company may apply even if the platform refuses to say whether it already has an account. Stop only if no
    // reply arrived, or if the login or certification page has opened.
    if (accountReply?.success === false && (accountReply.isLost || requiresLoginOrCertification(accountReply)))
      return tip(accountReply.msg);
    // Only an explicit true from either request counts as an open account. With false, or with no
    // answer because the platform refused, the user goes on to the confirmation.
    if (isOpen === true || accountReply?.data === true) return goTo('OilPlatformQvyhAppllyFeedBack', { isOpen: true });
    showMessageBox({
      title: '确认申请',
      text: '确认申请后运营人员根据您注册手机号联系您',
      okText: '确定',
      cancelText: '取消',
      okFn: sendApplication,
    });
  }

  return (
    <View style={styles.page}>
      <EdgeToEdge style={styles.background} />
      <bizComponents.RechargeHeader leftTitle="中石油电子油卡" leftBackStyle={styles.back} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.region}>
          <Picture name="iconSuccessBlueCircle" />
          <Text style={styles.regionText}>
            <Text style={styles.orange}>云南省内</Text>所有中石油全资/自营油站均可使用
          </Text>
        </View>
        <CardFace companyName="中石油电子油卡" amount="企业统一管理" />
        <WideButton text="立即申请" onClick={confirmApplication} />
        <View style={styles.steps}>
          <View style={styles.lineRow}>
            <View style={styles.line} />
            <Text style={styles.title}>如何开通油卡?</Text>
            <View style={styles.line} />
          </View>
          {steps.map(([number, title, text]) => (
            <View key={number} style={styles.step}>
              <QVTag name={number} type="orange" fontSize={px2dp(30)} textStyle={styles.number} style={styles.badge} />
              <View style={styles.texts}>
                <Text style={styles.boldText}>{title}</Text>
                <Text style={styles.text}>{text}</Text>
              </View>
            </View>
          ))}
        </View>
        {qvyhHostline ? (
          <Touchable accessibilityRole="button" onPress={() => _.callPhone(qvyhHostline)} style={styles.lineRow}>
            <View style={styles.line} />
            <Picture name="iconCallBlue" size={px2dp(32)} />
            <Text style={styles.boldText}>{`油卡开通专线:${qvyhHostline}`}</Text>
            <View style={styles.line} />
          </Touchable>
        ) : null}
      </ScrollView>
    </View>
  );
});

/**
 * lineRow serves both the heading of the steps and the hotline row. Its short lines may shrink, so
 * a long text between them takes their space before it has to wrap.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  background: { backgroundColor: '#FFF7EC' },
  back: { backgroundColor: 'rgba(0,0,0,0.08)' },
  content: { padding: px2dp(32), gap: px2dp(32) },
  region: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  regionText: { flex: 1, fontSize: px2dp(28), fontWeight: 'bold', color: Colors.text6 },
  orange: { color: Colors.warning4 },
  steps: { padding: px2dp(32), borderRadius: px2dp(20), backgroundColor: '#FFF' },
  title: { fontSize: px2dp(34), fontWeight: 'bold', color: Colors.text6 },
  step: { flexDirection: 'row', gap: px2dp(20), marginTop: px2dp(32) },
  badge: { alignSelf: 'flex-start' },
  number: { lineHeight: px2dp(40), fontWeight: 'bold' },
  texts: { flex: 1 },
  boldText: { fontSize: px2dp(30), lineHeight: px2dp(44), fontWeight: '500', color: Colors.text6 },
  text: { marginTop: px2dp(4), fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
  lineRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px2dp(12) },
  line: { flexShrink: 1, width: px2dp(48), height: px2dp(4), backgroundColor: Colors.warning4 },
});
