/*
 * Draws the top of the policy list: a back button, a search box that acts as a button, and a card
 * with three counts. The search input is not editable, and the Touchable around it handles the
 * press, so searching happens wherever onSearch leads. The component holds no data of its own and
 * takes the counts from its caller.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { SearchInput } from '@/business/insurance';
import { BackImageOn, StatRow, Touchable, useHeaderInsetStyle } from '@/common';

import type { PolicyCounts } from '../apiTypes';

type InsurancePolicyHeaderProps = {
  /** Undefined until the policies have loaded. */
  counts?: PolicyCounts;
  onSearch: () => unknown;
};

/** Shows a button to search for a policy and the number of policies in each state. */
export function InsurancePolicyHeader({ counts, onSearch }: InsurancePolicyHeaderProps) {
  // Placed after styles.header in the style array, so the inset wins wherever both set the same
  // property.
  const headerInsetStyle = useHeaderInsetStyle();
  // Separates two kinds of missing data: before loading every count reads "--", while a state that
  // is absent from loaded counts reads 0. With { overdue: 3 } the card shows 3, 0 and 0.
  const formatCount = (state: keyof PolicyCounts) => (counts ? (counts[state] ?? 0) : '--');
  return (
    <View style={[styles.header, headerInsetStyle]}>
      <View style={styles.row}>
        <BackImageOn icon="white" />
        <Touchable accessibilityRole="button" onPress={onSearch} style={styles.searchButton}>
          <SearchInput
            editable={false}
            showButton={false}
            placeholder="搜索您的保单"
            placeholderTextColor={Colors.text1}
            searchInputWarp={styles.searchBox}
          />
        </Touchable>
      </View>
      <View style={styles.card}>
        <StatRow
          stats={[
            ['已停保', formatCount('overdue')],
            ['保障中', formatCount('guaranteeIng')],
            ['未起保', formatCount('unValid')],
          ]}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: px2dp(20), paddingBottom: px2dp(24), backgroundColor: Colors.primary4 },
  row: { flexDirection: 'row', alignItems: 'center', marginTop: px2dp(16), paddingRight: px2dp(24) },
  searchButton: { flex: 1 },
  searchBox: { backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  card: {
    marginHorizontal: px2dp(24),
    paddingHorizontal: px2dp(16),
    paddingBottom: px2dp(16),
    borderRadius: px2dp(20),
    backgroundColor: Colors.fill1,
  },
});
