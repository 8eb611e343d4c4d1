/*
 * Turns the result in the route parameters into a success page or a failure page. Success leads on
 * to the application form, while failure offers a way back or another face check for the same
 * userId.
 */
import { StyleSheet, View } from 'react-native';

import { goBack, goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { PictureMessage, WideButton } from '@/common';

import { useFaceCheck } from './useFaceCheck';

/** Shows whether the driver's face was recognised. If not, the driver can try again. */
export function FaceAuthenticationResultScreen({ route }: ScreenProps<'FaceAuthenticationResultScreen'>) {
  const { result, userId } = route.params;
  // Called before the branch below, because React needs the same hooks in the same order on each
  // render, even though only the failure page uses the function.
  const checkFace = useFaceCheck(userId);
  // Only the exact value 'success' counts as recognised; anything else falls through to the
  // failure page.
  if (result === 'success') {
    return (
      <View style={styles.page}>
        <PictureMessage picture="iconFaceSuccess" title="认证成功" />
        <WideButton text="完成" onClick={() => goTo('EditSubmitApplicationScreen')} />
      </View>
    );
  }
  return (
    <View style={styles.page}>
      <PictureMessage
        picture="iconFaceFailure"
        title="非常抱歉，您的人脸识别信息未通过"
        lines="原因：未检测的人脸信息"
      />
      <View style={styles.buttons}>
        <WideButton text="返回首页" variant="outlined" onClick={goBack} style={styles.button} />
        <WideButton text="重新校验" onClick={checkFace} style={styles.button} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: px2dp(80), padding: px2dp(40), paddingTop: px2dp(120), backgroundColor: Colors.fill1 },
  buttons: { flexDirection: 'row', gap: px2dp(24) },
  button: { flex: 1 },
});
