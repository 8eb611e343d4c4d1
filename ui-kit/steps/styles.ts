/*
 * Holds the styles from which `Steps` builds each circle, connecting line and text. `Steps` puts
 * the names together from the size and the status colour, such as `head_` + `blue` + `_l`, so
 * renaming a key here also means changing the code there. A default style comes first in the list
 * and the coloured one after it, which therefore overrides its colours.
 */
import { StyleSheet } from 'react-native';

import { kitTheme as theme } from '../theme';

/**
 * `lineWidth` is used for both the circle's border and the connecting line. The line's `left`
 * centres it under the circle: (24 - 2) / 2 = 11 for large steps and (18 - 2) / 2 = 8 for small
 * ones.
 */
const { brand_primary: blue, color_text_placeholder: gray, brand_danger: red, border_width_lg: lineWidth } = theme;
/**
 * `as const` keeps values such as 'center' as literal types, which the style types require.
 */
const head = { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } as const;
/**
 * Large circles are filled with their colour, while small ones change only the border and keep the
 * default background.
 */
const createFilledStyle = (color: string) => ({ borderColor: color, backgroundColor: color });

/** "_s" is for small steps, "_l" for large ones, and "_s_h" for small steps side by side. */
export const stepsStyles = StyleSheet.create({
  head_default_s: {
    ...head,
    width: 18,
    height: 18,
    borderRadius: 18,
    borderWidth: lineWidth,
    borderColor: blue,
    backgroundColor: theme.fill_base,
  },
  head_blue_s: { borderColor: blue },
  head_gray_s: { borderColor: gray },
  head_red_s: { borderColor: red },
  icon_s: { fontSize: 14 },
  head_default_l: {
    ...head,
    width: 24,
    height: 24,
    borderRadius: 18,
    borderWidth: lineWidth,
    borderColor: blue,
    backgroundColor: theme.fill_base,
  },
  head_blue_l: createFilledStyle(blue),
  head_gray_l: createFilledStyle(gray),
  head_red_l: createFilledStyle(red),
  icon_l: { fontSize: 20 },
  tail_default_l: { width: lineWidth, height: 30, left: 11 },
  tail_default_s: { width: lineWidth, flex: 1, left: 8 },
  tail_default_s_h: { height: lineWidth, width: 50, top: 8 },
  tail_gray: { backgroundColor: gray },
  tail_blue: { backgroundColor: blue },
  tail_error: { backgroundColor: red },
  tail_last: { backgroundColor: 'transparent' },
  content_s: { flex: 1, paddingLeft: theme.h_spacing_md },
  content_l: { flex: 1, paddingLeft: theme.h_spacing_lg },
  content_s_h: { paddingTop: theme.v_spacing_md },
  title_s: {
    marginBottom: theme.v_spacing_md,
    fontSize: theme.font_size_caption,
    fontWeight: 'bold',
    color: theme.color_text_base,
  },
  title_l: {
    marginBottom: theme.v_spacing_md,
    fontSize: theme.font_size_heading,
    fontWeight: 'bold',
    color: theme.color_text_base,
  },
  description_s: { fontSize: theme.font_size_caption_sm, color: theme.color_text_base },
  description_l: { fontSize: theme.font_size_subhead, color: theme.color_text_base },
});
