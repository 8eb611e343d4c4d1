/*
 * Holds the chosen customer in state and passes it to the source form as the start of a new
 * source. The customer arrives through the `custName` event. Clearing the name drops the whole
 * customer, so the submit button is disabled again until another one is selected.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { BottomSubmitBar, GradientFoldTitle } from '@/common';

import { type SourceCustomer, toSourceCustomer } from './goodsSource';
import { CustInfoSection } from './parts/CustInfoSection';

/** The first step in creating a cargo source, in which the user selects the customer. */
export function AddSourceBeforeSalesMan({ route }: ScreenProps<'AddSourceBeforeSalesMan'>) {
  // An empty object means that no customer is selected; submitting needs an `ownerId`.
  const [customer, setCustomer] = useState<SourceCustomer>(route.params.detail ?? {});
  useDeviceEvent('custName', (selectedCustomer) => setCustomer(toSourceCustomer(selectedCustomer)));
  return (
    <View style={styles.page}>
      <GradientFoldTitle title="货主信息" />
      <View style={styles.form}>
        <CustInfoSection detail={{ custName: customer.custName }} clearCustName={() => setCustomer({})} />
      </View>
      <BottomSubmitBar
        title="提交"
        disabled={!customer.ownerId}
        onSubmit={() => goTo('AddOrEditSource', { detail: customer, type: 'add' })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 }, form: { flex: 1 } });
