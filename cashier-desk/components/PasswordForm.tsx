/*
 * Draws a header, one or two hidden inputs, an optional link for a forgotten password and a submit
 * button. The typed text stays with the parent: each edit goes through the field's `onChange` and
 * returns as `value`. Completeness and equality are worked out again on each render, and together
 * they decide whether the button works and whether the mismatch message shows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, TextInput, Touchable } from '@/common';

import { useCashier } from '../context';
import { isCompletePassword } from '../password';

import { CashierButton } from './CashierButton';
import { CashierHeader } from './CashierHeader';

/**
 * The placeholder is also the React key of the input, so two fields in one form need different
 * placeholders.
 */
type Field = { placeholder: string; value: string; onChange: (text: string) => void };

type PasswordFormProps = {
  header: string;
  title: string;
  subtitle: string;
  /** One field checks a password. Two fields set a new password, and must match. */
  fields: [Field] | [Field, Field];
  /**
   * The link opens the identity check on top of this view, through `viewNavigate`.
   */
  hasForgotLink?: boolean;
  buttonLabel: string;
  loadingLabel?: string;
  /**
   * Runs only when the fields are complete and equal, so the parent need not compare them again.
   * If it returns a promise, `loadingLabel` replaces the button's label until that settles.
   */
  onSubmit: () => unknown;
  children?: ReactNode;
};

/** The form of every view that asks for a transaction password. */
export function PasswordForm({ header, title, subtitle, fields, hasForgotLink, ...form }: PasswordFormProps) {
  const { viewGoBack, viewNavigate } = useCashier();
  // The keypad of the payment sheet has only digits, so a new password can contain nothing else. Older passwords may
  // still contain letters.
  const toAllowedText = (text: string) => (fields.length > 1 ? text.replace(/\D/g, '') : text);
  // Uses the same test as the payment sheet, so both agree on when a password is fully typed.
  const isComplete = fields.every(({ value }) => isCompletePassword(value));
  // A single field is compared with itself and so matches. With two, "123456" and "123457" differ,
  // which disables the button.
  const passwordsMatch = fields.every(({ value }) => value === fields[0].value);
  // The mismatch message waits until both fields are complete; otherwise it would appear while the
  // second password is still being typed. The button is disabled in both cases.
  return (
    <View style={styles.page}>
      <CashierHeader title={header} onLeftMenuPress={() => viewGoBack()} />
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.subtitle}>{subtitle}</Text>
      {fields.map(({ placeholder, value, onChange }) => (
        <TextInput
          key={placeholder}
          secureTextEntry
          keyboardType="number-pad"
          autoComplete="off"
          importantForAutofill="no"
          maxLength={6}
          placeholder={placeholder}
          value={value}
          onChangeText={(text) => onChange(toAllowedText(text))}
          style={styles.field}
        />
      ))}
      {isComplete && !passwordsMatch ? (
        <Text accessibilityRole="alert" style={styles.error}>
          两次输入的密码不一致
        </Text>
      ) : null}
      {hasForgotLink ? (
        <Touchable
          accessibilityRole="link"
          onPress={() => viewNavigate('CheckIdentityInformation')}
          style={styles.forgotLink}
        >
          <Text style={styles.forgotLinkText}>忘记交易密码？</Text>
        </Touchable>
      ) : null}
      <CashierButton
        label={form.buttonLabel}
        loadingLabel={form.loadingLabel}
        disabled={!isComplete || !passwordsMatch}
        onPress={form.onSubmit}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#FFF' },
  title: { marginTop: px2dp(80), marginHorizontal: px2dp(48), fontSize: px2dp(44), fontWeight: 'bold', color: '#111' },
  subtitle: {
    marginTop: px2dp(16),
    marginBottom: px2dp(40),
    marginHorizontal: px2dp(48),
    fontSize: px2dp(28),
    color: '#999',
  },
  field: {
    height: px2dp(100),
    marginHorizontal: px2dp(48),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#DDD',
    fontSize: px2dp(32),
    color: '#111',
  },
  error: { marginTop: px2dp(20), marginHorizontal: px2dp(48), fontSize: px2dp(26), color: Colors.danger4 },
  forgotLink: { alignSelf: 'flex-end', paddingVertical: px2dp(24), paddingHorizontal: px2dp(48) },
  forgotLinkText: { fontSize: px2dp(28), color: Colors.primary4 },
  button: { marginTop: px2dp(72), marginHorizontal: px2dp(48) },
});
