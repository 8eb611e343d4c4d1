import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { PictureMessage } from '@/common/messages/PictureMessage';
import type { PictureName, PictureSource } from '@/images';

import { kitTheme } from '../theme';

export type EmptyProps = {
  /** An element that replaces the picture. */
  img?: ReactElement;
  imgUrl?: PictureSource;
  title?: ReactNode;
  message?: ReactNode;
  style?: StyleProp<ViewStyle>;
  styles?: { title?: StyleProp<TextStyle>; message?: StyleProp<TextStyle> };
};

export type ResultProps = EmptyProps & {
  status?: 'success' | 'error' | 'waiting';
  buttonText?: string;
  /** Has no effect: the kit's button has only one style now. */
  buttonType?: string;
  onButtonClick?: () => unknown;
};

const pictures = {
  success: 'iconBigSuccessGreen',
  error: 'iconFailure',
  waiting: 'iconWaitingCoffee',
} satisfies Record<string, PictureName>;

/** The result of a task: a picture, a title, a message and a button to continue. */
export const Result = ({ status, img, imgUrl, title, message, buttonText, onButtonClick, ...props }: ResultProps) => (
  <PictureMessage
    picture={img ?? imgUrl ?? (status && pictures[status])}
    title={title}
    lines={message}
    button={buttonText ? { text: buttonText, onClick: () => onButtonClick?.() } : undefined}
    style={props.style}
    titleStyle={[styles.title, props.styles?.title]}
    lineStyle={[styles.message, props.styles?.message]}
  />
);

/** Explains why there is nothing to show. */
export const Empty = (props: EmptyProps) => (
  <Result {...props} styles={{ ...props.styles, title: [styles.emptyTitle, props.styles?.title] }} />
);

const styles = StyleSheet.create({
  title: { fontSize: kitTheme.font_size_caption_xl, color: kitTheme.color_text_base },
  emptyTitle: { fontSize: 21, fontWeight: 'normal' },
  message: { fontSize: kitTheme.font_size_caption, color: kitTheme.color_text_caption },
});
