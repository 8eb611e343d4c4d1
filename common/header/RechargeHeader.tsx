/*
 * Fills the side slots of QVHeader and makes its bar transparent. The title stands in the left
 * slot beside the back button, so QVHeader's own centred title stays empty. The right slot holds
 * either the fixed manager pill or the caller's text.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { goBack } from '@/app/navigation';
import { Colors, px2dp, text6 } from '@/app/theme';
import { iconAssets, Picture, type PictureSource } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { QVHeader } from './QVHeader';

type RechargeHeaderProps = {
  leftBackIcon?: PictureSource;
  leftBackStyle?: StyleProp<ViewStyle>;
  /** Overrides the back button's action. */
  onClick?: () => unknown;
  leftTitle?: string;
  /**
   * Styles the text title, so it has no effect once `rechargeIcon` is given.
   */
  leftStyle?: StyleProp<TextStyle>;
  /** The title as a picture, instead of `leftTitle`. */
  rechargeIcon?: PictureSource;
  /**
   * Takes precedence over `rightText`: the button then shows a fixed label with an icon.
   */
  isManager?: boolean;
  rightText?: string;
  /**
   * Lands on the touchable for a manager and on the text otherwise, hence the type that allows
   * both view and text styles.
   */
  rightStyle?: StyleProp<ViewStyle & TextStyle>;
  RightClick?: () => unknown;
  style?: StyleProp<ViewStyle>;
};

/** A header without its own background, for pages that show a picture behind the header. */
export function RechargeHeader({ isManager = false, rightText, ...props }: RechargeHeaderProps) {
  // The arrow's press is wrapped in a function, so `onClick` is called without the press event.
  const renderLeft = () => (
    <View style={styles.left}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="返回"
        onPress={() => (props.onClick ? props.onClick() : goBack())}
        style={[styles.back, props.leftBackStyle]}
      >
        <Picture source={props.leftBackIcon ?? iconAssets.iconLeftBlack} size={px2dp(36)} />
      </Touchable>
      {props.rechargeIcon ? (
        <Picture source={props.rechargeIcon} height={px2dp(48)} />
      ) : (
        <Text numberOfLines={1} style={[styles.title, props.leftStyle]}>
          {props.leftTitle}
        </Text>
      )}
    </View>
  );
  const renderRight = () => (
    <Touchable
      accessibilityRole="button"
      onPress={() => props.RightClick?.()}
      style={[styles.right, isManager && [styles.pill, props.rightStyle]]}
    >
      {isManager ? <Picture name="iconSalesmanBlue" size={px2dp(32)} /> : null}
      <Text style={isManager ? styles.pillText : [styles.rightText, props.rightStyle]}>
        {isManager ? '业务员' : rightText}
      </Text>
    </Touchable>
  );
  // QVHeader draws its right slot for any function it gets, so `renderRight` is passed only when
  // there is something to show; an empty `rightText` counts as nothing.
  return (
    <QVHeader
      renderLeft={renderLeft}
      renderRight={isManager || rightText ? renderRight : undefined}
      style={[styles.header, props.style]}
    />
  );
}

/**
 * The left slot is positioned absolutely and does not shrink for the right one, so `maxWidth` is
 * what cuts a long title short.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: 'transparent', borderBottomColor: 'transparent' },
  left: { flexDirection: 'row', alignItems: 'center', gap: px2dp(20) },
  back: {
    width: px2dp(92),
    height: px2dp(64),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopRightRadius: px2dp(32),
    borderBottomRightRadius: px2dp(32),
    backgroundColor: 'rgba(255,255,255,0.5)',
  },
  title: { maxWidth: px2dp(420), fontSize: px2dp(42), fontWeight: 'bold', color: text6 },
  right: { minHeight: px2dp(64), marginRight: px2dp(24), flexDirection: 'row', alignItems: 'center' },
  rightText: { fontSize: px2dp(28) },
  pill: { gap: px2dp(8), paddingHorizontal: px2dp(20), borderRadius: px2dp(32), backgroundColor: Colors.primary1 },
  pillText: { fontSize: px2dp(26), color: Colors.primary4 },
});
