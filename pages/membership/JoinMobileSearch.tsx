import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { QVHeader, Text, TextInput, useGuardedPress, WideButton } from '@/common';

import { findByPhone } from './parts/findByPhone';

/** Finds the enterprise to join by the phone number of somebody who is in it. */
export function JoinMobileSearch({ route }: ScreenProps<'JoinMobileSearch'>) {
  const { type, joinType } = route.params;
  const [mobile, setMobile] = useState('');
  const ready = mobile.length === 11;

  async function search() {
    const found = await findByPhone(joinType, mobile);
    if (found) goTo('JoinEnterpriseList', { ...found, type, joinType });
  }

  const { press } = useGuardedPress(search, !ready);

  return (
    <View style={styles.page}>
      <QVHeader style={styles.header} />
      <View style={styles.content}>
        <Text style={styles.heading}> 手动输入手机号</Text>
        <Text style={styles.text}> 请输入同事手机号，系统将自动匹配手机号对应的共同企业</Text>
        <TextInput
          style={styles.field}
          value={mobile}
          onChangeText={setMobile}
          onSubmitEditing={press}
          maxLength={11}
          keyboardType="decimal-pad"
          placeholder="请输入11位手机号"
          placeholderTextColor={Colors.text2}
        />
        <WideButton text="下一步" disabled={!ready} onClick={press} style={styles.button} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  header: { borderBottomWidth: 0 },
  content: { paddingHorizontal: px2dp(40), paddingTop: 8 },
  heading: { fontSize: 22, fontWeight: '600', color: Colors.text6 },
  text: { marginTop: 10, fontSize: 14, lineHeight: 21, color: Colors.text3 },
  field: {
    height: 56,
    marginTop: 32,
    fontSize: 18,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border2,
  },
  button: { marginTop: 40 },
});
