/*
 * Offers up to two quick logins as round icons, filtered by the switches in the basic store. A
 * press only calls the parent, which runs the login. As an observer, the bar is drawn again when
 * the switches it has read change.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { iconAssets, Picture } from '@/images';

type QuickLoginBarProps = { disabled?: boolean; onPressLoginWeChat: () => void; onPressLoginOnePass: () => void };

/** The quick login methods that the platform has enabled for this app version. */
export const QuickLoginBar = observer(function QuickLoginBar(props: QuickLoginBarProps) {
  // Read during rendering, which is what lets the observer track it.
  const { appVersionOperationMap } = useStore().basicStore;
  // The codes must match the keys of the map exactly. A method without an entry, or with a state
  // other than 1, is left out; if both are, the row is empty. The array fixes the order on screen.
  const methods = [
    { code: 'wechatLogin', text: '微信登录', icon: iconAssets.iconWechatGreen, onPress: props.onPressLoginWeChat },
    { code: 'onpassLogin', text: '一键登录', icon: iconAssets.iconOnePassBlue, onPress: props.onPressLoginOnePass },
  ].filter(({ code }) => appVersionOperationMap[code]?.state === 1);

  return (
    <View style={styles.row}>
      {methods.map(({ code, text, icon, onPress }) => (
        <Touchable key={code} disabled={props.disabled} onPress={onPress} style={styles.method}>
          <View style={styles.circle}>
            <Picture source={icon} width={26} height={26} />
          </View>
          <Text style={styles.text}>{text}</Text>
        </Touchable>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  method: { alignItems: 'center', gap: 8 },
  circle: {
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: Colors.fill2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { fontSize: 12, color: Colors.text4 },
});
