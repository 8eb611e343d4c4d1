import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Check, QVHeader, QVSafeAreaView, Text, Touchable } from '@/common';
import { iconAssets, imageAssets, Picture, type PictureSource } from '@/images';

export type Choice = {
  /** The title, word by word; a word can have a colour of its own. */
  words: (string | { word: string; color: string })[];
  text?: string;
  icon?: PictureSource;
  /** Draws the icon in a circle of this colour. */
  circle?: string;
  /** What the choice offers, a line each. */
  offers?: string[];
  onChoose: () => unknown;
};

type ChoicePageProps = {
  heading?: string;
  text?: string;
  /** Draws a header with the way back. */
  hasHeader?: boolean;
  /** What stands in place of a header. */
  top?: ReactNode;
  picture?: PictureSource;
  /** Draws the app's name above the heading. */
  hasBrand?: boolean;
  choices: Choice[];
  current?: number;
};

const titleOf = ({ words }: Choice) => words.map((one) => (typeof one === 'string' ? one : one.word)).join('');

function ChoiceCard({ choice, chosen }: { choice: Choice; chosen: boolean }) {
  const { words, text, icon, circle, offers = [], onChoose } = choice;
  return (
    <Touchable accessibilityRole="button" onPress={onChoose} style={[styles.card, chosen && styles.chosen]}>
      {icon ? (
        <View style={[styles.icon, Boolean(circle) && { backgroundColor: circle }]}>
          <Picture source={icon} width={circle ? 24 : 48} height={circle ? 24 : 48} />
        </View>
      ) : null}
      <View style={styles.texts}>
        <Text style={styles.title}>
          {words.map((one) =>
            typeof one === 'string' ? (
              one
            ) : (
              <Text key={one.word} style={{ color: one.color }}>
                {one.word}
              </Text>
            ),
          )}
        </Text>
        {text ? <Text style={styles.text}>{text}</Text> : null}
        {offers.map((offer) => (
          <View key={offer} style={styles.offer}>
            <View style={[styles.dot, { backgroundColor: circle }]} />
            <Text style={styles.text}>{offer}</Text>
          </View>
        ))}
      </View>
      {chosen ? (
        <Check checked disable={false} style={styles.check} />
      ) : (
        <Picture source={iconAssets.iconRightGray} width={16} height={16} />
      )}
    </Touchable>
  );
}

/** A page that asks one question and offers a few answers as cards. */
export const ChoicePage = ({ heading, text, hasHeader, hasBrand, top, picture, choices, current }: ChoicePageProps) => (
  <QVSafeAreaView style={styles.page}>
    {!hasHeader && (
      <>
        <Picture source={imageAssets.ellipseTop} width={px2dp(320)} height={px2dp(320)} style={styles.topRight} />
        <Picture source={imageAssets.ellipseBottom} width={px2dp(320)} height={px2dp(320)} style={styles.bottomLeft} />
      </>
    )}
    {hasHeader ? <QVHeader style={styles.header} /> : top}
    <ScrollView contentContainerStyle={[styles.content, !hasHeader && !top && styles.free]}>
      {hasBrand && <Picture source={imageAssets.joinTitle} width={px2dp(300)} height={px2dp(100)} />}
      {heading ? <Text style={styles.heading}>{heading}</Text> : null}
      {text ? <Text style={styles.lead}>{text}</Text> : null}
      {picture ? <Picture source={picture} width={px2dp(670)} height={px2dp(300)} style={styles.picture} /> : null}
      {choices.map((choice, i) => (
        <ChoiceCard key={titleOf(choice)} choice={choice} chosen={i === current} />
      ))}
    </ScrollView>
  </QVSafeAreaView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1, overflow: 'hidden' },
  topRight: { position: 'absolute', top: px2dp(-120), right: px2dp(-100) },
  bottomLeft: { position: 'absolute', bottom: px2dp(-140), left: px2dp(-120) },
  header: { borderBottomWidth: 0 },
  content: { paddingHorizontal: px2dp(40), paddingBottom: 40 },
  free: { paddingTop: 64 },
  heading: { fontSize: 22, lineHeight: 30, fontWeight: '600', color: Colors.text6, marginTop: 8 },
  lead: { fontSize: 14, lineHeight: 21, color: Colors.text3, marginTop: 8 },
  picture: { marginTop: 16 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 92,
    paddingHorizontal: 18,
    paddingVertical: 16,
    marginTop: 14,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: Colors.fill4,
    backgroundColor: Colors.fill2,
  },
  chosen: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  icon: { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 6 },
  title: { fontSize: 17, fontWeight: '600', color: Colors.text6 },
  text: { fontSize: 13, lineHeight: 19, color: Colors.text3 },
  offer: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  check: { margin: -10 },
});
