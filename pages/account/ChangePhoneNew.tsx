import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { WindowModule } from '@/app/host';
import { goTo, messageBox, type ScreenProps } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { Colors, px2dp } from '@/app/theme';
import { ValidConst } from '@/app/utils';
import { QVHeader, Text, TextInput, useGuardedPress, WideButton } from '@/common';

import { usePhoneOwner } from './parts/usePhoneOwner';

const Blue = ({ children }: { children: string }) => <Text style={{ color: Colors.primary4 }}>{children}</Text>;

/** Asks for the new number and whether it is free. */
export const ChangePhoneNew = observer(function ChangePhoneNew({ route }: ScreenProps<'ChangePhoneNew'>) {
  const user = usePhoneOwner(route.params.user);
  const [number, setNumber] = useState('');
  const ready = number.length === 11;
  const goOn = () => goTo('ChangePhone', { user, newPhoneNumber: number });

  async function check() {
    if (!ValidConst.phone.test(number)) {
      return WindowModule.showWindow({ content: '请输入正确的手机号码', onlyRightBtn: '1' });
    }
    if (number === user.wholeMobile) {
      return messageBox({ title: '温馨提醒', text: '与当前绑定手机号相同', okText: '确定' });
    }
    const reply = await api.user.changePhoneCheckPhone<number>({ mobile: number });
    if (!reply.success) return messageBox({ title: '温馨提醒', text: reply.msg, okText: '确定' });
    if (reply.data === 0) return goOn();
    if (reply.data === 1) return offerMove();
    if (reply.data === 2) return refuse();
  }

  const offerMove = () =>
    messageBox({
      content: (
        <Text style={styles.boxText}>
          <Blue>{number}</Blue>号码已绑定其他用户，是否要继续换绑？
        </Text>
      ),
      okText: '换绑',
      cancelText: '暂不处理',
      okFn: goOn,
    });

  async function refuse() {
    const service = (await AsyncStorage.getItem<string>(cache.SERVICE_NUMBER)) ?? '';
    messageBox({
      content: (
        <Text style={styles.boxText}>
          <Blue>{number}</Blue>号码已绑定其他实名用户，如有疑问请联系客服。客服电话： <Blue>{service}</Blue>
        </Text>
      ),
      okText: '我知道了',
    });
  }

  const { press } = useGuardedPress(check, !ready);

  return (
    <View style={styles.page}>
      <QVHeader title="更换手机号" />
      <View style={styles.content}>
        <Text style={styles.heading}>输入新手机号</Text>
        <Text style={styles.text}>
          {`换绑手机号后，下次登录需使用新绑定的手机号进行登录。当前手机号：${user.mobile ?? ''}`}
        </Text>
        <TextInput
          style={styles.field}
          value={number}
          onChangeText={setNumber}
          onSubmitEditing={press}
          maxLength={11}
          keyboardType="number-pad"
          placeholder="请输入手机号"
          placeholderTextColor={Colors.text2}
        />
        <WideButton text="下一步" disabled={!ready} onClick={press} style={styles.button} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  content: { paddingHorizontal: px2dp(40), paddingTop: 32 },
  heading: { fontSize: 24, fontWeight: '600', color: Colors.text6 },
  text: { marginTop: 12, fontSize: 14, lineHeight: 22, color: Colors.text3 },
  field: {
    height: 56,
    marginTop: 28,
    fontSize: 18,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border2,
  },
  button: { marginTop: 40 },
  boxText: { fontSize: 15, lineHeight: 23, color: Colors.text5, textAlign: 'center' },
});
