import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { SearchInput } from '@/business/insurance';
import { BackImageOn, StatRow, Touchable, useHeaderInsetStyle } from '@/common';

export type PolicyCounts = { overdue?: number; guaranteeIng?: number; unValid?: number }; // sic
type InsurancePolicyHeaderProps = {
  /** Undefined until the policies have loaded. */
  counts?: PolicyCounts;
  onSearch: () => unknown;
};

/** Shows a button to search for a policy and the number of policies in each state. */
export function InsurancePolicyHeader({ counts, onSearch }: InsurancePolicyHeaderProps) {
  const headerInsetStyle = useHeaderInsetStyle();
  const countOf = (state: keyof PolicyCounts) => (counts ? (counts[state] ?? 0) : '--');
  return (
    <View style={[styles.head, headerInsetStyle]}>
      <View style={styles.line}>
        <BackImageOn icon="white" />
        <Touchable accessibilityRole="button" onPress={onSearch} style={styles.search}>
          <SearchInput
            editable={false}
            showButton={false}
            placeholder="搜索您的保单"
            placeholderTextColor={Colors.text1}
            searchInputWarp={styles.pill}
          />
        </Touchable>
      </View>
      <View style={styles.card}>
        <StatRow
          stats={[
            ['已停保', countOf('overdue')],
            ['保障中', countOf('guaranteeIng')],
            ['未起保', countOf('unValid')],
          ]}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: px2dp(20), paddingBottom: px2dp(24), backgroundColor: Colors.primary4 },
  line: { flexDirection: 'row', alignItems: 'center', marginTop: px2dp(16), paddingRight: px2dp(24) },
  search: { flex: 1 },
  pill: { backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  card: {
    marginHorizontal: px2dp(24),
    paddingHorizontal: px2dp(16),
    paddingBottom: px2dp(16),
    borderRadius: px2dp(20),
    backgroundColor: Colors.fill1,
  },
});
