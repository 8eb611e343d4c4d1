import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { SlideLayer } from '@/common';

type ChoiceLayerProps = { visible: boolean; onBack: () => unknown; children: ReactNode };

/** A white box that slides over the home page, and stays until the driver has made a choice. */
export const ChoiceLayer = ({ visible, onBack, children }: ChoiceLayerProps) => (
  <SlideLayer
    visible={visible}
    onBack={onBack}
    backdropColor="rgba(0,0,0,0.5)"
    edgeColor="transparent"
    style={styles.place}
  >
    <View accessibilityRole="alert" style={styles.box}>
      {children}
    </View>
  </SlideLayer>
);

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: px2dp(600),
    alignItems: 'center',
    paddingTop: px2dp(48),
    borderRadius: px2dp(24),
    overflow: 'hidden',
    backgroundColor: Colors.fill1,
  },
});
