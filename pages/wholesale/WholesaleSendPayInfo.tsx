/*
 * Takes a phone number and asks the platform to send the details of one transfer to it. The number
 * lives in the page's state and goes out together with the transaction number from the route. A
 * failure leaves the page open, and a success closes it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button, Text, TextInput } from '@/common';
import { Picture } from '@/images';

/** Sends the details of a transfer to a phone by text message, for example to the accountant. */
export function WholesaleSendPayInfo({ route }: ScreenProps<'WholesaleSendPayInfo'>) {
  // The request identifies the transfer by this number alone; neither the amount nor the account
  // is passed along.
  const { tradeTransactionNo } = route.params;
  // Kept as text, exactly as typed. The input limits it to 11 characters.
  const [mobileNo, setMobileNo] = useState('');

  // Runs when the submit button is pressed and reads the number as it was at the latest render.
  async function send() {
    const reply = await api.wholesale.sendSmsMessage({ mobileNo, tradeTransactionNo });
    // Returning here skips `goBack`, so the typed number is kept and the user can send again after
    // reading the message.
    if (!reply.success) return tip(reply.msg);
    tip('发送成功');
    goBack();
  }
  return (
    <View style={styles.page}>
      <Text style={styles.heading}>请输入手机号</Text>
      <Text style={styles.hint}>我们会将转账信息发送至手机短信，请注意查收</Text>
      <View style={styles.row}>
        <Picture name="iconPhone" />
        <TextInput
          accessibilityLabel="手机号"
          keyboardType="number-pad"
          maxLength={11}
          placeholder="输入手机号"
          value={mobileNo}
          onChangeText={setMobileNo}
          style={styles.input}
        />
        <Button.Submit text="发送" onClick={send} boxStyle={styles.button} btnTextStyle={styles.buttonText} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: px2dp(40), backgroundColor: Colors.fill1 },
  heading: { fontSize: px2dp(44), lineHeight: px2dp(60), fontWeight: 'bold', color: Colors.text6 },
  hint: { marginTop: px2dp(12), fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    height: px2dp(100),
    marginTop: px2dp(48),
    paddingLeft: px2dp(24),
    borderRadius: px2dp(50),
    backgroundColor: Colors.fill4,
  },
  input: { flex: 1, minWidth: 0, height: px2dp(100), fontSize: px2dp(32), color: Colors.text6 },
  button: { width: px2dp(120), height: px2dp(100), backgroundColor: 'transparent' },
  buttonText: { fontSize: px2dp(30), color: Colors.primary4 },
});
