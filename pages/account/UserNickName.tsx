/*
 * Edits the nickname in local state and writes it to the store only after the platform has
 * accepted it. `save` trims and validates the text, sends it, updates the store and then leaves
 * the page. If anything is refused, a tip appears and the page stays open with the text.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { RNCookieManagerIOS } from '@/app/host';
import { goBack, runInBackground, tip } from '@/app/navigation';
import { cookiesKey, SyncStorage } from '@/app/storage';
import { store } from '@/app/stores';
import { Colors, isIOS } from '@/app/theme';
import { Button, mayHaveSucceeded, QVHeader, QVSearchBar, Text } from '@/common';

/**
 * Returns the error message, or undefined for a valid name. Lengths from 2 to 12 are accepted,
 * both included. `length` counts UTF-16 units, so many emoji count as two.
 */
function validateNickName(nickName: string) {
  if (!nickName) return '请输入昵称';
  if (nickName.length < 2) return '昵称不能小于2位';
  return nickName.length > 12 ? '昵称不能大于12位' : undefined;
}

/** Lets the user change the account's nickname. */
export function UserNickName() {
  const [text, setText] = useState(store.userStore.userBaseInfo.nickName ?? '');

  async function save() {
    // Trimmed before the check, so that spaces can't make up the minimum length: ' 一 ' counts as
    // one character.
    const nickName = text.trim();
    const errorMessage = validateNickName(nickName);
    if (errorMessage) return tip(errorMessage);
    const reply = await api.user.updateNickName({ nickName });
    const { userStore } = store;
    if (reply.success) userStore.setUserBaseInfo({ ...userStore.userBaseInfo, nickName });
    // Comes before the failure check because a lost reply may hide a saved name.
    if (mayHaveSucceeded(reply)) await runInBackground(userStore.getUserInfo);
    if (!reply.success) return tip(reply.msg);
    if (isIOS) SyncStorage.setItem(cookiesKey, await RNCookieManagerIOS.getAll());
    goBack();
  }

  const renderDoneButton = () => (
    <Button.Submit text="完成" onClick={save} boxStyle={styles.doneButton} btnTextStyle={styles.doneButtonText} />
  );
  return (
    <View style={styles.page}>
      <QVHeader title="设置昵称" renderRight={renderDoneButton} />
      <QVSearchBar isIcon={false} placeholder="请输入" value={text} onChange={setText} />
      <Text style={styles.hint}>限2-12个中文、英文或数字</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  doneButton: { width: 64, height: 44, backgroundColor: 'transparent' },
  doneButtonText: { fontSize: 16, color: Colors.primary4 },
  hint: { paddingHorizontal: 24, fontSize: 13, color: Colors.text3 },
});
