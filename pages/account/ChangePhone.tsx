import { View } from 'react-native';

import { api } from '@/app/api';
import { runInBackground, type ScreenProps, showMessageBox } from '@/app/navigation';
import { endSessionAndGoToLogin } from '@/app/request';
import { store } from '@/app/stores';
import { Colors } from '@/app/theme';
import { QVHeader } from '@/common';

import { CodePage, showMessage } from './parts/CodePage';

/** Changes the account's mobile number after the user has verified the new number with an SMS code. */
export function ChangePhone({ route }: ScreenProps<'ChangePhone'>) {
  const mobile = route.params.newPhoneNumber;

  async function changePhone(code: string) {
    const reply = await api.user.changePhoneChange({ code, mobile });
    if (!reply.success) {
      if (!reply.isLost) return showMessage(reply.msg);
      // No reply arrived, but the number may have been changed anyway. If so, the user's record contains the new
      // number.
      await runInBackground(store.userStore.getUserInfo);
      if (store.userStore.userBaseInfo.wholeMobile !== mobile)
        return showMessage('网络异常，手机号可能已经更换。下次登录如原号码无效，请使用新号码');
    }
    // The number has changed, so this session is over even if the platform refuses the logout.
    showMessageBox({
      text: '更换成功！请重新登录',
      okText: '确定',
      isClickBg: false,
      okFn: () => endSessionAndGoToLogin('Setting'),
    });
    void runInBackground(() => api.user.logout());
    return true;
  }

  return (
    <View style={{ flex: 1, backgroundColor: Colors.fill1 }}>
      <QVHeader title="绑定手机号" />
      <CodePage
        mobile={mobile}
        requestCode={() => api.user.changePhoneSMSCode({ mobile })}
        onSubmit={changePhone}
        requestsCodeOnMount
      />
    </View>
  );
}
