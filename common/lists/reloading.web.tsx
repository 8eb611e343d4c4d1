import { StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';
import { Picture } from '@/images';

import { Touchable } from '../base/Touchable';
import { Turning } from '../loading/Turning';

/** A list cannot be pulled down in a browser. */
export const pullDown = () => undefined;

type ReloadKeyProps = { visible: boolean; reloading: boolean; onPress: () => unknown };

/** Reloads the list; shown while it stands at its top, where one would pull it down, so that it covers no last row. */
export function ReloadKey({ visible, reloading, onPress }: ReloadKeyProps) {
  if (!visible) return null;
  const picture = <Picture name="iconRefreshBlack" size={20} color={Colors.text4} />;
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="刷新"
      disabled={reloading}
      onPress={() => void onPress()}
      style={styles.key}
    >
      <View style={styles.disc}>{reloading ? <Turning>{picture}</Turning> : picture}</View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  key: {
    position: 'absolute',
    right: 8,
    bottom: 12,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.94)',
    boxShadow: '0 1px 6px rgba(17,17,17,0.16)',
  },
});
