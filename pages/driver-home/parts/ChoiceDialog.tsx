/*
 * Gives the home page's choice dialogs a common frame: a dimmed SlideLayer with a centred box
 * around whatever children the caller passes. It makes no decision itself, so `onBack` has to
 * report a choice too.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { SlideLayer } from '@/common';

type ChoiceDialogProps = { visible: boolean; onBack: () => unknown; children: ReactNode };

/** A white box that slides over the home page, and stays until the driver has made a choice. */
export const ChoiceDialog = ({ visible, onBack, children }: ChoiceDialogProps) => (
  <SlideLayer
    visible={visible}
    onBack={onBack}
    backdropColor="rgba(0,0,0,0.5)"
    insetColor="transparent"
    style={styles.overlay}
  >
    <View accessibilityRole="alert" style={styles.dialog}>
      {children}
    </View>
  </SlideLayer>
);

/**
 * There is no bottom padding, so the children bring their own space below; `overflow` clips their
 * backgrounds to the rounded corners.
 */
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  dialog: {
    width: px2dp(600),
    alignItems: 'center',
    paddingTop: px2dp(48),
    borderRadius: px2dp(24),
    overflow: 'hidden',
    backgroundColor: Colors.fill1,
  },
});
