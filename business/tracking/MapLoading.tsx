import { StyleSheet, View } from 'react-native';

import { Loading } from '@/common';

/** Shown on a map that is still loading. The user can already use the page, or leave it. */
export const MapLoading = () => (
  <View pointerEvents="none" style={StyleSheet.absoluteFill}>
    <Loading text="正在加载中..." />
  </View>
);
