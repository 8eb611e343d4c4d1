/*
 * Takes a new mobile number and decides whether the user may go on to the SMS code page.
 * `checkNumberAndContinue` first rules out malformed numbers and the current one, then asks the
 * platform for the number's state. Depending on that state, it opens the code page, asks the user
 * to confirm a transfer or shows a refusal.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { WindowModule } from '@/app/host';
import { goTo, type ScreenProps, showMessageBox } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { Colors } from '@/app/theme';
import { ValidConst } from '@/app/utils';
import { Text } from '@/common';
import { MobileNumberPage } from '@/common/forms/MobileNumberPage';

import { useUserPhoneNumbers } from './parts/useUserPhoneNumbers';

const BlueText = ({ children }: { children: string }) => <Text style={{ color: Colors.primary4 }}>{children}</Text>;

/** Asks for the new mobile number, and checks whether it is available. */
export const ChangePhoneNew = observer(function ChangePhoneNew({ route }: ScreenProps<'ChangePhoneNew'>) {
  const user = useUserPhoneNumbers(route.params.user);
  const openCodePage = (newPhoneNumber: string) => goTo('ChangePhone', { user, newPhoneNumber });

  async function checkNumberAndContinue(number: string) {
    if (!ValidConst.phone.test(number)) {
      return WindowModule.showWindow({ content: '请输入正确的手机号码', onlyRightBtn: '1' });
    }
    // Compares with the whole number, because `mobile` can contain asterisks and would then never
    // match. Returning here also saves a request.
    if (number === user.wholeMobile) {
      return showMessageBox({ title: '温馨提醒', text: '与当前绑定手机号相同', okText: '确定' });
    }
    const reply = await api.user.changePhoneCheckPhone({ mobile: number });
    if (!reply.success) return showMessageBox({ title: '温馨提醒', text: reply.msg, okText: '确定' });
    // As a string, the state matches whether it arrives as the number 1 or as the text '1'.
    const state = String(reply.data);
    if (state === '0') return openCodePage(number);
    if (state === '1') return offerNumberTransfer(number);
    if (state === '2') return showRefusal(number);
  }

  // Nothing is transferred yet. Confirming only opens the code page, and the number changes after
  // the code has been accepted there. Cancelling leaves the user on this page.
  const offerNumberTransfer = (number: string) =>
    showMessageBox({
      content: (
        <Text style={styles.dialogText}>
          <BlueText>{number}</BlueText>号码已绑定其他用户，是否要继续换绑？
        </Text>
      ),
      okText: '换绑',
      cancelText: '暂不处理',
      okFn: () => openCodePage(number),
    });

  // The service number is read from local storage. If none is stored, the dialog still appears,
  // with an empty string in its place.
  async function showRefusal(number: string) {
    const phone = (await AsyncStorage.getItem<string>(cache.SERVICE_NUMBER)) ?? '';
    showMessageBox({
      content: (
        <Text style={styles.dialogText}>
          <BlueText>{number}</BlueText>号码已绑定其他实名用户，如有疑问请联系客服。客服电话：{' '}
          <BlueText>{phone}</BlueText>
        </Text>
      ),
      okText: '我知道了',
    });
  }

  return (
    <MobileNumberPage
      title="更换手机号"
      heading="输入新手机号"
      text={`换绑手机号后，下次登录需使用新绑定的手机号进行登录。当前手机号：${user.mobile ?? ''}`}
      placeholder="请输入手机号"
      onNext={checkNumberAndContinue}
    />
  );
});

const styles = StyleSheet.create({
  dialogText: { fontSize: 15, lineHeight: 23, color: Colors.text5, textAlign: 'center' },
});
