import { StyleSheet, View } from 'react-native';

import { Loading } from '@/common';

/** Shown on a map that is still loading. In the meantime, the user can use the page, and leave it. */
export const MapLoading = () => (
  <View pointerEvents="none" style={StyleSheet.absoluteFill}>
    <Loading text="正在加载中..." />
  </View>
);
