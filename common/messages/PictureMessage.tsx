/*
 * Stacks a picture, a title, lines of text, a button and a footer in a centred column and leaves
 * out what is not given. `ApiStateView`, `EmptyView`, `QVEmpty` and `FallBackComponent` all draw
 * through it, so a change to its layout or defaults shows in each of them.
 */
import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture, type PictureName, type PictureSource } from '@/images';

import { Text } from '../base/Text';
import { Submit } from '../buttons/Submit';
import { type Action } from '../buttons/useGuardedPress';

type PictureMessageProps = {
  /**
   * An element is drawn as it is, without the standard size and without `pictureStyle`. A name
   * such as 'empty03' is wrapped into a source first.
   */
  picture?: PictureSource | PictureName | ReactElement;
  title?: ReactNode;
  lines?: ReactNode | ReactNode[];
  /** The maximum number of rows for each entry in `lines`. Longer text ends in an ellipsis. */
  maxRowsPerLine?: number;
  /**
   * A press calls `onClick` without arguments and drops its result, so `Submit` gets no promise to
   * wait for.
   */
  button?: { text: string; onClick: Action };
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
  pictureStyle?: StyleProp<ViewStyle | ImageStyle>;
  titleStyle?: StyleProp<TextStyle>;
  lineStyle?: StyleProp<TextStyle>;
};

/**
 * Accepts a single node or an array: 'a' gives one line, ['a', '', 'b'] gives two. The number 0 is
 * kept, and so is false, which takes up a line of its own; pass undefined for no text.
 */
const toLineList = (lines: ReactNode | ReactNode[]) =>
  (Array.isArray(lines) ? lines : [lines]).filter((line) => line !== undefined && line !== null && line !== '');

/** A picture with a short message that says why there is nothing to see, what has happened, or what to do next. */
export const PictureMessage = ({
  picture,
  title,
  lines,
  maxRowsPerLine,
  button,
  footer,
  ...props
}: PictureMessageProps) => (
  <View style={[styles.box, props.style]}>
    {isValidElement(picture) ? picture : null}
    {picture && !isValidElement(picture) ? (
      <Picture
        source={typeof picture === 'string' ? { picture } : picture}
        size={px2dp(240)}
        style={props.pictureStyle}
      />
    ) : null}
    {title ? <Text style={[styles.title, props.titleStyle]}>{title}</Text> : null}
    {toLineList(lines).map((line, index) => (
      <Text key={index} numberOfLines={maxRowsPerLine} style={[styles.line, props.lineStyle]}>
        {line}
      </Text>
    ))}
    {button ? (
      <Submit
        text={button.text}
        onClick={() => void button.onClick()}
        boxStyle={styles.button}
        btnTextStyle={styles.buttonText}
      />
    ) : null}
    {footer}
  </View>
);

/**
 * Styles from the props come after these, so a caller can override single values. The button has
 * no such prop and looks the same wherever it is used.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', paddingHorizontal: px2dp(60) },
  title: {
    marginTop: 10,
    fontSize: px2dp(34),
    lineHeight: px2dp(48),
    fontWeight: 'bold',
    color: '#343332',
    textAlign: 'center',
  },
  line: { marginTop: 10, fontSize: px2dp(28), lineHeight: px2dp(42), color: '#999896', textAlign: 'center' },
  button: {
    marginTop: 24,
    width: 'auto',
    minWidth: 144,
    height: 44,
    borderRadius: 22,
    paddingHorizontal: 24,
    backgroundColor: Colors.primary4,
  },
  buttonText: { fontSize: 15 },
});
