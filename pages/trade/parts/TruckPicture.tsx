import { StyleSheet } from 'react-native';

import { px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { QVImage } from '@/common';

type TruckPictureProps = {
  /** A file id or URL. */
  file?: string | null;
  width?: number;
  height?: number;
  onClick?: () => unknown;
};

/** A picture of a truck in the mall. `width` and `height` are in design pixels, as for `px2dp`. */
export const TruckPicture = ({ file, width = 200, height = 150, onClick }: TruckPictureProps) => (
  <QVImage
    source={{ uri: _.ovImageUrl(file, 240) }}
    width={px2dp(width)}
    height={px2dp(height)}
    resizeMode="cover"
    defaultSource={{ picture: 'defaultCarMin' }}
    onClick={onClick}
    style={styles.picture}
  />
);

const styles = StyleSheet.create({ picture: { borderRadius: px2dp(10) } });
