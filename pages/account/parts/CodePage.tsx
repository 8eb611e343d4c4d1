import { useRef, useState } from 'react';
import { StyleSheet, type TextInput as NativeTextInput, View } from 'react-native';

import { useEffectOnce, WindowModule } from '@/app/host';
import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { SendMsgCode, type SendMsgCodeHandle, Text, TextInput, WideButton } from '@/common';
import { getSmsCodeErrorMessage, smsCodeLength } from '@/common/buttons/smsCode';

type CodePageProps = {
  /** The mobile number as shown to the user. */
  mobile: string;
  /** Requests an SMS code. The countdown to the next code starts without waiting for the reply. */
  requestCode: () => Promise<ServerReply>;
  /** Called with the code that the user has entered. If it returns `true`, the boxes are cleared. */
  onSubmit: (code: string) => unknown;
  requestsCodeOnMount?: boolean;
};

export const showMessage = (content: string) => WindowModule.showWindow({ content, onlyRightBtn: '1' });

/**
 * Asks for the code that was sent to a mobile number, with one box for each digit. The user can request another code.
 */
export function CodePage({ mobile, requestCode, onSubmit, requestsCodeOnMount }: CodePageProps) {
  const [code, setCode] = useState('');
  const [isCodeSent, setIsCodeSent] = useState(false);
  const inputRef = useRef<NativeTextInput>(null);
  const codeButtonRef = useRef<SendMsgCodeHandle>(null);

  async function sendCode() {
    const reply = await requestCode();
    if (!reply.success) showMessage(getSmsCodeErrorMessage(reply));
    setIsCodeSent(reply.success);
  }
  useEffectOnce(() => {
    if (!requestsCodeOnMount) return;
    // A countdown from the last visit may still be running. It blocks the button, but not this new request.
    codeButtonRef.current?.startCountDown();
    void sendCode();
  });

  function handleChange(text: string) {
    const digits = text.replace(/\D/g, '');
    setCode(digits);
    if (digits.length === smsCodeLength) inputRef.current?.blur();
  }
  async function submit() {
    if ((await onSubmit(code)) === true) setCode('');
  }

  return (
    <View style={styles.content}>
      <Text style={styles.heading}>输入验证码</Text>
      <Text
        style={styles.text}
      >{`${isCodeSent ? `已发送${smsCodeLength}位验证码至` : `${smsCodeLength}位验证码将发送至`}：${mobile}`}</Text>
      <View style={styles.boxes}>
        {Array.from({ length: smsCodeLength }, (_, i) => (
          <View key={i} style={[styles.box, i < code.length && styles.filledBox]}>
            <Text style={styles.digit}>{code[i]}</Text>
          </View>
        ))}
        <TextInput
          ref={inputRef}
          accessibilityLabel="验证码"
          autoFocus
          caretHidden
          // The cursor is hidden, so users can't see where they would delete. Tapping a full field selects the whole
          // code, and the next digit replaces it.
          selectTextOnFocus={code.length === smsCodeLength}
          value={code}
          onChangeText={handleChange}
          maxLength={smsCodeLength}
          keyboardType="number-pad"
          textContentType="oneTimeCode"
          style={styles.field}
        />
      </View>
      <SendMsgCode
        ref={codeButtonRef}
        // Each number has its own countdown, so a new number does not have to wait for the previous one.
        id={`verification ${mobile}`}
        pressAction={() => codeButtonRef.current?.startCountDown(sendCode)}
        frameStyle={styles.codeButton}
        activeTextStyle={styles.codeButtonText}
      />
      <WideButton text="验证" disabled={code.length !== smsCodeLength} onClick={submit} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: px2dp(40), paddingTop: px2dp(64) },
  heading: { fontSize: px2dp(48), fontWeight: '600', color: Colors.text6 },
  text: { marginTop: px2dp(24), fontSize: px2dp(28), color: Colors.text3 },
  boxes: { flexDirection: 'row', justifyContent: 'space-between', marginTop: px2dp(64) },
  box: {
    width: px2dp(128),
    height: px2dp(128),
    borderRadius: px2dp(20),
    borderWidth: 1,
    borderColor: '#f1f0ef',
    backgroundColor: Colors.fill2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  filledBox: { borderColor: '#dbdbdb', backgroundColor: Colors.fill1 },
  digit: { fontSize: px2dp(52), fontWeight: '600', color: Colors.text6 },
  // The field receives taps and typing, and the boxes show its content. It is almost invisible, but not completely:
  // iPhones send no taps to invisible views.
  field: { ...StyleSheet.absoluteFill, opacity: 0.02, color: 'transparent' },
  codeButton: {
    alignSelf: 'flex-end',
    marginTop: px2dp(24),
    borderWidth: 0,
    backgroundColor: 'transparent',
    paddingRight: 0,
  },
  codeButtonText: { color: Colors.primary4 },
  button: { marginTop: px2dp(48) },
});
