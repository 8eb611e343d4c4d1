import { Colors, px2dp } from '@/app/theme';

/** Text style for an amount of money in large digits. */
export const sumTextStyle = {
  fontFamily: 'D-DIN-Bold',
  fontSize: px2dp(52),
  lineHeight: px2dp(68),
  fontWeight: 'bold',
  color: Colors.text6,
} as const;
