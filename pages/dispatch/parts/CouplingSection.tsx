/*
 * Lists the loading and unloading addresses of an order, each with a switch for the trailer. The
 * selection lives in the caller's form, and changes go back through `onChange` as partial values.
 * Each kind has a single id field, so switching on one address switches off the other of its kind.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { type AddressKind, type FreightAddress, regionOf, TrailerSwitch } from '@/business/freight';
import { Text } from '@/common';
import { Picture } from '@/images';

import type { DispatchFormValues } from '../dispatchForm';
import type { Order } from '../orders';

type CouplingSectionProps = {
  order: Order;
  form: DispatchFormValues;
  /**
   * Receives only the changed fields, which the caller has to merge into the form. A field with
   * the value undefined means that the selection was removed.
   */
  onChange: (change: Partial<DispatchFormValues>) => void;
};

/**
 * Lets the user select where a drop-and-hook trailer is coupled and where it is dropped: at most one address for each.
 */
export function CouplingSection({ order, form, onChange }: CouplingSectionProps) {
  // Draws an address of either kind, where 1 is loading and 2 is unloading. Switching a loading
  // address on or off also empties the trailer's plate: choosing `a2` sends `couplingAddressId:
  // 'a2'` and an empty `trailerCarNo`. An unloading switch leaves the plate alone.
  const renderPlace = (kind: AddressKind, address: FreightAddress, index: number) => {
    // The check for undefined further down is needed because an address without an id would
    // otherwise equal an empty selection and appear switched on.
    const field = kind === 1 ? 'couplingAddressId' : 'trailerDropAddressId';
    return (
      <View key={`${kind}-${index}`} style={styles.place}>
        <View style={styles.head}>
          <Picture name={kind === 1 ? 'iconZhuang' : 'iconXie'} size={px2dp(40)} />
          <Text style={styles.title}>{`${kind === 1 ? '装' : '卸'}货地${index + 1}`}</Text>
        </View>
        <Text style={styles.region}>{regionOf(address)}</Text>
        <Text style={styles.details}>{address.addressAlias || address.addressDetails}</Text>
        <TrailerSwitch
          kind={kind}
          isOn={form[field] !== undefined && form[field] === address.id}
          onSwitch={(isOn) =>
            onChange({ [field]: isOn ? address.id : undefined, ...(kind === 1 && { trailerCarNo: '' }) })
          }
          carNo={form.trailerCarNo}
          onCarNoChange={(trailerCarNo) => onChange({ trailerCarNo })}
        />
      </View>
    );
  };
  return (
    <>
      <View style={styles.block}>{order.loadAddress?.map((address, index) => renderPlace(1, address, index))}</View>
      <View style={styles.block}>{order.unLoadAddress?.map((address, index) => renderPlace(2, address, index))}</View>
    </>
  );
}

/**
 * Clipping the overflow keeps the square corners of the places inside the rounded block.
 */
const styles = StyleSheet.create({
  block: { borderRadius: px2dp(16), overflow: 'hidden', backgroundColor: Colors.fill1 },
  place: {
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(20),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16), marginBottom: px2dp(12) },
  title: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  region: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  details: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
});
