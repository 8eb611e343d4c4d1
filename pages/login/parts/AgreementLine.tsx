/*
 * Renders a checkbox and, next to it, a sentence with links to the agreements. It keeps no state:
 * the parent owns the tick and receives each change through a callback.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import type { Agreement } from '@/app/stores';
import { Colors } from '@/app/theme';
import { AgreementLinks, Check, Text } from '@/common';

type AgreementLineProps = {
  /**
   * An empty list hides the sentence with the links, but the checkbox stays usable.
   */
  articlesList: (Agreement | null)[];
  isArgee: boolean; // sic
  /**
   * The field name comes first, so that a form handler that takes a name and a value fits here.
   */
  onChangeText: (name: 'isArgee', hasAgreed: boolean) => void;
  textStyle?: StyleProp<TextStyle>;
};

/** The consent checkbox at the bottom of the login page. Ticking it does not start a login. */
export const AgreementLine = ({ articlesList, isArgee, onChangeText, textStyle }: AgreementLineProps) => (
  <View style={styles.row}>
    <Check
      label="已阅读并同意"
      checked={isArgee}
      onCheck={(hasAgreed) => onChangeText('isArgee', hasAgreed)}
      style={styles.check}
    />
    {articlesList.length > 0 && (
      <Text style={[styles.text, textStyle]}>
        未注册手机号登录后将自动注册，且代表您已阅读并同意
        <AgreementLinks articles={articlesList} />
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 16 },
  check: { marginTop: -9, marginLeft: -10 },
  text: { flex: 1, fontSize: 12, lineHeight: 20, color: Colors.text3 },
});
