/*
 * Draws a page with a question and a column of cards, and reports a tap through the callback of
 * the chosen card. `ChoicePage` lays out the background, the header, the headings and the button
 * for other identities, and passes each choice to `ChoiceCard` together with the look and whether
 * it is the current one. Neither keeps any state: the caller owns the selection and passes it in
 * again as `current`. Without a header or `top`, the content gets extra space above it instead.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { EdgeToEdge, QVHeader, Text, Touchable } from '@/common';
import { iconAssets, imageAssets, Picture, type PictureSource } from '@/images';

/**
 * Everything that one card shows and does. The title also identifies the card in the list, so the
 * choices on a page need different titles.
 */
export type Choice = {
  /** The title, word by word. A word can have its own colour. */
  words: (string | { word: string; color: string })[];
  text?: string;
  icon?: PictureSource;
  /** Shows the icon in a circle of this colour. */
  circle?: string;
  /** The card's background colour. */
  ground?: string;
  /** The benefits of the choice, one per line. */
  offers?: string[];
  /**
   * May return anything, such as a promise. The card passes this function to `Touchable`
   * unchanged.
   */
  onChoose: () => unknown;
};

/** How the choices look: grey cards, white cards with large pictures on a grey page, or rows separated by lines. */
type Look = 'cards' | 'panels' | 'lines';

/**
 * Apart from the choices, every part is optional, and a part that is left out takes no space. The
 * look applies to all cards of a page and also sets the page's background: grey for panels, the
 * lighter fill for the others.
 */
type ChoicePageProps = {
  look?: Look;
  heading?: string;
  text?: string;
  /** Shows a header with a back button. */
  hasHeader?: boolean;
  /** Shown instead of a header. */
  top?: ReactNode;
  picture?: PictureSource;
  /** Shows the app's name above the heading, and decorative rings in the corners of the page. */
  hasBrand?: boolean;
  /**
   * Shown from top to bottom in this order, which is also what `current` counts by.
   */
  choices: Choice[];
  /**
   * The index of the chosen card, starting at 0. If it is missing, no index equals it, so no card
   * is marked.
   */
  current?: number;
  /** Shows a button that leads to identities that are not among the choices. */
  onOthers?: () => unknown;
};

/**
 * Joins the words into plain text and drops their colours. For example, "我是" and a coloured "司机"
 * give "我是司机". `ChoicePage` uses this as the React key, so two equal titles on one page would
 * clash.
 */
const titleOf = ({ words }: Choice) => words.map((word) => (typeof word === 'string' ? word : word.word)).join('');

/**
 * One card: the icon on the left, the texts in the middle, and on the right a tick if it is chosen
 * or an arrow if not. The middle part takes up the space that the others leave.
 */
function ChoiceCard({ choice, chosen, look }: { choice: Choice; chosen: boolean; look: Look }) {
  // The default lets the card go through the benefits without checking whether there are any.
  const { words, text, icon, circle, ground, offers = [], onChoose } = choice;
  // Panels have larger pictures. Both numbers are design pixels, which `px2dp` converts for the
  // screen.
  const size = px2dp(look === 'panels' ? 128 : 92);
  // Half the width as the radius turns the box into a circle. With a circle colour, the icon fills
  // half of it: a box of 64 holds an icon of 32. Without one, the background stays clear and the
  // icon fills the whole box.
  const round = { width: size, height: size, borderRadius: size / 2, backgroundColor: circle };
  // The order of the card's styles matters, because later ones win: the look replaces the shared
  // defaults, the card's own background replaces that of the look, and the chosen style replaces
  // both. Coloured words use their text as the key, so a title must not repeat one. The dots
  // before the benefits take the colour of the circle.
  return (
    <Touchable
      accessibilityRole="button"
      aria-selected={chosen}
      onPress={onChoose}
      style={[styles.card, styles[look], Boolean(ground) && { backgroundColor: ground }, chosen && styles.chosen]}
    >
      {icon ? (
        <View style={[styles.icon, round]}>
          <Picture source={icon} size={circle ? size / 2 : size} />
        </View>
      ) : null}
      <View style={styles.texts}>
        <Text style={styles.title}>
          {words.map((word) =>
            typeof word === 'string' ? (
              word
            ) : (
              <Text key={word.word} style={{ color: word.color }}>
                {word.word}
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
        <Picture name="checked" size={px2dp(36)} />
      ) : (
        <Picture source={ground ? iconAssets.iconRightBlack : iconAssets.iconRightGray} size={px2dp(28)} />
      )}
    </Touchable>
  );
}

/** A page that asks one question, with the possible answers as cards. */
export const ChoicePage = ({ look = 'cards', hasHeader, hasBrand, top, picture, ...page }: ChoicePageProps) => (
  <View style={styles.page}>
    <EdgeToEdge style={[styles.ground, look === 'panels' && styles.grey]}>
      {hasBrand && (
        <>
          <Picture source={imageAssets.ellipseTop} width={px2dp(320)} height={px2dp(320)} style={styles.topRight} />
          <Picture
            source={imageAssets.ellipseBottom}
            width={px2dp(320)}
            height={px2dp(320)}
            style={styles.bottomLeft}
          />
        </>
      )}
    </EdgeToEdge>
    {hasHeader ? <QVHeader style={styles.header} /> : null}
    {top}
    <ScrollView contentContainerStyle={[styles.content, !hasHeader && !top && styles.free]}>
      {hasBrand && <Picture source={imageAssets.joinTitle} width={px2dp(300)} height={px2dp(100)} />}
      {page.heading ? <Text style={styles.heading}>{page.heading}</Text> : null}
      {page.text ? <Text style={styles.lead}>{page.text}</Text> : null}
      {picture ? <Picture source={picture} width={px2dp(670)} height={px2dp(300)} style={styles.picture} /> : null}
      {page.choices.map((choice, i) => (
        <ChoiceCard key={titleOf(choice)} choice={choice} chosen={i === page.current} look={look} />
      ))}
      {page.onOthers ? (
        <Touchable accessibilityRole="button" onPress={page.onOthers} style={styles.others}>
          <Text style={styles.othersText}>其他身份</Text>
        </Touchable>
      ) : null}
    </ScrollView>
  </View>
);

// Rounded to whole points. Otherwise, some dots look larger than others.
const dot = Math.round(px2dp(12));

/**
 * `cards`, `panels` and `lines` are looked up by the value of `Look`, so a new look needs a style
 * of the same name here. Each card has a border from the start, but a transparent one, so choosing
 * it changes the colour without moving the content. `overflow` cuts off the rings, which reach
 * beyond the corners through their negative offsets. The `Math.max` calls set lower limits for
 * small screens: if `px2dp(88)` gave 40, the button for other identities would still be 44 high.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  ground: { backgroundColor: Colors.fill1, overflow: 'hidden' },
  grey: { backgroundColor: Colors.fill4 },
  topRight: { position: 'absolute', top: px2dp(-120), right: px2dp(-100) },
  bottomLeft: { position: 'absolute', bottom: px2dp(-140), left: px2dp(-120) },
  header: { borderBottomWidth: 0, backgroundColor: 'transparent' },
  content: { paddingHorizontal: px2dp(40), paddingBottom: px2dp(80) },
  free: { paddingTop: px2dp(110) },
  heading: {
    fontSize: px2dp(44),
    lineHeight: px2dp(60),
    fontWeight: '600',
    color: Colors.text6,
    marginTop: px2dp(16),
  },
  lead: { fontSize: px2dp(28), lineHeight: px2dp(42), color: Colors.text3, marginTop: px2dp(16) },
  picture: { alignSelf: 'center', marginTop: px2dp(32) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(32),
    borderWidth: 1,
    borderColor: 'transparent',
  },
  cards: { minHeight: px2dp(184), marginTop: px2dp(28), borderRadius: px2dp(24), backgroundColor: Colors.fill2 },
  panels: {
    minHeight: px2dp(220),
    marginTop: px2dp(24),
    borderRadius: px2dp(24),
    backgroundColor: Colors.fill1,
  },
  lines: { minHeight: px2dp(184), paddingHorizontal: 0, borderBottomColor: Colors.border1 },
  chosen: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  icon: { alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: px2dp(12), marginLeft: px2dp(6) },
  title: { fontSize: px2dp(34), fontWeight: '600', color: Colors.text6 },
  text: { fontSize: Math.max(12, px2dp(25)), lineHeight: px2dp(38), color: Colors.text3 },
  offer: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  dot: { width: dot, height: dot, borderRadius: dot },
  others: {
    height: Math.max(44, px2dp(88)),
    justifyContent: 'center',
    alignSelf: 'center',
    marginTop: px2dp(24),
    paddingHorizontal: px2dp(48),
  },
  othersText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
});
