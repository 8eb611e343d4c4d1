import { ScrollView, StyleSheet, View } from 'react-native';

import type { Place } from '@/app/host';
import { Colors, px2dp, viewShadow } from '@/app/theme';
import { BottomSubmitBar, Loading, QVEmpty, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { isSamePlace, type PointAddress, toPointAddress } from './points';

type PoiSearchListProps = {
  /** Called when the user taps the button that moves the map to their own position. */
  onPosition: () => unknown;
  isLoadingPoi?: boolean;
  /** Why there are no places, if known. */
  failureReason?: string;
  poiList: readonly Place[];
  poiSelect?: Place;
  onChange: (key: 'poiSelect', place: Place) => unknown;
  changePenson: (address: PointAddress) => unknown; // sic
};

/** The places around a point on the map. "提交" submits the selected one. */
export function PoiSearchList({
  poiList,
  poiSelect,
  isLoadingPoi,
  failureReason,
  onChange,
  ...props
}: PoiSearchListProps) {
  return (
    <View pointerEvents="box-none" style={styles.panel}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="定位"
        onPress={props.onPosition}
        style={styles.locateButton}
      >
        <Picture name="iconLocateGray" size={px2dp(44)} />
      </Touchable>
      {poiList.length ? (
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
          {poiList.map((place, index) => {
            const isSelected = isSamePlace(place, poiSelect);
            return (
              <Touchable
                key={`${place.name} ${index}`}
                accessibilityRole="radio"
                aria-checked={isSelected}
                onPress={() => onChange('poiSelect', place)}
                style={styles.row}
              >
                <View style={styles.textColumn}>
                  <Text numberOfLines={1} style={styles.name}>
                    {place.name}
                    {index === 0 ? <Text style={styles.positionHint}>(当前位置)</Text> : null}
                  </Text>
                  <Text numberOfLines={1} style={styles.street}>
                    {place.street}
                  </Text>
                </View>
                {isSelected ? <Picture name="iconTickBlue" /> : null}
              </Touchable>
            );
          })}
        </ScrollView>
      ) : (
        <View style={styles.list}>
          {isLoadingPoi ? (
            <Loading />
          ) : (
            <QVEmpty emptyImg="empty07" desc={failureReason ?? '没搜到，请重试！'} boxStyle={styles.empty} />
          )}
        </View>
      )}
      {poiSelect ? (
        <BottomSubmitBar title="提交" onSubmit={() => props.changePenson(toPointAddress(poiSelect))} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // The panel extends over the map to include its button. On Android, a tap on a button outside the panel would also be
  // a tap on the map.
  panel: { flex: 1, marginTop: -px2dp(144) },
  locateButton: {
    marginLeft: px2dp(24),
    // Keep the button above the map's scale bar.
    marginBottom: px2dp(64),
    width: px2dp(80),
    height: px2dp(80),
    borderRadius: px2dp(8),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.fill1,
    ...viewShadow,
  },
  list: { flex: 1, paddingTop: px2dp(12), backgroundColor: Colors.fill1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: px2dp(32),
    paddingVertical: px2dp(20),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  textColumn: { flex: 1, paddingRight: px2dp(20) },
  name: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  positionHint: { fontWeight: 'normal', color: Colors.text3 },
  street: { marginTop: px2dp(4), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  empty: { marginTop: px2dp(20) },
});
