/*
 * Puts a scrollable body and a closing button into a bottom sheet. The body shows the header
 * block, then the label rows, then the children, and the button stays below it while the body
 * scrolls. The caller owns the visibility: the sheet and the button both report to the same
 * `onClose`, and the caller has to change `visible` in response.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { LongButton } from '../buttons/LongButton';
import { BottomSheet } from '../layers/BottomSheet';
import { QVTag } from '../tags/QVTag';

import { type LabelRow, LabelRows } from './LabelRows';

/** The subject of the sheet: its name, a tag next to the name, and text below it. */
type HeaderBlockProps = { name?: string; tag?: string; subtitle?: string };

type InfoSheetProps = {
  visible: boolean;
  onClose: () => void;
  title: string;
  /**
   * Without this object the whole block is left out. An object without a name still shows "--" as
   * the name.
   */
  header?: HeaderBlockProps;
  /**
   * LabelRows skips falsy entries, so callers can write a conditional row inline as `hasDriver &&
   * [label, value]`.
   */
  rows?: readonly (LabelRow | false | null | undefined)[];
  /**
   * Scrolls together with the rows, below them.
   */
  children?: ReactNode;
  buttonText?: string;
};

/**
 * `||` makes an empty name fall back to "--" just like a missing one, while an empty tag or
 * subtitle takes up no space.
 */
const HeaderBlock = ({ name, tag, subtitle }: HeaderBlockProps) => (
  <View style={styles.header}>
    <View style={styles.nameRow}>
      <Text selectable style={styles.name}>
        {name || '--'}
      </Text>
      {tag ? <QVTag name={tag} type="blue" /> : null}
    </View>
    {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
  </View>
);

/** A sheet that shows details until the user closes it. */
export const InfoSheet = ({
  visible,
  onClose,
  title,
  header,
  rows = [],
  children,
  buttonText = '知道了',
}: InfoSheetProps) => (
  <BottomSheet visible={visible} onClose={onClose} title={title} cancelText="">
    <ScrollView contentContainerStyle={styles.content} style={styles.scroll}>
      {header ? <HeaderBlock {...header} /> : null}
      <LabelRows rows={rows} />
      {children}
    </ScrollView>
    <LongButton text={buttonText} onClick={onClose} boxStyle={styles.button} btnStyle={styles.rounded} />
  </BottomSheet>
);

/**
 * A ScrollView grows by default; `flexGrow: 0` keeps it as tall as its content, so the button
 * follows short content directly. `flexShrink` on the name makes a long name wrap instead of
 * pushing the tag out of the row.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  content: { paddingHorizontal: 16, paddingBottom: 8 },
  header: { alignItems: 'center', gap: px2dp(4), paddingVertical: px2dp(20) },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  name: { flexShrink: 1, fontSize: px2dp(40), lineHeight: px2dp(56), fontWeight: 'bold', color: Colors.text6 },
  subtitle: { fontSize: px2dp(28), color: Colors.text4, textAlign: 'center' },
  button: { alignSelf: 'center', marginVertical: 8 },
  rounded: { borderRadius: 23 },
});
