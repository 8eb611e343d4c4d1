import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

type PaperPhotoProps = { uri: string; fit?: 'cover' | 'contain'; onError?: () => unknown };

/** A photo of somebody's papers; the phone keeps no copy of it. */
export const PaperPhoto = ({ uri, fit = 'cover', onError }: PaperPhotoProps) => (
  <Image source={{ uri }} cachePolicy="memory" contentFit={fit} onError={() => onError?.()} style={styles.photo} />
);

const styles = StyleSheet.create({ photo: { width: '100%', height: '100%' } });
