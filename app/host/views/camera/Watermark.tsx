/*
 * Draws the time in large digits beside a column with the date, the plate and the place. It holds
 * no state, so the caller decides whether the text follows the clock or stays fixed for a photo.
 * The place falls back from the address to the coordinates and then to `positionHint`.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';

import { Label } from '../../dialogs/Label';
import type { CurrentPosition } from '../../modules/MapModule';

export type WatermarkFields = { time: number; address: string; carNo: string };

/**
 * Compares with `undefined`, so a latitude of 0 still counts. Latitude 25 and longitude 102 give
 * `25.00000，102.00000`. The empty string for an unknown position lets `||` move on to the hint.
 */
const formatCoordinates = ({ latitude, longitude }: CurrentPosition) =>
  latitude === undefined || longitude === undefined ? '' : `${latitude.toFixed(5)}，${longitude.toFixed(5)}`;

/** `positionHint` is shown instead of the place if the position is unknown. */
type WatermarkProps = WatermarkFields & { position: CurrentPosition; positionHint?: string };

/** The watermark on a photo: the time, the place and the vehicle's plate number. */
export const Watermark = ({ time, address, carNo, position, positionHint }: WatermarkProps) => (
  <View style={styles.watermark}>
    <Label style={styles.time}>{dayjs(time).format('HH:mm')}</Label>
    <View style={styles.lines}>
      <Label style={styles.line}>{dayjs(time).format('YYYY年MM月DD日')}</Label>
      {carNo !== '' && <Label style={styles.line}>{carNo}</Label>}
      <Label style={styles.line}>{address || formatCoordinates(position) || positionHint}</Label>
    </View>
  </View>
);

const shadow = {
  textShadowColor: 'rgba(0, 0, 0, 0.6)',
  textShadowRadius: 3,
  textShadowOffset: { width: 0, height: 1 },
};

const styles = StyleSheet.create({
  watermark: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  time: { fontSize: 40, lineHeight: 46, fontWeight: '600', color: Colors.fill1, ...shadow },
  lines: { flex: 1, paddingLeft: 12, borderLeftWidth: 3, borderLeftColor: Colors.warning3 },
  line: { fontSize: 15, lineHeight: 22, color: Colors.fill1, ...shadow },
});
