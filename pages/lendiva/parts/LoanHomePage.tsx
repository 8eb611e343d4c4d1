/*
 * Arranges a home page in layers: a background picture at the top, and over it the header, the
 * scrolling content and an optional footer. The slogan and cards are handed to `Loaded` as a
 * function, so it decides when they appear, while the header and footer are rendered regardless of
 * the result.
 */
import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Loaded, Text, useHeaderInsetStyle } from '@/common';
import { Picture } from '@/images';

import { LendivaHomeHeader } from './LendivaHomeHeader';

type LoanHomePageProps = {
  slogan: string;
  onRecordsPress: () => unknown;
  /**
   * Borrowed from the props of `Loaded`, so the two types cannot drift apart. The loaded data is
   * not passed on to `children`; the caller has to read it itself.
   */
  result: ComponentProps<typeof Loaded>['result'];
  footer?: ReactNode;
  children: ReactNode;
};

/** The layout of both loan home pages: the header and slogan of the service, with cards on top of its picture. */
export function LoanHomePage({ slogan, onRecordsPress, result, footer, children }: LoanHomePageProps) {
  // The inset pads the page, but the absolutely positioned picture ignores that padding and starts
  // at the very top. Its height therefore grows by the same inset, so that it reaches equally far
  // below the header on each device.
  const headerInsetStyle = useHeaderInsetStyle();
  return (
    <View style={[styles.page, headerInsetStyle]}>
      <Picture
        name="commonUserHeaderBg"
        width="100%"
        height={px2dp(420) + headerInsetStyle.paddingTop}
        style={styles.picture}
      />
      <LendivaHomeHeader onRecordsPress={onRecordsPress} />
      <Loaded result={result}>
        {() => (
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
            <Text style={styles.slogan}>{slogan}</Text>
            {children}
          </ScrollView>
        )}
      </Loaded>
      {footer}
    </View>
  );
}

/**
 * The picture is the first child, so everything after it is painted on top.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  picture: { position: 'absolute', top: 0, left: 0 },
  content: { gap: px2dp(20), padding: px2dp(24), paddingTop: px2dp(12) },
  slogan: { marginVertical: px2dp(16), fontSize: px2dp(44), lineHeight: px2dp(60), fontWeight: 'bold' },
});
