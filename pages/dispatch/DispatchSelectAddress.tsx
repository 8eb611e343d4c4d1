import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goBack, goTo, type ScreenProps, sendEvent, useResult } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { bizComponents, FormSelect, QVHeader, QVSafeAreaView } from '@/common';
import { BottomSubmitBar, type FreightAddress, regionOf } from '@/common/freight';
import { HeaderKey } from '@/common/header/HeaderKey';

/** The place of one address of an order or a waybill: by region, on the map, or from the customer's addresses. */
export function DispatchSelectAddress({ route }: ScreenProps<'DispatchSelectAddress'>) {
  const { addressTypeFlag, indexFlag, ownerId, custName } = route.params;
  const [addressDetail, setAddress] = useState<FreightAddress>(route.params.addressDetail);
  const [isRegionOpen, setIsRegionOpen] = useState(false);

  // Everything of the former place goes, its point on the map above all.
  useResult('selectAddressDispatcher', ({ item, type }) => {
    const { id, addressId, addressDetails, lat, lgt, linkMan, linkMobile, name, ...place } = item as FreightAddress & {
      name?: string;
    };
    const { province, provinceId, city, cityId, district, districtId } = place;
    const region = { province, provinceId, city, cityId, district, districtId };
    const contact = { linkMan, linkMobile };
    const taken = { id, addressId, addressDetails, lat, lgt, ...region, ...contact, AddressName: name, type };
    setAddress(taken);
  });

  const find = (selectType: 'map' | 'user') => () =>
    goTo('SelectAddressDispatcher', { selectType, type: addressTypeFlag, ownerId, custName });
  function confirm() {
    const result = { addressDetail, indexFlag, addressTypeFlag };
    sendEvent('transportUpdate', result);
    sendEvent('addOrEditPage', result);
    goBack();
  }

  return (
    <QVSafeAreaView style={styles.page}>
      <QVHeader
        title={addressTypeFlag === 1 ? '装货信息' : '卸货信息'}
        renderRight={() => <HeaderKey text="客户地址簿" icon="iconFrame" onPress={find('user')} />}
      />
      <View style={styles.form}>
        <FormSelect
          label="省市区"
          required
          selected={{ value: regionOf(addressDetail) }}
          onPress={() => setIsRegionOpen(true)}
          icon={{ picture: 'iconRightGray02' }}
          style={styles.row}
        />
        <FormSelect
          label="详细地址"
          selected={{ value: addressDetail.addressDetails }}
          onPress={find('map')}
          icon={{ picture: 'iconPositionYellow' }}
          style={styles.row}
        />
      </View>
      <BottomSubmitBar title="确定" onSubmit={confirm} />
      <bizComponents.Address
        level={3}
        visible={isRegionOpen}
        changeVisible={() => setIsRegionOpen(false)}
        getAdressData={({ list: [province, city, county] }) =>
          setAddress({
            province: province.name,
            provinceId: province.id,
            city: city.name,
            cityId: city.id,
            district: county.name,
            districtId: county.id,
            addressDetails: '',
          })
        }
      />
    </QVSafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.fill4 },
  form: { flex: 1, padding: px2dp(24) },
  row: { height: px2dp(108), marginBottom: 0, paddingHorizontal: px2dp(24) },
});
