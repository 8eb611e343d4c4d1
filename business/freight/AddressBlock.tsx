/*
 * Renders one loading or unloading place as a controlled block: the values come from the address
 * prop, and edits leave through onChange as partial changes that the parent has to merge. Hours
 * pass through a wheel picker and an optional check first, while the contact's name and mobile
 * number are reported on every edit of the text. The parent owns the list of places and supplies
 * the index, the place field and the deletion. A separate row component offers the button for
 * adding a place.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { showWheelPicker } from '@/app/host';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text, TextInput, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import type { AddressKind, FreightAddress, HourField } from './addresses';

export type AddressBlockProps = {
  kind: AddressKind;
  address: FreightAddress;
  /** The index in the list of loading or unloading addresses. */
  index: number;
  /** Shows where the place is and lets the user change it. */
  placeField: ReactNode;
  /**
   * Receives only the field that changed, such as { linkMan: 'A' }. Storing it as the whole
   * address would lose the other fields.
   */
  onChange: (change: FreightAddress) => unknown;
  /** Ignored for the first address of each kind, which can't be deleted. */
  onDelete?: () => unknown;
  /**
   * Only adds a star to both hour fields. This component doesn't check that they are filled in.
   */
  areHoursRequired?: boolean;
  /** Whether the hours are preset and can't be changed. */
  areHoursFixed?: boolean;
  /** Returns why an hour can't be selected, or an empty string if it can. */
  validateHour?: (address: FreightAddress, field: HourField, hour: string) => string;
  mobilePlaceholder?: string;
  /** Shown below the contact. */
  children?: ReactNode;
};

/**
 * Whole hours from "00:00" to "23:00". The padding gives them the same form as the default hours
 * below, and makes comparing them as strings follow the order of time.
 */
const hours = Array.from({ length: 24 }, (_, hour) => `${String(hour).padStart(2, '0')}:00`);
const kindLabels = { 1: '装', 2: '卸' } as const;
/**
 * For each kind, the first icon marks the first address and the second icon marks all later ones.
 */
const kindIcons = { 1: ['iconZhuang', 'iconCircleGreen'], 2: ['iconXie', 'iconCircleRed'] } as const;

const IconRow = ({ icon, children }: { icon: PictureName; children: ReactNode }) => (
  <View style={styles.row}>
    <Picture name={icon} size={px2dp(32)} />
    {children}
  </View>
);

/** One loading or unloading place in a form, with its hours and its contact. */
export function AddressBlock({ kind, address, index, onChange, ...props }: AddressBlockProps) {
  const kindLabel = kindLabels[kind];
  // An unset hour opens the wheel at 08:00 for the start or 18:00 for the end. This only positions
  // the wheel: the address stays unset until the user confirms.
  const showHourPicker = (field: HourField) =>
    void showWheelPicker({
      title: '选择时间',
      columns: [hours],
      selectedTexts: [address[field] || (field === 'loadingStartTime' ? '08:00' : '18:00')],
      onConfirm([hour]) {
        // The check gets the address as it was before this choice, with the new hour passed
        // separately. Without a validator the message is undefined, so the hour is accepted.
        const errorMessage = props.validateHour?.(address, field, hour);
        // The computed key lets one picker serve both fields: confirming 18:00 for the end reports
        // { loadingEndTime: '18:00' }.
        return errorMessage ? tip(errorMessage) : onChange({ [field]: hour });
      },
    });

  // An unset hour shows a muted placeholder made from the kind and the label, such as 装货起始时间 for
  // kind 1. Fixed hours disable the button, so the picker can't be opened.
  const renderHour = (field: HourField, label: string) => (
    <Touchable
      accessibilityRole="button"
      disabled={props.areHoursFixed}
      onPress={() => showHourPicker(field)}
      style={styles.hour}
    >
      <Text style={[styles.text, !address[field] && styles.muted]}>
        {props.areHoursRequired ? <Text style={styles.star}>*</Text> : null}
        {address[field] || `${kindLabel}货${label}时间`}
      </Text>
    </Touchable>
  );
  // Index 0 gets the large icon and neither a divider nor a delete button. Titles count from 1, so
  // index 1 of kind 1 reads 装货地2. Missing contact fields become empty strings, which keeps the
  // inputs controlled.
  return (
    <View style={[styles.item, index > 0 && styles.withDivider]}>
      <View style={styles.head}>
        <Picture name={kindIcons[kind][index ? 1 : 0]} size={px2dp(index ? 20 : 40)} />
        <Text style={styles.title}>{`${kindLabel}货地${index + 1}`}</Text>
        {props.onDelete && index > 0 ? (
          <Touchable accessibilityRole="button" hitSlop={8} onPress={props.onDelete} style={styles.deleteButton}>
            <Picture name="iconDeleteGray02" />
            <Text style={styles.deleteText}>删除</Text>
          </Touchable>
        ) : null}
      </View>
      <IconRow icon="position">{props.placeField}</IconRow>
      <IconRow icon="iconTime">
        {renderHour('loadingStartTime', '起始')}
        <Text style={[styles.text, styles.muted]}>—</Text>
        {renderHour('loadingEndTime', '截止')}
      </IconRow>
      <IconRow icon="personIcon">
        <TextInput
          value={address.linkMan ?? ''}
          onChangeText={(linkMan) => onChange({ linkMan })}
          placeholder="联系人姓名"
          style={[styles.input, styles.text]}
        />
        <View style={styles.divider} />
        <TextInput
          value={address.linkMobile ?? ''}
          onChangeText={(linkMobile) => onChange({ linkMobile })}
          placeholder={props.mobilePlaceholder ?? '联系人电话'}
          keyboardType="number-pad"
          maxLength={11}
          style={[styles.input, styles.text]}
        />
      </IconRow>
      {props.children}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { paddingHorizontal: px2dp(32) },
  withDivider: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.border1 },
  head: { height: px2dp(88), flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, marginLeft: px2dp(16), fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  deleteButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  deleteText: { fontSize: px2dp(26), color: Colors.text3 },
  row: { minHeight: px2dp(88), flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  muted: { color: Colors.text2 },
  star: { color: Colors.danger4 },
  hour: { flex: 1, marginHorizontal: px2dp(16), paddingVertical: px2dp(20) },
  input: { flex: 1, minWidth: 0, height: px2dp(88), marginHorizontal: px2dp(16) },
  addButton: {
    height: px2dp(96),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(12),
  },
  addText: { fontSize: px2dp(28), color: '#5991FE' },
  divider: { width: StyleSheet.hairlineWidth, height: px2dp(32), backgroundColor: Colors.border2 },
});

/**
 * Expects only the character for the kind: 装 gives the text 添加装货地.
 */
export const AddAddressRow = ({ content, onPress }: { content: string; onPress: () => void }) => (
  <Touchable accessibilityRole="button" onPress={onPress} style={styles.addButton}>
    <Picture name="iconAddBlue" />
    <Text style={styles.addText}>{`添加${content}货地`}</Text>
  </Touchable>
);
