/*
 * Renders a page with a question and a list of cards to choose from. `OptionsPage` lays out the
 * optional parts and gives each option to `OptionCard`, along with the page's variant and whether
 * its index is the selected one. Neither component keeps state: a tap only calls the option's
 * `onSelect`, and the check mark moves once the parent passes another `selectedIndex`.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { EdgeToEdge, QVHeader, Text, Touchable } from '@/common';
import { iconAssets, imageAssets, Picture, type PictureSource } from '@/images';

export type Option = {
  /** The parts of the title. Each can have its own colour. */
  titleParts: (string | { text: string; color: string })[];
  /**
   * Left out of the card if empty, so that no blank line remains.
   */
  text?: string;
  /**
   * Without an icon there is no circle either, and `circleColor` then colours only the dots before
   * the benefits.
   */
  icon?: PictureSource;
  /** Shows the icon in a circle of this colour. */
  circleColor?: string;
  /** The card's background colour. */
  backgroundColor?: string;
  /** The benefits of the option, one per line. */
  benefits?: string[];
  /**
   * Also called when the option is already selected.
   */
  onSelect: () => unknown;
};

/**
 * How the options are shown: as grey cards, white cards with large pictures on a grey page, or rows separated by lines.
 */
type Variant = 'cards' | 'panels' | 'lines';

/**
 * With neither `hasHeader` nor `topContent`, the scrolled content gets extra padding at the top
 * instead.
 */
type OptionsPageProps = {
  /**
   * Defaults to `cards`. Besides styling each card, `panels` turns the page grey and enlarges the
   * icons.
   */
  variant?: Variant;
  heading?: string;
  text?: string;
  /** Shows a header with a back button. */
  hasHeader?: boolean;
  /** Shown instead of a header. */
  topContent?: ReactNode;
  /**
   * Drawn between the introductory text and the options, in a fixed box of `px2dp(670)` by
   * `px2dp(300)`.
   */
  picture?: PictureSource;
  /** Shows the app's name above the heading, and decorative rings in the corners of the page. */
  hasBrand?: boolean;
  /**
   * The order counts, because `selectedIndex` refers to a position in this list.
   */
  options: Option[];
  /**
   * Counts from 0. If it is left out or out of range, it equals no index and no card is marked.
   */
  selectedIndex?: number;
  /** Shows a button that leads to identities that are not among the options. */
  onOtherIdentitiesPress?: () => unknown;
};

/**
 * Joins the parts to plain text, which serves as the React key of the card: `['A', { text: 'B',
 * color }]` gives "AB". Options on the same page therefore need different titles. A difference in
 * colour alone is not enough.
 */
const titleOf = ({ titleParts }: Option) =>
  titleParts.map((part) => (typeof part === 'string' ? part : part.text)).join('');

/**
 * The order of the card's styles matters, because later ones win. The variant overrides the base
 * card (`lines` resets the horizontal padding to 0), the option's own background overrides that of
 * the variant, and the selected style overrides both. At the right edge, a selected card has a
 * check mark. Other cards have an arrow, which depends on whether the option brings its own
 * background.
 */
function OptionCard({ option, isSelected, variant }: { option: Option; isSelected: boolean; variant: Variant }) {
  // The default lets `benefits` be mapped without a check. Each benefit is also the key of its
  // row, so the benefits of one option must differ from each other.
  const { titleParts, text, icon, circleColor, backgroundColor, benefits = [], onSelect } = option;
  // The side of the icon's box. With `circleColor`, the picture takes half of it, so that the
  // circle shows around it: `px2dp(92)` leaves `px2dp(92) / 2` for the picture. Without a colour,
  // the picture fills the box.
  const size = px2dp(variant === 'panels' ? 128 : 92);
  // Half the side as the radius turns the square into a circle. If `circleColor` is undefined, the
  // box has no background and is invisible.
  const circleStyle = { width: size, height: size, borderRadius: size / 2, backgroundColor: circleColor };
  return (
    <Touchable
      accessibilityRole="button"
      aria-selected={isSelected}
      onPress={onSelect}
      style={[
        styles.card,
        styles[variant],
        Boolean(backgroundColor) && { backgroundColor },
        isSelected && styles.selectedCard,
      ]}
    >
      {icon ? (
        <View style={[styles.icon, circleStyle]}>
          <Picture source={icon} size={circleColor ? size / 2 : size} />
        </View>
      ) : null}
      <View style={styles.textColumn}>
        <Text style={styles.title}>
          {titleParts.map((part) =>
            typeof part === 'string' ? (
              part
            ) : (
              <Text key={part.text} style={{ color: part.color }}>
                {part.text}
              </Text>
            ),
          )}
        </Text>
        {text ? <Text style={styles.text}>{text}</Text> : null}
        {benefits.map((benefit) => (
          <View key={benefit} style={styles.benefit}>
            <View style={[styles.dot, { backgroundColor: circleColor }]} />
            <Text style={styles.text}>{benefit}</Text>
          </View>
        ))}
      </View>
      {isSelected ? (
        <Picture name="checked" size={px2dp(36)} />
      ) : (
        <Picture source={backgroundColor ? iconAssets.iconRightBlack : iconAssets.iconRightGray} size={px2dp(28)} />
      )}
    </Touchable>
  );
}

/** A page that asks one question, with the options as cards. */
export const OptionsPage = ({
  variant = 'cards',
  hasHeader,
  hasBrand,
  topContent,
  picture,
  ...props
}: OptionsPageProps) => (
  <View style={styles.page}>
    <EdgeToEdge style={[styles.background, variant === 'panels' && styles.greyBackground]}>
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
    {topContent}
    <ScrollView contentContainerStyle={[styles.content, !hasHeader && !topContent && styles.topPadding]}>
      {hasBrand && <Picture source={imageAssets.joinTitle} width={px2dp(300)} height={px2dp(100)} />}
      {props.heading ? <Text style={styles.heading}>{props.heading}</Text> : null}
      {props.text ? <Text style={styles.intro}>{props.text}</Text> : null}
      {picture ? <Picture source={picture} width={px2dp(670)} height={px2dp(300)} style={styles.picture} /> : null}
      {props.options.map((option, i) => (
        <OptionCard key={titleOf(option)} option={option} isSelected={i === props.selectedIndex} variant={variant} />
      ))}
      {props.onOtherIdentitiesPress ? (
        <Touchable accessibilityRole="button" onPress={props.onOtherIdentitiesPress} style={styles.otherButton}>
          <Text style={styles.otherButtonText}>其他身份</Text>
        </Touchable>
      ) : null}
    </ScrollView>
  </View>
);

// Rounded to whole points. Otherwise, some dots look larger than others.
const dotSize = Math.round(px2dp(12));

/**
 * `cards`, `panels` and `lines` must be named like the values of `Variant`, because `OptionCard`
 * looks them up with `styles[variant]`. `card` already has a transparent border, so selecting a
 * card changes colours without shifting the layout. The `Math.max` calls keep the small text and
 * the button for other identities from shrinking below 12 and 44 on narrow screens.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  background: { backgroundColor: Colors.fill1, overflow: 'hidden' },
  greyBackground: { backgroundColor: Colors.fill4 },
  topRight: { position: 'absolute', top: px2dp(-120), right: px2dp(-100) },
  bottomLeft: { position: 'absolute', bottom: px2dp(-140), left: px2dp(-120) },
  header: { borderBottomWidth: 0, backgroundColor: 'transparent' },
  content: { paddingHorizontal: px2dp(40), paddingBottom: px2dp(80) },
  topPadding: { paddingTop: px2dp(110) },
  heading: {
    fontSize: px2dp(44),
    lineHeight: px2dp(60),
    fontWeight: '600',
    color: Colors.text6,
    marginTop: px2dp(16),
  },
  intro: { fontSize: px2dp(28), lineHeight: px2dp(42), color: Colors.text3, marginTop: px2dp(16) },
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
  selectedCard: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  icon: { alignItems: 'center', justifyContent: 'center' },
  textColumn: { flex: 1, gap: px2dp(12), marginLeft: px2dp(6) },
  title: { fontSize: px2dp(34), fontWeight: '600', color: Colors.text6 },
  text: { fontSize: Math.max(12, px2dp(25)), lineHeight: px2dp(38), color: Colors.text3 },
  benefit: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  dot: { width: dotSize, height: dotSize, borderRadius: dotSize },
  otherButton: {
    height: Math.max(44, px2dp(88)),
    justifyContent: 'center',
    alignSelf: 'center',
    marginTop: px2dp(24),
    paddingHorizontal: px2dp(48),
  },
  otherButtonText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
});
