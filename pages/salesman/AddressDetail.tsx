/*
 * Shows one customer address, loaded by id. `useServerData` supplies the result that `Loaded`
 * turns into `AddressRows`, and the same data is handed to the edit form. A `refrashAddressList`
 * event reloads the page, so a changed address doesn't stay on screen in its old state.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { CustomerAddress } from '@/business/customers';
import { CustTypeTag, regionOf } from '@/business/freight';
import { EditButton, LabelRows, Loaded, QVHeader, Text, useServerData } from '@/common';

import { LastEditInfo } from './parts/LastEditInfo';
import { ValidityBadge } from './parts/ValidityBadge';

function AddressRows({ address }: { address: CustomerAddress }) {
  // Empty parts are filtered out before joining, so 广东省 and 东莞市 without a district give two names
  // with one space between them and none at the end. The separator is a non-breaking space, which
  // keeps the names from being split at that point when the line wraps.
  const { province = '', city = '', district = '', addressDetails } = address;
  return (
    <ScrollView>
      <View style={styles.card}>
        <LabelRows
          placeholder=""
          rows={[
            ['生效状态', <ValidityBadge key="state" record={address} />],
            [
              '客户名',
              address.name && (
                <View key="name" style={styles.customer}>
                  <CustTypeTag type={address.ownerType} />
                  <Text style={styles.name}>{address.name}</Text>
                </View>
              ),
            ],
            ['省市区', [province, city, district].filter(Boolean).join('\u00a0')],
            ['详细地址', regionOf(address) + (addressDetails ?? '')],
            ['地址别名', address.addressName],
          ]}
        />
        <LastEditInfo record={address} />
      </View>
    </ScrollView>
  );
}

/** The details of a customer's address. */
export function AddressDetail({ route }: ScreenProps<'AddressDetail'>) {
  const { id } = route.params;
  const result = useServerData(api.salesman.getOwnerAddress, { id });
  const { data, reload } = result;
  // The address list listens for the same event, so one event refreshes both pages.
  useDeviceEvent('refrashAddressList', reload);

  // The edit button appears only once the address has loaded, because the form receives that
  // record as its starting values.
  return (
    <View style={styles.page}>
      <QVHeader
        title="地址详情"
        renderRight={() =>
          data ? <EditButton onClick={() => goTo('AddOrEditAdress', { detail: data, type: 'edit' })} /> : null
        }
      />
      <Loaded result={result}>{(address) => <AddressRows address={address} />}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  card: { marginTop: px2dp(20), paddingHorizontal: px2dp(32), paddingTop: px2dp(16), backgroundColor: Colors.fill1 },
  customer: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  name: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
});
