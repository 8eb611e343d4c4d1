/*
 * Renders two amount fields side by side in a titled section. It keeps no state: typed text is
 * passed through _.clearNoNum and reported with the name of its field, and the field shows it once
 * the caller hands it back as minBalance or maxBalance. The two amounts are not compared with each
 * other here.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';

import { Text } from '../base/Text';
import { TextInput } from '../base/TextInput';

import { Section, type SectionTitleProps } from './Section';

/**
 * These names are both props and the first argument of onChange. FilterSectionView stores an
 * amount under the reported name and spreads the stored object back into the props, so the two
 * uses have to match.
 */
type AmountField = 'minBalance' | 'maxBalance';

type FilterInputTwoProps = SectionTitleProps & {
  minBalance?: string;
  maxBalance?: string;
  onChange: (name: AmountField, value: string) => unknown;
  unit?: string;
  placeholder1?: string;
  placeholder2?: string;
};

/** A filter section with a minimum and a maximum amount. */
export function FilterInputTwo({ title, subTit, unit = '元', onChange, ...props }: FilterInputTwoProps) {
  const { minBalance, maxBalance, placeholder1 = '最低金额', placeholder2 = '最高金额' } = props;
  // Called as a function, not rendered as a component: a component type created in each render
  // would remount the input and lose its focus while typing. A missing amount becomes an empty
  // text, which keeps the input controlled.
  const renderField = (name: AmountField, value: string | undefined, placeholder: string) => (
    <View style={styles.box}>
      <TextInput
        accessibilityLabel={placeholder}
        keyboardType="decimal-pad"
        placeholder={placeholder}
        placeholderTextColor={Colors.text3}
        value={value ?? ''}
        onChangeText={(text) => onChange(name, _.clearNoNum(text))}
        style={styles.input}
      />
      <Text style={styles.unit}>{unit}</Text>
    </View>
  );
  return (
    <Section title={title} subTit={subTit}>
      <View style={styles.row}>
        {renderField('minBalance', minBalance, placeholder1)}
        <Text style={styles.separator}>ー</Text>
        {renderField('maxBalance', maxBalance, placeholder2)}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: px2dp(12), marginHorizontal: '1%' },
  box: {
    flex: 1,
    height: px2dp(72),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(12),
    backgroundColor: '#F5F5F5',
  },
  input: { flex: 1, minWidth: 0, height: '100%', fontSize: px2dp(28) },
  unit: { marginLeft: px2dp(12), fontSize: px2dp(28), color: Colors.text4 },
  separator: { marginHorizontal: px2dp(12), fontSize: px2dp(24), color: '#444444' },
});
