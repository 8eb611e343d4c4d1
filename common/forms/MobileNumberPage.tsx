/*
 * Collects a mobile number and hands it to `onNext` once it is complete. The typed text is the
 * page's only state, and completeness is derived from it on each render. The button and the
 * keyboard's submit key share one guarded `press`, so both follow the same path.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { TextInput } from '../base/TextInput';
import { useGuardedPress } from '../buttons/useGuardedPress';
import { WideButton } from '../buttons/WideButton';
import { QVHeader } from '../header/QVHeader';

/**
 * Without a `title`, the header also loses its bottom border.
 */
type MobileNumberPageProps = {
  title?: string;
  heading: string;
  text: string;
  placeholder: string;
  onNext: (mobile: string) => unknown;
};

/** A page that asks for a mobile number and passes it on to the next step. */
export function MobileNumberPage({ title, heading, text, placeholder, onNext }: MobileNumberPageProps) {
  const [mobile, setMobile] = useState('');
  // Only the length is checked, not the characters, so `onNext` can receive 11 characters that
  // aren't all digits. The field's `maxLength` keeps the text from growing past 11.
  const isComplete = mobile.length === 11;
  // The incomplete state is passed here as well as to the button, because the submit key calls
  // `press` without going through the button.
  const { press } = useGuardedPress(() => onNext(mobile), !isComplete);
  return (
    <View style={styles.page}>
      <QVHeader title={title} style={!title && styles.withoutBorder} />
      <View style={styles.content}>
        <Text style={styles.heading}>{heading}</Text>
        <Text style={styles.text}>{text}</Text>
        <TextInput
          style={styles.field}
          value={mobile}
          onChangeText={setMobile}
          onSubmitEditing={press}
          maxLength={11}
          keyboardType="number-pad"
          placeholder={placeholder}
        />
        <WideButton text="下一步" disabled={!isComplete} onClick={press} style={styles.button} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  withoutBorder: { borderBottomWidth: 0 },
  content: { paddingHorizontal: px2dp(40), paddingTop: px2dp(64) },
  heading: { fontSize: px2dp(48), fontWeight: '600', color: Colors.text6 },
  text: { marginTop: px2dp(24), fontSize: px2dp(28), lineHeight: px2dp(44), color: Colors.text3 },
  field: {
    height: px2dp(112),
    marginTop: px2dp(56),
    fontSize: px2dp(36),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border2,
  },
  button: { marginTop: px2dp(80) },
});
