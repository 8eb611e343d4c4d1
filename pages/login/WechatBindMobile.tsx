/*
 * Asks for a mobile number and an SMS code, then passes both to the user store, which registers
 * the WeChat user. Before a code is sent, the platform is asked whether the number already belongs
 * to another WeChat account, and if so, the user must agree to replace that binding. The countdown
 * belongs to the code button, so the page starts it through a ref once these checks have passed.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { config } from '@/app/config';
import { useBackKey } from '@/app/host';
import { showMessageBox, tip } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { QVHeader, SendMsgCode, type SendMsgCodeHandle, Text, useGuardedPress } from '@/common';
import { getSmsCodeErrorMessage, smsCodeLength } from '@/common/buttons/smsCode';

import { LoginButton } from './parts/LoginButton';
import { LoginInput } from './parts/LoginInput';

const showMessage = (text: string) => showMessageBox({ title: '温馨提醒', text, okText: '确定' });

/** Lets the user bind a mobile number to a WeChat account that logs in for the first time. */
export function WechatBindMobile() {
  const [{ mobile, code }, setForm] = useState({ mobile: '', code: '' });
  const codeButtonRef = useRef<SendMsgCodeHandle>(null);
  // The empty handler gives the back key nothing to do on this page.
  useBackKey(() => {});
  const updateField = (name: 'mobile' | 'code', text: string) => setForm((previous) => ({ ...previous, [name]: text }));

  // The button's press runs `requestCode`, which comes back to the button here. The countdown
  // therefore doesn't start for an invalid number, or while the user is still deciding about the
  // other binding.
  const sendCode = () =>
    codeButtonRef.current?.startCountDown(async () => {
      const reply = await api.user.requireSmsCode({ mobile, terminalCode: config.terminalCode });
      if (!reply.success) showMessage(getSmsCodeErrorMessage(reply));
    });

  // Runs the checks in order: number format, reachable platform, existing binding. The first two
  // end the attempt with a message and without an SMS.
  async function requestCode() {
    if (!_.checkMobile(mobile)) return showMessage('请输入正确的手机号码');
    const reply = await api.user.chekeWxBymobile({ mobile });
    if (reply.isLost) return tip(reply.msg);
    // Only a successful reply with exactly `true` leads to the question below. If the platform
    // refuses this check, the code is still requested, so a refusal here doesn't block the user.
    if (!reply.success || reply.data !== true) return sendCode();
    // Cancelling has no handler, so no code is sent and the old binding isn't touched.
    showMessageBox({
      title: '温馨提示',
      text: '当前手机号码已经绑定其他微信，是否需要更换微信绑定',
      okText: '下一步',
      cancelText: '取消',
      isClickBg: false,
      okFn: sendCode,
    });
  }

  // Checks lengths only. The format of the number is checked when a code is requested.
  const isFormComplete = mobile.length === 11 && code.length === smsCodeLength;
  // The code field can submit without the button, so the incomplete state is passed here as well
  // as to the button.
  const { press: submit } = useGuardedPress(() => store.userStore.wechatRegister(mobile, code), !isFormComplete);

  return (
    <View style={styles.page}>
      <QVHeader title="绑定手机号" />
      <View style={styles.content}>
        <Text style={styles.heading}>绑定手机号</Text>
        <Text style={styles.text}>需绑定手机号才能进行登录</Text>
        <LoginInput name="mobile" placeholder="手机号" value={mobile} onChange={updateField} />
        <View>
          <LoginInput
            name="code"
            placeholder="验证码"
            value={code}
            onChange={updateField}
            onSubmit={submit}
            inputStyle={styles.code}
          />
          <SendMsgCode
            // Each number has its own countdown, so a user who has corrected a typo can request a code at once.
            key={mobile}
            ref={codeButtonRef}
            id={`bindMobile ${mobile}`}
            pressAction={requestCode}
            frameStyle={styles.codeButton}
            activeTextStyle={styles.codeButtonText}
          />
        </View>
        <LoginButton btnText="提交" disabled={!isFormComplete} submit={submit} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  content: { paddingHorizontal: px2dp(40), paddingTop: 32 },
  heading: { fontSize: 24, fontWeight: '600', color: Colors.text6 },
  text: { marginTop: 12, marginBottom: 28, fontSize: 14, color: Colors.text3 },
  code: { paddingRight: 110 },
  codeButton: {
    position: 'absolute',
    right: 0,
    top: 4,
    borderWidth: 0,
    backgroundColor: 'transparent',
    paddingRight: 0,
  },
  codeButtonText: { color: Colors.primary4 },
});
