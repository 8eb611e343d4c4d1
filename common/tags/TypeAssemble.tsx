import { Fragment } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { px2dp, text4 } from '@/app/theme';

import { Text } from '../base/Text';

type TypeAssembleProps = {
  lineData: readonly (string | number | null | undefined)[];
  /** Style of the separators. */
  style?: StyleProp<TextStyle>;
  boxStyle?: StyleProp<TextStyle>;
};

/** Shows short facts on one line, such as the type, length and load of a truck. Missing facts are left out. */
export const TypeAssemble = ({ lineData, style, boxStyle }: TypeAssembleProps) => (
  <Text style={[styles.line, boxStyle]}>
    {lineData
      .filter((text) => text !== undefined && text !== null && text !== '')
      .map((text, index) => (
        <Fragment key={index}>
          {index > 0 ? <Text style={[styles.separator, style]}>{'  |  '}</Text> : null}
          {text}
        </Fragment>
      ))}
  </Text>
);

const styles = StyleSheet.create({
  line: { fontSize: px2dp(28), lineHeight: px2dp(42), color: text4 },
  separator: { color: '#CCCCCC' },
});
