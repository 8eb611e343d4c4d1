import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { RNCookieManagerIOS } from '@/app/host';
import { goBack, runInBackground, tip } from '@/app/navigation';
import { cookiesKey, SyncStorage } from '@/app/storage';
import { store } from '@/app/stores';
import { Colors, isIOS } from '@/app/theme';
import { Button, mayHaveSucceeded, QVHeader, QVSearchBar, Text } from '@/common';

function faultOf(nickName: string) {
  if (!nickName) return '请输入昵称';
  if (nickName.length < 2) return '昵称不能小于2位';
  return nickName.length > 12 ? '昵称不能大于12位' : undefined;
}

/** Lets the user change the account's nickname. */
export function UserNickName() {
  const [typed, setTyped] = useState(store.userStore.userBaseInfo.nickName ?? '');

  async function save() {
    const nickName = typed.trim();
    const fault = faultOf(nickName);
    if (fault) return tip(fault);
    const saved = await api.user.updateNickName({ nickName });
    const { userStore } = store;
    if (saved.success) userStore.setUserBaseInfo({ ...userStore.userBaseInfo, nickName });
    if (mayHaveSucceeded(saved)) await runInBackground(userStore.getUserInfo);
    if (!saved.success) return tip(saved.msg);
    if (isIOS) SyncStorage.setItem(cookiesKey, await RNCookieManagerIOS.getAll());
    goBack();
  }

  const done = () => <Button.Submit text="完成" onClick={save} boxStyle={styles.done} btnTextStyle={styles.doneText} />;
  return (
    <View style={styles.page}>
      <QVHeader title="设置昵称" renderRight={done} />
      <QVSearchBar isIcon={false} placeholder="请输入" value={typed} onChange={setTyped} />
      <Text style={styles.hint}>限2-12个中文、英文或数字</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  done: { width: 64, height: 44, backgroundColor: 'transparent' },
  doneText: { fontSize: 16, color: Colors.primary4 },
  hint: { paddingHorizontal: 24, fontSize: 13, color: Colors.text3 },
});
