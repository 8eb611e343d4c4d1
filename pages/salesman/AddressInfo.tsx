import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goBack, goTo, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { PlaceFields } from '@/business/freight';
import { BottomSubmitBar, QVHeader } from '@/common';

/**
 * Lets the user edit the region of a place in a form. If they select a place on the map instead, the form gets a
 * complete address.
 */
export function AddressInfo({ route }: ScreenProps<'AddressInfo'>) {
  const { type, index, ownerId, ownerType, custName, routerFrom } = route.params;
  const [detail, setDetail] = useState(route.params.detail);

  function confirm() {
    if (!detail.provinceId) return tip('请选择省市区');
    sendDeviceEvent('setAddress', { detail, index });
    goBack();
  }
  const openMap = () =>
    goTo('SelectAddressSalesMan', {
      index,
      type: Number(type) || undefined,
      selectType: 'map',
      ownerId,
      ownerType,
      custName,
      routerFrom,
    });

  return (
    <View style={styles.page}>
      <QVHeader title={type === 'add' ? '新增地址' : '编辑地址'} />
      <PlaceFields
        address={detail}
        onRegionChange={(region) => setDetail((previous) => ({ ...previous, ...region }))}
        onOpenMap={openMap}
      />
      <BottomSubmitBar title="确认" onSubmit={confirm} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
