/*
 * Collects a password and its repetition, validates both on the phone, and only then sends the
 * password to the platform. The route parameter `routerFrom` selects one of two modes, which
 * differ in the request, the button text and the page that opens afterwards. Failures are shown as
 * a tip, and the mode decides whether the form stays open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { ValidConst } from '@/app/utils';
import { Text, useGuardedPress } from '@/common';

import { LoginButton } from './parts/LoginButton';
import { LoginInput } from './parts/LoginInput';

/**
 * Returns the first error, or `undefined` if the passwords can be sent. For example, "abc123" and
 * "Abc123" both pass the format checks, but the comparison is case-sensitive and rejects them.
 */
function validatePasswords(password: string, confirmPassword: string) {
  if (!ValidConst.password.test(password)) return '密码格式输入不正确';
  if (!ValidConst.password.test(confirmPassword)) return '确认密码输入格式不正确';
  return password === confirmPassword ? undefined : '两次输入的密码不一致';
}

/** Lets the user set a new password: for their own account, or for a mobile number that was verified by SMS code. */
export function SetPassword({ route }: ScreenProps<'SetPassword'>) {
  const { mobile, routerFrom } = route.params;
  // Any other value, including a missing one, selects the mode for a verified mobile number.
  const isOwnAccount = routerFrom === 'setPwd';
  const [{ password, confirmPassword }, setPasswords] = useState({ password: '', confirmPassword: '' });
  // Builds on the previous state, so that changing one field can't overwrite a newer value of the
  // other.
  const updateField = (name: 'password' | 'confirmPassword', text: string) =>
    setPasswords((previous) => ({ ...previous, [name]: text }));

  async function save() {
    const errorMessage = validatePasswords(password, confirmPassword);
    if (errorMessage) return tip(errorMessage);
    const reply = await (isOwnAccount
      ? api.user.updateLoginPwd({ password })
      : api.user.rebuildPwd({ mobile, password }));
    if (!reply.success) tip(reply.msg);
    // When users change their own password, the page intentionally closes even after a refusal. If no reply arrives, it
    // stays open, so that they can try again.
    if (isOwnAccount && !reply.isLost) goTo('AccountCenter');
    // After a refusal or a lost reply, the form stays open with the entered passwords, so the user
    // can submit again.
    if (!isOwnAccount && reply.success) goTo('LoginView');
  }

  // The second field and the button share this handler, so both ways of submitting go through the
  // same validation.
  const { press: submit } = useGuardedPress(save);

  return (
    <View style={styles.page}>
      <Text style={styles.heading}>设置密码</Text>
      <Text style={styles.text}>密码需由 6-12 位数字或字母组成</Text>
      <LoginInput name="password" placeholder="请输入密码" value={password} onChange={updateField} />
      <LoginInput
        name="confirmPassword"
        placeholder="再次确认密码"
        value={confirmPassword}
        onChange={updateField}
        onSubmit={submit}
      />
      <LoginButton
        btnText={isOwnAccount ? '提交' : '完成并登录'}
        disabled={!password || !confirmPassword}
        submit={submit}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1, paddingHorizontal: px2dp(40), paddingTop: 32 },
  heading: { fontSize: 24, fontWeight: '600', color: Colors.text6 },
  text: { marginTop: 12, marginBottom: 28, fontSize: 14, color: Colors.text3 },
});
