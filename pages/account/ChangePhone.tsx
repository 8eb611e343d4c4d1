import { View } from 'react-native';

import { api } from '@/app/api';
import { WindowModule } from '@/app/host';
import { messageBox, resetTo, type ScreenProps } from '@/app/navigation';
import { quietly } from '@/app/request';
import { endSession, store } from '@/app/stores';
import { Colors } from '@/app/theme';
import { QVHeader } from '@/common';

import { CodePage } from './parts/CodePage';

const tell = (content: string) => WindowModule.showWindow({ content, onlyRightBtn: '1' });

/** The old session ends with the old number; the next login needs the new one. */
async function logInAgain() {
  await endSession();
  resetTo('LoginView', { routerFrom: 'Setting' });
}

/** Proves the new number by an SMS code and moves the account to it. */
export function ChangePhone({ route }: ScreenProps<'ChangePhone'>) {
  const mobile = route.params.newPhoneNumber;

  async function send() {
    const reply = await api.user.changePhoneSMSCode({ mobile });
    // Without a reply it may be on its way.
    if (!reply.success) tell(reply.code ? '验证码发送失败' : '网络异常，如未收到验证码，请稍后重新获取');
    return reply.success;
  }

  async function change(code: string) {
    const reply = await api.user.changePhoneChange({ code, mobile });
    if (!reply.success) {
      if (reply.code) return tell(reply.msg);
      // If it was done, the record has the new number.
      await quietly(store.userStore.getUserInfo);
      if (store.userStore.userBaseInfo.wholeMobile !== mobile)
        return tell('网络异常，手机号可能已经更换。下次登录如原号码无效，请使用新号码');
    }
    // The number is changed whatever the logout says: this session has no future.
    messageBox({ text: '更换成功！请重新登录', okText: '确定', isClickBg: false, okFn: logInAgain });
    void quietly(() => api.user.logout());
    return true;
  }

  return (
    <View style={{ flex: 1, backgroundColor: Colors.fill1 }}>
      <QVHeader title="绑定手机号" />
      <CodePage mobile={mobile} send={send} verify={change} sendAtOnce />
    </View>
  );
}
