/*
 * Locates the driver first and then shows a searchable list of stations, each with a button for
 * directions. Until the position is known, a loading text or a retry message takes the place of
 * the whole page, so the list is not mounted without a position. Typed text and position are state
 * here and reach the list through its `params`, together with the caller's own request fields.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { getPosition, Loading, QVListView, QVSearchBar, Text, Touchable, useOnPositionChange } from '@/common';
import { type QVListViewProps } from '@/common/lists/QVListView';
import { Picture } from '@/images';

import { NoPosition } from './NoPosition';
import { openDirections, type StationDisplayFields, type StationPlace } from './places';
import type { Coordinates } from './StationMapPage';
import { StationRow } from './StationRow';

/** The params for the typed station name and the driver's position. */
export type StationFilter = { stationName: string } & Partial<Coordinates>;
type StationListPageProps<Station, Fields> = {
  /** The kind of station, such as "油站". */
  kind: string;
  /**
   * `NoInfer` makes `requestFields` alone decide what `Fields` is, so a mismatch in `listSource`
   * is a type error instead of widening the type.
   */
  listSource: Pick<
    QVListViewProps<Station, StationFilter & NoInfer<Fields>>,
    'url' | 'methods' | 'dataPropsName' | 'rowType' | 'accepts' | 'isPagination' | 'pageSize'
  >;
  /** Request fields that are sent in addition to the typed station name and the driver's position. */
  requestFields: Fields;
  displayFieldsOf: (station: Station) => StationDisplayFields;
};

/** The stations that accept a card, nearest first. */
export function StationListPage<Station extends StationPlace, Fields extends object>(
  props: StationListPageProps<Station, Fields>,
) {
  const { kind, listSource, requestFields, displayFieldsOf } = props;
  // undefined = still locating, null = no position found, otherwise the coordinates.
  const [position, setPosition] = useState<Partial<Coordinates> | null>();
  const [stationName, setStationName] = useState('');
  // The ref keeps the first debounced function for all renders. A new one per render would have
  // its own timer, and pending searches would no longer replace each other. The name changes 600
  // ms after the last keystroke.
  const search = useRef(_.debounce((text: string) => setStationName(text.trim()), 600)).current;

  async function locate() {
    // Brings back the loading text when the user retries.
    setPosition(undefined);
    const currentPosition = await getPosition('latitude', 'point');
    setPosition(currentPosition ? { longitude: currentPosition.longitude, latitude: currentPosition.latitude } : null);
  }
  useEffect(() => void locate(), []);
  useOnPositionChange(position, setPosition);

  // These returns have to stay below all hooks, which React needs to run in the same order on each
  // render.
  if (position === undefined) return <Loading text="定位中..." />;
  if (position === null) return <NoPosition onRetry={locate} />;
  const renderRow = (station: Station) => (
    <View style={styles.row}>
      <StationRow
        station={station}
        displayFields={displayFieldsOf(station)}
        action={
          <Touchable accessibilityRole="button" onPress={() => openDirections(station)} style={styles.button}>
            <Picture name="iconNavigationBlue" />
            <Text style={styles.buttonText}>导航</Text>
          </Touchable>
        }
      />
    </View>
  );
  // `requestFields` is spread last, so a key in it that matches the name or a coordinate would
  // replace that value.
  return (
    <View style={styles.page}>
      <QVSearchBar placeholder={`请输入名称查找${kind}`} onChange={search} />
      <QVListView
        {...listSource}
        params={{ stationName, ...position, ...requestFields }}
        renderRow={renderRow}
        emptyText={`暂未查找到${kind}~`}
        emptyImg="empty01"
      />
    </View>
  );
}

/**
 * Rows have no bottom margin, so the gap between two cards is 24 and not 48.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  row: { margin: px2dp(24), marginBottom: 0, padding: px2dp(28), borderRadius: px2dp(16), backgroundColor: '#FFF' },
  button: {
    alignItems: 'center',
    paddingHorizontal: px2dp(20),
    paddingVertical: px2dp(12),
    borderRadius: px2dp(16),
    backgroundColor: Colors.primary1,
  },
  buttonText: { marginTop: px2dp(4), fontSize: px2dp(24), color: Colors.primary4 },
});
