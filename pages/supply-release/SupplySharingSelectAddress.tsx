/*
 * Shows a form for one loading or unloading place and keeps the whole place as a single address
 * object in state. Typed text, the region picker, the time pickers, the map page and the list of
 * used places all write to it through the same merge, so each source replaces only the fields it
 * supplies. Submitting checks the required fields, returns to the release page and sends the
 * address there as a device event. Used places are read from storage once, when the page mounts.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps, sendDeviceEvent, tip, useDeviceResult } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type AddressKind, type FreightAddress, regionOf } from '@/business/freight';
import type { SourceAddress } from '@/business/source';
import {
  bizComponents,
  BottomSubmitBar,
  FormInput,
  FormSelect,
  QVHeader,
  regionFields,
  Row,
  Text,
  toRegionFields,
  Touchable,
} from '@/common';
import { Picture } from '@/images';

import { clearUsedAddresses, loadUsedAddresses } from './addressHistory';
import { UsedAddresses } from './parts/UsedAddresses';
import { createBlankAddress } from './sourceForm';
import { pickTime } from './useReleaseForm';

/**
 * The hours are left out, so picking a point on the map keeps the times that are already entered.
 */
const placeFields = [...regionFields, 'addressDetails'] as const;
/**
 * Gives every listed field a value, with '' for one that is null or undefined. Merging the result
 * therefore overwrites the old place completely: a map point without addressDetails yields
 * addressDetails: '' and the previous street doesn't remain beside the new city. Passing {} blanks
 * all the listed fields, which the clear button relies on.
 */
const pickOrBlank = (address: FreightAddress, fields: readonly (keyof FreightAddress & keyof SourceAddress)[]) =>
  Object.fromEntries(fields.map((field) => [field, address[field] ?? '']));

/**
 * Returns an error message for the first missing field, or an empty string. An unloading place needs only its region.
 */
function validateAddress(address: SourceAddress, type: AddressKind) {
  // The city stands for the whole region here. With type 2, an address that has a city but no
  // details or times passes with ''; with type 1 the same address stops at the missing details.
  if (!address.city) return '请选择省市区';
  if (type !== 1) return '';
  if (!address.addressDetails) return '请填写详细地址';
  if (!address.loadingStartTime) return '请选择装货开始时间';
  return address.loadingEndTime ? '' : '请选择装货截至时间';
}

/**
 * Lets the user enter a loading or unloading place and its hours. The place can be typed, picked on the map, or
 * selected from the places used before.
 */
export function SupplySharingSelectAddress({ route: { params } }: ScreenProps<'SupplySharingSelectAddress'>) {
  // Any value other than 1 is treated as unloading.
  const type: AddressKind = params.type === 1 ? 1 : 2;
  const kindText = type === 1 ? '装' : '卸';
  // The parameter is only the starting value. After the first render the state belongs to this
  // page, so later edits aren't replaced by it.
  const [address, setAddress] = useState(params.address ?? createBlankAddress(type));
  const [isRegionPickerOpen, setIsRegionPickerOpen] = useState(false);
  // The list stays hidden while this is undefined (still loading) or null. An empty array is
  // truthy and does render it.
  const [history, setHistory] = useState<SourceAddress[] | null>();
  // Merges into the latest state instead of the address seen at render. This matters for callers
  // that wait, such as the time picker, because fields edited in the meantime are kept.
  const change = (fields: Partial<SourceAddress>) => setAddress((previous) => ({ ...previous, ...fields }));
  useEffect(() => {
    void loadUsedAddresses().then(setHistory);
  }, []);
  // The map page sends this event just before it goes back, while this form is still mounted
  // beneath it.
  useDeviceResult('sourceAddOrEdit', ({ item }) => change(pickOrBlank(item, placeFields)));

  function submit() {
    const errorMessage = validateAddress(address, type);
    // Stops before navigating, so the user stays on the form with the entries intact.
    if (errorMessage) return tip(errorMessage);
    goTo('SupplySharingReleaseSource');
    // The index is passed through as it was received, because the address alone doesn't tell the
    // receiver which place in its list was edited.
    sendDeviceEvent('setAddress', { address: { ...address, type }, type: params.type, index: params.index });
  }
  const renderTime = (field: 'loadingStartTime' | 'loadingEndTime', placeholder: string) => (
    <Touchable
      accessibilityRole="button"
      onPress={async () => {
        const selectedTime = await pickTime(address[field], '#BB934B');
        // Without a chosen time the field keeps its earlier value.
        if (selectedTime) change({ [field]: selectedTime });
      }}
      style={styles.time}
    >
      <Text style={[styles.text, !address[field] && styles.mutedText]}>{address[field] || placeholder}</Text>
    </Touchable>
  );

  // Selecting a used place copies its region, details and both times but not its id, so the form
  // keeps the current id. Clearing does reset the id, together with the error mark.
  return (
    <View style={styles.page}>
      <QVHeader
        title={`${kindText}货地址`}
        renderRight={() => (
          <Touchable
            accessibilityRole="button"
            onPress={() => goTo('SupplySharingSelectAddressMap', {})}
            style={[styles.mapButton, styles.mapButtonPadding]}
          >
            <Picture name="iconPositionBlue" />
            <Text style={styles.link}>地址选点</Text>
          </Touchable>
        )}
      />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.body}>
        <FormSelect
          label="城市/区域"
          required
          placeholder="请选择省/市/区"
          selected={{ value: address.city ? regionOf(address) : '' }}
          onPress={() => setIsRegionPickerOpen(true)}
          style={styles.row}
        />
        <FormInput
          label="详细地址"
          required={type === 1}
          value={address.addressDetails}
          placeholder="请输入详细地址"
          onChange={(addressDetails) => change({ addressDetails })}
          style={styles.row}
        />
        <Row label={`${kindText}货时间`} required={type === 1} style={styles.row}>
          <View style={styles.times}>
            {renderTime('loadingStartTime', '开始时间')}
            <Text style={styles.mutedText}>至</Text>
            {renderTime('loadingEndTime', '截止时间')}
          </View>
        </Row>
        <Touchable
          accessibilityRole="button"
          hitSlop={8}
          onPress={() =>
            change({ ...pickOrBlank({}, placeFields), id: '', loadingStartTime: '', loadingEndTime: '', isErr: false })
          }
          style={styles.clearButton}
        >
          <Text style={styles.clearText}>清空</Text>
        </Touchable>
        {history ? (
          <UsedAddresses
            rows={history}
            onSelect={(row) => change(pickOrBlank(row, [...placeFields, 'loadingStartTime', 'loadingEndTime']))}
            onClear={async () => {
              // Emptying the state first updates the list at once, without waiting for storage.
              setHistory([]);
              await clearUsedAddresses();
            }}
          />
        ) : null}
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
      <bizComponents.Address
        level={3}
        yn
        visible={isRegionPickerOpen}
        changeVisible={() => setIsRegionPickerOpen(false)}
        getAdressData={({ list }) => change(toRegionFields(list))}
      />
    </View>
  );
}

/**
 * mutedText sets only a colour and has to follow text in a style array, since the later style
 * wins.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  body: { flex: 1, backgroundColor: Colors.fill4 },
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
  times: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  time: { height: px2dp(100), justifyContent: 'center', paddingHorizontal: px2dp(16) },
  text: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  mutedText: { color: Colors.text2 },
  mapButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  mapButtonPadding: { paddingRight: px2dp(24) },
  link: { fontSize: px2dp(26), color: Colors.primary4 },
  clearButton: { alignSelf: 'flex-end', padding: px2dp(24) },
  clearText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
});
