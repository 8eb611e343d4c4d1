/*
 * Offers places from the search, the phone's position and the stored history. Tapping a row
 * doesn't select the place yet: it adds the place to the history and opens a native map page. The
 * position confirmed there comes back as the `map_position` event, which is converted to form
 * address fields and passed on as `selectAddress` before this page closes. The page therefore has
 * to stay mounted below the map to receive the answer.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { BridgeManager, useNativeEventEmitter } from '@/app/host';
import { goBack, type ScreenProps, sendDeviceEvent, showMessageBox } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { usePlaceSearch } from '@/business/places';
import { BackImageOn, getPosition, SearchField, Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import {
  addToHistory,
  clearHistory,
  loadHistory,
  type SuggestedPlace,
  toFormAddress,
  toMapLink,
} from './releaseAddress';

/**
 * `note` is shown on the same line, directly after the street.
 */
type PlaceRowProps = { place: SuggestedPlace; icon: PictureName; note?: string };

/** Opens the address map on top of this page. The user confirms the place there. */
function openMap(place: SuggestedPlace) {
  // The write isn't awaited, so the map opens without delay. The place is stored as soon as it is
  // tapped, even if the user then leaves the map without confirming. The `history` state of the
  // page isn't updated; the new entry appears when the page is next opened.
  void addToHistory(place);
  BridgeManager.startRouteActivity(toMapLink(place));
}

const PlaceRow = ({ place, icon, note }: PlaceRowProps) => (
  <Touchable accessibilityRole="button" onPress={() => openMap(place)} style={styles.row}>
    <Picture name={icon} size={px2dp(32)} />
    <View style={styles.place}>
      <Text style={styles.street}>
        {place.street}
        {note ? <Text style={styles.note}>{note}</Text> : null}
      </Text>
      <Text style={styles.name}>{place.name}</Text>
    </View>
  </Touchable>
);

/**
 * Lets the user select a place for a cargo source: a search result, a place from the history, or the phone's current
 * location.
 */
export function ReleaseSourceSelectAddress({ route }: ScreenProps<'ReleaseSourceSelectAddress'>) {
  // Both values go back unchanged with the `selectAddress` event; this page doesn't use them
  // otherwise.
  const { type, sort } = route.params;
  const [text, setText] = useState('');
  const [currentPlace, setCurrentPlace] = useState<SuggestedPlace>();
  const [history, setHistory] = useState<SuggestedPlace[]>([]);
  const { results, search } = usePlaceSearch();

  useEffect(() => {
    void loadHistory().then(setHistory);
    // Runs independently of the history, so a slow position doesn't hold up the rest. The district
    // and the detailed address are copied to the names that a suggested place uses. Without a
    // position, `currentPlace` stays undefined and its row is left out.
    void getPosition().then(
      (position) => position && setCurrentPlace({ ...position, area: position.district, name: position.addressDetail }),
    );
  }, []);
  useNativeEventEmitter('map_position', (position) => {
    // `type` and `sort` come after the spread so that the values from the route win over fields of
    // the same name.
    sendDeviceEvent('selectAddress', { ...toFormAddress(position), type, sort });
    goBack();
  });

  // The clear button also goes through here with an empty text, which keeps the field and the
  // search in step.
  function handleTextChange(newText: string) {
    setText(newText);
    search(newText);
  }
  const confirmClearHistory = () =>
    showMessageBox({
      title: '是否清除历史搜索记录',
      text: '清除历史搜索记录后不可恢复',
      okText: '确定',
      cancelText: '取消',
      // Emptying the state first makes the rows disappear at once, without waiting for the stored
      // history to be cleared.
      okFn: () => {
        setHistory([]);
        void clearHistory();
      },
    });

  // The current location and the history appear only while `results` is null or undefined. An
  // empty array still counts as a result, so a search without matches hides them too. The current
  // location also needs a street. History rows use the street as their key, so it has to be unique
  // within the history.
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <BackImageOn />
        <SearchField
          value={text}
          placeholder="请输入详细地址"
          onChangeText={handleTextChange}
          onClear={() => handleTextChange('')}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled">
        {results?.map((place, index) => (
          <PlaceRow key={index} place={place} icon="position" />
        ))}
        {!results && currentPlace?.street ? (
          <PlaceRow place={currentPlace} icon="iconPositionBlue" note="(当前位置)" />
        ) : null}
        {!results && history.length ? (
          <>
            <View style={styles.header}>
              <Text style={styles.title}>历史记录</Text>
              <Touchable
                accessibilityRole="button"
                accessibilityLabel="清除历史记录"
                hitSlop={12}
                onPress={confirmClearHistory}
              >
                <Picture name="iconDeleteGray" />
              </Touchable>
            </View>
            {history.map((place) => (
              <PlaceRow key={place.street} place={place} icon="iconTime" />
            ))}
          </>
        ) : null}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  bar: { height: px2dp(100), flexDirection: 'row', alignItems: 'center', paddingRight: px2dp(32) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    marginHorizontal: px2dp(32),
    paddingVertical: px2dp(22),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  place: { flex: 1 },
  street: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  note: { fontSize: px2dp(26), color: Colors.primary4 },
  name: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(32),
    paddingTop: px2dp(28),
  },
  title: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
});
