/*
 * Takes a photo from the album, uploads it and registers it as the driver's face. The two requests
 * depend on each other: the upload yields the file id that the registration sends. A refusal or an
 * upload failure opens the result page with the server's message, and so does success, while a
 * lost registration reply stays here with a toast. The page lock is held around the whole
 * sequence.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { DataModule } from '@/app/host';
import { goTo, tip, withPageLock } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { DocumentPhoto, uploadAndDeletePrivatePicture } from '@/business/certificates';
import { fileUrlOf, Text, Touchable } from '@/common';
import { Picture } from '@/images';

/** Registers a driver's face, so that the devices in vehicles can recognise the driver. */
export function FaceInput() {
  // An empty id shows the camera prompt in the box; any other id shows the photo stored under it.
  const [fileId, setFileId] = useState('');

  async function registerFace(path: string) {
    const uploadReply = await uploadAndDeletePrivatePicture('upload?dirName=driverCer', path);
    // The upload may return nothing at all, hence the optional access. The result page then opens
    // without a message. Stopping here also keeps the registration from running without a file id.
    if (!uploadReply?.success) return goTo('UploadFaceResult', { isSuccess: false, result: uploadReply?.msg });
    const { localId } = uploadReply.data;
    // The preview appears before the registration is sent, so a visible photo proves the upload
    // and not that the face was accepted.
    setFileId(localId);
    const reply = await api.supply.addDriverFace({ url: localId });
    // No reply arrived, so the face may have been registered anyway. Show a toast instead of the result page, which
    // would report a refusal.
    if (reply.isLost) return tip(reply.msg);
    // This check must follow the one for a lost reply, which would otherwise be reported as a
    // refusal too.
    if (!reply.success) return goTo('UploadFaceResult', { isSuccess: false, result: reply.msg });
    goTo('UploadFaceResult', { isSuccess: true });
  }

  // The box stays pressable after an upload, so the driver can pick another photo and run the
  // sequence again. The preview is then replaced as soon as the new upload succeeds.
  return (
    <View style={styles.page}>
      <Text style={styles.title}>请上传自拍照片完成人脸信息录入</Text>
      <Text style={styles.text}>录入完成后，您可以刷脸登录Tarnvik车载设备</Text>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="点击上传人脸信息"
        onPress={() => DataModule.chooseImage((path) => void withPageLock(() => registerFace(path)), 'album')}
        style={styles.box}
      >
        {fileId ? (
          <DocumentPhoto uri={fileUrlOf(fileId, 800)} fit="contain" />
        ) : (
          <>
            <Picture name="iconCamera" size={px2dp(96)} />
            <Text style={styles.hint}>点击上传人脸信息</Text>
          </>
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', padding: px2dp(40), backgroundColor: Colors.fill1 },
  title: { fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold', color: Colors.text6 },
  text: { marginTop: px2dp(12), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  box: {
    width: px2dp(600),
    height: px2dp(600),
    marginTop: px2dp(60),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: px2dp(24),
    backgroundColor: Colors.fill2,
  },
  hint: { marginTop: px2dp(20), fontSize: px2dp(28), color: Colors.text4 },
});
