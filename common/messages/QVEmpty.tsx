/*
 * Passes its props on to `PictureMessage` under other names and adds no defaults: without
 * `emptyImg` there is no picture, without `desc` no text. `renderFooter` runs on every render.
 */
import type { ReactNode } from 'react';
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';

import type { PictureName, PictureSource } from '@/images';

import { PictureMessage } from './PictureMessage';

type QVEmptyProps = {
  emptyImg?: PictureSource | PictureName;
  title?: ReactNode;
  desc?: ReactNode;
  renderFooter?: () => ReactNode;
  boxStyle?: StyleProp<ViewStyle>;
  imgStyle?: StyleProp<ViewStyle | ImageStyle>;
  /**
   * Applies to the lines from `desc`, not to the title.
   */
  tipStyle?: StyleProp<TextStyle>;
};

/** The empty state of a list or page. */
export const QVEmpty = ({ emptyImg, title, desc, renderFooter, boxStyle, imgStyle, tipStyle }: QVEmptyProps) => (
  <PictureMessage
    picture={emptyImg}
    title={title}
    lines={desc}
    footer={renderFooter?.()}
    style={boxStyle}
    pictureStyle={imgStyle}
    lineStyle={tipStyle}
  />
);
