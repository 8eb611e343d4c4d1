import type { ReactNode } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { KeyboardRoom } from '@/app/host';
import { Colors } from '@/app/theme';

import { SheetHead, type SheetHeadProps } from './SheetHead';
import { SlideLayer } from './SlideLayer';

export type BottomSheetProps = SheetHeadProps & {
  visible: boolean;
  /** A fixed height, for sheets that hold a list; without it the sheet is as high as its content. */
  height?: DimensionValue;
  backdropColor?: string;
  /** Only its keys close it, so that a stray tap loses nothing. */
  isFirm?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A white sheet at the lower edge, with a title and keys above its content where the opener wants them. */
export function BottomSheet({ visible, onClose, height, title, cancel, confirm, isFirm, ...props }: BottomSheetProps) {
  return (
    <SlideLayer
      visible={visible}
      onBackdrop={isFirm ? undefined : onClose}
      backdropColor={props.backdropColor ?? 'rgba(0,0,0,0.2)'}
      style={styles.place}
    >
      <KeyboardRoom pointerEvents="box-none" style={styles.room}>
        <View accessibilityViewIsModal style={[styles.sheet, { height }, props.style]}>
          {title || confirm ? <SheetHead title={title} cancel={cancel} confirm={confirm} onClose={onClose} /> : null}
          {props.children}
        </View>
      </KeyboardRoom>
    </SlideLayer>
  );
}

const styles = StyleSheet.create({
  place: { maxHeight: '88%', height: '88%' },
  room: { justifyContent: 'flex-end' },
  sheet: {
    maxHeight: '100%',
    paddingBottom: 8,
    backgroundColor: Colors.fill1,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    overflow: 'hidden',
  },
});
