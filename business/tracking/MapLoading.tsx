import { StyleSheet, View } from 'react-native';

import { Loading } from '@/common';

/** On a map that is still to show something; the page can be used, and left, meanwhile. */
export const MapLoading = () => (
  <View pointerEvents="none" style={StyleSheet.absoluteFill}>
    <Loading text="正在加载中..." />
  </View>
);
