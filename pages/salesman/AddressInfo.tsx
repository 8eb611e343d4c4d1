import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goBack, goTo, type ScreenProps, sendEvent, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { bizComponents, FormSelect, QVHeader, QVSafeAreaView } from '@/common';
import { BottomSubmitBar, regionOf } from '@/common/freight';

/** The region of one place of a form; its map hands the form a whole address instead. */
export function AddressInfo({ route }: ScreenProps<'AddressInfo'>) {
  const { type, index, ownerId, ownerType, custName, routerFrom } = route.params;
  const [detail, setDetail] = useState(route.params.detail);
  const [isPicking, setIsPicking] = useState(false);

  function confirm() {
    if (!detail.provinceId) return tip('请选择省市区');
    sendEvent('setAddress', { detail, index });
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
    <QVSafeAreaView style={styles.page}>
      <QVHeader title={type === 'add' ? '新增地址' : '编辑地址'} />
      <View style={styles.form}>
        <FormSelect
          label="省市区"
          required
          selected={{ value: regionOf(detail) }}
          onPress={() => setIsPicking(true)}
          icon={{ picture: 'iconRightGray02' }}
          style={styles.row}
        />
        <FormSelect
          label="详细地址"
          selected={{ value: detail.addressDetails }}
          onPress={openMap}
          icon={{ picture: 'iconPositionYellow' }}
          style={styles.row}
        />
      </View>
      <BottomSubmitBar title="确认" onSubmit={confirm} />
      <bizComponents.Address
        visible={isPicking}
        changeVisible={() => setIsPicking(false)}
        getAdressData={({ list: [province, city, county] }) =>
          setDetail((now) => ({
            ...now,
            province: province.name,
            provinceId: province.id,
            city: city.name,
            cityId: city.id,
            district: county.name,
            districtId: county.id,
          }))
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
