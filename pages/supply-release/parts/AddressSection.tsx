/*
 * Draws the loading places, then the unloading places, from the release form it receives, and
 * keeps no state of its own. A truthy curVersionCode means that places are picked on the map;
 * otherwise each place also gets a link to the address page. Changes go back through the callbacks
 * in the props.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { AddressKind } from '@/business/freight';
import { bizComponents, GradientFoldTitle, Text, toRegionFields, Touchable } from '@/common';

import type { ReleaseForm } from '../useReleaseForm';

import { SourceAddressItem } from './SourceAddressItem';

/** All loading and unloading places of the source. Either all of them are picked on the map, or all are typed. */
export function AddressSection({
  form,
  addressActions,
  changeVersion,
  editedPlace,
  setEditedPlace,
  replacePlace,
}: ReleaseForm) {
  // The index counts within one list, so the first loading and the first unloading place both have
  // 0. The type keeps their keys apart ("1 0" and "2 0") and goes along to the address page for
  // the same reason.
  const renderPlaces = (type: AddressKind) =>
    form[type === 1 ? 'installAddressList' : 'offAddressList'].map((address, index) => (
      <SourceAddressItem
        {...addressActions}
        key={`${type} ${index}`}
        type={type}
        index={index}
        address={address}
        isErr={address.isErr}
        curVersionCode={form.curVersionCode}
        sourceType={form.sourceType}
        isOpenElectronicFence={form.isOpenElectronicFence}
        electronicFenceRadius={form.electronicFenceRadius}
      >
        {form.curVersionCode ? null : (
          <Touchable
            accessibilityRole="button"
            hitSlop={8}
            onPress={() => goTo('SupplySharingSelectAddress', { address, type, index })}
          >
            <Text style={styles.link}>历史地址</Text>
          </Touchable>
        )}
      </SourceAddressItem>
    ));

  // One region picker serves all places: editedPlace both opens it and says which place receives
  // the chosen region.
  return (
    <View>
      <View>
        <GradientFoldTitle title="装卸地址" />
        <Touchable accessibilityRole="button" hitSlop={8} onPress={changeVersion} style={styles.modeButton}>
          <Text style={styles.link}>{form.curVersionCode ? '改为手动填写' : '改为地图选点'}</Text>
        </Touchable>
      </View>
      {renderPlaces(1)}
      {renderPlaces(2)}
      <bizComponents.Address
        level={3}
        yn
        visible={Boolean(editedPlace)}
        changeVisible={() => setEditedPlace(undefined)}
        getAdressData={({ list }) =>
          editedPlace && replacePlace(editedPlace.type, editedPlace.index, toRegionFields(list))
        }
      />
    </View>
  );
}

/**
 * The mode button is positioned absolutely, so it lies over the right end of the title without
 * taking up space.
 */
const styles = StyleSheet.create({
  modeButton: { position: 'absolute', top: 0, right: px2dp(32), height: px2dp(88), justifyContent: 'center' },
  link: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.primary4 },
});
