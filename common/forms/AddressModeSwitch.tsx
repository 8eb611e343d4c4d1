/*
 * Shows a section title and, at the right edge, a button for changing how addresses are selected.
 * It stores nothing: the caller holds the mode, and a tap only calls `changeVersion`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { GradientFoldTitle } from './FoldTitle';

/**
 * The button names the mode that a tap leads to, not the current one: with `curVersionCode` true
 * it offers 旧版, otherwise 新版.
 */
type AddressModeSwitchProps = {
  /** Whether places are selected on the map. */
  curVersionCode: boolean;
  changeVersion: () => void;
};

/** The heading above the addresses in a form, with a button that switches between regions and the map. */
export const AddressModeSwitch = ({ curVersionCode, changeVersion }: AddressModeSwitchProps) => (
  <View style={styles.bar}>
    <GradientFoldTitle title="装卸货地信息" style={styles.title} />
    <Touchable accessibilityRole="button" onPress={changeVersion}>
      <LinearGradient colors={['#FAFCFF', '#E7F1FF']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.button}>
        <Text style={styles.text}>
          {curVersionCode ? ' 不用地图选点？可切换至' : ' 想使用地图选点，切换至'}
          <Text style={styles.version}>{curVersionCode ? '旧版' : '新版'}</Text>{' '}
        </Text>
        <Picture name="iconSwitchCircleBlue" />
      </LinearGradient>
    </Touchable>
  </View>
);

/**
 * The title takes all the free width, which pushes the button to the edge. The button's left
 * corners have a radius of 28, half its height of 56, so that end is a semicircle while the right
 * end stays square.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: Colors.fill4 },
  title: { flex: 1, paddingRight: 0 },
  button: {
    height: px2dp(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(20),
    borderTopLeftRadius: px2dp(28),
    borderBottomLeftRadius: px2dp(28),
  },
  text: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text4 },
  version: { color: Colors.primary4 },
});
