import { Colors, px2dp } from '@/app/theme';

/** The sizes and colours of the kit's components. */
export const kitTheme = {
  brand_primary: Colors.primary4,
  brand_danger: Colors.danger4,
  fill_base: Colors.fill1,
  color_text_base: Colors.text6,
  color_text_caption: Colors.text3,
  color_text_placeholder: Colors.text2,
  border_width_lg: 2,
  h_spacing_md: 8,
  h_spacing_lg: 16,
  v_spacing_md: 8,
  v_spacing_lg: 16,
  font_size_caption_sm: 12,
  font_size_caption: 14,
  font_size_subhead: 14,
  font_size_heading: 16,
  font_size_caption_xl: 18,
  result_img_width: px2dp(294),
  result_img_height: px2dp(294),
  empty_img_width: px2dp(240),
  empty_img_height: px2dp(240),
} as const;
