/*
 * Draws the controls at the bottom edge of the map. The search bar goes straight to the search
 * page, while the button above it only reports a press. The parent decides whether the list is
 * open and passes that back in `isListShown`, which selects the icon and the spoken label.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp, viewShadow } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

/**
 * The spoken label names what a press will do: 收起车辆列表 while the list is shown, 车辆列表 while it is
 * hidden.
 */
type TransportSearchBarProps = { isListShown: boolean; onListButtonPress: () => unknown };

/** The bar at the bottom of the map. It opens the search by plate, and shows or hides the list of vehicles. */
export const TransportSearchBar = ({ isListShown, onListButtonPress }: TransportSearchBarProps) => (
  <View pointerEvents="box-none" style={styles.container}>
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={isListShown ? '收起车辆列表' : '车辆列表'}
      onPress={onListButtonPress}
      style={styles.listButton}
    >
      <Picture name={isListShown ? 'iconMiddle02Gray' : 'iconMiddleGray'} size={px2dp(40)} />
    </Touchable>
    {/* The lower half is white, because the map's scale is behind it. */}
    <LinearGradient colors={['rgba(255,255,255,0)', Colors.fill1]} locations={[0, 0.5]} style={styles.gradient}>
      <Touchable
        accessibilityRole="button"
        onPress={() => goTo('SupplySharingSourceTransportMapSearch')}
        style={styles.bar}
      >
        <Picture name="base-icon-search" size={px2dp(32)} color={Colors.text3} />
        <Text style={styles.text}>搜车牌查位置</Text>
      </Touchable>
    </LinearGradient>
  </View>
);

/**
 * The container spans the full width, but with `box-none` it takes no touches itself, so the map
 * can be dragged beside the list button. The gradient is 24 + 84 + 24 = 132 high and reaches full
 * white at 66, the middle of the search bar.
 */
const styles = StyleSheet.create({
  container: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  listButton: {
    alignSelf: 'flex-end',
    width: px2dp(80),
    height: px2dp(80),
    marginRight: px2dp(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(40),
    backgroundColor: Colors.fill1,
    ...viewShadow,
  },
  gradient: { padding: px2dp(24) },
  bar: {
    height: px2dp(84),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(28),
    borderRadius: px2dp(42),
    backgroundColor: Colors.fill1,
    ...viewShadow,
  },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
});
