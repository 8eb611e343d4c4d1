import { StyleSheet, View } from 'react-native';

import { useLayerBackKey } from '@/app/host';
import { hideOverlay, type OverlayProps } from '@/app/navigation';

import { TopLayer } from './TopLayer';

/** A layer for menus and dropdowns. Its content has to include a backdrop. */
export function Overlay({ show = false, renderChildren = null, style }: OverlayProps) {
  useLayerBackKey(show, hideOverlay);
  if (!show) return null;
  return (
    <TopLayer>
      <View style={[StyleSheet.absoluteFill, style]}>{renderChildren}</View>
    </TopLayer>
  );
}
