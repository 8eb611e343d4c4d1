import { StyleSheet, View } from 'react-native';

import { useLayerBackKey } from '@/app/host';
import { hideOverlay, type OverlayProps } from '@/app/navigation';

import { TopLayer } from './TopLayer';

/** A free layer for menus and drop-downs; what it holds brings its own backdrop. */
export function Overlay({ show = false, renderChildren = null, style }: OverlayProps) {
  useLayerBackKey(show, hideOverlay);
  if (!show) return null;
  return (
    <TopLayer>
      <View style={[StyleSheet.absoluteFill, style]}>{renderChildren}</View>
    </TopLayer>
  );
}
