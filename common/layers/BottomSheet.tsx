import type { ReactNode } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { KeyboardAvoidingArea } from '@/app/host';
import { Colors } from '@/app/theme';

import { SheetHeader, type SheetHeaderProps } from './SheetHeader';
import { SlideLayer } from './SlideLayer';

export type BottomSheetProps = SheetHeaderProps & {
  visible: boolean;
  /** A fixed height, for sheets that contain a list. By default, the sheet is as tall as its content. */
  height?: DimensionValue;
  backdropColor?: string;
  /** Only the sheet's own buttons close it, so that an accidental tap outside does not discard anything. */
  persistent?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A white sheet at the bottom of the screen, with an optional title and buttons above its content. */
export function BottomSheet({
  visible,
  onClose,
  height,
  title,
  cancelText,
  confirmButton,
  persistent,
  ...props
}: BottomSheetProps) {
  return (
    <SlideLayer
      visible={visible}
      onBackdropPress={persistent ? undefined : onClose}
      backdropColor={props.backdropColor ?? 'rgba(0,0,0,0.2)'}
      style={styles.layer}
    >
      <KeyboardAvoidingArea pointerEvents="box-none" style={styles.keyboardArea}>
        <View accessibilityViewIsModal style={[styles.sheet, { height }, props.style]}>
          {title || confirmButton ? (
            <SheetHeader title={title} cancelText={cancelText} confirmButton={confirmButton} onClose={onClose} />
          ) : null}
          {props.children}
        </View>
      </KeyboardAvoidingArea>
    </SlideLayer>
  );
}

const styles = StyleSheet.create({
  layer: { maxHeight: '88%', height: '88%' },
  keyboardArea: { justifyContent: 'flex-end' },
  sheet: {
    maxHeight: '100%',
    paddingBottom: 8,
    backgroundColor: Colors.fill1,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    overflow: 'hidden',
  },
});
