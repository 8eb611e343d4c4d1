/*
 * Draws a notice with two or three ways out: the face check, which the parent starts through
 * `startFace`, logging out to use the original account, and a call to customer service. The last
 * depends on `basicStore`, and `observer` adds or removes it as the observed number changes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Text, Touchable } from '@/common';

/**
 * Shows what users can do if their identity already belongs to another account. There are alternatives to the face
 * check, because not every phone supports it.
 */
export const OtherAccountHelp = observer(function OtherAccountHelp({ startFace }: { startFace: () => unknown }) {
  const { userStore, basicStore } = useStore();
  // A plain function and not a component, so its buttons belong to this component's own render.
  // `userStore.loginout` is handed over as a bare function and must work without being called on
  // the store. The service number is read again at the press, so the call uses the current one.
  const renderOption = (text: string, onPress: () => unknown) => (
    <Touchable accessibilityRole="button" onPress={onPress} style={styles.option}>
      <Text style={styles.optionText}>{text}</Text>
    </Touchable>
  );
  return (
    <View style={styles.box}>
      <Text style={styles.title}>该身份已有其他账号</Text>
      <Text style={styles.text}>通过人脸识别可合并账号。若本机不支持，请用原账号登录，或联系客服合并。</Text>
      <View style={styles.options}>
        {renderOption('人脸识别', startFace)}
        {renderOption('用原账号登录', userStore.loginout)}
        {basicStore.serviceNum ? renderOption('联系客服', () => _.callPhone(basicStore.serviceNum)) : null}
      </View>
    </View>
  );
});

/**
 * `options` wraps, so buttons that do not fit side by side move to the next line.
 */
const styles = StyleSheet.create({
  box: {
    marginHorizontal: px2dp(30),
    marginBottom: px2dp(20),
    padding: px2dp(24),
    borderRadius: px2dp(16),
    backgroundColor: Colors.warning1,
  },
  title: { fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  text: { marginTop: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(16), marginTop: px2dp(20) },
  option: {
    minHeight: px2dp(64),
    justifyContent: 'center',
    paddingHorizontal: px2dp(24),
    borderWidth: 1,
    borderColor: Colors.primary4,
    borderRadius: px2dp(32),
    backgroundColor: Colors.fill1,
  },
  optionText: { fontSize: px2dp(26), color: Colors.primary4 },
});
