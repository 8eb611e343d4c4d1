/*
 * Renders one search result as a tappable row, with the street on top and the place's name below
 * it. Both texts come straight from the `Place`. A tap converts it with `toPointAddress` and hands
 * the result to the caller. The row keeps no state, so the caller decides what a selection leads
 * to.
 */
import { StyleSheet } from 'react-native';

import type { Place } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { HighlightedText } from '@/common/text/HighlightedText';

import { type PointAddress, toPointAddress } from './points';

type AddressSuggestListProps = {
  addressInfo: Place;
  /** The search text, which is highlighted in `street`. */
  addressSeachKey: string; // sic
  /**
   * Gets the place with the address fields added, such as `lat` copied from `latitude`, not the
   * bare search result.
   */
  changePenson: (address: PointAddress) => unknown; // sic
};

/** One place from the search results. A tap selects it. */
export function AddressSuggestList({ addressInfo, addressSeachKey, changePenson }: AddressSuggestListProps) {
  const { name, street } = addressInfo;
  return (
    <Touchable accessibilityRole="button" onPress={() => changePenson(toPointAddress(addressInfo))} style={styles.row}>
      <Text numberOfLines={1} style={styles.street}>
        <HighlightedText text={street} search={addressSeachKey} />
      </Text>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    marginHorizontal: px2dp(32),
    paddingVertical: px2dp(22),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  street: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  name: { marginTop: px2dp(4), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
});
