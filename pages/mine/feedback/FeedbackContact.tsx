/*
 * Shows the option to stay anonymous and, unless it is ticked, fields for a name and a mobile
 * number. It holds no state: each change goes to the parent together with the name of the field,
 * and the new value comes back as a prop. Ticking the option therefore only hides the fields, and
 * what was entered is there again when it is unticked.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Check, Text, TextInput } from '@/common';

import type { Contact } from './feedback';
import { sectionStyles } from './sectionStyles';

/**
 * The name and number arrive as separate props, and the component gathers whatever it doesn't name
 * into `contact`.
 */
type FeedbackContactProps = Contact & {
  /** Whether the feedback is anonymous. */
  checked: boolean;
  /**
   * Gets no new value, so the parent has to flip its own flag.
   */
  switchChecked: () => unknown;
  onChangeContract: (field: keyof Contact, text: string) => unknown; // sic
};

/** Asks for the user's contact details, unless the feedback is anonymous. */
export const FeedbackContact = ({ checked, switchChecked, onChangeContract, ...contact }: FeedbackContactProps) => (
  <View style={sectionStyles.box}>
    <View style={styles.header}>
      <Text style={sectionStyles.title}>联系方式</Text>
      <View style={styles.anonymousOption}>
        <Text style={sectionStyles.note}>匿名反馈</Text>
        <Check label="匿名反馈" checked={checked} onCheck={switchChecked} style={styles.check} />
      </View>
    </View>
    {!checked && (
      <>
        <TextInput
          value={contact.name}
          maxLength={4}
          placeholder="请输入您的姓名"
          onChangeText={(text) => onChangeContract('name', text)}
          style={styles.field}
        />
        <TextInput
          value={contact.mobile}
          maxLength={11}
          keyboardType="numeric"
          placeholder="请输入您的电话"
          onChangeText={(text) => onChangeContract('mobile', text)}
          style={styles.field}
        />
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  anonymousOption: { flexDirection: 'row', alignItems: 'center' },
  check: { marginRight: -10 },
  field: {
    height: px2dp(96),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
    fontSize: px2dp(28),
    color: Colors.text6,
  },
});
