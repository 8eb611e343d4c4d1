/*
 * Frames a provider page with a header, a scrolling body and an optional submit bar. The icon and
 * the text of the state come from two separate functions in `states`, and both need the same
 * `isPolicyView` to agree with each other. The page content is passed in as `children` and scrolls
 * together with the state.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { EnumValue } from '@/app/utils';
import { BottomSubmitBar, HeaderButton, QVHeader, Text } from '@/common';
import type { HeaderButtonProps } from '@/common/header/HeaderButton';
import { Picture } from '@/images';

import { providerStateBadgeOf, quotationStateIconOf } from '../states';

type ProviderPageProps = {
  title: string;
  state?: EnumValue | null;
  /**
   * Changes how a confirmed application looks: a green success icon with the state's own name for
   * quotations, a yellow waiting icon with "待投保" for policies.
   */
  isPolicyView?: boolean;
  /** An action in addition to submitting, such as editing or sharing. */
  action?: HeaderButtonProps;
  /**
   * Leaving it out removes the bar entirely, whereas `disabled` keeps it visible.
   */
  submitButton?: { disabled: boolean; onSubmit: () => Promise<unknown> };
  children: ReactNode;
};

/** The layout of the provider's pages about an application: its state at the top, the submit button at the bottom. */
export function ProviderPage({
  title,
  state,
  isPolicyView = false,
  action,
  submitButton,
  children,
}: ProviderPageProps) {
  // Undefined for a refused application or a missing code, in which case only the text is shown.
  const icon = quotationStateIconOf(state?.code, isPolicyView);
  return (
    <View style={styles.page}>
      <QVHeader title={title} renderRight={action && (() => <HeaderButton {...action} />)} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.state}>
          {icon ? <Picture name={icon} size={px2dp(44)} /> : null}
          <Text style={styles.stateText}>{providerStateBadgeOf(state, isPolicyView).text}</Text>
        </View>
        {children}
      </ScrollView>
      {submitButton ? <BottomSubmitBar title="提交" {...submitButton} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(24), padding: px2dp(24) },
  state: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16), paddingHorizontal: px2dp(8) },
  stateText: { fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold', color: Colors.text6 },
});
