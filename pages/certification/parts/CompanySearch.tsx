/*
 * Draws a heading, a search field and a scrolling list of companies. It neither searches nor
 * filters: typing goes out through `onChange`, and the parent answers with a new `value` and new
 * `companies`. Tapping a row hands the whole company to `onSelect`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { SearchField, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { Company } from '../apiTypes';

type CompanySearchProps = {
  heading: string;
  /**
   * The parent must store what `onChange` reports, or the typed text is lost.
   */
  value: string;
  onChange: (text: string) => void;
  onClear: () => void;
  /**
   * Shown in the given order. `enterpriseId` is the React key, so it must be unique within the
   * list; an empty list leaves the space below the field blank.
   */
  companies: readonly Company[];
  onSelect: (company: Company) => unknown;
};

/** Lets the user find a logistics company by its name. */
export const CompanySearch = ({ heading, value, onChange, onClear, companies, onSelect }: CompanySearchProps) => (
  <View style={styles.page}>
    <Text style={styles.heading}>{heading}</Text>
    <SearchField
      placeholder="请输入物流公司名称"
      value={value}
      onChangeText={onChange}
      onClear={onClear}
      style={styles.field}
    />
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.rows}>
      {companies.map((company) => (
        <Touchable
          key={company.enterpriseId}
          accessibilityRole="button"
          onPress={() => onSelect(company)}
          style={styles.row}
        >
          <Text style={styles.name}>{company.entName}</Text>
          <Picture name="iconRightGray" size={px2dp(28)} />
        </Touchable>
      ))}
    </ScrollView>
  </View>
);

/**
 * `field` has `flex: 0` to keep its fixed height, while `rows` takes the remaining space and
 * scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: px2dp(30), backgroundColor: Colors.fill1 },
  heading: { marginVertical: px2dp(40), fontSize: px2dp(40), lineHeight: px2dp(56), fontWeight: 'bold' },
  field: { flex: 0, flexBasis: 'auto', height: px2dp(84) },
  rows: { flex: 1, marginTop: px2dp(20) },
  row: {
    minHeight: px2dp(100),
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  name: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
});
