/*
 * Shows a switch for the geofence and, only while it is on, a field for the radius in kilometres.
 * Both values come from the parent and each change goes straight back to it, so nothing is stored
 * here.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BoxInput, Text, Toggle } from '@/common';

type FenceSettingsProps = {
  isOpenElectronicFence: boolean;
  /**
   * Text can hold a half-typed value such as '5.', which a number could not. The input is given
   * text in either case.
   */
  electronicFenceRadius: string | number;
  /**
   * Reports the switch alone. Turning the fence off hides the radius field, but this component
   * doesn't clear the value.
   */
  onChangeOpen: (isOpen: boolean) => unknown;
  /**
   * Gets the typed text as it is. The 5-20000 in the placeholder is a hint and doesn't restrict
   * typing.
   */
  onChangeRadius: (text: string) => unknown;
};

/** The geofence settings: only vehicles near the first loading place can be signed up for the source. */
export const FenceSettings = ({
  isOpenElectronicFence: isOpen,
  electronicFenceRadius: radius,
  ...props
}: FenceSettingsProps) => (
  <View style={styles.fence}>
    <View style={styles.fenceRow}>
      <View style={styles.fill}>
        <Text style={styles.text}>电子围栏</Text>
        <Text style={styles.smallText}>开启后仅该装货地范围内可抢</Text>
      </View>
      <Toggle label="电子围栏" value={isOpen} onValueChange={props.onChangeOpen} />
    </View>
    {isOpen ? (
      <View style={styles.fenceRow}>
        <Text style={[styles.text, styles.fill]}>
          <Text style={styles.star}>*</Text>
          设置围栏半径
        </Text>
        <BoxInput
          accessibilityLabel="围栏半径"
          value={String(radius)}
          onChangeText={props.onChangeRadius}
          keyboardType="decimal-pad"
          placeholder="5-20000"
          unit="km"
          style={styles.radius}
        />
      </View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  fence: {
    marginTop: px2dp(8),
    marginBottom: px2dp(16),
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill2,
  },
  fenceRow: { minHeight: px2dp(100), flexDirection: 'row', alignItems: 'center' },
  radius: { width: px2dp(260), height: px2dp(68), backgroundColor: Colors.fill1 },
  fill: { flex: 1 },
  text: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  star: { color: Colors.danger4 },
  smallText: { fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text3 },
});
