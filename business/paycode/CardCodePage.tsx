/*
 * Lays out a scrolling page with a card, a panel for its pay code, and an optional button that
 * calls a service number. It holds no state: the phase, the code and the seconds arrive in
 * `codeState`, which is spread into `PayCodeView`, with `replaceCode` handed on as `onReplace`.
 * Without `codeState` the whole panel is left out, and `title` and `children` with it.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Text, Touchable } from '@/common';

import type { PayCodeState } from './PayCodeController';
import { PayCodeView } from './PayCodeView';

type CardCodePageProps = {
  /** The card itself. */
  cardFace: ReactNode;
  /** From `usePayCode`. Undefined if the card can't be used for payments. */
  codeState?: PayCodeState & { replaceCode: () => unknown };
  /** Shown above the code; says whose code it is. */
  title?: string;
  /** Shown below the code. */
  children?: ReactNode;
  /**
   * The button sits outside the scroll area, so it stays in view however long the content is. An
   * undefined or empty number leaves it out.
   */
  serviceNumber?: string;
};

/** A card with its pay code, which is replaced every minute. */
export const CardCodePage = ({ cardFace, codeState, title, children, serviceNumber }: CardCodePageProps) => (
  <View style={styles.page}>
    <ScrollView contentContainerStyle={styles.content}>
      {cardFace}
      {codeState ? (
        <View style={styles.panel}>
          {title ? <Text style={styles.title}>{title}</Text> : null}
          <PayCodeView {...codeState} onReplace={codeState.replaceCode} />
          {codeState.phase === 'shown' && (
            <Text style={styles.text}>
              剩余刷新时间 <Text style={styles.seconds}>{codeState.seconds}s</Text>
            </Text>
          )}
          {children}
        </View>
      ) : null}
    </ScrollView>
    {serviceNumber ? (
      <Touchable accessibilityRole="button" onPress={() => _.callPhone(serviceNumber)} style={styles.service}>
        <Text style={styles.serviceText}>{`客服电话：${serviceNumber}`}</Text>
      </Touchable>
    ) : null}
  </View>
);

/**
 * `page` fills the available height, so the scroll area gets what the service button leaves.
 * Digits of equal width keep the countdown text from shifting, for example when 11 changes to 10.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(32), gap: px2dp(28) },
  panel: { alignItems: 'center', padding: px2dp(48), borderRadius: px2dp(24), backgroundColor: Colors.fill1 },
  title: { marginBottom: px2dp(32), fontSize: px2dp(32), fontWeight: '500', color: Colors.text6, textAlign: 'center' },
  text: { marginTop: px2dp(28), fontSize: px2dp(28), color: Colors.text4 },
  seconds: { color: Colors.primary4, fontVariant: ['tabular-nums'] },
  service: { padding: px2dp(32), alignItems: 'center' },
  serviceText: { fontSize: px2dp(28), color: Colors.text4 },
});
