/*
 * Shows a banner with two buttons and a card that advertises the service. One button opens the
 * user's applications without any check. The other runs startApplication, which lets vehicle
 * owners through at once and drivers only after a request has confirmed their certification. The
 * header floats above the scrolling content.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useNoSwipeBack } from '@/app/host';
import { goTo, showMessageBox, tip } from '@/app/navigation';
import { isDriver, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { bizComponents, Button, Text, useHeaderInsetStyle } from '@/common';
import { Picture } from '@/images';

/**
 * Each title has three parts, of which the middle one is highlighted. The first part is also the
 * React key and must be unique. With "as const", the titles are tuples that can be destructured,
 * and the pictures keep their literal names.
 */
const services = [
  { title: ['理赔案件', '快捷', '处理'], text: '快速通知赔付，理赔方便快捷', picture: 'iconInsuranceGreen' },
  { title: ['服务网点', '全面', '覆盖'], text: '服务方位遍及全国城市乡镇偏远乡村', picture: 'iconInsuranceOrange' },
] as const;

/** The home page of the insurance service, where drivers and vehicle owners apply and check their applications. */
export const InsuranceMain = observer(function InsuranceMain() {
  const { role } = useStore().userStore;
  // The header is positioned absolutely and takes no room, so the scroll view needs this margin to
  // start lower.
  const { marginTop } = useHeaderInsetStyle();
  useNoSwipeBack();

  /**
   * Drivers must be certified. This is checked on each tap, because the state of their certification may have changed.
   */
  async function startApplication() {
    // Any role that is neither car_owner nor a driver makes no request, but still ends at the
    // message box below, because it has no state to show.
    if (role !== 'car_owner') {
      // The driver role has two names, and phones may have stored either of them.
      const reply = isDriver(role) ? await api.supply.getDriverCer() : undefined;
      // A failed request shows its own message, so that a network problem isn't mistaken for a
      // missing certification.
      if (reply && !reply.success) return tip(reply.msg);
      // Number accepts the state as 2 or as '2'. Without a reply or a state, it gives NaN, which
      // differs from 2, so the application isn't started.
      if (Number(reply?.data?.state) !== 2) {
        return showMessageBox({ title: '提示', text: '请完成司机认证', okText: '确定' });
      }
    }
    goTo('InsuranceApply');
  }

  // The header comes last so that it is drawn over the scroll view. Only the first service has a
  // bottom border, which separates the two.
  return (
    <View style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false} style={{ marginTop }}>
        <View style={styles.banner}>
          <View style={StyleSheet.absoluteFill}>
            <Picture name="insurance_main_bg1" width="100%" height="100%" />
          </View>
          <Text style={styles.slogan}>货车投保</Text>
          <Text style={styles.subtitle}>拍照提交，专人报价</Text>
          <View style={styles.buttons}>
            <Button.Submit
              text="在线申请"
              onClick={startApplication}
              boxStyle={styles.applyButton}
              btnTextStyle={styles.applyButtonText}
            />
            <Button.Submit
              text="我的申请"
              onClick={() => goTo('InsuranceApplyListMy', {})}
              boxStyle={styles.listButton}
              btnTextStyle={styles.listButtonText}
            />
          </View>
        </View>
        <View style={styles.card}>
          {services.map(({ title: [textBefore, highlightedText, textAfter], text, picture }, index) => (
            <View key={textBefore} style={[styles.service, index === 0 && styles.bottomBorder]}>
              <View style={styles.textColumn}>
                <Text style={styles.title}>
                  {textBefore} <Text style={styles.highlightedText}>{highlightedText}</Text>
                  {textAfter}
                </Text>
                <Text style={styles.text}>{text}</Text>
              </View>
              <Picture name={picture} size={px2dp(88)} />
            </View>
          ))}
        </View>
      </ScrollView>
      <View style={styles.header}>
        <bizComponents.RechargeHeader leftTitle="Pellwyn" leftStyle={styles.name} />
      </View>
    </View>
  );
});

/**
 * The card's negative margin pulls it 30 units over the banner, whose content is aligned to the
 * bottom. Of the banner's bottom padding of 80, 50 units remain visible between the buttons and
 * the card. If one of these values changes, check the others, or the card may cover the buttons.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  name: { color: Colors.text1 },
  banner: { height: px2dp(620), justifyContent: 'flex-end', padding: px2dp(40), paddingBottom: px2dp(80) },
  slogan: { fontSize: px2dp(56), lineHeight: px2dp(76), fontWeight: 'bold', color: Colors.text1 },
  subtitle: { marginTop: px2dp(8), fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text1 },
  buttons: { flexDirection: 'row', gap: px2dp(24), marginTop: px2dp(130) },
  applyButton: { flex: 1, height: px2dp(96), borderRadius: px2dp(48), backgroundColor: Colors.warning4 },
  applyButtonText: { fontSize: px2dp(32), fontWeight: 'bold' },
  listButton: { flex: 1, height: px2dp(96), borderRadius: px2dp(48), backgroundColor: Colors.fill1 },
  listButtonText: { fontSize: px2dp(32), color: Colors.primary4 },
  card: {
    marginTop: -px2dp(30),
    marginHorizontal: px2dp(32),
    marginBottom: px2dp(40),
    paddingHorizontal: px2dp(40),
    borderRadius: px2dp(24),
    backgroundColor: Colors.fill1,
  },
  service: { minHeight: px2dp(180), flexDirection: 'row', alignItems: 'center', gap: px2dp(24) },
  bottomBorder: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.border1 },
  textColumn: { flex: 1 },
  title: { fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  highlightedText: { color: Colors.primary4 },
  text: { marginTop: px2dp(8), fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
});
