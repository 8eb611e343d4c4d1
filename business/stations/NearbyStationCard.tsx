/*
 * Lays out the footer of a station map: a row with two buttons, and below it a card for one
 * station. The parent supplies the station, the labels and the handlers for both map buttons, and
 * this component keeps no state. Only the directions button acts on its own, by passing the
 * station to `openDirections`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp, viewShadow } from '@/app/theme';
import { Text, Touchable, WideButton } from '@/common';
import { Picture } from '@/images';

import { mapFooterStyle } from '../tracking/MapFrame';

import { openDirections, type StationDisplayFields, type StationPlace } from './places';
import { StationRow } from './StationRow';

type NearbyStationCardProps = {
  /**
   * The card needs a station with a name as well as `displayFields`. If either is missing, the two
   * map buttons are still shown.
   */
  station?: StationPlace;
  displayFields?: StationDisplayFields;
  /** The label of the button that shows all stations. */
  moreText: string;
  onMorePress: () => unknown;
  /** The label of the button that opens directions to this station. */
  directionsText: string;
  onMyLocationPress: () => unknown;
};

/** One station at the bottom of the map, with buttons for the other stations and for the driver's position. */
export function NearbyStationCard({
  station,
  displayFields,
  onMorePress,
  onMyLocationPress,
  ...buttonLabels
}: NearbyStationCardProps) {
  // With `box-none`, the containers take no touches themselves, so the map can still be dragged
  // between the buttons, while the buttons and the card stay tappable.
  return (
    <View pointerEvents="box-none" style={mapFooterStyle}>
      <View pointerEvents="box-none" style={styles.mapButtons}>
        <Touchable accessibilityRole="button" onPress={onMorePress} style={[styles.mapButton, styles.moreButton]}>
          <Picture name="iconPositionBlue" size={px2dp(32)} />
          <Text style={styles.moreText}>{buttonLabels.moreText}</Text>
        </Touchable>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="定位"
          onPress={onMyLocationPress}
          style={styles.mapButton}
        >
          <Picture name="iconLocateGray" />
        </Touchable>
      </View>
      {station?.stationName && displayFields ? (
        <View style={styles.card}>
          <StationRow station={station} displayFields={displayFields} />
          <WideButton
            text={buttonLabels.directionsText}
            onClick={() => openDirections(station)}
            style={styles.button}
          />
        </View>
      ) : null}
    </View>
  );
}

/**
 * A radius of half the height makes the icon button a circle of 80 by 80. The button with a label
 * grows beyond `minWidth` and becomes a pill.
 */
const styles = StyleSheet.create({
  mapButtons: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: px2dp(20) },
  mapButton: {
    minWidth: px2dp(80),
    height: px2dp(80),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(40),
    backgroundColor: '#FFF',
    ...viewShadow,
  },
  moreButton: { gap: px2dp(8), paddingHorizontal: px2dp(28) },
  moreText: { fontSize: px2dp(28), color: Colors.text5 },
  card: { padding: px2dp(32), borderRadius: px2dp(20), backgroundColor: '#FFF', ...viewShadow },
  button: { marginTop: px2dp(28) },
});
