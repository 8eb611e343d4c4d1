/*
 * Keeps all input in one form state and sends each attempt to log in through `proceed`, which asks
 * `getLoginStep` what to do next. That is an error message, the consent dialog, or one of the
 * login methods. If consent is missing, the attempt stops at the dialog, and `handleConsent` calls
 * `proceed` again to resume it. SMS, password and one-click logins then share `logIn`, which sends
 * the request and finishes the session, while WeChat has its own function. The agreements and
 * device fields come from `basicStore`.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { type ScreenProps, showMessageBox, tip, withPageLock } from '@/app/navigation';
import { requireData } from '@/app/request';
import { finishLogin, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { ValidConst } from '@/app/utils';
import { Button, EdgeToEdge, openPlatformPage, usePageUrl } from '@/common';
import { getSmsCodeErrorMessage, smsCodeLength } from '@/common/buttons/smsCode';
import { iconAssets, imageAssets, Picture } from '@/images';

import { toAcceptedAgreements } from './agreementUtils';
import { getLoginStep, isFormComplete, type LoginForm } from './getLoginStep';
import { AgreementLine } from './parts/AgreementLine';
import { LoginButton } from './parts/LoginButton';
import { LoginHeaderBar } from './parts/LoginHeaderBar';
import { LoginInput } from './parts/LoginInput';
import { LoginWaySwitch } from './parts/LoginWaySwitch';
import { PrivacyConsentDialog } from './parts/PrivacyConsentDialog';
import { QuickLoginBar } from './parts/QuickLoginBar';
import { useOnePass } from './useOnePass';
import { wechatLogin } from './wechatLogin';

/**
 * With `loginWay` 1 the page shows the field for the SMS code, with 2 the one for the password.
 */
const emptyForm: LoginForm = { mobile: '', code: '', password: '', loginWay: 1, hasAgreed: false };
/**
 * A function instead of a promise, so that the request starts only inside the page lock and after
 * the busy state is set.
 */
type LoginRequestSender = () => ReturnType<typeof api.user.smsLogin>;

const showMessage = (text: string) => showMessageBox({ title: '温馨提示', text, isClickBg: false });

/**
 * The login page. Users can log in by SMS code, password, the mobile operator's one-click login, or WeChat, but only
 * after giving consent.
 */
export const LoginView = observer(function LoginView({ route }: ScreenProps<'LoginView'>) {
  const { basicStore } = useStore();
  const [form, setForm] = useState(emptyForm);
  const [isConsentDialogOpen, setIsConsentDialogOpen] = useState(false);
  const [isLoggingIn, setIsLoggingIn] = useState(false);
  const forgotPasswordUrl = usePageUrl('forgot_pwd_h5');
  // The one-click login gets its token asynchronously and then joins the common path. The callback
  // uses `logIn`, which is declared further down, so it must not run during this render.
  const startOnePass = useOnePass((accessToken) =>
    logIn(() => api.user.mobileLogin({ accessToken, ...basicStore.deviceFields })),
  );

  // Loads what a login needs later: the agreements for the consent dialog and the record of
  // consent, and the device data. None of it blocks the page, so the user can type at once.
  useEffect(() => {
    basicStore.getSystemInfo();
    basicStore.getAgreementByArray();
    basicStore.getAppVersionOperation();
    return () => Keyboard.dismiss();
  }, [basicStore]);

  // A tap on a button locks the page automatically. Typing the last digit of a code also logs the user in, but without
  // a tap, so lock the page here.
  const logIn = (sendRequest: LoginRequestSender) => withPageLock(() => sendLogin(sendRequest));
  // A lost reply only causes a toast, but a refusal opens a message box that the user has to
  // close, because its text explains what was wrong.
  async function sendLogin(sendRequest: LoginRequestSender) {
    setIsLoggingIn(true);
    try {
      const reply = await requireData(sendRequest());
      // Awaited, so the button stays disabled until the session is set up and not just until the
      // token arrives.
      if (reply.success) await finishLogin(reply.data, toAcceptedAgreements(basicStore.agreements));
      else if (reply.isLost) tip(reply.msg);
      else showMessage(reply.msg);
    } finally {
      // In `finally`, because after an exception the button would otherwise stay disabled and the
      // user couldn't try again.
      setIsLoggingIn(false);
    }
  }

  /** Takes the next step towards logging in. `newFields` is the latest input, which is not in the form's state yet. */
  function proceed(newFields: Partial<LoginForm> = {}) {
    // The latest input wins over the state: if the form holds the code 123 and `newFields` has
    // 1234, the step is chosen for 1234. `pendingMethod` is split off so that `newForm` can be
    // stored without it.
    const { pendingMethod, ...newForm } = { ...form, ...newFields };
    const { mobile, code, password } = newForm;
    const step = getLoginStep({ ...newForm, pendingMethod });
    // Keep `pendingMethod`, the WeChat or one-click login that the user has tapped, only while the user is being asked
    // for consent.
    setForm(step === 'askConsent' ? { ...newForm, pendingMethod } : newForm);

    if (step === 'askConsent') {
      // Users can't agree to something that failed to load.
      if (!basicStore.agreements.length) void basicStore.getAgreementByArray();
      // Opens at once, even if the agreements are still loading. The page observes the store, so
      // they appear in the dialog when they arrive.
      return setIsConsentDialogOpen(true);
    }
    if (step === 'wechat') return wechatLogin();
    if (step === 'onePass') return startOnePass();
    // Uses the local `mobile` and `code`, because `form` still has the values from before this
    // input.
    if (step === 'sms') return logIn(() => api.user.smsLogin({ mobile, code, ...basicStore.deviceFields }));
    if (step === 'password') {
      return logIn(() => api.user.loginPwd({ mobile, loginPwd: password, ...basicStore.deviceFields }));
    }
    // The other steps have returned by now, so what remains is an object with the reason why the
    // form can't be submitted.
    return showMessage(step.error);
  }

  function handleFieldChange(name: 'mobile' | 'code' | 'password', text: string) {
    // Returns early because `proceed` stores the new code itself. While a login is running, the
    // code is only stored, so that a second request doesn't start.
    if (name === 'code' && text.length === smsCodeLength && !isLoggingIn) return proceed({ code: text });
    // Updates from the previous state, so that changes to two fields before the next render don't
    // overwrite each other.
    setForm((previous) => ({ ...previous, [name]: text }));
  }

  function handleConsent(hasAgreed: boolean) {
    setIsConsentDialogOpen(false);
    // The form still holds `pendingMethod`, so a user who tapped WeChat before the dialog
    // continues with WeChat. Consent is passed as a new field because the state doesn't have it
    // yet.
    if (hasAgreed) return proceed({ hasAgreed });
    // Forgets the tapped method, but keeps the typed fields, so that the user can try again.
    setForm((previous) => ({ ...previous, pendingMethod: undefined }));
  }

  const canSubmit = !isLoggingIn && isFormComplete(form);
  // The explicit `undefined` overrides a method left in the form, so the login button uses the
  // typed fields. The check is needed here too, because the keyboard's submit key calls this
  // function directly.
  const submit = () => (canSubmit ? proceed({ pendingMethod: undefined }) : undefined);

  // Starts from the empty form, which clears the code and password, but keeps the number and the
  // consent, as both apply to either way.
  const switchLoginWay = () =>
    setForm({ ...emptyForm, mobile: form.mobile, hasAgreed: form.hasAgreed, loginWay: form.loginWay === 1 ? 2 : 1 });

  // The result tells the send button whether it may go on, so an invalid number causes a toast and
  // no request.
  function checkMobile() {
    const isValid = ValidConst.phone.test(form.mobile);
    if (!isValid) tip('请输入正确的手机号');
    return isValid;
  }
  async function sendCode() {
    const reply = await api.user.requireSmsCode({ mobile: form.mobile });
    if (!reply.success) tip(getSmsCodeErrorMessage(reply));
  }

  // With `handled`, a button reacts to the first tap while the keyboard is open; otherwise that
  // tap would only close the keyboard.
  return (
    <View style={styles.page}>
      <EdgeToEdge>
        <Picture source={imageAssets.commonPersonHeaderBg} width="100%" height={px2dp(520)} />
      </EdgeToEdge>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <LoginHeaderBar routerFrom={route.params.routerFrom} />
        <View style={styles.spacer} />
        <LoginInput
          name="mobile"
          leftIcon={iconAssets.iconPhone}
          placeholder="输入手机号"
          value={form.mobile}
          onChange={handleFieldChange}
          onSubmit={submit}
        />
        {/* Hidden during a password login, but not removed: the countdown to the next code continues. */}
        <View style={form.loginWay !== 1 && styles.hidden}>
          <LoginInput
            name="code"
            leftIcon={iconAssets.iconSecurity}
            placeholder="输入验证码"
            value={form.code}
            onChange={handleFieldChange}
            onSubmit={submit}
            inputStyle={styles.code}
          />
          <View style={styles.codeButton}>
            {/* Stop the countdown when the number changes, so that a user who has corrected a typo can request a
                code at once. */}
            <Button.SendButton
              key={form.mobile}
              clickValid={checkMobile}
              onClick={sendCode}
              btnStyle={styles.codeButtonContent}
            />
          </View>
        </View>
        {form.loginWay === 2 && (
          <LoginInput
            name="password"
            leftIcon={iconAssets.iconSecurity}
            placeholder="输入密码"
            value={form.password}
            onChange={handleFieldChange}
            onSubmit={submit}
          />
        )}
        <LoginButton btnText={isLoggingIn ? '登录中...' : '登录'} disabled={!canSubmit} submit={submit} />
        <LoginWaySwitch
          loginWay={form.loginWay}
          submit={switchLoginWay}
          toGetPwd={() => openPlatformPage(forgotPasswordUrl, { mobile: form.mobile })}
          disabled={isLoggingIn}
        />
        <View style={styles.spacer} />
        <QuickLoginBar
          disabled={isLoggingIn}
          onPressLoginWeChat={() => proceed({ pendingMethod: 'wechat' })}
          onPressLoginOnePass={() => proceed({ pendingMethod: 'onePass' })}
        />
        <AgreementLine
          articlesList={basicStore.agreements}
          isArgee={form.hasAgreed}
          onChangeText={(_, hasAgreed) => setForm({ ...form, hasAgreed })}
        />
      </ScrollView>
      {isConsentDialogOpen && <PrivacyConsentDialog articlesList={basicStore.agreements} onDisappear={handleConsent} />}
    </View>
  );
});

/**
 * The button that sends a code lies over the right end of the code field, so the field's right
 * padding of 110 keeps the typed digits clear of it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  content: { flexGrow: 1, paddingHorizontal: 32, paddingBottom: 24 },
  // Empty space that disappears on short screens.
  spacer: { flex: 1, maxHeight: 32 },
  hidden: { display: 'none' },
  code: { paddingRight: 110 },
  codeButton: { position: 'absolute', right: 0, top: 0, bottom: 0, justifyContent: 'center' },
  codeButtonContent: { height: 44, justifyContent: 'center', paddingRight: 0 },
});
