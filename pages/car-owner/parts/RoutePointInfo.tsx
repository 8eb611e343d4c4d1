/*
 * Renders one stop of a route: the joined address, an optional contact and loading time, and a
 * phone button. The button appears only if the stop has a number, which it passes to callPhone.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { FreightAddress } from '@/business/freight';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { callPhone } from '../people';

/** Shows where a vehicle loads or unloads, and whom to call there. */
export function RoutePointInfo({ point }: { point: FreightAddress }) {
  const { province, city, district, addressDetails, linkMan, linkMobile, loadingStartTime, loadingEndTime } = point;
  // Missing address parts leave no trace, because join turns null and undefined into empty text.
  // The loading time needs type 1 and at least one of the two times; the absent one stays blank
  // beside the dash.
  return (
    <View style={styles.point}>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.address}>
          {[province, city, district, addressDetails].join('')}
        </Text>
        {linkMan ? <Text style={styles.detail}>{`联系人：${linkMan}`}</Text> : null}
        {point.type === 1 && (loadingStartTime || loadingEndTime) ? (
          <Text style={styles.detail}>{`${loadingStartTime ?? ''} - ${loadingEndTime ?? ''} 可装货`}</Text>
        ) : null}
      </View>
      {linkMobile ? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={`拨打${linkMobile}`}
          hitSlop={8}
          onPress={() => callPhone(linkMobile)}
        >
          <Picture name="iconPhoneNew" size={px2dp(69)} />
        </Touchable>
      ) : null}
    </View>
  );
}

/**
 * The texts take all the width that the phone button leaves, so a long address wraps instead of
 * pushing the button out.
 */
const styles = StyleSheet.create({
  point: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  texts: { flex: 1 },
  address: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  detail: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
});
