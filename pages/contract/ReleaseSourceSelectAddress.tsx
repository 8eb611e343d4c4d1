import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { BridgeManager, useNativeEventEmitter } from '@/app/host';
import { goBack, messageBox, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { usePlaceSearch } from '@/business/places';
import { BackImageOn, getPosition, SearchField, Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { addressOf, chosenPlaces, forgetPlaces, type FoundPlace, keepPlace, mapLink } from './releaseAddress';

type PlaceRowProps = { place: FoundPlace; icon: PictureName; note?: string };

/** Opens the address map on top of this page. The user confirms the place there. */
function open(place: FoundPlace) {
  void keepPlace(place);
  BridgeManager.startRouteActivity(mapLink(place));
}

const PlaceRow = ({ place, icon, note }: PlaceRowProps) => (
  <Touchable accessibilityRole="button" onPress={() => open(place)} style={styles.row}>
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
  const { type, sort } = route.params;
  const [text, setText] = useState('');
  const [here, setHere] = useState<FoundPlace>();
  const [history, setHistory] = useState<FoundPlace[]>([]);
  const { results, search } = usePlaceSearch();

  useEffect(() => {
    void chosenPlaces().then(setHistory);
    void getPosition().then(
      (position) => position && setHere({ ...position, area: position.district, name: position.addressDetail }),
    );
  }, []);
  useNativeEventEmitter('map_position', (position) => {
    sendDeviceEvent('selectAddress', { ...addressOf(position), type, sort });
    goBack();
  });

  function change(typed: string) {
    setText(typed);
    search(typed);
  }
  const clear = () =>
    messageBox({
      title: '是否清除历史搜索记录',
      text: '清除历史搜索记录后不可恢复',
      okText: '确定',
      cancelText: '取消',
      okFn: () => {
        setHistory([]);
        void forgetPlaces();
      },
    });

  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <BackImageOn />
        <SearchField value={text} placeholder="请输入详细地址" onChangeText={change} onClear={() => change('')} />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled">
        {results?.map((place, index) => (
          <PlaceRow key={index} place={place} icon="position" />
        ))}
        {!results && here?.street ? <PlaceRow place={here} icon="iconPositionBlue" note="(当前位置)" /> : null}
        {!results && history.length ? (
          <>
            <View style={styles.head}>
              <Text style={styles.title}>历史记录</Text>
              <Touchable accessibilityRole="button" accessibilityLabel="清除历史记录" hitSlop={12} onPress={clear}>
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
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(32),
    paddingTop: px2dp(28),
  },
  title: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
});
