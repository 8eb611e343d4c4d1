/*
 * Draws a list of plate numbers, one tappable row per plate, with the searched text in a different
 * colour. The caller supplies the rows, and nothing is filtered here. A tap hands the row's plate
 * back through `toDetail`. The plate is also the row's key, so duplicates in `carList` would share
 * a key.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { PagedList } from '@/common/lists/PagedList';
import { Picture } from '@/images';

type PlateSearchResultListProps = {
  carList: readonly string[];
  /** What the user has typed. It is highlighted in each plate number. */
  carNo: string;
  toDetail: (carNo: string) => unknown;
};

/** The plate numbers that a search has found. */
export const PlateSearchResultList = ({ carList, carNo: searchText, toDetail }: PlateSearchResultListProps) => (
  <PagedList
    rows={carList}
    keyOf={(plate) => plate}
    showsScrollBar
    renderRow={(plate) => {
      // Only the first match is highlighted, and case matters. For the plate "京A12345" and the
      // text "A12" the index is 1, so the row shows "京", a coloured "A12" and "345". Empty text
      // would match at index 0, so it is treated as no match.
      const matchIndex = searchText ? plate.indexOf(searchText) : -1;
      return (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={plate}
          onPress={() => toDetail(plate)}
          style={styles.row}
        >
          <Picture name="base-icon-search" size={px2dp(32)} color={Colors.text3} />
          <Text style={styles.plate}>
            {matchIndex < 0 ? plate : plate.slice(0, matchIndex)}
            {matchIndex < 0 ? null : <Text style={styles.match}>{searchText}</Text>}
            {matchIndex < 0 ? null : plate.slice(matchIndex + searchText.length)}
          </Text>
        </Touchable>
      );
    }}
  />
);

const styles = StyleSheet.create({
  row: {
    height: px2dp(104),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    marginHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  plate: { fontSize: px2dp(32), lineHeight: px2dp(44), color: Colors.text6 },
  match: { color: Colors.primary4 },
});
