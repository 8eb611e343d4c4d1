/*
 * Lets the user choose a place in two ways: from the places around a point of the map, or from a
 * search by name. The native map reports places through the MAP_TAP_POSITION event, which fills
 * the list and selects its first entry, and the submit button passes the selection on. A search
 * goes to MapModule, and its results cover the map while there is search text. Both lists share
 * PlaceList, which changes its layout depending on whether it is given a search text. The
 * suggestion listener and the map live as long as the panel is mounted.
 */
import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { MapModule, type Place, useNativeEventEmitter } from '@/app/host';
import type { MapViewHandle } from '@/app/host/views';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Check, Loading, MapView, QVEmpty, SearchFilterBar, Text, Touchable } from '@/common';
import { BottomSubmitBar } from '@/common/freight';
import { Picture } from '@/images';

type PlaceListProps = {
  places: readonly Place[];
  /** The ticked one; without it the search text is marked. */
  selected?: Place;
  /**
   * The search text. Whether it is defined also sets the layout of a row: the street goes on top
   * with the name beneath, while without it the name is on top.
   */
  marked?: string;
  /**
   * Called by a tap on the row and by a tap on its tick.
   */
  onTake: (place: Place) => void;
};

/** A text with what was searched for in colour. */
function Marked({ text, part = '' }: { text: string; part?: string }) {
  // The check for an empty part is needed because indexOf('') returns 0 and would count as a hit.
  // Only the first occurrence is coloured, and upper and lower case must match: in 'abcb' the part
  // 'b' is found at 1, which gives 'a', a coloured 'b' and 'cb'.
  const at = part ? text.indexOf(part) : -1;
  if (at < 0) return text;
  return (
    <>
      {text.slice(0, at)}
      <Text style={styles.hit}>{part}</Text>
      {text.slice(at + part.length)}
    </>
  );
}

/**
 * FlatList renders again only when its props change, so extraData is needed to move the tick when
 * the places stay the same. With the 'handled' setting a tap on a row works at once while the
 * keyboard is open, instead of just closing it.
 */
const PlaceList = ({ places, selected, marked, onTake }: PlaceListProps) => (
  <FlatList
    data={places}
    extraData={selected}
    keyExtractor={(_, index) => String(index)}
    keyboardShouldPersistTaps="handled"
    renderItem={({ item, index }) => (
      <Touchable accessibilityRole="button" onPress={() => onTake(item)} style={styles.row}>
        <View style={styles.place}>
          <Text numberOfLines={1} style={styles.name}>
            <Marked text={marked === undefined ? item.name : item.street || item.name} part={marked} />
            {selected && index === 0 ? <Text style={styles.here}>(当前位置)</Text> : null}
          </Text>
          <Text numberOfLines={1} style={styles.street}>
            {marked === undefined ? item.street : item.name}
          </Text>
        </View>
        {selected?.longitude === item.longitude ? <Check checked onCheck={() => onTake(item)} /> : null}
      </Touchable>
    )}
    ListEmptyComponent={<QVEmpty emptyImg="empty07" desc="没搜到，请重试！" />}
  />
);

/** A point of the map with the places around it, or a place found by its name. */
export function MapPointPanel({ onTake }: { onTake: (place: Place) => void }) {
  const map = useRef<MapViewHandle>(null);
  // Undefined until the map has reported for the first time, which shows the loading sign. An
  // empty array is an answer too and shows the empty picture.
  const [around, setAround] = useState<Place[]>();
  const [selected, setSelected] = useState<Place>();
  // Text and results share one state so that an answer can be compared with the latest text in the
  // same update that stores it.
  const [search, setSearch] = useState<{ text: string; found: Place[] }>({ text: '', found: [] });

  // Runs once after mounting, when the ref is already set. The view is kept in a constant because
  // React has cleared the ref by the time this cleanup runs on unmounting, and onDestroy would
  // then not reach the map.
  useEffect(() => {
    const view = map.current;
    MapModule.registerSuggestionListener();
    view?.nativeMethod('onCreate', [{}]);
    view?.nativeMethod('startLocation');
    return () => {
      MapModule.unregisterSuggestionListener();
      view?.nativeMethod('onDestroy');
    };
  }, []);
  // Selecting the first place makes the submit button usable without a tap in the list. If the
  // event brings no places, the selection becomes undefined and submitting shows the hint instead.
  useNativeEventEmitter('MAP_TAP_POSITION', (places) => {
    setAround(places);
    setSelected(places[0]);
  });

  // Drops the old results with each change, so that they are not shown under a new text. An empty
  // text stops here, after the reset has closed the result layer. An empty answer counts as no
  // results.
  function find(text: string) {
    setSearch({ text, found: [] });
    if (!text) return;
    void MapModule.suggestionSearch({ keyword: text, city: '' }, (json) => {
      const found = json ? (JSON.parse(json) as Place[]) : [];
      // A late answer to what was typed before is not wanted any more.
      setSearch((now) => (now.text === text ? { text, found } : now));
    });
  }

  // The results lie over the map instead of replacing it, so the map view stays mounted during a
  // search. A tap on a result goes straight to the caller's onTake, while a tap on a place around
  // the point only selects it until the submit button is pressed.
  return (
    <View style={styles.panel}>
      <SearchFilterBar placeholder="输入地址名称" onChange={find} />
      <View style={styles.map}>
        <MapView ref={map} isTapPosition locationIcon="" style={styles.map} />
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="定位"
          onPress={() => map.current?.nativeMethod('startLocation')}
          style={styles.locate}
        >
          <Picture name="iconLocationCoffee" size={px2dp(44)} />
        </Touchable>
      </View>
      <View style={styles.list}>
        {around ? <PlaceList places={around} selected={selected} onTake={setSelected} /> : <Loading />}
      </View>
      <BottomSubmitBar title="提交" onSubmit={() => (selected ? onTake(selected) : tip('请在地图上选择地址'))} />
      {search.text ? (
        <View style={styles.found}>
          <PlaceList places={search.found} marked={search.text} onTake={onTake} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: Colors.fill1 },
  map: { flex: 1 },
  locate: {
    position: 'absolute',
    right: px2dp(24),
    bottom: px2dp(24),
    width: px2dp(80),
    height: px2dp(80),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill1,
  },
  list: { height: '38%' },
  // Below the search field.
  found: { position: 'absolute', top: px2dp(95), left: 0, right: 0, bottom: 0, backgroundColor: Colors.fill1 },
  row: {
    minHeight: px2dp(112),
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  place: { flex: 1, gap: px2dp(4), paddingVertical: px2dp(16) },
  name: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  here: { fontSize: px2dp(24), fontWeight: 'normal', color: Colors.primary4 },
  hit: { color: '#EF9730' },
  street: { fontSize: px2dp(26), color: Colors.text3 },
});
