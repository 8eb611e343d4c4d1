/*
 * Lays out the filter sheet: a head with a title and two corners, a scrolling body for the
 * sections, and an optional row with two buttons. It has no state of its own, so visibility,
 * values and actions all come from the caller. Closing the sheet only calls changeVisible and
 * submits nothing. Neither button closes the sheet by itself; SearchFilterBar does that in its own
 * submit and reset functions.
 */
import type { ReactNode } from 'react';
import { PixelRatio, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { Submit } from '../buttons/Submit';
import { type Action } from '../buttons/useGuardedPress';
import { BottomSheet } from '../layers/BottomSheet';

type QVFilterProps = {
  /**
   * The sheet follows this value alone. changeVisible gets no new value, so the caller has to
   * switch its own state, as toggle does in SearchFilterBar.
   */
  visible: boolean;
  /** Called when the user closes the sheet. */
  changeVisible: () => unknown;
  /**
   * An empty title is replaced by the default text, just like a missing one.
   */
  title?: string;
  /**
   * Reached only through the button row, so with isBtn set to false neither submit nor reset can
   * be called from this sheet.
   */
  submit?: Action;
  /**
   * Not affected by disabled, so the user can still reset an incomplete selection.
   */
  reset?: Action;
  /** Disables "确定" while the selection is incomplete. */
  disabled?: boolean;
  /** Whether "重置" and "确定" are shown below the sections. */
  isBtn?: boolean;
  /**
   * Fills the left corner, which is positioned absolutely and so doesn't push the title off
   * centre. In the right corner, a renderRight that returns null or undefined leaves the close
   * button in place.
   */
  renderLeft?: () => ReactNode;
  /** Replaces the close button. */
  renderRight?: () => ReactNode;
  /** Has no effect: the sheet always slides in. */
  animationType?: string;
  /**
   * Applied after the default content style, so it can override the bottom padding.
   */
  contentStyle?: StyleProp<ViewStyle>;
  /**
   * Rendered in a scroll view that lets its children handle taps while the keyboard is open. A tap
   * on an option thus works at once instead of only closing the keyboard.
   */
  children?: ReactNode;
};

/**
 * A bottom sheet that shows the sections of a filter. The page holds their values, so they are kept when the sheet
 * closes.
 */
export const QVFilter = ({ visible, changeVisible, title, isBtn = true, renderRight, ...props }: QVFilterProps) => (
  <BottomSheet visible={visible} onClose={changeVisible} style={styles.sheet}>
    <View style={styles.head}>
      <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
        {title || '全部筛选'}
      </Text>
      <View style={[styles.corner, styles.left]}>{props.renderLeft?.()}</View>
      <View style={styles.corner}>
        {renderRight?.() ?? (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="关闭"
            onPress={() => changeVisible()}
            style={styles.close}
          >
            <Picture name="close" size={px2dp(28)} />
          </Touchable>
        )}
      </View>
    </View>
    <ScrollView
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.sections}
      contentContainerStyle={[styles.content, props.contentStyle]}
    >
      {props.children}
    </ScrollView>
    {isBtn ? (
      <View style={styles.buttons}>
        <Submit
          text="重置"
          onClick={props.reset}
          boxStyle={[styles.button, styles.reset]}
          btnTextStyle={[styles.buttonText, styles.resetText]}
        />
        <Submit
          text="确定"
          onClick={props.submit}
          disabled={props.disabled}
          boxStyle={[styles.button, props.disabled && styles.disabled]}
          btnTextStyle={styles.buttonText}
        />
      </View>
    ) : null}
  </BottomSheet>
);

/**
 * The body takes the height of its content up to maxHeight, and flexShrink lets it give way so
 * that the head and the buttons keep their space. The left style has to reset right to 'auto'
 * because it is combined with corner, which sets it to 0. The line below the head is one physical
 * pixel: at a pixel ratio of 3 its width is 1/3.
 */
const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: px2dp(32), borderTopRightRadius: px2dp(32) },
  head: {
    height: px2dp(108),
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1 / PixelRatio.get(),
    borderBottomColor: Colors.border1,
  },
  title: { maxWidth: '70%', fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text5 },
  corner: {
    position: 'absolute',
    top: px2dp(9),
    right: 0,
    minWidth: px2dp(104),
    height: px2dp(90),
    alignItems: 'center',
    justifyContent: 'center',
  },
  left: { right: 'auto', left: 0 },
  close: { width: px2dp(104), height: px2dp(90), alignItems: 'center', justifyContent: 'center' },
  sections: { flexGrow: 0, flexShrink: 1, maxHeight: px2dp(1000), backgroundColor: Colors.fill1 },
  content: { paddingBottom: px2dp(30) },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: px2dp(16),
    paddingVertical: px2dp(16),
    borderTopWidth: 1,
    borderTopColor: Colors.border1,
  },
  button: {
    width: '40%',
    height: px2dp(88),
    borderWidth: 1,
    borderColor: Colors.border1,
    borderRadius: px2dp(264),
    backgroundColor: Colors.primary4,
  },
  disabled: { opacity: 0.5 },
  reset: { backgroundColor: Colors.primary1 },
  buttonText: { fontSize: px2dp(32) },
  resetText: { color: Colors.primary4 },
});
