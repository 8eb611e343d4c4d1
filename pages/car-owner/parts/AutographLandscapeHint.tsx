/*
 * Fills the page with a picture, a short instruction and one button. It keeps no state: tapping
 * the button calls `setShowAutograph`, and the parent has to replace the hint with the signing
 * area.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Button, QVHeader, Text } from '@/common';
import { Picture } from '@/images';

/** Asks the signer to turn the phone sideways, so that there is enough room for the signature. */
export const AutographLandscapeHint = ({ setShowAutograph }: { setShowAutograph: () => void }) => (
  <View style={styles.page}>
    <QVHeader style={styles.header} />
    <View style={styles.content}>
      <Picture name="iconIphoneGray" size={px2dp(260)} />
      <Text style={styles.text}>请手机横屏设置签名</Text>
      <Button.Submit
        text="我知道了"
        onClick={setShowAutograph}
        boxStyle={styles.button}
        btnTextStyle={styles.buttonText}
      />
    </View>
  </View>
);

/**
 * The bottom padding of `content` moves the centred group up by half of that padding. The button's
 * radius is half its height, 37 of 74, which makes its ends round.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  header: { borderBottomWidth: 0 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: px2dp(160) },
  text: { marginTop: px2dp(70), fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold' },
  button: {
    width: px2dp(176),
    height: px2dp(74),
    marginTop: px2dp(48),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#979797',
    borderRadius: px2dp(37),
    backgroundColor: Colors.fill1,
  },
  buttonText: { fontSize: px2dp(28), color: '#979797' },
});
