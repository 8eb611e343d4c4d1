/*
 * Draws one place of the source with its region, address details, hours and, where they apply, an
 * add or delete button and the fence settings. It edits nothing itself: the `AddressActions`
 * callbacks carry the kind and the index, so the parent can tell which entry of which list to
 * change. `curVersionCode` decides how the address is entered: when set, the alias is shown and
 * opens the place picker; otherwise the details are typed into a text field.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { type AddressKind, regionOf } from '@/business/freight';
import type { SourceAddress } from '@/business/source';
import { DashLine, Text, TextInput, Touchable } from '@/common';
import { SelectFieldRow } from '@/common/forms/SelectField';
import { Picture } from '@/images';

import { FenceSettings } from './FenceSettings';

/**
 * These are keys of the address itself, so one renderer can read the current value and name the
 * field to change.
 */
type TimeField = 'loadingStartTime' | 'loadingEndTime';

export type AddressActions = {
  changeAddressVisible: (type: AddressKind, index: number) => unknown;
  addAddress: (type: AddressKind) => unknown;
  deleteAddress: (type: AddressKind, index: number) => unknown;
  onChangeIndexValue: (type: AddressKind, index: number, field: keyof SourceAddress, value: string) => unknown;
  selectTimes: (type: AddressKind, index: number, field: TimeField, value: string) => unknown;
  /**
   * This and `onChangeRadius` take no kind or index, because the fence belongs to the source as a
   * whole. Its settings appear just once, under the first loading place, and only when places are
   * picked on the map.
   */
  onChangeOpen: (isOpen: boolean) => unknown;
  onChangeRadius: (text: string) => unknown;
};

type SourceAddressItemProps = AddressActions & {
  type: AddressKind;
  /** Position among the loading places, or among the unloading places. */
  index: number;
  address: SourceAddress;
  /**
   * Marks the place as failing validation, but the error row also needs an empty city. Choosing a
   * region therefore removes the message even before this flag is reset.
   */
  isErr?: boolean;
  /** Whether the place is picked on the map, not typed. */
  curVersionCode: boolean;
  /**
   * Only type 1 may have several places, so the add and delete button is left out for other types.
   * The first place offers adding and the later ones deleting: with three unloading places, index
   * 0 adds another while 1 and 2 remove themselves. The first place can't be deleted from here.
   */
  sourceType: number;
  /**
   * The fence values and callbacks reach `FenceSettings` only through the `...props` spread.
   * Destructuring one of them in the component's signature would drop it from that spread.
   */
  isOpenElectronicFence: boolean;
  electronicFenceRadius: string | number;
  /** Shown next to the region. */
  children?: ReactNode;
};

/**
 * Only marks a field as required; it checks nothing.
 */
const Star = () => <Text style={styles.star}>*</Text>;

/** A loading or unloading place of the source that is being published, with its address and hours. */
export function SourceAddressItem({ type, index, address, isErr, curVersionCode, ...props }: SourceAddressItemProps) {
  // One character from which the labels and messages are built: an empty start time of a loading
  // place reads 装货开始时间, an empty end time of an unloading place 卸货截止时间.
  const kindText = type === 1 ? '装' : '卸';
  // Governs the stars at the details and the hours. The region has its star for both kinds of
  // place.
  const areAllFieldsRequired = type === 1;
  // Displayed only if `address.city` is set, as the city decides whether a region counts as
  // chosen.
  const region = regionOf(address);
  // Shared by the error row, the region and the alias, so tapping whichever of them is visible
  // opens the picker for this same place.
  const openPlacePicker = () => props.changeAddressVisible(type, index);

  // Hands the current value to `selectTimes` along with the field name, and shows a grey
  // placeholder for as long as the value is empty.
  const renderTime = (field: TimeField, name: string) => (
    <Touchable
      accessibilityRole="button"
      onPress={() => props.selectTimes(type, index, field, address[field])}
      style={styles.time}
    >
      <Text style={[styles.text, !address[field] && styles.placeholder]}>
        {areAllFieldsRequired ? <Star /> : null}
        {address[field] || `${kindText}货${name}时间`}
      </Text>
    </Touchable>
  );
  // Typed text serves as both the details and the alias. The two calls run in the same event, so
  // `onChangeIndexValue` must apply the second to the result of the first, or the new details
  // would be lost.
  const changeDetails = (text: string) => {
    props.onChangeIndexValue(type, index, 'addressDetails', text);
    props.onChangeIndexValue(type, index, 'addressAlias', text);
  };

  return (
    <View style={styles.item}>
      <View style={styles.row}>
        <Picture name={type === 1 ? 'iconZhuang' : 'iconXie'} size={px2dp(40)} style={styles.icon} />
        <View style={styles.fields}>
          <View style={styles.head}>
            {!address.city && isErr ? (
              <SelectFieldRow errText={`${kindText}货地址不能为空`} click={openPlacePicker} style={styles.region} />
            ) : (
              <Touchable accessibilityRole="button" onPress={openPlacePicker} style={styles.region}>
                <Text style={[styles.text, !address.city && styles.placeholder]}>
                  <Star />
                  {address.city ? region : `请选择${kindText === '装' ? '发' : '卸'}货省/市/区`}
                </Text>
              </Touchable>
            )}
            {props.children}
          </View>
          {curVersionCode && address.addressAlias ? (
            <Touchable accessibilityRole="button" onPress={openPlacePicker} style={styles.alias}>
              <Text style={styles.aliasText}>{address.addressAlias}</Text>
            </Touchable>
          ) : null}
          {curVersionCode ? null : (
            <>
              <DashLine />
              <View style={styles.details}>
                {areAllFieldsRequired ? <Star /> : null}
                <TextInput
                  value={address.addressDetails}
                  onChangeText={changeDetails}
                  placeholder="请输入详细地址"
                  style={[styles.text, styles.input]}
                />
              </View>
            </>
          )}
          <View style={styles.times}>
            {renderTime('loadingStartTime', '开始')}
            <Text style={styles.separator}>至</Text>
            {renderTime('loadingEndTime', '截止')}
          </View>
        </View>
        {props.sourceType === 1 ? (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={index ? `删除${kindText}货地` : `添加${kindText}货地`}
            hitSlop={8}
            onPress={() => (index ? props.deleteAddress(type, index) : props.addAddress(type))}
            style={styles.actionButton}
          >
            <Picture name={index ? 'iconDeleteCircleRed' : 'iconAddCircleBlack'} />
          </Touchable>
        ) : null}
      </View>
      {curVersionCode && type === 1 && index === 0 ? <FenceSettings {...props} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  item: {
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(12),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  row: { flexDirection: 'row' },
  icon: { marginTop: px2dp(22) },
  fields: { flex: 1, minWidth: 0, marginHorizontal: px2dp(20) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  region: { flex: 1, minHeight: px2dp(84), flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  placeholder: { color: Colors.text2 },
  star: { color: Colors.danger4 },
  alias: { paddingBottom: px2dp(16) },
  aliasText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  details: { flexDirection: 'row', alignItems: 'center' },
  input: { flex: 1, minWidth: 0, height: px2dp(84), padding: 0 },
  times: { flexDirection: 'row', alignItems: 'center', gap: px2dp(20) },
  time: { flex: 1, minHeight: px2dp(84), justifyContent: 'center' },
  actionButton: { height: px2dp(84), justifyContent: 'center' },
  separator: { fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text3 },
});
