/*
 * Collects a mobile number and passes it on to the page for the SMS code, together with the user
 * and the origin of the flow. The number is either typed here or taken from the route's user.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

import { LoginButton } from './parts/LoginButton';
import { LoginInput } from './parts/LoginInput';

/**
 * Asks for the mobile number of the account whose password will be set. Users can't edit the number of their own
 * account.
 */
export function InputMobile({ route }: ScreenProps<'InputMobile'>) {
  const { user, routerFrom } = route.params;
  // Empty if the route has no user; the user then has to type the number.
  const maskedMobile = user?.mobile ?? '';
  // Stays empty until the user edits the field, even if the field shows a default number. That is
  // why an empty value falls back to the user's number below.
  const [typedMobile, setTypedMobile] = useState('');

  // Checks only the length, not the format. The handler repeats this check because the keyboard's
  // submit key doesn't go through the disabled button.
  const hasCompleteNumber = typedMobile.length === 11 || maskedMobile.length === 11;
  const openCodePage = () =>
    hasCompleteNumber && goTo('InputCode', { mobile: typedMobile || maskedMobile, routerFrom, userInfo: user });

  return (
    <View style={styles.page}>
      <Text style={styles.heading}>绑定手机号</Text>
      <Text style={styles.text}>为了安全，我们会向你的手机发送验证码</Text>
      <LoginInput
        name="mobile"
        placeholder="请输入手机号"
        defaultValue={maskedMobile}
        editable={routerFrom !== 'setPwd'}
        onChange={(_, text) => setTypedMobile(text)}
        onSubmit={openCodePage}
      />
      <LoginButton btnText="下一步" disabled={!hasCompleteNumber} submit={openCodePage} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1, paddingHorizontal: px2dp(40), paddingTop: 32 },
  heading: { fontSize: 24, fontWeight: '600', color: Colors.text6 },
  text: { marginTop: 12, marginBottom: 28, fontSize: 14, color: Colors.text3 },
});
