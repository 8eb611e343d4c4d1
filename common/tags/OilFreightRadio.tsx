import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';

import { Text } from '../base/Text';

type LabelProps = { title: string; value: string; unit?: string; prefix: string; style?: StyleProp<ViewStyle> };

const Label = ({ title, prefix, value, unit = '', style }: LabelProps) => (
  <Text style={[styles.label, style]}>
    {title}
    {prefix}
    <Text style={styles.value}>{`${value}${unit}`}</Text>
  </Text>
);

type Value = number | string | null;
type OilFreightRadioProps = {
  /** 1 = a fixed amount, anything else = a share of the freight charge */
  type?: number;
  value?: Value;
  style?: StyleProp<ViewStyle>;
};

/** Shows how much of the freight charge is paid to a fuel card. */
export const OilFreightRadio = ({ type, value, style }: OilFreightRadioProps) => (
  <Label
    title="含油卡: "
    prefix={type === 1 ? '¥' : '运费的'}
    value={String(value ?? '')}
    unit={type === 1 ? '' : '%'}
    style={style}
  />
);

type OilFreightRadioCustomProps = { title?: string; value?: Value; style?: StyleProp<ViewStyle> };

/** Shows any other amount in yuan, with its own title, in the same style as `OilFreightRadio`. */
export const OilFreightRadioCustom = ({ title = '', value, style }: OilFreightRadioCustomProps) => (
  <Label title={`${title} `} prefix="¥" value={String(value ?? '')} style={style} />
);

const styles = StyleSheet.create({
  label: {
    alignSelf: 'flex-start',
    height: px2dp(38),
    paddingHorizontal: px2dp(14),
    borderRadius: px2dp(19),
    overflow: 'hidden',
    backgroundColor: '#FFC207',
    fontSize: px2dp(24),
    lineHeight: px2dp(38),
    color: '#333333',
  },
  value: { fontFamily: 'D-DIN-Bold', fontSize: px2dp(24), fontWeight: 'bold', color: '#333333' },
});
