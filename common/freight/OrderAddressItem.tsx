/*
 * Shows one address of an order as a block of rows and reports edits to the page, keeping no copy
 * of its own. Hours and contact go out through `onChange`, hours only after `hourClash` has found
 * no objection. The place and the address book open other pages, which are told the kind and index
 * of the address concerned.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { showWheels } from '@/app/host';
import { goTo, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Picture, type PictureName } from '@/images';

import { Text } from '../base/Text';
import { TextInput } from '../base/TextInput';
import { Touchable } from '../base/Touchable';

import { type AddressKind, type FreightAddress, hourClash, type HourField, regionOf } from './addresses';

/** Whose address book is at hand. */
export type Customer = { id?: string; name?: string };

type OrderAddressItemProps = {
  kind: AddressKind;
  address: FreightAddress;
  /** Place in the list of its kind. */
  index: number;
  customer: Customer;
  /**
   * Receives only the field that changed, such as `{ linkMan }`, so the page must merge it into
   * the address it holds.
   */
  onChange: (change: FreightAddress) => unknown;
  /** The first address of a kind stays. */
  onDelete?: () => unknown;
  /**
   * Only adds a star to both hours; nothing here stops an order without them.
   */
  areHoursRequired?: boolean;
  /** Below the contact. */
  children?: ReactNode;
};

/**
 * Whole hours from 00:00 to 23:00, padded to two digits so that they have the same form as the
 * default '08:00'.
 */
const hours = Array.from({ length: 24 }, (_, hour) => `${String(hour).padStart(2, '0')}:00`);
/**
 * Keyed by address kind: 1 is loading, 2 is unloading. Kind 2 at index 1 gets the title 卸货地2.
 */
const words = { 1: '装', 2: '卸' } as const;

const Line = ({ icon, children }: { icon: PictureName; children: ReactNode }) => (
  <View style={styles.line}>
    <Picture name={icon} size={px2dp(32)} />
    {children}
  </View>
);

/** One place of loading or unloading: where, at what hours, and whom to call. All of it can be changed. */
export function OrderAddressItem({ kind, address, index, customer, onChange, ...props }: OrderAddressItemProps) {
  const word = words[kind];
  // For each kind, the large mark of the first address, then the small circle that all later ones
  // share.
  const marks = { 1: ['iconZhuang', 'iconCircleGreen'], 2: ['iconXie', 'iconCircleRed'] } as const;

  // 08:00 is merely where the wheel starts if no hour is set; the address stays unchanged until
  // the user confirms. The clash check uses the address as it was when the wheel opened.
  const pickHour = (field: HourField) =>
    void showWheels({
      title: '选择时间',
      columns: [hours],
      selected: [address[field] || '08:00'],
      onConfirm([hour]) {
        // A clash is a message for the user; it is shown and the chosen hour is dropped.
        const clash = hourClash(address, field, hour);
        return clash ? tip(clash) : onChange({ [field]: hour });
      },
    });
  const openPlace = () =>
    goTo('DispatchSelectAddress', {
      addressDetail: address,
      indexFlag: index,
      addressTypeFlag: kind,
      ownerId: customer.id,
      custName: customer.name,
    });
  // Passes the same kind and index as `openPlace`, but this route calls them `type` and `index`.
  // The button is disabled without a customer ID, whereas `openPlace` works without one.
  const openBook = () =>
    goTo('SelectAddressDispatcher', {
      selectType: 'user',
      type: kind,
      index,
      ownerId: customer.id,
      custName: customer.name,
    });

  // Both kinds of address use the same two fields, so only the prompt tells them apart: kind 1
  // with 起始 reads 装货起始时间. An empty string counts as missing, like undefined.
  const hour = (field: HourField, name: string) => (
    <Touchable accessibilityRole="button" onPress={() => pickHour(field)} style={styles.hour}>
      <Text style={[styles.text, !address[field] && styles.missing]}>
        {props.areHoursRequired ? <Text style={styles.star}>*</Text> : null}
        {address[field] || `${word}货${name}时间`}
      </Text>
    </Touchable>
  );
  // The contact inputs take their text from `address`, with '' for null or undefined, so typing
  // shows only once the page has merged the change. The number pad is just a keyboard choice and
  // filters nothing; the phone number is limited to 11 characters, not checked.
  return (
    <View style={styles.item}>
      <View style={styles.head}>
        <Picture name={marks[kind][index ? 1 : 0]} size={px2dp(index ? 20 : 40)} />
        <Text style={styles.title}>{`${word}货地${index + 1}`}</Text>
        {props.onDelete && index > 0 ? (
          <Touchable accessibilityRole="button" hitSlop={8} onPress={props.onDelete} style={styles.delete}>
            <Picture name="iconDeleteGray02" />
            <Text style={styles.deleteText}>删除</Text>
          </Touchable>
        ) : null}
      </View>
      <Line icon="position">
        <Touchable accessibilityRole="button" onPress={openPlace} style={styles.place}>
          <Text numberOfLines={1} style={styles.text}>
            {regionOf(address) || '未选择省市区'}
          </Text>
          <Text numberOfLines={1} style={styles.details}>
            {address.addressDetails || '未选择详细地址'}
          </Text>
        </Touchable>
        <Text style={[styles.text, styles.missing]}>|</Text>
        <Touchable accessibilityRole="button" disabled={!customer.id} onPress={openBook} style={styles.book}>
          <Text style={[styles.text, customer.id ? styles.link : styles.missing]}>地址簿</Text>
        </Touchable>
      </Line>
      <Line icon="iconTime">
        {hour('loadingStartTime', '起始')}
        <Text style={[styles.text, styles.missing]}>—</Text>
        {hour('loadingEndTime', '截止')}
      </Line>
      <Line icon="personIcon">
        <TextInput
          value={address.linkMan ?? ''}
          onChangeText={(linkMan) => onChange({ linkMan })}
          placeholder="联系人姓名"
          placeholderTextColor={Colors.text2}
          style={[styles.input, styles.text]}
        />
        <View style={styles.divider} />
        <TextInput
          value={address.linkMobile ?? ''}
          onChangeText={(linkMobile) => onChange({ linkMobile })}
          placeholder="联系人电话"
          placeholderTextColor={Colors.text2}
          keyboardType="number-pad"
          maxLength={11}
          style={[styles.input, styles.text]}
        />
      </Line>
      {props.children}
    </View>
  );
}

/**
 * `line` has a minimum height, not a fixed one, because the place needs more: 40 + 34 for its two
 * texts and 2 × 12 of padding make 98, against 88. `minWidth: 0` lets the two contact inputs
 * shrink to equal halves in browsers, where an input otherwise keeps a minimum width of its own.
 */
const styles = StyleSheet.create({
  item: {
    paddingHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  head: { height: px2dp(88), flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, marginLeft: px2dp(16), fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  delete: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  deleteText: { fontSize: px2dp(26), color: Colors.text3 },
  line: { minHeight: px2dp(88), flexDirection: 'row', alignItems: 'center' },
  place: { flex: 1, marginLeft: px2dp(16), paddingVertical: px2dp(12) },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  details: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  book: { paddingVertical: px2dp(20), paddingLeft: px2dp(20) },
  link: { color: Colors.primary4 },
  missing: { color: Colors.text2 },
  star: { color: Colors.danger4 },
  hour: { flex: 1, marginHorizontal: px2dp(16), paddingVertical: px2dp(20) },
  input: { flex: 1, minWidth: 0, height: px2dp(88), marginHorizontal: px2dp(16) },
  divider: { width: StyleSheet.hairlineWidth, height: px2dp(32), backgroundColor: Colors.border2 },
});
