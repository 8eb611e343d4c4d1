/*
 * Shows the user's profile and lets the user replace the avatar. A chosen picture goes through
 * `changeAvatar`, which uploads it, and then `saveAvatar`, which assigns the uploaded file to the
 * account. The page does not set the new avatar itself: the user's record is loaded again, and the
 * observer shows what the store then contains.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { DataModule, files, WindowModule } from '@/app/host';
import { goTo, runInBackground } from '@/app/navigation';
import { uploadImage } from '@/app/request';
import { store, useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { _ } from '@/app/utils';
import { bizComponents, mayHaveSucceeded, withProgress } from '@/common';
import { imageAssets } from '@/images';

import { ProfileRow } from './parts/ProfileRow';

const { ListItem } = bizComponents;
const showMessage = (content: string) => WindowModule.showWindow({ content, onlyRightBtn: '1' });

/**
 * Runs after the upload and needs the id that the upload returned.
 */
async function saveAvatar(avatarId: string) {
  const reply = await api.user.updateHead({ avatarId });
  // If the reply was lost, the platform may still have saved the avatar, so the record is loaded
  // in that case too.
  if (mayHaveSucceeded(reply)) void runInBackground(store.userStore.getUserInfo);
  // A lost reply does not prove a failure, so its own message is shown instead of the one that
  // says saving failed.
  if (!reply.success) showMessage(reply.isLost ? reply.msg : '头像保存失败');
}

async function changeAvatar(path: string) {
  try {
    await withProgress('正在上传中...', async () => {
      // Remove the location from the photo. Otherwise, anyone who sees the photo could find out where the user lives.
      const pathToUpload = await files.removeExifLocation(path).catch(() => path);
      const reply = await uploadImage('upload?dirName=userInfo', pathToUpload);
      if (reply.success) await saveAvatar(reply.data.localId);
      else showMessage('上传失败，请重试');
    });
  } catch {
    // Reached when something throws, such as an interrupted upload. A refused upload arrives as a
    // reply and is handled above.
    showMessage('上传出错，请重试');
  }
}

/**
 * Shows the user's own data. The avatar and the nickname can be changed; the real name comes from the certification.
 */
export const UserInfo = observer(function UserInfo() {
  const { avatarId, nickName, name, sex } = useStore().userStore.userBaseInfo;
  return (
    <View style={styles.page}>
      <ProfileRow
        tips="头像"
        showHeadImage
        showBottomLine
        isTouchble
        headImage={avatarId ? { uri: _.ovImageUrl(avatarId, 240) } : imageAssets.avatarDefault}
        onClick={() => DataModule.chooseImage(changeAvatar)}
      />
      <ListItem title="昵称" extra={nickName || '点击设置'} onClick={() => goTo('UserNickName')} style={styles.gap} />
      <ListItem title="真实姓名" extra={name} arrow="empty" />
      <ListItem title="性别" extra={sex === '1' ? '男' : '女'} arrow="empty" />
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 }, gap: { marginBottom: 12 } });
